/*
 * Puts the checkout together and decides whether it may stay open. The outer component watches the
 * live group order and supplies the state that the page reads, which is frozen once an order is
 * placed. The page hands its form and refs to useOrdering and gets back runChange and placeOrder;
 * handoff, tip and offer changes go through runChange. useTip comes after it, because it needs
 * runChange and has to pause while an order is being placed. The order button, the payment section
 * and the price list take their totals from tip.cart, so a pending tip changes them together.
 */
import { useRef, useState } from 'react';
import { type HostInstance, ScrollView, type ScrollViewInstance, View } from 'react-native';
import {
  changedContactFields,
  contactFieldError,
  contactFields,
  initialContact,
} from '@/components/account/contactForm';
import { Footer } from '@/components/Footer';
import { FrozenStateProvider } from '@/components/FrozenStateProvider';
import { Icon } from '@/components/Icon';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { priceAmountsOfCart } from '@/components/price/priceRows';
import { hasServiceFee, QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELPrice } from '@/components/price/QELPrice';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCartContents } from '@/hooks/useCartContents';
import { useCheckout } from '@/hooks/useCheckout';
import { useForm } from '@/hooks/useForm';
import { useGroupLockAtCheckout } from '@/hooks/useGroupLockAtCheckout';
import { useKeyboardShown } from '@/hooks/useKeyboardShown';
import { useMenu } from '@/hooks/useMenu';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { updateGuestContact } from '@/store/cart/slice';
import { chosenUtensilTexts } from '@/store/cart/utensils';
import type { RootState } from '@/store/state';
import { qelcheckoutstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { DriverInstructions } from './DriverInstructions';
import { PickupMethods } from './PickupMethods';
import { QELIncludedWithOrder } from './QELIncludedWithOrder';
import { QELPaymentSection } from './QELPaymentSection';
import { QELPaymentUnsuccessfulModal } from './QELPaymentUnsuccessfulModal';
import { QELTip } from './QELTip';
import { QelContactInfo } from './QelContactInfo';
import { StillThere } from './StillThere';
import { useDishChangeNotice } from './useDishChangeNotice';
import { useOrdering } from './useOrdering';
import { useTip } from './useTip';
import { YourDoviksRestaurant } from './YourDoviksRestaurant';

/** The checkout: contact, handoff, payment and the order button. */
export const QELCheckout = () => {
  // the page keeps showing the order after it was placed, because the cart is empty then
  const [frozenState, setFrozenState] = useState<RootState>();
  // Read outside FrozenStateProvider, so these values keep following the live state after the page
  // has been frozen.
  const { groupOrderId, isGOMember } = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  // There is no setter, so this stays the group order, or the lack of one, with which the checkout
  // was opened.
  const [firstGroupOrderId] = useState(groupOrderId);
  // what is chosen here is for one order only: a group's or one's own
  const isOtherOrder = groupOrderId !== firstGroupOrderId && !frozenState;
  // only the host of a group order decides about handoff and payment
  const mustClose = isGOMember || isOtherOrder;
  const { popTo } = useNavigations();
  // isCartChanged is true only if a different group order has taken over. If the group has just
  // ended, groupOrderId is empty and the cart screen gets false.
  useOnChange([mustClose], () => {
    // a group order from another phone may have replaced the order right when it was to be placed
    if (mustClose) popTo('QELCart', { isCartChanged: isOtherOrder && Boolean(groupOrderId) });
  });
  // Stands after the hooks, which have to run in the same order in every render. Without Page,
  // nothing can be changed or ordered for the wrong cart until the navigation is done.
  if (mustClose) return null;
  return (
    <FrozenStateProvider state={frozenState}>
      <Page isFrozen={frozenState !== undefined} freeze={setFrozenState} />
    </FrozenStateProvider>
  );
};

/**
 * A component of its own, so that its hooks run below FrozenStateProvider and can read the frozen
 * state.
 */
const Page = (frozen: Pick<Parameters<typeof useOrdering>[0], 'isFrozen' | 'freeze'>) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  useGroupLockAtCheckout();
  const { navigateTo, backHandler, popTo, navigation } = useNavigations();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const lastContact = useAppSelector(({ checkoutReducer }) => checkoutReducer);
  // Starts with what is known of the contact, from the cart state and from the last checkout.
  const form = useForm(contactFields, initialContact(cart, lastContact), contactFieldError);

  // The refs are empty during the first render, so they are passed on whole and read when
  // something happens.
  const scrollView = useRef<ScrollViewInstance>(null);
  const toasts = useRef<ToastHandle>(null);
  const setup = useRef<OrderSetupHandle>(null);
  const paymentSection = useRef<HostInstance>(null);
  // not just the page's end: on a small phone the prices below would fill it
  const showPayment = () => {
    // Measured against the scrolled content, not the window, so top can be used as a scroll offset
    // wherever the page stands. With top at 600 it scrolls to 592, which leaves a gap of 8 above
    // the section. If a ref is empty, nothing happens.
    const content = scrollView.current?.getInnerViewRef();
    if (content)
      paymentSection.current?.measureLayout(content, (_left, top) =>
        scrollView.current?.scrollTo({ y: top - 8, animated: true }),
      );
  };
  const ordering = useOrdering({ form, toasts, setup, showPayment, ...frozen });
  const { isPlacing, placeOrder, runChange, payment, refusedPayment } = ordering;
  // tip.cart is the cart with the tip as it is shown, which can be ahead of the cart in the store.
  const tip = useTip({ runChange, isPaused: isPlacing });
  useDishChangeNotice(toasts, isPlacing);

  const rewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  const { removeOffer } = useRewards();
  // Stays true while the removal passed to run is in progress.
  const [isOfferLeaving, run] = useBusyButton();
  const { count, isEmpty } = useCartContents();
  // The price after the removal is not known yet, so the button shows no amount rather than the
  // old, lower one.
  const total = isOfferLeaving ? '…' : formatPrice(tip.cart.total);
  const { menu } = useMenu();
  const freeItems = chosenUtensilTexts(cart, menu);
  const isTyping = useKeyboardShown();
  // Whatever is not dispatch counts as pickup and gets the pickup methods instead of the driver
  // instructions.
  const isPickup = cart.Cart.deliverymode !== serviceConstants.cart.dispatch;

  // until the member's rewards are loaded, a reward looks like a deal
  const { ensureCartOfferKind } = useCheckout();
  const offer = cart.Cart.appliedrewards[0]?.reference;
  // Runs again when the first applied reward changes. Without an offer the reference is undefined.
  useOnChange([offer], () => void ensureCartOfferKind());

  // a guest who signs in here has an account that fills in the rest
  useOnChange([cart.user.userDetails?.user_id], () => {
    // Worked out again from the current state, which now includes the account; the values from the
    // first render did not.
    const knownContact = initialContact(cart, lastContact);
    // Fields that hold text are left out, so typing is not overwritten. With "Ada" as first name
    // and an empty email, the email is filled in and the name stays. A field that the guest has
    // emptied counts as missing too.
    form.change(
      Object.fromEntries(contactFields.flatMap((field) => (form.values[field] ? [] : [[field, knownContact[field]]]))),
    );
  });

  // remembers the fields while the guest visits other pages
  useOnChange([dispatch, form.values], () => {
    // The saved contact also feeds initialContact through the store, but the form takes its values
    // over only at the start and after a sign-in, so typing does not loop back into it.
    dispatch(updateGuestContact(changedContactFields(form.values, cart.user)));
  });

  // The order button stands outside the scroll view, so it stays in reach until the keyboard needs
  // the space. Taps that a control handles work while the keyboard is open, instead of only
  // closing it. During placing, the offer loses its remove action and StillThere is unmounted, so
  // its question cannot lead the guest away from an order that is on its way. The back arrow falls
  // back to the cart if there is no earlier screen.
  return (
    <View style={[styles.page, isPlacing && styles.placing]} testID={tID('checkout/checkout')}>
      <QELTopNavigationForCart
        title={t('checkout.checkoutTitle')}
        testIDs={{ title: tID('qelcheckout/checkoutHeading') }}
        leftIcon="arrow-left"
        itemLength={count}
        onIconClick={(icon) =>
          icon === 'arrow-left' && navigation.canGoBack() ? backHandler() : navigateTo('QELCart')
        }
      />
      <QELLastPickup ref={setup} isForCart />
      <ScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        aria-disabled={isPlacing}
        style={isPlacing && styles.resting}
        contentContainerStyle={styles.content}
      >
        <View style={styles.banner}>
          <QELText accessibilityRole="header" style={styles.bannerText} testID={tID('qelcheckout/yourealmostThere')}>
            {t('checkout.yourealmostThere')}
          </QELText>
          <Icon name="rightcrown-icon" width={32} height={32} />
        </View>
        {isPickup ? (
          <PickupMethods runChange={runChange} />
        ) : (
          <>
            <YourDoviksRestaurant />
            <DriverInstructions runChange={runChange} />
          </>
        )}
        <QelContactInfo fieldProps={form.fieldProps} />
        {freeItems.length > 0 && <QELIncludedWithOrder content={freeItems} />}
        {cart.Cart.allowsTip && <QELTip tip={tip} />}
        <View ref={paymentSection}>
          <QELPaymentSection total={tip.cart.total} {...payment} />
        </View>
        <View testID={tID('checkout/price-container')}>
          <QELPrice
            price={priceAmountsOfCart(tip.cart, rewards)}
            length={count}
            isUpdating={cart.isLoading || tip.isPending}
            isOfferLeaving={isOfferLeaving}
            onRemoveOffer={isPlacing ? undefined : () => run(() => runChange(removeOffer()))}
            testIDs={{ sheet: tID('checkout/tax-details-modal') }}
          />
        </View>
      </ScrollView>
      {!isTyping && (
        <Footer>
          <QELCheckoutButton
            title={t('accessiblityLabel.placeOrder')}
            totalAmount={total}
            busy={isPlacing}
            onPress={placeOrder}
            accessibilityLabel={`${t('accessiblityLabel.placeOrder')} ${total}`}
            testID={tID('qelcheckout/placeOrder')}
          />
          {!hasServiceFee(cart.store) && <QELText style={styles.secured}>{t('checkout.securedByFreedomPay')}</QELText>}
          <QELDisclaimerPrice containerStyle={styles.disclaimer} />
        </Footer>
      )}
      <QELPaymentUnsuccessfulModal {...refusedPayment} />
      {/* an order that is being placed cannot be cancelled here */}
      {!isEmpty && !isPlacing && <StillThere onLeave={() => popTo('QELCart')} />}
      <QELToastMessage ref={toasts} />
    </View>
  );
};
