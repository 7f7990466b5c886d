import type { AppDispatch, RootState } from '../state';
import { confirmSelection, onlyConfirmed, setupOf } from './selection';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/** Removes the group order and its cart from this phone and restores the selection from before it. */
export const resetGroupOrder = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = setupOf(onlyConfirmed(getState().cartReducer.beforeGroup));
  dispatch(onUpdateCarts([]));
  dispatch(resetGroupOrderData());
  if (before.store) dispatch(confirmSelection(before));
};
