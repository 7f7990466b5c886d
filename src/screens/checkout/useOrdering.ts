import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ContactField, ContactForm } from '@/components/contact/contactForm';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { viewChanged } from '@/hooks/secondTap';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useCartContents } from '@/hooks/useCartContents';
import type { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useNoWayBack } from '@/hooks/useNoWayBack';
import { usePayment } from '@/hooks/usePayment';
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { isCartGone } from '@/store/cart/lostCart';
import { withTip } from '@/store/cart/tip';
import type { Contact } from '@/store/checkout/slice';
import { outcomeOf, type Refusal, refusalOf } from '@/store/operation';
import { resumeOrder } from '@/store/placeOrder';
import type { RootState } from '@/store/state';
import { isCardExpired } from '@/utils/payment';
import { phoneUnmask } from '@/utils/phone';
import { checkOut, type Ending } from './checkOut';
import { useChanges } from './useChanges';

interface Options {
  form: Pick<ReturnType<typeof useForm<ContactField, ContactForm>>, 'values' | 'isReady'>;
  toasts: RefObject<ToastHandle | null>;
  setup: RefObject<OrderSetupHandle | null>;
  /** Brings what is to pay the order into view. */
  showPayment: () => void;
  /** The page is drawn from a former state. */
  isHeld: boolean;
  /** Has the page drawn from this state, or from the present one. */
  hold: (seen: RootState | undefined) => void;
}

/** The press of "place order", and what the guest sees of its end. */
export const useOrdering = ({ form, toasts, setup, showPayment, isHeld, hold }: Options) => {
  const dispatch = useAppDispatch();
  const { leaveFor, navigation } = useNavigations();
  // as the page shows it: the cart may not have the tip yet
  const { Cart: cart, tipAmountReducer: tip } = useAppSelector(({ cartReducer }) => cartReducer);
  const { total } = withTip(cart, tip);
  const { payments, isCovered } = usePayment(total);
  const isExpired = payments.some((payment) => 'cardDetail' in payment && isCardExpired(payment.cardDetail));

  const [isBusy, run] = useBusy();
  // once it is placed nothing can be changed any more
  const isPlacing = isBusy || isHeld;
  /** From the first press on, the payment too says what it lacks. */
  const [hasTried, setTried] = useState(false);
  /** Why the last payment was refused. */
  const [unpaid, setUnpaid] = useState<string>();
  const [isSheetOpen, setSheetOpen] = useState(false);

  // nobody turns away from an order that may be placed any moment
  useNoWayBack(isPlacing);

  const tell = (message: string) => toastAt(toasts, { type: 'error', message, timeout: 6000 });
  const goToCart = ({ code, message }: Refusal) =>
    leaveFor('QELCart', { validateCartFailedInCheckout: code, validateCartFailedInCheckoutMessage: message });

  /** Tells what a service has refused. A cart that has gone is told of on its own screen, unless it has become an order. */
  const isLeaving = useRef(false);
  const refuse = async (refusal: Refusal) => {
    if (!isCartGone(refusal)) return tell(refusal.message);
    if (isLeaving.current) return;
    isLeaving.current = true;
    const found = await outcomeOf(dispatch(resumeOrder()));
    if (found.ok && found.value) leaveFor('QELConfirmation', found.value);
    else goToCart(refusal);
  };

  const { change, settle } = useChanges((refusal) => void refuse(refusal));

  const { isEmpty } = useCartContents();
  const [wasEmpty] = useState(isEmpty);
  const isDelivery = cart.deliverymode === serviceConstants.cart.dispatch;
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when there is nothing to order any more
  useEffect(() => {
    if (!isEmpty || !isFocused || isPlacing) return;
    // after whoever was refused, and knows the reason better
    const timer = setTimeout(() => (wasEmpty ? leaveFor('QELCart') : void refuse(expired)));
    return () => clearTimeout(timer);
  }, [isEmpty, isFocused, isPlacing]);

  const changeTime = async () => {
    if (await setup.current?.change(true)) toasts.current?.hide();
  };

  const follow = (ending: Ending) => {
    switch (ending.kind) {
      case 'placed':
        return leaveFor('QELConfirmation', ending.order);
      case 'cart':
        return goToCart(ending);
      case 'changed':
        // a double tap does not agree to terms that nobody has read yet
        viewChanged();
        return tell([t('groupOrder.memberCartUpdated'), ending.terms.join(' · ')].join(' '));
      case 'late':
        return toastAt(toasts, {
          type: 'error',
          message: t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror'),
          stays: true,
          links: [{ text: t('orderinfooverlay.changetime'), onPress: () => void changeTime() }],
        });
      case 'short':
        return showPayment();
      case 'unpaid':
        setUnpaid(ending.message);
        return setSheetOpen(true);
      case 'failed':
        return tell(ending.message);
      case 'left':
    }
  };

  const order = () => {
    analyticsClick(t('accessiblityLabel.placeOrder').toUpperCase(), eventsConstants.screenName.checkout);
    toasts.current?.hide();
    setTried(true);
    setUnpaid(undefined);
    if (!form.isReady()) return;
    if (!isCovered || isExpired) return showPayment();
    Keyboard.dismiss();
    run(async () => {
      // nobody gets an order without the change that was just refused
      if (await settle()) return;
      const seen = dispatch((_, getState) => getState());
      hold(seen);
      const ending = await dispatch(checkOut(contactOf(form.values), seen.cartReducer, total)).catch(broken);
      // an order stays to be seen until its confirmation opens
      if (ending.kind !== 'placed') hold(undefined);
      // whoever was led elsewhere meanwhile stays there, unless there is an order to show
      if (navigation.isFocused() || ending.kind === 'placed') follow(ending);
    });
  };

  return {
    isPlacing,
    order,
    change,
    /** What the section of the payment shows. */
    payment: {
      onSelectPayment: () => setUnpaid(undefined),
      isPaymentSelected: !hasTried || payments.length > 0,
      exceededAmountStatus: hasTried && !isCovered,
      isExpired,
      isPaymentFailed: unpaid !== undefined,
    },
    /** What the sheet shows after a refused payment. */
    refusedPayment: {
      isVisible: isSheetOpen,
      message: unpaid,
      onClose: () => setSheetOpen(false),
      onReEnter: () => setUnpaid(undefined),
    },
  };
};

const contactOf = ({ firstName, lastName, email, phone }: ContactForm): Contact => ({
  firstname: firstName.trim(),
  lastname: lastName.trim(),
  emailaddress: email.trim(),
  contactnumber: phoneUnmask(phone),
});

/** What breaks off is told like any other failure. */
const broken = (): Ending => ({ kind: 'failed', ...refusalOf() });

const expired: Refusal = {
  code: serviceConstants.cart.errorCode4101,
  message: serviceConstants.response.cartToastMessage,
};
