import { withTimeLimit } from '@/platform/timeLimit';
import type { Outcome } from '@/types/outcome';
import { takesOrders } from '@/utils/storeAvailability';
import { vxltId } from '@/utils/storeSelection';
import { hasOwnParticipantFinished } from '../cart/groupCart';
import { getCartData } from '../cart/operations';
import { clearOrderSelection, setConfirmedSetup } from '../cart/selection';
import { resetCartData } from '../cart/slice';
import { fetchCart } from '../cart/steps/fetchCart';
import { adoptCart } from '../cart/steps/getCart';
import { storeCart } from '../cart/steps/storeCart';
import { dataOf, isRefused } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { getOrderHistoryListThunk } from '../user/orders';
import { getSavedStoreListBasedOnUser } from '../user/stores';
import { findLastOrderAndStore, setupOfOrder } from './startingStore';

/** Gives up after so many milliseconds. */
const LIMIT = 5000;

const inTime = <T>(answer: Promise<T>) => withTimeLimit(answer, LIMIT).catch(() => undefined);

export const fetchLastUsedCart = () => inTime(fetchCart('').then(dataOf));

/**
 * Selects the restaurant where a member starts: the one of their filled cart, else a favourite, else the one of their
 * last order. Restaurants that take no orders are left out; whether they are open right now does not matter. If the
 * member chooses a restaurant meanwhile, their choice stays. Returns the id of a group order in which they are done
 * choosing, because its cart is not theirs any more.
 */
export const chooseStoreAfterSignIn = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const before = vxltId(getState().cartReducer);
  const hasChosen = () => vxltId(getState().cartReducer) !== before;
  // start all requests now, and wait only for those that decide
  const cart = fetchLastUsedCart();
  const favourites = inTime(dispatch(getSavedStoreListBasedOnUser()));
  const history = inTime(dispatch(getOrderHistoryListThunk()));

  // without an answer the member would find an empty cart, perhaps at another restaurant
  const first = await cart;
  const lastUsed = isAnswerLost(first) ? await fetchLastUsedCart() : first;
  if (hasChosen()) return undefined;
  const isWaiting =
    lastUsed?.ok &&
    (lastUsed.value.products.length > 0 || 'groupOrderId' in lastUsed.value) &&
    !hasOwnParticipantFinished(lastUsed.value);
  if (isWaiting) {
    await dispatch(adoptCart(storeCart(lastUsed.value)));
    return undefined;
  }
  if (isAnswerLost(lastUsed) && getState().cartReducer.Cart.products.length > 0) return undefined;

  await favourites;
  const favourite = getState().locationReducer.savedLocation.find(takesOrders);
  if (!favourite) await history;
  const last = favourite ? undefined : await inTime(dispatch(findLastOrderAndStore()));
  if (hasChosen()) return undefined;
  dispatch(resetCartData());
  dispatch(clearOrderSelection());
  if (favourite) dispatch(setConfirmedSetup({ store: favourite }));
  else if (last) dispatch(setConfirmedSetup(setupOfOrder(last)));
  // the last cart used was a group's: load the member's own in the background
  if (!lastUsed?.ok || !hasOwnParticipantFinished(lastUsed.value) || !('groupOrderId' in lastUsed.value))
    return undefined;
  void dispatch(getCartData());
  return lastUsed.value.groupOrderId;
};

const isAnswerLost = (answer?: Outcome<unknown>) => !answer || (!answer.ok && !isRefused(answer));
