import { serviceConstants } from '@/config/serviceConstants';
import { signInAPI } from '@/services/authentication';
import { eventsConstants } from '@/services/eventsConstants';
import type { Outcome } from '@/types/outcome';
import type { ConfirmationParams } from '@/types/routes';
import { cartOperation } from './cart/cartOperation';
import { openCart } from './cart/openCart';
import { type Contact, setOnPlaceOrderClick } from './checkout/slice';
import { dataOf, done, outcomeOf, refusalOf, type Thunk } from './operation';
import { setSubmission } from './order/slice';
import { findPlacedOrder, finishOrder, isOrdered } from './placeOrderFinish';
import { prepareOrder, recogniseOffer, submitOrder } from './placeOrderRequest';
import { handlePublishEvent } from './userEvents';
import { writeNow } from './writeNow';

/**
 * Orders what is in the cart, paid by what was chosen, and gives what the confirmation is told. A second press meanwhile
 * gets the same answer.
 */
export const placeOrder =
  (contact: Contact): Thunk<ConfirmationParams> =>
  (dispatch) => {
    running ??= outcomeOf(dispatch(placeOrderThunk(contact))).finally(() => {
      running = undefined;
    });
    return running;
  };

/**
 * Sees an order through whose answer was lost, or that was under way when the app ended. If it was placed, its confirmation
 * is to be shown. To be asked when the app starts and comes back, and before a cart is checked for an order.
 */
export const resumeOrder = cartOperation('resumeOrder', findPlacedOrder, { isShown: false });

let running: Promise<Outcome<ConfirmationParams>> | undefined;

/** It finds the payments in the state: what an operation is given can be seen by whoever watches the store. */
const placeOrderThunk = cartOperation(
  'placeOrderThunk',
  (contact: Contact): Thunk<ConfirmationParams> =>
    async (dispatch, getState) => {
      const earlier = await dispatch(findPlacedOrder());
      if (!earlier.ok) return earlier;
      if (earlier.value) return done(earlier.value);

      const { cartId, user } = getState().cartReducer;
      const opened = cartId ? await dispatch(openCart()) : refusalOf();
      if (!opened.ok) return opened;
      await dispatch(recogniseOffer());
      const { accounts, submission } = prepareOrder(getState(), contact);
      if (accounts.length === 0) return refusalOf();
      const session = user.token ? dataOf(await signInAPI.getPlatformToken()) : undefined;
      if (session?.ok === false) return session;

      dispatch(setOnPlaceOrderClick(contact));
      void dispatch(handlePublishEvent({ type: 'OrderPlaced', page: eventsConstants.screenName.receipt }));
      dispatch(setSubmission(submission));
      await writeNow();
      const answer = await submitOrder(submission, contact, accounts, session?.value.authtoken);
      if ('id' in answer) return done(await dispatch(finishOrder({ ...submission, order: answer })));

      const isRefused = 'num' in answer;
      const isPlaced = isRefused ? answer.num === ALREADY_PLACED : await isOrdered(submission);
      if (isPlaced) return done(await dispatch(finishOrder(submission)));
      if (!isRefused) return refusalOf();
      dispatch(setSubmission(null));
      return { ...refusalOf(answer), code: aboutTheOrder[Number(answer.num)] ?? PAYMENT_REFUSED };
    },
);

/** The code of a payment that the ordering platform itself refuses. No other failure says anything about the payment. */
export const PAYMENT_REFUSED = '402';

/** What the platform refuses for another reason, by its numbers: the codes that the own services have for it. */
const aboutTheOrder: Record<number, string> = {
  101: serviceConstants.response.badRequestCode,
  102: serviceConstants.response.genericError,
  104: serviceConstants.response.badRequestCode,
  105: serviceConstants.cart.errorCode40022,
};

/** By this number the platform refuses to take a cart for the second time. */
const ALREADY_PLACED = 103;
