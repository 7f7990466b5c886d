import { chosenPayments, isTotalCovered, splitPayments } from '@/store/checkout/payments';
import { setSelectedPaymentMethod, setSelectedPaymentMethodDetail } from '@/store/checkout/slice';
import type { SelectedPayment } from '@/types/payment';
import { useAppDispatch, useAppSelector } from './store';

/** The payments of the order with their shares of the cart's total, or of `due`. */
export const usePayment = (due?: number) => {
  const dispatch = useAppDispatch();
  const cartReducer = useAppSelector((state) => state.cartReducer);
  const total = due ?? cartReducer.Cart.total;
  const checkoutReducer = useAppSelector((state) => state.checkoutReducer);
  const userReducer = useAppSelector((state) => state.userReducer);
  const payments = splitPayments(total, chosenPayments({ cartReducer, checkoutReducer, userReducer }));
  return {
    payments,
    isCovered: isTotalCovered(total, payments),
    /** The selected wallet's name or card's id. */
    choice: checkoutReducer.selectedPaymentDetail,
    choose: (choice: string, chosen: SelectedPayment[]) => {
      dispatch(setSelectedPaymentMethod(chosen));
      dispatch(setSelectedPaymentMethodDetail(choice));
    },
  };
};
