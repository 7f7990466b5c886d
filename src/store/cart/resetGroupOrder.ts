import { resetLoyaltyData } from '../loyalty/slice';
import { resetRewardData } from '../rewards/slice';
import type { AppDispatch } from '../state';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/**
 * Ends what this device has of a group order, and the offers with it. The cart goes too, unless its lines have moved
 * into one of the member's own.
 */
export const resetGroupOrder =
  ({ keepsCart = false } = {}) =>
  (dispatch: AppDispatch) => {
    if (!keepsCart) dispatch(onUpdateCarts([]));
    dispatch(resetGroupOrderData());
    dispatch(resetRewardData());
    dispatch(resetLoyaltyData());
  };
