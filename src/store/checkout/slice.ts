import { createSlice } from '@reduxjs/toolkit';
import type { SelectedPayment } from '@/types/payment';
import { emptyOwnOrder, forgetGuestContact } from '../cart/slice';
import { createFieldSetters } from '../createFieldSetters';
import type { GuestCardState } from '../guest/slice';

/** The person who ordered last. A guest who signs up afterwards finds the fields filled in. */
export interface LastOrderContact {
  firstname: string;
  lastname: string;
  emailaddress: string;
  contactnumber: string;
}

interface ChosenPayments {
  /** The payments without their shares, which follow from the cart's total. */
  selectedpaymentmethod: SelectedPayment[];
  /** The selected row of the payment page: a wallet, "Gift Card" or a card's id. */
  selectedPaymentDetail: string;
}

/** What the checkout collects. It includes card data and is never written to the device. */
export interface CheckoutState extends LastOrderContact, ChosenPayments {
  /** The payments of one's own order while it waits, with the card that a guest entered for it. */
  ownPayments: ChosenPayments & GuestCardState;
}

const noChoice: ChosenPayments = { selectedpaymentmethod: [], selectedPaymentDetail: '' };
export const noPayments: CheckoutState['ownPayments'] = { ...noChoice, cardsList: [] };

const initialState: CheckoutState = {
  firstname: '',
  lastname: '',
  emailaddress: '',
  contactnumber: '',
  ...noChoice,
  ownPayments: noPayments,
};

const dropOwnPayments = (state: CheckoutState) => {
  state.ownPayments = noPayments;
};

const { set, setAll } = createFieldSetters<CheckoutState>();

const checkout = createSlice({
  // actions start with "cart/", like those of the cart's own part
  name: 'cart',
  initialState,
  reducers: {
    /** Stores the contact details of the last order. */
    setOnPlaceOrderClick: setAll('firstname', 'lastname', 'emailaddress', 'contactnumber'),
    setSelectedPaymentMethod: set('selectedpaymentmethod'),
    setSelectedPaymentMethodDetail: set('selectedPaymentDetail'),
  },
  extraReducers: (builder) =>
    builder.addCase(emptyOwnOrder, dropOwnPayments).addCase(forgetGuestContact, dropOwnPayments),
});

export const { setOnPlaceOrderClick, setSelectedPaymentMethod, setSelectedPaymentMethodDetail } = checkout.actions;
export const checkoutReducer = checkout.reducer;
