import { useState } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { addButtonStyles } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { tID } from '@/utils/testId';
import { AddDisc } from './AddDisc';

interface Props {
  product: MenuProduct;
  /** Its promise ends when the product is in the cart, or is not. */
  onPress: (product: MenuProduct) => Promise<void>;
  style: StyleProp<ViewStyle>;
}

/** Puts a product into the cart; pressed again before it is there, it does nothing. */
export const AddButton = ({ product, onPress, style }: Props) => {
  const { theme } = useTheme();
  const styles = addButtonStyles(theme);
  const { t } = useTranslation();
  const { id, name } = product;
  // while a list is scrolled its cards go from one product to the next
  const [adding, setAdding] = useState('');
  const isAdding = adding === id;
  const add = async () => {
    setAdding(id);
    await onPress(product);
    setAdding('');
  };
  return (
    <Pressable
      role="button"
      aria-label={`${name} ${t('accessiblityLabel.addToCart')}`}
      aria-busy={isAdding}
      disabled={isAdding}
      onPress={() => void add()}
      style={({ pressed }) => [styles.touchArea, style, pressed && styles.pressed]}
      testID={tID(`qelmenucard/add/${name}`)}
    >
      <AddDisc isAdding={isAdding} />
    </Pressable>
  );
};
