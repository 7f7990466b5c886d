import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ContactField, ContactForm } from '@/components/contact/contactForm';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { isPressUnread, viewChanged } from '@/hooks/secondTap';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useCartContents } from '@/hooks/useCartContents';
import type { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useNoWayBack } from '@/hooks/useNoWayBack';
import { useOnChange } from '@/hooks/useOnChange';
import { usePayment } from '@/hooks/usePayment';
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { explainLoss, isCartGone } from '@/store/cart/lostCart';
import { withTip } from '@/store/cart/tip';
import type { Contact } from '@/store/checkout/slice';
import { outcomeOf, type Refusal, refusalOf } from '@/store/operation';
import { resumeOrder } from '@/store/placeOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { isCardExpired } from '@/utils/payment';
import { phoneUnmask } from '@/utils/phone';
import { checkOut, type Ending } from './checkOut';
import { useChanges } from './useChanges';

interface Options {
  form: Pick<ReturnType<typeof useForm<ContactField, ContactForm>>, 'values' | 'isReady'>;
  toasts: RefObject<ToastHandle | null>;
  setup: RefObject<OrderSetupHandle | null>;
  /** Scrolls to the payment. */
  showPayment: () => void;
  /** The page shows an earlier state. */
  isHeld: boolean;
  /** Makes the page show this state, or the current one if undefined. */
  hold: (seen: RootState | undefined) => void;
}

/** Handles "place order" and shows the result. */
export const useOrdering = ({ form, toasts, setup, showPayment, isHeld, hold }: Options) => {
  const dispatch = useAppDispatch();
  const { leaveFor, navigation } = useNavigations();
  // with the tip that is shown, which the cart may not have yet
  const { Cart: cart, tipAmountReducer: tip } = useAppSelector(({ cartReducer }) => cartReducer);
  const { total } = withTip(cart, tip);
  const { payments, isCovered } = usePayment(total);
  const isExpired = payments.some((payment) => 'cardDetail' in payment && isCardExpired(payment.cardDetail));

  const [isBusy, run] = useBusy();
  // nothing can be changed after the order was placed
  const isPlacing = isBusy || isHeld;
  /** After the first press, missing payments are shown too. */
  const [hasTried, setTried] = useState(false);
  /** Why the last payment was refused. */
  const [unpaid, setUnpaid] = useState<string>();
  const [isSheetOpen, setSheetOpen] = useState(false);

  // do not leave while an order is being placed
  useNoWayBack(isPlacing);

  const tell = (message: string) => toastAt(toasts, { type: 'error', message, timeout: 6000 });
  const goToCart = ({ code, message }: Refusal) =>
    leaveFor('QELCart', { validateCartFailedInCheckout: code, validateCartFailedInCheckoutMessage: message });

  /** Shows a refusal. If the cart is gone, shows the order it became, or otherwise the cart screen. */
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
  useOnChange([isEmpty, isFocused, isPlacing], () => {
    if (!isEmpty || !isFocused || isPlacing) return;
    // an error that explains it better is handled first
    const timer = setTimeout(() => {
      // another phone can remove the last dish; then the cart is still there
      if (wasEmpty || cart.cartId) leaveFor('QELCart', wasEmpty ? undefined : { isOvertaken: true });
      else void refuse(dispatch(explainGone));
    });
    return () => clearTimeout(timer);
  });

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
        // a double tap must not accept terms that the guest has not read yet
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
    if (isPressUnread()) return;
    analyticsClick(clickName('accessiblityLabel.placeOrder'), eventsConstants.screenName.checkout);
    toasts.current?.hide();
    setTried(true);
    setUnpaid(undefined);
    if (!form.isReady()) return;
    if (!isCovered || isExpired) return showPayment();
    Keyboard.dismiss();
    run(async () => {
      // do not order without a change that was just refused
      if (await settle()) return;
      const seen = dispatch((_, getState) => getState());
      hold(seen);
      const ending = await dispatch(checkOut(contactOf(form.values), seen.cartReducer, total)).catch(broken);
      // keep showing the order until its confirmation opens
      if (ending.kind !== 'placed') hold(undefined);
      // if the guest is on another page by now, show only a placed order
      if (navigation.isFocused() || ending.kind === 'placed') follow(ending);
    });
  };

  return {
    isPlacing,
    order,
    change,
    /** For the payment section. */
    payment: {
      onSelectPayment: () => setUnpaid(undefined),
      isPaymentSelected: !hasTried || payments.length > 0,
      exceededAmountStatus: hasTried && !isCovered,
      isExpired,
      isPaymentFailed: unpaid !== undefined,
    },
    /** For the sheet after a refused payment. */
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

/** A crash is shown like any other failure. */
const broken = (): Ending => ({ kind: 'failed', ...refusalOf() });

const explainGone = (_: AppDispatch, getState: () => RootState): Refusal =>
  explainLoss({ code: serviceConstants.cart.errorCode4101, message: '' }, getState());
