import type { AppDispatch, RootState } from '../state';
import { clearSelection, confirmSelection, onlyConfirmed, setupOf } from './selection';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/**
 * Removes the group order and its cart from this phone and restores the selection from before it. A member who had none
 * keeps only the restaurant: address and time are the host's.
 */
export const resetGroupOrder = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { beforeGroup, groupOrder, store: selection } = getState().cartReducer;
  const before = setupOf(onlyConfirmed(beforeGroup));
  dispatch(onUpdateCarts([]));
  dispatch(resetGroupOrderData());
  if (before.store) dispatch(confirmSelection(before));
  else if (groupOrder.isGOMember) {
    const { store } = setupOf(onlyConfirmed(selection));
    dispatch(clearSelection());
    dispatch(confirmSelection({ store }));
  }
};
