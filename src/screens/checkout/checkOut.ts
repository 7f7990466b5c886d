import { serviceConstants } from '@/config/serviceConstants';
import { settings } from '@/config/settings';
import { payWithWallet, walletAvailable, walletKind } from '@/platform/walletPay';
import { passesBotCheck } from '@/services/botCheck';
import { bringFreeItems } from '@/store/cart/freeItems';
import { isCartGone } from '@/store/cart/lostCart';
import { isOvertaken } from '@/store/cart/openCart';
import { addTip, getCartListWithoutCartId, validateCartThunk } from '@/store/cart/operations';
import { isLate } from '@/store/cart/selection';
import type { CartState } from '@/store/cart/state';
import { withTip } from '@/store/cart/tip';
import { chosenPayments, isCovered, splitPayments } from '@/store/checkout/payments';
import type { Contact } from '@/store/checkout/slice';
import { generateWalletToken } from '@/store/checkout/wallet';
import { isAnswered, outcomeOf, type Refusal, refusalOf } from '@/store/operation';
import { PAYMENT_REFUSED, placeOrder, resumeOrder } from '@/store/placeOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { readChosenCard } from '@/store/user/cards';
import { readBalances } from '@/store/user/giftCards';
import type { ConfirmationParams } from '@/types/routes';
import { formatAmount, toCents } from '@/utils/money';
import { tellDriver } from './driverNote';
import { termsOf } from './terms';

/** How an attempt to order ends. Only "placed" is an order. After the others the cart is as before. */
export type Ending =
  | { kind: 'placed'; order: ConfirmationParams }
  /** The cart cannot be ordered; the cart screen says why. */
  | ({ kind: 'cart' } & Refusal)
  /** The chosen time has passed. */
  | { kind: 'late' }
  /** The order is not what the guest saw. `terms` are the changes. */
  | { kind: 'changed'; terms: string[] }
  /** The chosen payments do not cover the total. */
  | { kind: 'short' }
  /** The payment was refused. */
  | ({ kind: 'unpaid' } & Refusal)
  | ({ kind: 'failed' } & Refusal)
  /** The guest closed the wallet. */
  | { kind: 'left' };

type Run = (dispatch: AppDispatch, getState: () => RootState) => Promise<Ending>;

/**
 * The steps from pressing "place order" to the end. `seen` is the order as it was on the screen, and `shownTotal` the
 * total on the button: a pending change may have made the order more expensive.
 */
export const checkOut =
  (contact: Contact, seen: CartState, shownTotal = Number.POSITIVE_INFINITY): Run =>
  async (dispatch, getState) => {
    // 1. an earlier order whose answer was lost may have been placed
    const earlier = await outcomeOf(dispatch(resumeOrder()));
    if (!earlier.ok) return { kind: 'failed', ...earlier };
    if (earlier.value) return { kind: 'placed', order: earlier.value };

    // 2. the time is still ahead
    if (isLate(getState().cartReducer.store)) return { kind: 'late' };

    // 3. straws, bag and cutlery are in the cart as wanted
    const gone = await dispatch(bringFreeItems());
    if (gone) return { kind: 'cart', ...gone };

    // 4. the driver has the address and the instructions
    const driver = await dispatch(tellDriver());
    if (!driver.ok) return { kind: isCartGone(driver) ? 'cart' : 'failed', ...driver };

    // 5. the cart is what the guest saw
    const tipped = withTip(seen.Cart, seen.tipAmountReducer);
    const total = Math.min(tipped.total, shownTotal);
    const agreed = { ...seen, Cart: { ...tipped, total } };
    const findChange = () => dispatch(compareCart(agreed));
    const change = await findChange();
    if (change) return change;

    // 6. the restaurant accepts it; without an answer, go on and let the order itself decide
    const [judged] = await Promise.all([outcomeOf(dispatch(validateCartThunk())), dispatch(readChosenCard())]);
    const { code, message } = judged.ok ? { ...judged.value, message: judged.value.errors[0]?.message ?? '' } : judged;
    if (isAnswered({ code }) && code !== serviceConstants.response.successCode) return { kind: 'cart', code, message };

    // 7. the phone's wallet opens and returns the payment
    const payments = splitPayments(total, chosenPayments(getState()));
    if (!isCovered(total, payments)) return { kind: 'short' };
    const wallet = payments.find(({ paymentType }) => paymentType === 'digitalwallet');
    if (wallet) {
      if (!(await walletAvailable())) return { kind: 'unpaid', ...refusalOf() };
      const answer = await payWithWallet(walletRequest(wallet.amount));
      if (!answer) return { kind: 'left' };
      const token = await dispatch(generateWalletToken(answer));
      if (!token.ok) return { kind: isAnswered(token) ? 'unpaid' : 'failed', ...token };
    }

    // 8. the bot check passes
    if (!(await passesBotCheck(serviceConstants.reCAPTCHA.PLACE_ORDER, BOT_CHECK_LIMIT)))
      return { kind: 'failed', ...refusalOf() };

    // 9. place the order
    const placed = await dispatch(placeOrder(contact, (state) => !newTerms(agreed, state)));
    if (placed.ok) return { kind: 'placed', order: placed.value };
    if (isOvertaken(placed)) return (await findChange()) ?? { kind: 'failed', ...placed };
    if (placed.code === serviceConstants.cart.errorCode40022) return { kind: 'late' };
    if (isCartGone(placed)) return { kind: 'cart', ...placed };
    if (placed.code !== PAYMENT_REFUSED) return { kind: 'failed', ...placed };
    if (payments.some((payment) => 'giftcardDetails' in payment)) void dispatch(readBalances());
    return { kind: 'unpaid', ...placed };
  };

/**
 * Reads the cart and returns what has changed since the guest saw it. An answer may have been lost, a price may be new,
 * or another phone may have changed the order.
 */
const compareCart =
  (agreed: CartState) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Ending | undefined> => {
    const read = await outcomeOf(dispatch(getCartListWithoutCartId()));
    if (!read.ok) return { kind: isAnswered(read) ? 'cart' : 'failed', ...read };
    const { tip } = withTip(read.value, agreed.tipAmountReducer);
    if (toCents(read.value.tip) !== toCents(tip)) {
      const tipped = await outcomeOf(dispatch(addTip(tip)));
      if (!tipped.ok) return { kind: isCartGone(tipped) ? 'cart' : 'failed', ...tipped };
    }
    const terms = newTerms(agreed, getState());
    return terms && { kind: 'changed', terms };
  };

/** The terms of the order that differ from what the guest agreed to; undefined if it is the same order. */
const newTerms = (agreed: CartState, { cartReducer, menuReducer }: RootState) => {
  const { utensils } = menuReducer.categories;
  const before = termsOf(agreed, utensils);
  const now = termsOf(cartReducer, utensils);
  return now.join() === before.join() ? undefined : now.filter((term) => !before.includes(term));
};

/** In milliseconds. */
const BOT_CHECK_LIMIT = 5000;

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
