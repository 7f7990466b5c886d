import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { purchaseKochavaTrackEvent } from '@/services/attribution';
import { cartListAPI } from '@/services/cart';
import { eventsConstants } from '@/services/eventsConstants';
import { orderInfoAPI } from '@/services/order';
import type { GiftCardEntry } from '@/types/customer';
import type { ConfirmationParams } from '@/types/routes';
import { isSameGiftCard } from '@/utils/giftCards';
import { toCents, toDollars } from '@/utils/money';
import { appliedOffer, isFromSavedDollars } from '@/utils/offers';
import { createQueue } from '@/utils/queue';
import { vxltId } from '@/utils/storeSelection';
import { isCartGone, isOrderedCartRefusal } from './cart/cartRefusals';
import { resetGroupOrder } from './cart/resetGroupOrder';
import { selectionForNextOrder } from './cart/selection';
import {
  emptyOwnOrder,
  onProductClickFetchCategoryName,
  onStoreChange,
  resetCartData,
  setReloadHomePage,
} from './cart/slice';
import { cartOperation } from './cart/steps/cartOperation';
import { loadCart } from './cart/steps/getCart';
import { chosenPayments, splitPayments } from './checkout/payments';
import { setSelectedPaymentMethod, setSelectedPaymentMethodDetail } from './checkout/slice';
import { resetGuestCardsList } from './guest/slice';
import { dataOf, isRefused, refusalOf, success, successOrRefusal, type Thunk } from './operation';
import { setRecentlyPlacedOrder, setSubmission, setSubmissionProgress } from './order/slice';
import {
  confirmationParamsOf,
  orderReportRequest,
  placedOrderFromSubmission,
  type Submission,
} from './order/submission';
import { forgetSavedDollarsCode } from './rewards/slice';
import { saveStateNow } from './saveStateNow';
import type { AppDispatch, RootState } from './state';
import { replaceGiftCardsList } from './user/slice';

/**
 * Returns the confirmation of an order whose answer was lost or that the app did not finish; undefined if it was not
 * placed.
 */
export const recoverPlacedOrder = (): Thunk<ConfirmationParams | undefined> => async (dispatch, getState) => {
  const { submission } = getState().orderReducer;
  if (!submission) return success(undefined);
  if (submission.isShown) {
    void dispatch(reportOrder());
    return success(undefined);
  }
  const isPlaced = submission.isPlaced ?? (await wasCartOrdered(submission));
  if (isPlaced === undefined) return refusalOf();
  if (isPlaced) return success(await dispatch(cleanUpAfterOrder(submission)));
  if (isDecided(submission)) dispatch(setSubmission(null));
  return success(undefined);
};

/**
 * The same while the guest waits for an answer about this cart. An order from another one is not the answer, so this
 * refuses once, with a message about that order. `cartId` is empty if there is no cart any more.
 */
export const recoverPlacedOrderOf =
  (cartId: string): Thunk<ConfirmationParams | undefined> =>
  async (dispatch, getState) => {
    const { submission } = getState().orderReducer;
    const recovered = await dispatch(recoverPlacedOrder());
    const isAnswer = !cartId || cartId === submission?.cartId;
    if (!recovered.ok || !recovered.value || isAnswer) return recovered;
    dispatch(setSubmissionProgress({ orderId: submission?.order?.id, isShown: true }));
    return refusalOf({ code: serviceConstants.response.badRequestCode, message: t('checkout.earlierOrderPlaced') });
  };

/** Whether the platform can no longer accept an order whose answer was lost. */
const isDecided = ({ sentAt }: Submission) => Date.now() - sentAt > requestLimits.lateTimeout;

/** Whether the cart was ordered; undefined if that cannot be found out now. */
export const wasCartOrdered = async (submission: Submission) => {
  const answer = dataOf(await cartListAPI.getAvailableBillingSchemes(submission.cartId, submission.locationId));
  if (answer.ok) return false;
  if (isCartGone(answer)) return isOrderedCartRefusal(answer);
  // any other refusal may be final, and must not prevent all further orders
  return isRefused(answer) && isDecided(submission) ? false : undefined;
};

/**
 * Cleans up after a placed order: resets cart and payments and reports the order. The submission stays until the
 * confirmation was shown.
 */
export const cleanUpAfterOrder =
  (submission: Submission) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<ConfirmationParams> => {
    const { order, cartId, groupOrderId, paymentMethods, isPlaced: wasPlaced = false } = submission;
    if (!wasPlaced) {
      dispatch(setSubmission({ ...submission, isPlaced: true }));
      dispatch(setRecentlyPlacedOrder(placedOrderFromSubmission(submission)));
    }
    const { cartReducer } = getState();
    const { groupOrder, ownOrder } = cartReducer;
    if (order && cartReducer.cartId === cartId) {
      const accounts = paymentMethods.map((billingmethod) => ({ billingmethod }));
      purchaseKochavaTrackEvent(eventsConstants.screenName.checkout, cartReducer, order.id, accounts);
    }
    // it waits while a group order is planned or under way
    const waiting = cartReducer.cartId === cartId ? null : ownOrder;
    const currentId = (waiting ?? cartReducer).cartId;
    // the guest may already have another cart
    const isCurrent = currentId === cartId || (!currentId && !wasPlaced);
    if (isCurrent && waiting) dispatch(emptyOwnOrder(selectionForNextOrder(waiting.store)));
    else if (isCurrent) {
      dispatch(removeSpentPayments(submission));
      const offer = appliedOffer(cartReducer.Cart, []);
      const [discount] = cartReducer.Cart.discounts;
      if (offer && discount && isFromSavedDollars({ ...offer, label: discount.description }))
        dispatch(forgetSavedDollarsCode());
      dispatch(resetCartData());
      dispatch(onStoreChange(selectionForNextOrder(cartReducer.store)));
      dispatch(resetGroupOrder());
      dispatch(onProductClickFetchCategoryName([]));
      if (groupOrderId) dispatch(setReloadHomePage(true));
      // this phone does not know where their own order is, as after a group order from a tablet
      if (groupOrder.groupOrderId && !vxltId({ store: ownOrder?.store ?? {} })) void dispatch(loadLastUsedCart());
    }
    await saveStateNow();
    void dispatch(reportOrder());
    return confirmationParamsOf(submission);
  };

const loadLastUsedCart = cartOperation('loadLastUsedCart', () => loadCart(''), { isGuestWaiting: false });

/** Reports the order to the order service. If the answer is lost, the next `recoverPlacedOrder` reports it again. */
const reportOrder = () => (dispatch: AppDispatch, getState: () => RootState) =>
  inReportQueue(async () => {
    const { submission } = getState().orderReducer;
    if (!submission?.order || submission.isReported) return;
    const reported = successOrRefusal(await orderInfoAPI.reportOrder(orderReportRequest(submission, submission.order)));
    if (!reported.ok && !isRefused(reported)) return;
    dispatch(setSubmissionProgress({ orderId: submission.order.id, isReported: true }));
  });

const inReportQueue = createQueue();

/** Updates the balances of gift cards that a guest entered. A member's gift cards are saved with the account. */
const removeSpentPayments =
  ({ paymentMethods }: Submission) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { cartReducer, userReducer } = getState();
    const payments = splitPayments(cartReducer.Cart.total, chosenPayments(getState()));
    // payments are not stored: after a restart it is unknown which card paid how much
    const isUnknown = payments.length === 0 && paymentMethods.includes('storedvalue');
    const remaining = userReducer.giftCardsList.flatMap((card): GiftCardEntry[] => {
      const payment = payments.find((each) => 'giftcardDetails' in each && isSameGiftCard(each.giftcardDetails, card));
      if (!payment) return isUnknown && card.number ? [] : [card];
      if (card.number && cartReducer.user.token) return [];
      const { lastfour, balance } = card.extra.metadata;
      const rest = toCents(balance) - toCents(payment.amount);
      return rest > 0 ? [{ ...card, extra: { metadata: { lastfour, balance: toDollars(rest) } } }] : [];
    });
    dispatch(replaceGiftCardsList(remaining));
    dispatch(setSelectedPaymentMethod([]));
    dispatch(setSelectedPaymentMethodDetail(''));
    dispatch(resetGuestCardsList());
  };
