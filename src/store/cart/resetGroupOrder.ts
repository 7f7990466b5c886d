import type { AppDispatch, RootState } from '../state';
import {
  clearOrderSelection,
  confirmedSelection,
  restoreSelection,
  setConfirmedSetup,
  setupFromSelection,
} from './selection';
import { onUpdateCarts, resetGroupOrderData } from './slice';

/**
 * Removes the group order and its cart from this phone and restores the selection from before it. A member who had none
 * keeps only the restaurant: address and time are the host's.
 */
export const resetGroupOrder = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { beforeGroup, groupOrder, store: selection } = getState().cartReducer;
  dispatch(onUpdateCarts([]));
  dispatch(resetGroupOrderData());
  if (setupFromSelection(confirmedSelection(beforeGroup)).store) dispatch(restoreSelection(beforeGroup));
  else if (groupOrder.isGOMember) {
    const { store } = setupFromSelection(confirmedSelection(selection));
    dispatch(clearOrderSelection());
    dispatch(setConfirmedSetup({ store }));
  }
};
