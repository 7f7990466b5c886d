import { Footer } from '@/components/Footer';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELDisclaimerPrice } from '@/components/QELDisclaimerPrice';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { Spoken } from '@/components/Spoken';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { useGroup } from './group/useGroup';
import { useStillOrdering } from './group/useStillOrdering';
import { OrderNotice } from './OrderNotice';
import type { useCartOffer } from './offers/useCartOffer';
import type { useCheckout } from './useCheckout';
import { useTippedCart } from './useTippedCart';

interface Props {
  checkout: ReturnType<typeof useCheckout>;
  offer: Pick<ReturnType<typeof useCartOffer>, 'isChanging' | 'remove'>;
  changeSetup: (isForTime: boolean) => void;
}

/** The button to the checkout, with the total. */
export const CheckoutBar = ({ checkout, offer, changeSetup }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const reckoned = formatPrice(useTippedCart().total);
  const { isLoading: isUpdating, isTotalDue } = useAppSelector(({ cartReducer }) => cartReducer);
  const { finding, mustChange, isChecking } = checkout;
  // hide a price that is changing, or that includes an invalid offer
  const isChanging = isTotalDue || offer.isChanging;
  const total = isChanging || mustChange === 'offer' ? '' : reckoned;
  const spoken = isUpdating || !total ? '' : `${t('accessiblityLabel.totalAmount')} ${total}`;
  const group = useGroup();
  const { checkOut, isLooking, question } = useStillOrdering(group.isHost, checkout.checkOut);
  const { below: minGroupOrderSubTotal, above: maxGroupOrderSubTotal } = group;
  return (
    <Footer>
      {minGroupOrderSubTotal !== undefined && (
        <QELErrorContainer errorText={t('priceList.groupOrderSubtotalMin', { minGroupOrderSubTotal })} />
      )}
      {maxGroupOrderSubTotal !== undefined && (
        <QELErrorContainer errorText={t('priceList.groupOrderSubtotalMax', { maxGroupOrderSubTotal })} />
      )}
      {finding && mustChange && (
        <OrderNotice finding={finding} mustChange={mustChange} changeSetup={changeSetup} removeOffer={offer.remove} />
      )}
      <QELCheckoutButton
        title={t('cart.checkout')}
        totalAmount={isChanging ? '…' : total}
        isDisabled={!!mustChange}
        busy={isChecking || isLooking}
        onPress={checkOut}
        accessibilityLabel={`${t('accessiblityLabel.checkoutMenu')} ${total}`.trim()}
        testID={tID('qellastpickup/checkout_menu')}
      />
      <Spoken text={spoken} />
      <QELDisclaimerPrice containerStyle={styles.disclamierContainerStyle} />
      {question}
    </Footer>
  );
};
