import { onStartOrder } from '../cart/slice';
import type { AppDispatch } from '../state';
import { setPlacedOrderFlag } from './slice';

/** Hides the placed order from the order bar, so that the guest can start the next one. */
export const hidePlacedOrder = () => (dispatch: AppDispatch) => {
  dispatch(onStartOrder(false));
  dispatch(setPlacedOrderFlag({ isPlaceNewOrderSelected: true }));
};
