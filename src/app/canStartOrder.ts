import { checkIfSelectedStoreBlocked } from '@/store/location/refreshSelectedStores';
import type { AppThunk } from './operations';

/** Whether a member can order at the selected restaurant now. Guests read why not when they add something. */
export const canStartOrder = (): AppThunk<boolean> => async (dispatch, getState) =>
  !getState().cartReducer.user.token || !(await dispatch(checkIfSelectedStoreBlocked()));
