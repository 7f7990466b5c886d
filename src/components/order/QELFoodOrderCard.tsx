import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import { qelfoodordercardstyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderProduct } from '@/types/order';
import { choiceRows, extraCosts } from '@/utils/choiceRows';
import { formatPrice, toCents } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Picture } from '../Picture';
import { QELPdpBadge } from '../QELPdpBadge';
import { QELText } from '../QELText';

interface Props {
  product: OrderProduct;
  /** Another one stands above it. */
  isBelow: boolean;
}

/** A dish of a placed order: what was chosen, how many of it, and what they cost. */
export const QELFoodOrderCard = ({ product, isBelow }: Props) => {
  const { theme } = useTheme();
  const styles = qelfoodordercardstyles(theme);
  const { t } = useTranslation();
  const { itemName, itemQuantity, totalCost, isAvailable, images, selections } = product;
  const extra = extraCosts(selections);
  const choices = choiceRows(selections).map((row) => ({
    title: row.title,
    text: row.choices.map(({ text }) => text).join(', '),
  }));
  if (extra) choices.push({ title: 'Extra:', text: extra });
  return (
    <View
      role="group"
      aria-label={itemName}
      style={[styles.row, isBelow && styles.dividerStyle]}
      testID="qelFoodOrderCard/product-info"
    >
      <Picture uri={thumbnailOf(images)} isDish style={[styles.picture, !isAvailable && styles.gone]} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <QELText style={styles.name} testID={tID('qelrecentitem/productName')}>
            {itemName}
          </QELText>
          {toCents(totalCost) > 0 && (
            <QELText style={styles.price} testID={tID('qelFoodOrderCard/product-price')}>
              {formatPrice(totalCost)}
            </QELText>
          )}
        </View>
        {choices.map(({ title, text }) => (
          <QELText key={title} style={styles.choice} testID={tID('qelrecentitem/productItemName')}>
            <QELText style={styles.label}>{title}</QELText> {text}
          </QELText>
        ))}
        {itemQuantity > 0 && (
          <QELText style={styles.choice} testID={tID('qelFoodOrderCard/product-quantity')}>
            {t('product.qty')}: {itemQuantity}
          </QELText>
        )}
        {!isAvailable && <QELPdpBadge text={t('productDetail.unavailable')} />}
      </View>
    </View>
  );
};
