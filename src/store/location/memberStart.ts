import { withinTime } from '@/platform/timeLimit';
import type { StoreLocation } from '@/types/store';
import { getSortedOrderHistoryList } from '@/utils/dates';
import { willStoreAvailble } from '@/utils/hours';
import { getCartListWithoutCartId } from '../cart/operations';
import { clearSelection, confirmSelection } from '../cart/selection';
import { resetCartData } from '../cart/slice';
import type { AppDispatch, RootState } from '../state';
import { getOrderHistoryListThunk } from '../user/orders';
import { getLocationByIDThunk, getSavedStoreListBasedOnUser } from '../user/stores';

/** Slow services are not waited for. */
const LIMIT = 5000;

/**
 * Selects the restaurant where a member begins: the one where food waits in their cart, else a favourite one, else that of
 * their last order. One at which a guest has only looked does not count, nor one that takes no orders at all; the hour
 * does not matter.
 */
export const selectMemberStore = () => async (dispatch: AppDispatch) => {
  const found = await withinTime(dispatch(findMemberStore()), LIMIT).catch(() => undefined);
  // the selection follows a cart
  if (!found || found === 'cart') return;
  dispatch(resetCartData());
  dispatch(clearSelection());
  if (found !== 'none') dispatch(confirmSelection({ store: found }));
};

const findMemberStore =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<StoreLocation | 'cart' | 'none'> => {
    await Promise.all([
      // the one used last
      dispatch(getCartListWithoutCartId('')),
      dispatch(getSavedStoreListBasedOnUser()),
      dispatch(getOrderHistoryListThunk()),
    ]);
    const { cartReducer, locationReducer, userReducer } = getState();
    if (cartReducer.Cart.products.length > 0 || cartReducer.groupOrder.groupOrderId) return 'cart';

    const favourite = locationReducer.savedLocation.find(takesOrders);
    if (favourite) return favourite;
    const [order] = getSortedOrderHistoryList(userReducer.orderhistorylist);
    const found = order && (await dispatch(getLocationByIDThunk([order.locationId])));
    return (found?.ok && found.value.find(takesOrders)) || 'none';
  };

const takesOrders = (store: StoreLocation) => {
  const { isTemporarilyClosed, isPermanentlyClosed, isOnlineOrderingUnavailable } = willStoreAvailble(store);
  return !isTemporarilyClosed && !isPermanentlyClosed && !isOnlineOrderingUnavailable;
};
