import { serviceConstants } from '@/config/serviceConstants';
import { signInAPI } from '@/services/authentication';
import { eventsConstants } from '@/services/eventsConstants';
import type { ConfirmationParams } from '@/types/routes';
import { cartChangedRefusal } from './cart/cartRefusals';
import { cartOperation } from './cart/steps/cartOperation';
import { refreshCart } from './cart/steps/getCart';
import { type LastOrderContact, setOnPlaceOrderClick } from './checkout/slice';
import { dataOf, refusalOf, success, type Thunk } from './operation';
import { setSubmission } from './order/slice';
import { cleanUpAfterOrder, recoverPlacedOrder, recoverPlacedOrderOf, wasCartOrdered } from './placeOrderFinish';
import { buildSubmissionAndPayments, ensureCartOfferKind, submitOrder } from './placeOrderRequest';
import { saveStateNow } from './saveStateNow';
import type { RootState } from './state';
import { handlePublishEvent } from './userEvents';

/**
 * Places the order with the chosen payments. Returns the parameters of the confirmation. The platform charges the
 * cart's latest price, so the cart is read once more right before: if it is not what the guest agreed to, the order is
 * not sent, and `isCartChangedRefusal` is true for the outcome.
 */
export const placeOrder =
  (contact: LastOrderContact, isAgreed: (state: RootState) => boolean = () => true): Thunk<ConfirmationParams> =>
  (dispatch) =>
    dispatch(placeOrderThunk({ contact, isAgreed }));

/**
 * Finds out what became of an order whose answer was lost, or that was under way when the app ended. If it was placed,
 * returns the parameters of its confirmation. Call it when the app starts or comes back.
 */
export const recoverLostOrder = cartOperation('recoverLostOrder', recoverPlacedOrder, { isGuestWaiting: false });

/** The same at the checkout, for the cart that it shows. Refuses if the lost order was from another cart. */
export const recoverLostOrderOf = cartOperation('recoverLostOrderOf', recoverPlacedOrderOf, { isGuestWaiting: false });

/**
 * Reads the payments from the state instead of taking them as an argument, because arguments of an operation appear in
 * its actions.
 */
const placeOrderThunk = cartOperation(
  'placeOrderThunk',
  ({
    contact,
    isAgreed,
  }: {
    contact: LastOrderContact;
    isAgreed: (state: RootState) => boolean;
  }): Thunk<ConfirmationParams> =>
    async (dispatch, getState) => {
      const earlier = await dispatch(recoverPlacedOrderOf(getState().cartReducer.cartId));
      if (!earlier.ok) return earlier;
      if (earlier.value) return success(earlier.value);

      // an earlier order of this cart got no answer, and may still be placed
      const { submission: undecided } = getState().orderReducer;
      const { cartId, user } = getState().cartReducer;
      if (!cartId) return refusalOf();
      await dispatch(ensureCartOfferKind());
      const session = user.token ? dataOf(await signInAPI.getPlatformToken()) : undefined;
      if (session?.ok === false) return session;
      const refreshed = await dispatch(refreshCart());
      if (!refreshed.ok) return refreshed;
      if (!isAgreed(getState())) return cartChangedRefusal();
      const { accounts, submission } = buildSubmissionAndPayments(getState(), contact);
      if (accounts.length === 0) return refusalOf();

      dispatch(setOnPlaceOrderClick(contact));
      void dispatch(handlePublishEvent({ type: 'OrderPlaced', page: eventsConstants.screenName.receipt }));
      dispatch(setSubmission(submission));
      await saveStateNow();
      const answer = await submitOrder(submission, contact, accounts, session?.value.authtoken);
      if ('id' in answer) return success(await dispatch(cleanUpAfterOrder({ ...submission, order: answer })));

      const isRefused = answer.num !== undefined;
      const isPlaced = isRefused ? answer.num === ALREADY_PLACED : await wasCartOrdered(submission);
      if (isPlaced) return success(await dispatch(cleanUpAfterOrder(submission)));
      if (!isRefused) return refusalOf();
      dispatch(setSubmission(undecided));
      // if the member's session has ended, this request notices it and leads to the sign-in
      if (answer.num === SIGNED_OUT) await signInAPI.getPlatformToken();
      return { ...refusalOf(answer), code: aboutTheOrder[Number(answer.num)] ?? PAYMENT_REFUSED };
    },
);

/** The code for a payment that the ordering platform refused. Other failures say nothing about the payment. */
export const PAYMENT_REFUSED = '402';

/** The platform's number for "sign in again". */
const SIGNED_OUT = 104;

/** The platform's refusals that are not about the payment, mapped to the codes of our own services. */
const aboutTheOrder: Record<number, string> = {
  101: serviceConstants.response.badRequestCode,
  102: serviceConstants.response.genericError,
  [SIGNED_OUT]: serviceConstants.response.badRequestCode,
  105: serviceConstants.cart.errorCode40022,
};

/** The platform's number for "this cart was already ordered". */
const ALREADY_PLACED = 103;
