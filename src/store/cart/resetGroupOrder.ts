import type { AppDispatch } from '../state';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/** Ends what this device has of a group order; the cart goes too, unless its lines are in the member's own by now. */
export const resetGroupOrder =
  ({ keepsCart = false } = {}) =>
  (dispatch: AppDispatch) => {
    if (!keepsCart) dispatch(onUpdateCarts([]));
    dispatch(resetGroupOrderData());
  };
