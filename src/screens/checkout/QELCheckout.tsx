import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELPaymentSection } from '@/components/payment/QELPaymentSection';
import { QELPaymentUnsuccessfulModal } from '@/components/payment/QELPaymentUnsuccessfulModal';
import { QELPrice } from '@/components/price/QELPrice';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { hasServiceFee, QELDisclaimerPrice } from '@/components/QELDisclaimerPrice';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { usePayment } from '@/hooks/usePayment';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { updateGuestContact } from '@/store/cart/slice';
import type { Refusal } from '@/store/operation';
import { qelcheckoutstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import { handleLength } from '@/utils/cartCount';
import { formatPrice } from '@/utils/money';
import { isCardExpired } from '@/utils/payment';
import { tID } from '@/utils/testId';
import { checkOut, type Ending } from './checkOut';
import { contactError, contactFields, startContact } from './contactForm';
import { includedItems } from './freeItems';
import { PickupMethods } from './PickupMethods';
import { QELTip } from './QELTip';
import { QelContactInfo } from './QelContactInfo';
import { StillThere } from './StillThere';
import { useTip } from './useTip';

/** The last page before an order: who orders, how it is handed over, and what pays for it. */
export const QELCheckout = () => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigateTo, replaceTo, backHandler, navigation } = useNavigations();
  const isFocused = useIsFocused();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const { payments, isCovered } = usePayment();
  const form = useForm(contactFields, startContact(cart), contactError);

  const [isPlacing, setPlacing] = useState(false);
  /** Somebody has pressed "place order": from then on the payment too says what it lacks. */
  const [hasTried, setTried] = useState(false);
  const [unpaid, setUnpaid] = useState<string>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const page = useRef<ScrollViewInstance>(null);
  const toasts = useRef<ToastHandle>(null);
  const setup = useRef<OrderSetupHandle>(null);

  const refuse = ({ message }: Pick<Refusal, 'message'>) =>
    toasts.current?.toast({ type: 'error', message, timeout: 6000 });
  const tip = useTip({ refuse, rests: isPlacing });
  const total = formatPrice(cart.Cart.total);
  const included = includedItems(cart);
  const isPickup = cart.Cart.deliverymode !== serviceConstants.cart.dispatch;

  // remembered while the guest goes elsewhere
  useEffect(() => {
    dispatch(updateGuestContact(form.values));
  }, [dispatch, form.values]);

  // what was in the cart has gone: it tells why, and leads to the menu
  const isEmpty = cart.products.length === 0;
  useEffect(() => {
    if (isEmpty && isFocused && !isPlacing) replaceTo('QELCart');
  }, [isEmpty, isFocused, isPlacing, replaceTo]);

  const follow = (ending: Ending) => {
    switch (ending.kind) {
      case 'placed':
        return navigateTo('QELConfirmation', ending.order);
      case 'cart':
        return navigateTo('QELCart', {
          validateCartFailedInCheckout: ending.code,
          validateCartFailedInCheckoutMessage: ending.message,
        });
      case 'late':
        return toasts.current?.toast({
          type: 'error',
          message: t('orderinfooverlay.pickuptimeerror'),
          stays: true,
          links: [{ text: t('orderinfooverlay.changetime'), onPress: () => void setup.current?.change() }],
        });
      case 'unpaid':
        setUnpaid(ending.message);
        return setSheetOpen(true);
      case 'failed':
        return refuse(ending);
      default:
    }
  };

  const order = async () => {
    analyticsClick(t('accessiblityLabel.placeOrder').toUpperCase(), eventsConstants.screenName.checkout);
    toasts.current?.hide();
    setTried(true);
    if (!form.isReady()) return;
    if (!isCovered) return page.current?.scrollToEnd({ animated: true });
    setPlacing(true);
    const { firstName, lastName, email, phone } = form.values;
    const ending = await dispatch(
      checkOut({
        firstname: firstName.trim(),
        lastname: lastName.trim(),
        emailaddress: email.trim(),
        contactnumber: phone,
      }),
    );
    // whoever has left meanwhile stays where they are, unless there is an order to show
    if (navigation.isFocused() || ending.kind === 'placed') follow(ending);
    if (ending.kind !== 'placed') setPlacing(false);
  };

  return (
    <View style={styles.page} testID={tID('checkout/checkout')}>
      <QELTopNavigationForCart
        title={t('checkout.checkoutTitle')}
        titleAccessibilityTestID={tID('qelcheckout/checkoutHeading')}
        leftIcon="arrow-left"
        itemLength={handleLength(cart)}
        onIconClick={(icon) =>
          icon === 'arrow-left' && navigation.canGoBack() ? backHandler() : navigateTo('QELCart')
        }
      />
      <QELLastPickup ref={setup} />
      <ScrollView ref={page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <QELText accessibilityRole="header" style={styles.banner} testID={tID('qelcheckout/yourealmostThere')}>
          {t('checkout.yourealmostThere').replace('\n', ' ')}
        </QELText>
        {isPickup && <PickupMethods refuse={refuse} onChange={tip.dropOwn} />}
        <QelContactInfo fieldProps={form.fieldProps} />
        {included.length > 0 && (
          <View style={styles.section}>
            <QELText accessibilityRole="header" style={styles.title}>
              {t('checkout.includedWithYourOrder')}
            </QELText>
            <QELText style={styles.text}>{included.join(', ')}</QELText>
          </View>
        )}
        {cart.Cart.allowsTip && <QELTip tip={tip} />}
        <QELPaymentSection
          onSelectPayment={() => setUnpaid(undefined)}
          isPaymentSelected={!hasTried || payments.length > 0}
          exceededAmountStatus={hasTried && !isCovered}
          isExpired={payments.some((payment) => 'cardDetail' in payment && isCardExpired(payment.cardDetail))}
          isPaymentFailed={unpaid !== undefined}
        />
        <View testID={tID('checkout/price-container')}>
          <QELPrice price={cart.Cart} length={handleLength(cart)} isUpdating={cart.isLoading || tip.isDue} />
        </View>
      </ScrollView>
      <Footer>
        <QELCheckoutButton
          title={t('accessiblityLabel.placeOrder')}
          totalAmount={total}
          busy={isPlacing}
          onPress={() => void order()}
          accessibilityLabel={`${t('accessiblityLabel.placeOrder')} ${total}`}
          testID={tID('qelcheckout/placeOrder')}
        />
        {!hasServiceFee(cart.store) && <QELText style={styles.secured}>{t('checkout.securedByFreedomPay')}</QELText>}
        <QELDisclaimerPrice containerStyle={styles.disclaimer} />
      </Footer>
      <QELPaymentUnsuccessfulModal
        isVisible={isSheetOpen}
        message={unpaid}
        onClose={() => setSheetOpen(false)}
        onReEnter={() => setUnpaid(undefined)}
      />
      <StillThere onLeave={backHandler} />
      <QELToastMessage ref={toasts} />
    </View>
  );
};
