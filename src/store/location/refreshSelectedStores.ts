import { takesOrders } from '@/utils/storeAvailability';
import { getSelectedStore } from '@/utils/storeSelection';
import { updateSelectedStoreDetails } from '../cart/selection';
import type { AppDispatch, RootState } from '../state';
import { getLocationByIDThunk } from '../user/stores';

/** Reloads the selected restaurants, which may have closed. A failed request changes nothing. */
export const refreshSelectedStores = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { pickup, delivery } = getState().cartReducer.store;
  const ids = new Set([pickup, delivery].flatMap((chosen) => chosen?.store?.vxltId ?? []));
  if (ids.size === 0) return;
  const found = await dispatch(getLocationByIDThunk([...ids]));
  if (found.ok) for (const store of found.value) dispatch(updateSelectedStoreDetails(store));
};

/** Reloads the selected restaurant and returns whether the user must change it: only a host can for their group order. */
export const checkIfSelectedStoreBlocked = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  await dispatch(refreshSelectedStores());
  const { cartReducer: cart } = getState();
  const store = getSelectedStore(cart);
  return !cart.groupOrder.isGOMember && store !== null && !takesOrders(store);
};
