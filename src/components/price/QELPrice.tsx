/*
 * Lays out a calculated price from top to bottom: item count, offer, price rows, payments with the
 * total, and savings. It adds nothing up itself: `priceRows` chooses the rows, `paymentList`
 * prepares the payments, and the flags from the caller only change what is hidden, dimmed or
 * marked as refused. The one piece of state is whether the sheet about taxes and fees is open.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelpricestyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { formatPrice, toCents } from '@/utils/money';
import { paymentList } from '@/utils/payment';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { OfferLine, SavingsLine } from './OfferLine';
import { PaymentLogo } from './PaymentLogo';
import { type PriceAmounts, type PriceRowValues, priceRows } from './priceRows';
import { TaxesAndFeesModal } from './TaxesAndFeesModal';

interface Props {
  /**
   * The source of the offer, the rows, the total and the sheet, so these agree as long as the
   * caller passes amounts from one calculation.
   */
  price: PriceAmounts;
  /** The number of items; missing for placed orders. */
  length?: number;
  /** False if a button below shows the total. */
  hasTotal?: boolean;
  /** The payments of a placed order. */
  payments?: OrderDetail['payments'];
  /** New amounts are loading. */
  isUpdating?: boolean;
  /** The offer is being removed: it is hidden, and the total is not known yet. */
  isOfferLeaving?: boolean;
  /** The offer on the cart is not valid for this order. */
  isOfferRefused?: boolean;
  /** Removes the offer; missing for placed orders. */
  onRemoveOffer?: () => void;
  /** Opens the field for a code. */
  onAddCode?: () => void;
  /** `sheet` explains taxes and fees. */
  testIDs?: { sheet?: string };
}

/** The price of an order, as the service has calculated it. */
export const QELPrice = ({
  price,
  length = 0,
  hasTotal = true,
  payments = [],
  isUpdating = false,
  isOfferLeaving = false,
  isOfferRefused = false,
  testIDs,
  ...offerProps
}: Props) => {
  // `onRemoveOffer` and `onAddCode` stay together in `offerProps`. Each is optional, and its
  // button is missing without it. The button for a code also needs `length` above zero, because it
  // sits in the heading with the item count.
  const { theme } = useTheme();
  const styles = qelpricestyles(theme);
  const { t } = useTranslation();
  // Opened by the info button of a row with `hasDetails`, and closed by the modal or by its
  // content.
  const [isOpen, setOpen] = useState(false);
  // Numbered from one in the order of `paymentList`, so two payments become "Payment 1" and
  // "Payment 2". The title is also the React key and therefore has to be unique. It is shown only
  // when there are several payments.
  const shownPayments = paymentList(payments).map((payment, index) => ({ ...payment, title: `Payment ${index + 1}` }));
  // Both the offer row and the savings line read this value, so clearing it hides them together
  // while the removal is under way. The total then shows an ellipsis, since `price` still holds
  // the amount with the offer.
  const offer = isOfferLeaving ? undefined : price.offer;
  // Applied to the row amounts and the total while new ones load. The offer row gets `isUpdating`
  // and does the same for its discount. The amounts of the single payments stay as they are.
  const updatingStyle = isUpdating && styles.updating;
  // The total and the payments appear only if the total is above zero cents, so a free order ends
  // with its price rows. With one payment, its logo stands beside the total. With two or more,
  // each has a line with its logo and amount, and the total follows without a logo. The savings
  // line needs an offer that is not refused and saves at least one cent.
  return (
    <View aria-busy={isUpdating} style={styles.mainContainer}>
      {length > 0 && (
        <View style={styles.itemTitleMainView}>
          <QELText accessibilityRole="header" style={styles.titleStyle} testID={tID('qelprice/cart-item')}>
            {length}
            {t(length > 1 ? 'priceList.items' : 'priceList.item')}
          </QELText>
          <Icon name="rightcrown-icon" width={22} height={22} />
          {offerProps.onAddCode && (
            <Pressable
              role="button"
              aria-label={t('accessiblityLabel.addCode')}
              onPress={offerProps.onAddCode}
              testID={tID('qelprice/addCodeButton')}
              style={({ pressed }) => [styles.addCode, pressed && styles.pressed]}
            >
              <QELText style={styles.addCodeText} testID={tID('qelprice/addCode')}>
                {t('loyaltyRewardsPage.addCodeLink')}
              </QELText>
            </Pressable>
          )}
        </View>
      )}

      {offer && (
        <OfferLine
          offer={offer}
          isRefused={isOfferRefused}
          isUpdating={isUpdating}
          onRemove={offerProps.onRemoveOffer}
        />
      )}
      {priceRows(price).map(({ label, amount, hasDetails }) => (
        <View key={label} style={styles.subTotalMainView}>
          <QELText style={styles.appliedText} testID={tID(rowTestIDs[label]?.[0])}>
            {t(label)}
          </QELText>
          {hasDetails && (
            <Pressable
              role="button"
              aria-label={t('priceList.taxesAndFeeIcon')}
              onPress={() => setOpen(true)}
              testID={tID('qelPrice/tax-details-modal-button')}
              style={({ pressed }) => [styles.infoButton, pressed && styles.pressed]}
            >
              <Icon name="info-iicon" width={18} height={18} fill={look(theme).subtle} />
            </Pressable>
          )}
          <QELText style={[styles.subTotalValue, updatingStyle]} testID={tID(rowTestIDs[label]?.[1])}>
            {formatPrice(amount)}
          </QELText>
        </View>
      ))}

      {hasTotal && toCents(price.total) > 0 && (
        <>
          <View style={styles.divider} />
          {shownPayments.length > 1 &&
            shownPayments.map((payment) => (
              <View key={payment.title} style={[styles.subTotalMainView, styles.paidView]}>
                <View style={styles.paidWith}>
                  <QELText style={styles.appliedText} testID={tID('qelPrice/cart-Payment')}>
                    {payment.title}
                  </QELText>
                  <PaymentLogo payment={payment} />
                </View>
                <QELText style={styles.subTotalValue} testID={tID('qelPrice/cart-Total-Amount')}>
                  {formatPrice(payment.amount)}
                </QELText>
              </View>
            ))}
          <View style={[styles.subTotalMainView, shownPayments.length === 1 && styles.paidView]}>
            <View style={styles.paidWith}>
              <QELText style={styles.totalText} testID={tID('qelPrice/Total-Price')}>
                {t('priceList.total')}
              </QELText>
              {shownPayments.length === 1 && <PaymentLogo payment={shownPayments[0]} />}
            </View>
            <QELText style={[styles.totalValue, updatingStyle]} testID={tID('qelPrice/cart-Total-Amount')}>
              {isOfferLeaving ? '…' : formatPrice(price.total)}
            </QELText>
          </View>
        </>
      )}
      {offer && offer.savedCents > 0 && !isOfferRefused && <SavingsLine offer={offer} />}

      <QELModal
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        Content={<TaxesAndFeesModal price={price} onClose={() => setOpen(false)} testID={testIDs?.sheet} />}
      />
    </View>
  );
};

/** The test ids of a row's label and amount. */
const rowTestIDs: Partial<Record<PriceRowValues['label'], readonly [label: string, amount: string]>> = {
  'priceList.subTotal': ['qelPrice/priceList-subTotal', 'qelPrice/price-subTotal'],
  'priceList.taxesAndFee': ['qelPrice/taxes-And-Fee-taxes-fees', 'qelPrice/taxes'],
  'priceList.taxes': ['qelPrice/taxes-And-Fee-taxes', 'qelPrice/taxes'],
  'priceList.fees': ['qelPrice/taxes-And-Fee-taxes-fees', 'qelPrice/fees'],
  'priceList.deliveryFee': ['qelPrice/cart-delivery-Fee', 'qelPrice/subTotal-Value'],
  'priceList.tip': ['qelPrice/cart-Tip', 'qelPrice/cart-Tip-Amount'],
};
