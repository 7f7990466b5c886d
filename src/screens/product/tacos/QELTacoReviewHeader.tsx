/*
 * Renders the head of a pack's review: picture, name, one line with price and calories, then a row
 * for each section in which something is chosen. The rows come from summaryOf, which keeps
 * sections of kind 'listed' whose taken is above zero and joins the names of the options with a
 * quantity above zero. Quantities themselves are not shown, so options A and B with quantities 1
 * and 2 read "A, B". The label also serves as the React key, so the group names shown together
 * must differ.
 */
import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { dishTint } from '@/styles/menu';
import { qeltacoreviewheaderstyle } from '@/styles/tacos';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { tID } from '@/utils/testId';
import { largeImageOf } from '../QELPdpHeader';
import type { ModifierSection } from '../sections';

interface Props {
  product: MenuProduct;
  /** The price of the whole pack. */
  price: string;
  /**
   * May be empty, like the price: empty parts are filtered out before joining, so a lone price
   * appears without the dot.
   */
  calories: string;
  /** The sections of one taco. */
  sections: readonly ModifierSection[];
}

/** The pack and the choices of each taco. */
export const QELTacoReviewHeader = ({ product, price, calories, sections }: Props) => {
  const { theme } = useTheme();
  const styles = qeltacoreviewheaderstyle(theme);
  return (
    <View style={styles.container} testID={tID('qeltacoreviewheader/component')}>
      <Picture isDish uri={largeImageOf(product.images)} style={[styles.image, dishTint(theme, product)]} />
      <QELText accessibilityRole="header" style={styles.titleText} testID={tID('qeltacoreviewheader/title')}>
        {product.name}
      </QELText>
      <View accessible aria-live="polite">
        <QELText style={styles.description} testID={tID('qeltacoreviewheader/productPrice')}>
          {[price, calories].filter(Boolean).join(' · ')}
        </QELText>
      </View>
      {summaryOf(sections).map(({ label, text }) => (
        <View key={label} accessible style={styles.row} testID={tID('qeltacoreviewheader/row-view')}>
          <QELText style={styles.label} testID={tID('qeltacoreviewheader/label')}>{`${label}:`}</QELText>
          <QELText style={styles.text} testID={tID('qeltacoreviewheader/text')}>
            {text}
          </QELText>
        </View>
      ))}
    </View>
  );
};

/** The selected options of each section. A second protein is listed by its name. */
const summaryOf = (sections: readonly ModifierSection[]) =>
  sections
    .filter(({ kind, taken }) => kind === 'listed' && taken > 0)
    .map(({ group, options }) => ({
      label: group.name,
      text: options
        .filter(({ quantity }) => quantity > 0)
        .map(({ choice }) => choice.name)
        .join(', '),
    }));
