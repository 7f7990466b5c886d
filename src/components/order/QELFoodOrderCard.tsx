/*
 * Wraps the general list entry for a dish and adds what a placed order knows: the price beside the
 * name and the quantity below the choices. Both are left out when they are not above zero.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { foodOrderCardStyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderProduct } from '@/types/order';
import { formatPrice, toCents } from '@/utils/money';
import { tID } from '@/utils/testId';
import { QELText } from '../QELText';
import { QELProductsList } from './QELProductsList';

interface Props {
  product: OrderProduct;
  /**
   * Puts the divider style on this card; the parent decides which cards of its list get one.
   */
  hasDivider: boolean;
  testID?: string;
}

/** A dish of a placed order with choices, quantity and price. */
export const QELFoodOrderCard = ({ product, hasDivider, testID = 'qelFoodOrderCard/product-info' }: Props) => {
  const { theme } = useTheme();
  const styles = foodOrderCardStyles(theme);
  const { t } = useTranslation();
  const { itemName, itemQuantity, totalCost } = product;
  // Compared in cents, so a cost of zero gives false, and the space beside the name stays empty.
  const price = toCents(totalCost) > 0 && (
    <QELText style={styles.price} testID={tID('qelFoodOrderCard/product-price')}>
      {formatPrice(totalCost)}
    </QELText>
  );
  // The group carries the name of the dish as its label. The quantity is compared with zero
  // because a bare 0 would be rendered as text outside a text component.
  return (
    <View role="group" aria-label={itemName} style={hasDivider && styles.dividerStyle} testID={testID}>
      <QELProductsList product={product} aside={price}>
        {itemQuantity > 0 && (
          <QELText style={styles.choice} testID={tID('qelFoodOrderCard/product-quantity')}>
            {t('product.qty')}: {itemQuantity}
          </QELText>
        )}
      </QELProductsList>
    </View>
  );
};
