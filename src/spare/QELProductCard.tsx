/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { Pressable, View } from 'react-native';
import { AddIcon } from '@/components/menu/AddIcon';
import { caloriesText, priceWithDefaultChoices } from '@/components/menu/productCard';
import { menuProductFromSuggestion } from '@/components/menu/useSuggestedDishPress';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import { dishTint } from '@/styles/menu';
import { suggestionStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { SuggestedProduct } from '@/types/product';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';

/**
 * The caller owns the adding state. While isAdding is true the card is disabled and marked busy,
 * so a second tap does not call onPress.
 */
interface Props {
  item: SuggestedProduct;
  isAdding: boolean;
  onPress: (item: SuggestedProduct) => void;
}

/** A suggested dish on a transparent card, for coloured backgrounds. Its name is never cut off. */
export const QELProductCard = ({ item, isAdding, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = suggestionStyles(theme);
  const { t } = useTranslation();
  // Puts the suggestion into the menu's product shape, which the price, calorie, picture and tint
  // helpers below take. onPress still hands back the original item, not this converted one.
  const product = menuProductFromSuggestion(item);
  // Trimmed because the name is joined with other words in the label, where stray spaces would
  // show up.
  const name = product.name.trim();
  const price = formatPrice(priceWithDefaultChoices(product));
  const calories = caloriesText(product);
  // The aria-label stands for the whole card, so it repeats the price and the calories. Empty
  // parts are filtered out first: without calories the label ends after the price, with no
  // trailing comma. In the style list the transparent background must follow styles.card to
  // override it, and the pressed style comes last.
  return (
    <Pressable
      role="button"
      aria-label={[`${name} ${t('accessiblityLabel.addToCart')}`, price, calories].filter(Boolean).join(', ')}
      aria-busy={isAdding}
      disabled={isAdding}
      onPress={() => onPress(item)}
      style={({ pressed }) => [styles.card, { backgroundColor: 'transparent' }, pressed && styles.pressed]}
      testID={tID('qelsuggestedcell/PDPclick')}
    >
      <Picture uri={thumbnailOf(product.images)} isDish style={[styles.picture, dishTint(theme, product)]} />
      <QELText style={styles.title} testID={tID('qelproductcard/title')}>
        {name}
      </QELText>
      <View style={styles.foot}>
        <View style={styles.facts}>
          <QELText style={styles.price} testID={tID('qelproductcard/price')}>
            {price}
          </QELText>
          <QELText style={styles.calories}>{calories}</QELText>
        </View>
        <AddIcon isAdding={isAdding} />
      </View>
    </Pressable>
  );
};
