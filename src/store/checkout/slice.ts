import { createSlice } from '@reduxjs/toolkit';
import type { SelectedPayment, SubmitOrderRequest } from '@/types/payment';
import { setters } from '../setters';

/** What the checkout gathers. It holds card data and is never written to the device. */
export interface CheckoutState {
  usertype: SubmitOrderRequest['usertype'] | '';
  billingmethod: string;
  firstname: string;
  lastname: string;
  emailaddress: string;
  contactnumber: string;
  /** Together they pay the whole order. */
  selectedpaymentmethod: SelectedPayment[];
  /** What is marked when the choice opens again: a wallet, "Gift Card" or a card's id. */
  selectedPaymentDetail: string;
}

const initialState: CheckoutState = {
  usertype: '',
  billingmethod: '',
  firstname: '',
  lastname: '',
  emailaddress: '',
  contactnumber: '',
  selectedpaymentmethod: [],
  selectedPaymentDetail: '',
};

const { set, setAll } = setters<CheckoutState>();

const checkout = createSlice({
  // shared with the cart's part, whose actions have other names
  name: 'cart',
  initialState,
  reducers: {
    setOnPlaceOrderClick: setAll('usertype', 'billingmethod', 'firstname', 'lastname', 'emailaddress', 'contactnumber'),
    setSelectedPaymentMethod: set('selectedpaymentmethod'),
    setSelectedPaymentMethodDetail: set('selectedPaymentDetail'),
  },
});

export const { setOnPlaceOrderClick, setSelectedPaymentMethod, setSelectedPaymentMethodDetail } = checkout.actions;
export const checkoutReducer = checkout.reducer;
