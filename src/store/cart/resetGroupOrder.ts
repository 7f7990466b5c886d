import type { AppDispatch, RootState } from '../state';
import { confirmSelection, onlyConfirmed, setupOf } from './selection';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/** Ends what this device has of a group order, and its cart; the person orders as, where and when they did before it. */
export const resetGroupOrder = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = setupOf(onlyConfirmed(getState().cartReducer.beforeGroup));
  dispatch(onUpdateCarts([]));
  dispatch(resetGroupOrderData());
  if (before.store) dispatch(confirmSelection(before));
};
