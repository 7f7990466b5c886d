import { vxltId } from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { clearOrderSelection, setConfirmedSetup, shownSetup } from './selection';
import { onUpdateCarts, restoreOwnOrder } from './slice';

/**
 * Removes the cart from this phone. If it was a group order's, one's own order is back as it was. Without a restaurant
 * of one's own, the group's stays selected, but neither its address nor its time.
 */
export const resetGroupOrder = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { ownOrder, groupOrder, store: selection } = getState().cartReducer;
  dispatch(onUpdateCarts([]));
  if (!ownOrder && !groupOrder.groupOrderId) return;
  dispatch(restoreOwnOrder());
  if (vxltId({ store: ownOrder?.store ?? {} })) return;
  const { store } = shownSetup(selection);
  dispatch(clearOrderSelection());
  dispatch(setConfirmedSetup({ store }));
};
