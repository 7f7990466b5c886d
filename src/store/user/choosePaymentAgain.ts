import type { SelectedPayment } from '@/types/payment';
import { setSelectedPaymentMethod, setSelectedPaymentMethodDetail } from '../checkout/slice';
import type { AppDispatch, RootState } from '../state';

/** What is removed pays no order: when it was to pay for this one, the payment is chosen anew. */
export const choosePaymentAgain =
  (isRemoved: (payment: SelectedPayment) => boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (!getState().checkoutReducer.selectedpaymentmethod.some(isRemoved)) return;
    dispatch(setSelectedPaymentMethod([]));
    dispatch(setSelectedPaymentMethodDetail(''));
  };
