import { chosenPayments, isCovered, splitPayments } from '@/store/checkout/payments';
import { setSelectedPaymentMethod, setSelectedPaymentMethodDetail } from '@/store/checkout/slice';
import type { SelectedPayment } from '@/types/payment';
import { useAppDispatch, useAppSelector } from './store';

/** What pays the order. The shares follow the cart's total, or the one that it is to have. */
export const usePayment = (due?: number) => {
  const dispatch = useAppDispatch();
  const cartTotal = useAppSelector(({ cartReducer }) => cartReducer.Cart.total);
  const total = due ?? cartTotal;
  const checkoutReducer = useAppSelector((state) => state.checkoutReducer);
  const userReducer = useAppSelector((state) => state.userReducer);
  const payments = splitPayments(total, chosenPayments({ checkoutReducer, userReducer }));
  return {
    payments,
    isCovered: isCovered(total, payments),
    /** The wallet's name or the card's id that is marked when the choice opens again. */
    choice: checkoutReducer.selectedPaymentDetail,
    choose: (choice: string, chosen: SelectedPayment[]) => {
      dispatch(setSelectedPaymentMethod(chosen));
      dispatch(setSelectedPaymentMethodDetail(choice));
    },
  };
};
