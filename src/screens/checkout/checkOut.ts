import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { settings } from '@/config/settings';
import { isWalletAvailable, payWithWallet, walletKind } from '@/platform/walletPay';
import { passesBotCheck } from '@/services/botCheck';
import { isCartChangedRefusal, isCartGone } from '@/store/cart/cartRefusals';
import { lockGroup } from '@/store/cart/groupLock';
import { addTip, getCartData, validateCartThunk } from '@/store/cart/operations';
import { isOrderTimePast } from '@/store/cart/selection';
import type { CartState } from '@/store/cart/state';
import { cartWithChosenTip } from '@/store/cart/tip';
import { removeRefusedUtensils, sendChosenUtensils } from '@/store/cart/utensils';
import { chosenPayments, isTotalCovered, splitPayments } from '@/store/checkout/payments';
import type { LastOrderContact } from '@/store/checkout/slice';
import { generateWalletToken } from '@/store/checkout/wallet';
import { isRefused, type Refusal, refusalOf } from '@/store/operation';
import { PAYMENT_REFUSED, placeOrder, recoverLostOrderOf } from '@/store/placeOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { refreshChosenCard } from '@/store/user/cards';
import { refreshGiftCardBalances } from '@/store/user/giftCards';
import type { ConfirmationParams } from '@/types/routes';
import { formatAmount, toCents } from '@/utils/money';
import { sendDriverNote } from './driverNote';
import { findOrderChanges } from './orderSummary';

/** How an attempt to order ends. Only "placed" is an order. After the others the cart is as before. */
export type CheckoutResult =
  | { kind: 'placed'; order: ConfirmationParams }
  /** The cart cannot be ordered; the cart screen says why. */
  | ({ kind: 'cart' } & Refusal)
  /** The chosen time has passed. */
  | { kind: 'timePast' }
  /** The order is not what the guest saw. `changes` says what is new, as texts. */
  | { kind: 'changed'; changes: string[] }
  /** The chosen payments do not cover the total. */
  | { kind: 'notCovered' }
  /** The payment was refused. */
  | ({ kind: 'unpaid' } & Refusal)
  | ({ kind: 'failed' } & Refusal)
  /** The guest closed the wallet. */
  | { kind: 'walletClosed' };

type CheckoutThunk = (dispatch: AppDispatch, getState: () => RootState) => Promise<CheckoutResult>;

/**
 * The steps from pressing "place order" to the end. `shownCart` is the order as it was on the screen, and `shownTotal`
 * the total on the button: a pending change may have made the order more expensive.
 */
export const checkOut =
  (contact: LastOrderContact, shownCart: CartState, shownTotal = Number.POSITIVE_INFINITY): CheckoutThunk =>
  async (dispatch, getState) => {
    // 1. an earlier order whose answer was lost may have been placed
    const earlierOrder = await dispatch(recoverLostOrderOf(shownCart.cartId));
    if (!earlierOrder.ok) return { kind: 'failed', ...earlierOrder };
    if (earlierOrder.value) return { kind: 'placed', order: earlierOrder.value };

    // 2. the time is still ahead
    if (isOrderTimePast(getState().cartReducer.store)) return { kind: 'timePast' };

    // 3. straws, bag and cutlery are in the cart as wanted
    const refusal = await dispatch(sendChosenUtensils());
    if (refusal) return { kind: 'cart', ...refusal };

    // 4. the driver has the address and the instructions
    const driverOutcome = await dispatch(sendDriverNote());
    // a changed address is among the changes of the next step
    if (!driverOutcome.ok && !isCartChangedRefusal(driverOutcome))
      return { kind: isCartGone(driverOutcome) ? 'cart' : 'failed', ...driverOutcome };

    // 5. the cart is what the guest saw
    const cartWithTip = cartWithChosenTip(shownCart.Cart, shownCart.tipAmountReducer);
    const total = Math.min(cartWithTip.total, shownTotal);
    const agreedCart = { ...shownCart, Cart: { ...cartWithTip, total } };
    const findChange = () => dispatch(compareCart(agreedCart));
    const change = await findChange();
    if (change) return change;
    // friends could still add dishes to a group order: the page's own lock may have failed
    const { isHost, orderStatus } = getState().cartReducer.groupOrder;
    if (isHost && orderStatus !== goStatus.LOCKED) {
      const locked = await dispatch(lockGroup());
      const lateChange = locked.ok ? await findChange() : ({ kind: 'failed', ...locked } as const);
      if (lateChange) return lateChange;
    }

    // 6. the restaurant accepts it; without an answer, go on and let the order itself decide
    const [validation] = await Promise.all([dispatch(validateCartThunk()), dispatch(refreshChosenCard())]);
    // go on without a bag that has sold out
    if (validation.ok && (await dispatch(removeRefusedUtensils(validation.value.errors))))
      return dispatch(checkOut(contact, shownCart, shownTotal));
    const { code, message } = validation.ok
      ? { ...validation.value, message: validation.value.errors[0]?.message ?? '' }
      : validation;
    if (isRefused({ code }) && code !== serviceConstants.response.successCode) return { kind: 'cart', code, message };

    // 7. the phone's wallet opens and returns the payment
    const payments = splitPayments(total, chosenPayments(getState()));
    if (!isTotalCovered(total, payments)) return { kind: 'notCovered' };
    const wallet = payments.find(({ paymentType }) => paymentType === 'digitalwallet');
    if (wallet) {
      if (!(await isWalletAvailable())) return { kind: 'unpaid', ...refusalOf() };
      const answer = await payWithWallet(walletRequest(wallet.amount));
      if (!answer) return { kind: 'walletClosed' };
      const token = await dispatch(generateWalletToken(answer));
      if (!token.ok) return { kind: isRefused(token) ? 'unpaid' : 'failed', ...token };
    }

    // 8. the bot check passes
    if (!(await passesBotCheck(serviceConstants.reCAPTCHA.PLACE_ORDER, BOT_CHECK_TIMEOUT)))
      return { kind: 'failed', ...refusalOf({ code: serviceConstants.response.unprovenCode }) };

    // 9. place the order
    const outcome = await dispatch(placeOrder(contact, (state) => !findChanges(agreedCart, state)));
    if (outcome.ok) return { kind: 'placed', order: outcome.value };
    if (isCartChangedRefusal(outcome)) return (await findChange()) ?? { kind: 'failed', ...outcome };
    if (outcome.code === serviceConstants.cart.errorCode40022) return { kind: 'timePast' };
    if (isCartGone(outcome)) return { kind: 'cart', ...outcome };
    if (outcome.code !== PAYMENT_REFUSED) return { kind: 'failed', ...outcome };
    if (payments.some((payment) => 'giftcardDetails' in payment)) void dispatch(refreshGiftCardBalances());
    return { kind: 'unpaid', ...outcome };
  };

/**
 * Reads the cart and returns what has changed since the guest saw it. An answer may have been lost, a price may be new,
 * or another phone may have changed the order.
 */
const compareCart =
  (agreedCart: CartState) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<CheckoutResult | undefined> => {
    const refreshed = await dispatch(getCartData());
    if (!refreshed.ok) return { kind: isRefused(refreshed) ? 'cart' : 'failed', ...refreshed };
    const { tip } = cartWithChosenTip(refreshed.value, agreedCart.tipAmountReducer);
    // the member may have begun another order with another phone, which has its own tip
    const isSameCart = refreshed.value.cartId === agreedCart.cartId;
    if (isSameCart && toCents(refreshed.value.tip) !== toCents(tip)) {
      const tipOutcome = await dispatch(addTip(tip));
      if (!tipOutcome.ok) return { kind: isCartGone(tipOutcome) ? 'cart' : 'failed', ...tipOutcome };
    }
    const changes = findChanges(agreedCart, getState());
    return changes && { kind: 'changed', changes };
  };

/** What has changed in the order since the guest agreed to it, as texts; undefined if it is the same order. */
const findChanges = (agreedCart: CartState, { cartReducer, menuReducer }: RootState) => {
  const changes = findOrderChanges(agreedCart, cartReducer, menuReducer.categories.utensils);
  // with another phone, the member may have paid this cart and begun the next one with the same dishes
  return changes ?? (cartReducer.cartId === agreedCart.cartId ? undefined : []);
};

/** In milliseconds. */
const BOT_CHECK_TIMEOUT = 5000;

const walletRequest = (total: number): Parameters<typeof payWithWallet>[0] => ({
  merchantId: walletKind === 'ApplePay' ? settings.applePayMerchantIdentifier : settings.googlePayMerchantId,
  merchantName: settings.applicationName,
  countryCode: settings.countryCode,
  currencyCode: settings.currency,
  total: formatAmount(total),
  gateway: 'freedompay',
  networks: ['MASTERCARD', 'VISA', 'DISCOVER', 'AMEX'],
  testMode: settings.NONPROD === 'true',
});
