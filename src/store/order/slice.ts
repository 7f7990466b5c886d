import { createSlice } from '@reduxjs/toolkit';
import type { Position } from '@/types/device';
import type { OrderDetail } from '@/types/order';
import { setters } from '../setters';
import type { Submission } from './submission';

/** What remains of the order placed last, and of the last delivery. */
export interface OrderState {
  /** The toast that a past order's items are in the cart. */
  itemAddedToastMessage: boolean;
  /** Set while nobody knows whether an order was placed, and until the order service has heard of it. */
  submission: Submission | null;
  recentlyPlacedOrder: PlacedOrderRecord | null;
  /** The guest went from the confirmation to the home page. */
  isFromPlaceOrder: boolean;
  isPlaceNewOrder: boolean;
  /** The home page's bar has taken over the placed order. */
  isPlaceNewOrderSelected: boolean;
  /** The order set-up shows an order in progress. */
  isCurrentOrderView: boolean;
  /** Where stores were last found to deliver. */
  recentDeliveryLocation: Position | null;
}

/** The order, and with what its confirmation was opened. */
interface PlacedOrderRecord extends OrderDetail {
  confirmationOrderId: string;
  confirmationLocationId: string;
  isGroupOrder?: boolean;
}

const initialState: OrderState = {
  itemAddedToastMessage: false,
  submission: null,
  recentlyPlacedOrder: null,
  isFromPlaceOrder: false,
  isPlaceNewOrder: false,
  isPlaceNewOrderSelected: false,
  isCurrentOrderView: false,
  recentDeliveryLocation: null,
};

const { set, setAll } = setters<OrderState>();

const order = createSlice({
  name: 'order',
  initialState,
  reducers: {
    itemAddedToastMessage: set('itemAddedToastMessage'),
    setSubmission: set('submission'),
    setRecentlyPlacedOrder: set('recentlyPlacedOrder'),
    setPlacedOrderFlag: setAll('isFromPlaceOrder', 'isPlaceNewOrder', 'isPlaceNewOrderSelected'),
    setCurrentOrderView: setAll('isCurrentOrderView'),
    setRecentDeliveryData: setAll('recentDeliveryLocation'),
  },
});

export const {
  itemAddedToastMessage,
  setSubmission,
  setRecentlyPlacedOrder,
  setPlacedOrderFlag,
  setCurrentOrderView,
  setRecentDeliveryData,
} = order.actions;
export const orderReducer = order.reducer;
