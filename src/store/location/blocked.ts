import { willStoreAvailble } from '@/utils/hours';
import { getSelectedStore } from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { getLocationByIDThunk } from '../user/stores';

/** Whether the selected restaurant, as it is now, takes no orders. */
export const isStoreBlocked = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const chosen = getSelectedStore(getState().cartReducer);
  if (!chosen) return false;
  const found = await dispatch(getLocationByIDThunk([chosen.vxltId]));
  const store = (found.ok && found.value[0]) || chosen;
  const { isTemporarilyClosed, isPermanentlyClosed, isOnlineOrderingUnavailable } = willStoreAvailble(store);
  const isBlocked = isTemporarilyClosed || isPermanentlyClosed || isOnlineOrderingUnavailable;
  // the guest may have gone on to another one meanwhile
  return isBlocked && getSelectedStore(getState().cartReducer)?.vxltId === chosen.vxltId;
};
