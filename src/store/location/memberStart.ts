import { withinTime } from '@/platform/timeLimit';
import { takesOrders } from '@/utils/obstacle';
import { fetchCart } from '../cart/fetchCart';
import { clearSelection, confirmSelection } from '../cart/selection';
import { resetCartData } from '../cart/slice';
import { takeOver } from '../cart/takeOver';
import { dataOf, isAnswered } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { getOrderHistoryListThunk } from '../user/orders';
import { getSavedStoreListBasedOnUser } from '../user/stores';
import { findLastOrder } from './startingStore';

/** Slow services are not waited for. */
const LIMIT = 5000;

const inTime = <T>(answer: Promise<T>) => withinTime(answer, LIMIT).catch(() => undefined);

/**
 * Selects the restaurant where a member begins: the one where food waits in their cart, else a favourite one, else that of
 * their last order. One at which a guest has only looked does not count, nor one that takes no orders at all; the hour
 * does not matter.
 */
export const selectMemberStore = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  // each is awaited only as far as it decides
  const cart = inTime(fetchCart('').then(dataOf));
  const favourites = inTime(dispatch(getSavedStoreListBasedOnUser()));
  const history = inTime(dispatch(getOrderHistoryListThunk()));

  const used = await cart;
  if (used?.ok && (used.value.products.length > 0 || 'groupOrderId' in used.value))
    return dispatch(takeOver(used.value));
  const isUnheard = !used || (!used.ok && !isAnswered(used));
  if (isUnheard && getState().cartReducer.Cart.products.length > 0) return;

  await favourites;
  const favourite = getState().locationReducer.savedLocation.find(takesOrders);
  if (!favourite) await history;
  const store = favourite ?? (await inTime(dispatch(findLastOrder())))?.store;
  dispatch(resetCartData());
  dispatch(clearSelection());
  if (store) dispatch(confirmSelection({ store }));
};
