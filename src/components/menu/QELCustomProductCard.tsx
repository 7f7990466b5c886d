/*
 * Draws one suggestion as a single pressable card with its picture, name, price and calories. The
 * suggestion is first turned into a menu product, because the price and calorie helpers work on
 * that form, but a press hands the original suggestion back. The card keeps no state: its parent
 * decides when it is busy.
 */
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import { dishTint } from '@/styles/menu';
import { suggestionStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { SuggestedProduct } from '@/types/product';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Picture } from '../Picture';
import { QELText } from '../QELText';
import { AddIcon } from './AddIcon';
import { caloriesText, priceWithDefaultChoices } from './productCard';
import { menuProductFromSuggestion } from './useSuggestedDishPress';

interface Props {
  item: SuggestedProduct;
  /**
   * While true, the card is disabled and its plus becomes a spinner, so a second press does
   * nothing.
   */
  isAdding: boolean;
  onPress: (item: SuggestedProduct) => void;
}

/** A suggested dish. The whole card is a button. */
export const QELCustomProductCard = ({ item, isAdding, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = suggestionStyles(theme);
  const { t } = useTranslation();
  const product = menuProductFromSuggestion(item);
  const name = product.name.trim();
  // A default cost above zero wins over the base cost: "3.50" with a default of "4.25" shows
  // $4.25, without a "Starting at" in front.
  const price = formatPrice(priceWithDefaultChoices(product));
  // Can be empty; the label below filters empty parts out, so it does not end in a stray comma.
  const calories = caloriesText(product);
  return (
    <Pressable
      role="button"
      aria-label={[`${name} ${t('accessiblityLabel.addToCart')}`, price, calories].filter(Boolean).join(', ')}
      aria-busy={isAdding}
      disabled={isAdding}
      onPress={() => onPress(item)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      testID={tID('qelsuggestedcell/PDPclick')}
    >
      <Picture uri={thumbnailOf(product.images)} isDish style={[styles.picture, dishTint(theme, product)]} />
      <QELText
        numberOfLines={Number(t('numberOfLines.customCardTitleLines'))}
        style={styles.title}
        testID={tID('qelproductcard/title')}
      >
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
