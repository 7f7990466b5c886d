import { withinTime } from '@/platform/timeLimit';
import { takesOrders } from '@/utils/obstacle';
import { vxltId } from '@/utils/storeSelection';
import { fetchCart } from '../cart/fetchCart';
import { getCartListWithoutCartId } from '../cart/operations';
import { clearSelection, confirmSelection } from '../cart/selection';
import { resetCartData } from '../cart/slice';
import { isDone } from '../cart/takeCart';
import { takeOver } from '../cart/takeOver';
import { dataOf, isAnswered } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { getOrderHistoryListThunk } from '../user/orders';
import { getSavedStoreListBasedOnUser } from '../user/stores';
import { findLastOrder, likeOrder } from './startingStore';

/** Slow services are not waited for. */
const LIMIT = 5000;

const inTime = <T>(answer: Promise<T>) => withinTime(answer, LIMIT).catch(() => undefined);

/**
 * Selects the restaurant where a member begins: the one where food waits in their cart, else a favourite one, else that of
 * their last order, which may have been a delivery. One at which a guest has only looked does not count, nor one that takes
 * no orders at all; the hour does not matter. What the member chooses meanwhile stays.
 */
export const selectMemberStore = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const before = vxltId(getState().cartReducer);
  const hasChosen = () => vxltId(getState().cartReducer) !== before;
  // each is awaited only as far as it decides
  const cart = inTime(fetchCart('').then(dataOf));
  const favourites = inTime(dispatch(getSavedStoreListBasedOnUser()));
  const history = inTime(dispatch(getOrderHistoryListThunk()));

  const used = await cart;
  if (hasChosen()) return;
  const isWaiting = used?.ok && (used.value.products.length > 0 || 'groupOrderId' in used.value) && !isDone(used.value);
  if (isWaiting) return dispatch(takeOver(used.value));
  const isUnheard = !used || (!used.ok && !isAnswered(used));
  if (isUnheard && getState().cartReducer.Cart.products.length > 0) return;

  await favourites;
  const favourite = getState().locationReducer.savedLocation.find(takesOrders);
  if (!favourite) await history;
  const last = favourite ? undefined : await inTime(dispatch(findLastOrder()));
  if (hasChosen()) return;
  dispatch(resetCartData());
  dispatch(clearSelection());
  if (favourite) dispatch(confirmSelection({ store: favourite }));
  else if (last) dispatch(confirmSelection(likeOrder(last)));
  // the cart used last was a group's: the member's own is still to be loaded
  if (used?.ok && isDone(used.value)) void dispatch(getCartListWithoutCartId());
};
