import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ContactFieldName, ContactFormValues } from '@/components/account/contactForm';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { guardAgainstSecondTap, isSlowSecondTap } from '@/hooks/secondTap';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCartContents } from '@/hooks/useCartContents';
import { useCheckout } from '@/hooks/useCheckout';
import { useDisableBack } from '@/hooks/useDisableBack';
import type { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { usePayment } from '@/hooks/usePayment';
import { useSheet } from '@/hooks/useSheet';
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { goneCartRefusal, isCartGone, markDishesRead } from '@/store/cart/cartRefusals';
import { cartWithChosenTip } from '@/store/cart/tip';
import type { LastOrderContact } from '@/store/checkout/slice';
import { isRefused, type Refusal, refusalOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { isCardExpired } from '@/utils/payment';
import { phoneUnmask } from '@/utils/phone';
import { type CheckoutResult, checkOut } from './checkOut';
import { useRunningChanges } from './useRunningChanges';

interface Options {
  form: Pick<ReturnType<typeof useForm<ContactFieldName, ContactFormValues>>, 'values' | 'validate'>;
  toasts: RefObject<ToastHandle | null>;
  setup: RefObject<OrderSetupHandle | null>;
  /** Scrolls to the payment. */
  showPayment: () => void;
  /** The page keeps showing an earlier state. */
  isFrozen: boolean;
  /** Shows this state until it is called with undefined. */
  freeze: (shownState: RootState | undefined) => void;
}

/** Handles "place order" and shows the result. */
export const useOrdering = ({ form, toasts, setup, showPayment, isFrozen, freeze }: Options) => {
  const dispatch = useAppDispatch();
  const { recoverLostOrderOf } = useCheckout();
  const { popTo, navigation } = useNavigations();
  // with the tip that is shown, which the cart may not have yet
  const { Cart: cart, tipAmountReducer: tip } = useAppSelector(({ cartReducer }) => cartReducer);
  const { total } = cartWithChosenTip(cart, tip);
  const { payments, isCovered } = usePayment(total);
  const isExpired = payments.some((payment) => 'cardDetail' in payment && isCardExpired(payment.cardDetail));

  const [isBusy, run] = useBusyButton();
  // nothing can be changed after the order was placed
  const isPlacing = isBusy || isFrozen;
  /** After the first press, missing payments are shown too. */
  const [hasTried, setTried] = useState(false);
  const [isPaymentFailed, setPaymentFailed] = useState(false);
  const refusalSheet = useSheet<string>();

  // do not leave while an order is being placed
  useDisableBack(isPlacing);

  const showError = (message: string) => showToastInArea(toasts, { type: 'error', message, timeout: 6000 });
  const goToCart = ({ code, message }: Refusal) =>
    popTo('QELCart', { validateCartFailedInCheckout: code, validateCartFailedInCheckoutMessage: message });

  // if the cart is gone, the page closes
  const { runChange, waitForChanges } = useRunningChanges((refusal) => {
    if (!isCartGone(refusal)) showError(refusal.message);
  });

  const { isEmpty } = useCartContents();
  const [wasEmpty] = useState(isEmpty);
  const isDelivery = cart.deliverymode === serviceConstants.cart.dispatch;
  const isFocused = useIsFocused();

  const lastCartId = useRef('');
  useOnChange([cart.cartId], () => {
    lastCartId.current = cart.cartId || lastCartId.current;
  });
  /** Shows the order that the cart has become, or the cart page, which says why it is empty. */
  const leaveEmptyCart = async () => {
    if (wasEmpty) return popTo('QELCart');
    // another phone has removed the last dish; the cart itself is still there
    if (cart.cartId) return popTo('QELCart', { isCartChanged: true });
    const refusal = dispatch(lostCartRefusal);
    const recovered = await recoverLostOrderOf(lastCartId.current);
    if (recovered.ok && recovered.value) popTo('QELConfirmation', recovered.value);
    else if (recovered.ok || !isRefused(recovered)) goToCart(refusal);
    // an earlier order, from another cart, has been placed
    else goToCart({ ...refusal, message: `${recovered.message} ${refusal.message}` });
  };
  useOnChange([isEmpty, isFocused, isPlacing], () => {
    if (isEmpty && isFocused && !isPlacing) void leaveEmptyCart();
  });

  /** The last press got no answer, and the guest has not closed the message about it. */
  const [isUnanswered, setUnanswered] = useState(false);
  // the app keeps asking what became of the order, and opens its confirmation (`useLostOrder`)
  const isUndecided = useAppSelector(({ orderReducer }) => orderReducer.submission?.cartId === cart.cartId);
  const news = isUnanswered && !isEmpty ? t(isUndecided ? 'checkout.notKnownYet' : 'checkout.notPlaced') : '';
  useOnChange([news, isFocused], () => {
    if (!isFocused) return;
    toasts.current?.toast({ type: 'error', message: news, staysOpen: true, onClose: () => setUnanswered(false) });
  });

  const changeTime = async () => {
    if (await setup.current?.openSheet({ isTimeChange: true })) toasts.current?.hide();
  };

  const showResult = (result: CheckoutResult) => {
    switch (result.kind) {
      case 'placed':
        return popTo('QELConfirmation', result.order);
      case 'cart':
        return goToCart(result);
      case 'changed':
        // a double tap must not accept changes that the guest has not read yet
        guardAgainstSecondTap();
        // the message also names a new place or time
        dispatch((_, getState) => dispatch(markDishesRead(getState().cartReducer)));
        return showError([t('groupOrder.memberCartUpdated'), result.changes.join(' · ')].join(' '));
      case 'timePast':
        return showToastInArea(toasts, {
          type: 'error',
          message: t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror'),
          staysOpen: true,
          links: [{ text: t('orderinfooverlay.changetime'), onPress: () => void changeTime() }],
        });
      case 'notCovered':
        return showPayment();
      case 'unpaid':
        setPaymentFailed(true);
        void refusalSheet.show(result.message);
        return;
      case 'failed':
        // nor place this order before the guest has read that an earlier one was placed
        guardAgainstSecondTap();
        if (isRefused(result)) showError(result.message);
        return;
      case 'walletClosed':
    }
  };

  const placeOrder = () => {
    if (isSlowSecondTap()) return;
    analyticsClick(clickName('accessiblityLabel.placeOrder'), eventsConstants.screenName.checkout);
    toasts.current?.hide();
    setTried(true);
    setPaymentFailed(false);
    setUnanswered(false);
    if (!form.validate()) return;
    if (!isCovered || isExpired) return showPayment();
    Keyboard.dismiss();
    run(async () => {
      // do not order without a change that was just refused
      if (await waitForChanges()) return;
      const shownState = dispatch((_, getState) => getState());
      freeze(shownState);
      const result = await dispatch(checkOut(contactOf(form.values), shownState.cartReducer, total)).catch(crashResult);
      // keep showing the order until its confirmation opens
      if (result.kind !== 'placed') freeze(undefined);
      setUnanswered(result.kind === 'failed' && !isRefused(result));
      // if the guest is on another page by now, show only a placed order
      if (navigation.isFocused() || result.kind === 'placed') showResult(result);
    });
  };

  return {
    isPlacing,
    placeOrder,
    runChange,
    /** For the payment section. */
    payment: {
      onSelectPayment: () => setPaymentFailed(false),
      // the order may just have been found, and its confirmation is about to open
      isPaymentSelected: !hasTried || payments.length > 0 || isEmpty,
      exceededAmountStatus: hasTried && !isCovered,
      isExpired,
      isPaymentFailed,
    },
    /** For the sheet after a refused payment. */
    refusedPayment: {
      sheet: refusalSheet,
      onReEnter: () => setPaymentFailed(false),
    },
  };
};

const contactOf = ({ firstName, lastName, email, phone }: ContactFormValues): LastOrderContact => ({
  firstname: firstName.trim(),
  lastname: lastName.trim(),
  emailaddress: email.trim(),
  contactnumber: phoneUnmask(phone),
});

/** A crash is shown like any other failure. */
const crashResult = (): CheckoutResult => ({ kind: 'failed', ...refusalOf() });

const lostCartRefusal = (_: AppDispatch, getState: () => RootState): Refusal =>
  getState().cartReducer.cartLoss ??
  goneCartRefusal({ code: serviceConstants.cart.errorCode4101, message: '' }, getState());
