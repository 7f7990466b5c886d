import { createSlice } from '@reduxjs/toolkit';
import type { SelectedPayment } from '@/types/payment';
import { setters } from '../setters';

/** Who ordered last: a guest who signs up afterwards need not say it again. */
export interface Contact {
  firstname: string;
  lastname: string;
  emailaddress: string;
  contactnumber: string;
}

/** What the checkout gathers. It holds card data and is never written to the device. */
export interface CheckoutState extends Contact {
  /** What is to pay the order. The share of each follows from the cart's total. */
  selectedpaymentmethod: SelectedPayment[];
  /** What is marked when the choice opens again: a wallet, "Gift Card" or a card's id. */
  selectedPaymentDetail: string;
  /** What the driver is to be told at one address, and whether a member keeps it with that. */
  driverNote: { place: string; dropOff: string; note: string; isKept: boolean } | null;
}

const initialState: CheckoutState = {
  firstname: '',
  lastname: '',
  emailaddress: '',
  contactnumber: '',
  selectedpaymentmethod: [],
  selectedPaymentDetail: '',
  driverNote: null,
};

const { set, setAll } = setters<CheckoutState>();

const checkout = createSlice({
  // shared with the cart's part, whose actions have other names
  name: 'cart',
  initialState,
  reducers: {
    setOnPlaceOrderClick: setAll('firstname', 'lastname', 'emailaddress', 'contactnumber'),
    setSelectedPaymentMethod: set('selectedpaymentmethod'),
    setSelectedPaymentMethodDetail: set('selectedPaymentDetail'),
    setDriverNote: set('driverNote'),
  },
});

export const { setOnPlaceOrderClick, setSelectedPaymentMethod, setSelectedPaymentMethodDetail, setDriverNote } =
  checkout.actions;
export const checkoutReducer = checkout.reducer;
