import type { SelectedPayment } from '@/types/payment';
import { setSelectedPaymentMethod, setSelectedPaymentMethodDetail } from '../checkout/slice';
import type { AppDispatch, RootState } from '../state';

/** Resets the chosen payment if it was removed from the account. */
export const deselectRemovedPayment =
  (isRemoved: (payment: SelectedPayment) => boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (!getState().checkoutReducer.selectedpaymentmethod.some(isRemoved)) return;
    dispatch(setSelectedPaymentMethod([]));
    dispatch(setSelectedPaymentMethodDetail(''));
  };
