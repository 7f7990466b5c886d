import { onStartOrder } from '../cart/slice';
import type { AppDispatch } from '../state';
import { setPlacedOrderFlag } from './slice';

/** The guest turns to the next order: the bar tells of that, and nothing more is asked. */
export const beginNextOrder = () => (dispatch: AppDispatch) => {
  dispatch(onStartOrder(false));
  dispatch(setPlacedOrderFlag({ isPlaceNewOrderSelected: true }));
};
