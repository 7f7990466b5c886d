/*
 * Draws the foot of the cart: group order limits, the notice about a required change, the checkout
 * button and the total for screen readers. The result of the cart check decides whether the button
 * is disabled and whether the notice appears, while the store and the offer decide whether the
 * total can be shown. A press goes through the question about members who are still choosing,
 * which wraps the checkout function of the cart check.
 */
import { Footer } from '@/components/Footer';
import type { OrderSheetOptions } from '@/components/orderSetup/QELOverlayTab';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { ScreenReaderText } from '@/components/ScreenReaderText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { useGroupView } from './group/useGroupView';
import { useStillChoosingQuestion } from './group/useStillChoosingQuestion';
import { OrderNotice } from './OrderNotice';
import type { useCartOffer } from './offers/useCartOffer';
import type { useCartCheck } from './useCartCheck';
import { useCartWithTip } from './useCartWithTip';

interface Props {
  /**
   * The caller runs the check and offer hooks and hands in their results, so this component starts
   * no check or offer change of its own on rendering.
   */
  cartCheck: ReturnType<typeof useCartCheck>;
  offer: Pick<ReturnType<typeof useCartOffer>, 'isChanging' | 'remove'>;
  openSetup: (options: OrderSheetOptions) => void;
}

/** The button to the checkout, with the total. */
export const CheckoutBar = ({ cartCheck, offer, openSetup }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const formattedTotal = formatPrice(useCartWithTip().total);
  const { isLoading: isUpdating, isTotalDue } = useAppSelector(({ cartReducer }) => cartReducer);
  const { checkResult, mustChange, isChecking } = cartCheck;
  // hide a price that is changing, or that includes an invalid offer
  const isChanging = isTotalDue || offer.isChanging;
  // An empty string stands for "no price to show". With '$7.50' and an offer that must change, the
  // button gets ''; while the price is changing it gets '…' instead, and the accessibility label
  // is trimmed because its price part is empty.
  const total = isChanging || mustChange === 'offer' ? '' : formattedTotal;
  // Stricter than the visible total: during any cart update the spoken text is empty, even if the
  // button still shows the amount.
  const spokenTotal = isUpdating || !total ? '' : `${t('accessiblityLabel.totalAmount')} ${total}`;
  const group = useGroupView();
  // The button must call this checkOut and not the one in cartCheck, or the question would be
  // bypassed. The returned question element has to be rendered too, which happens at the end of
  // the footer.
  const { checkOut, isRefreshing, question } = useStillChoosingQuestion(group.isHost, cartCheck.checkOut);
  // Each limit is compared with undefined below, so a limit of 0 would still produce its message.
  const { missedMinimum: minGroupOrderSubTotal, exceededMaximum: maxGroupOrderSubTotal } = group;
  return (
    <Footer>
      {minGroupOrderSubTotal !== undefined && (
        <QELErrorContainer errorText={t('priceList.groupOrderSubtotalMin', { minGroupOrderSubTotal })} />
      )}
      {maxGroupOrderSubTotal !== undefined && (
        <QELErrorContainer errorText={t('priceList.groupOrderSubtotalMax', { maxGroupOrderSubTotal })} />
      )}
      {checkResult && mustChange && (
        <OrderNotice
          checkResult={checkResult}
          mustChange={mustChange}
          openSetup={openSetup}
          removeOffer={offer.remove}
        />
      )}
      <QELCheckoutButton
        title={t('cart.checkout')}
        totalAmount={isChanging ? '…' : total}
        isDisabled={!!mustChange}
        busy={isChecking || isRefreshing}
        onPress={checkOut}
        accessibilityLabel={`${t('accessiblityLabel.checkoutMenu')} ${total}`.trim()}
        testID={tID('qellastpickup/checkout_menu')}
      />
      <ScreenReaderText text={spokenTotal} />
      <QELDisclaimerPrice containerStyle={styles.disclamierContainerStyle} />
      {question}
    </Footer>
  );
};
