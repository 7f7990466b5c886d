import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { onLogin } from '../cart/slice';
import { setters } from '../setters';
import type { PlacedOrderRecord, Submission } from './submission';

/** What remains of the order placed last. */
export interface OrderState {
  /** Set while nobody knows whether an order was placed, and until everybody has heard of it. */
  submission: Submission | null;
  recentlyPlacedOrder: PlacedOrderRecord | null;
  /** Both of them, of a member whose session has expired. Only that member gets them back, by signing in. */
  heldOrder: HeldOrder | null;
  /** The home page's bar has taken over the placed order. */
  isPlaceNewOrderSelected: boolean;
  /** The order set-up shows an order in progress. */
  isCurrentOrderView: boolean;
}

type HeldOrder = Pick<OrderState, 'submission' | 'recentlyPlacedOrder'> & { userId: number };

const initialState: OrderState = {
  submission: null,
  recentlyPlacedOrder: null,
  heldOrder: null,
  isPlaceNewOrderSelected: false,
  isCurrentOrderView: false,
};

const { set, setAll } = setters<OrderState>();

const order = createSlice({
  name: 'order',
  initialState,
  reducers: {
    setSubmission: set('submission'),
    /** Who has heard of the order with this id. Of one whose answer was lost nobody knows the id. */
    noteSubmission: (state, { payload }: PayloadAction<{ orderId?: string; isTold?: true; isReported?: true }>) => {
      const { orderId, ...heard } = payload;
      const { submission } = state;
      if (!submission || submission.order?.id !== orderId) return;
      Object.assign(submission, heard);
      if (submission.isTold && (submission.isReported || !submission.order)) state.submission = null;
    },
    setRecentlyPlacedOrder: (state, { payload }: PayloadAction<PlacedOrderRecord>) => {
      if (payload.orderId !== state.recentlyPlacedOrder?.orderId) state.isPlaceNewOrderSelected = false;
      state.recentlyPlacedOrder = payload;
    },
    setPlacedOrderFlag: setAll('isPlaceNewOrderSelected'),
    setCurrentOrderView: setAll('isCurrentOrderView'),
  },
  extraReducers: (builder) =>
    builder.addCase(onLogin, (state, { payload: { isLoggedIn, userDetails } }) => {
      const { heldOrder } = state;
      if (!heldOrder || !isLoggedIn) return;
      state.heldOrder = null;
      if (heldOrder.userId !== userDetails?.user_id) return;
      // unless they have ordered as a guest meanwhile
      state.submission ??= heldOrder.submission;
      state.recentlyPlacedOrder ??= heldOrder.recentlyPlacedOrder;
    }),
});

/** What is held after the end of a session. A member who ends it themselves leaves nothing behind. */
export const holdOrder = (
  { submission, recentlyPlacedOrder, heldOrder }: OrderState,
  userId: number | undefined,
  isExpired: boolean,
): HeldOrder | null =>
  isExpired && userId !== undefined && (submission || recentlyPlacedOrder)
    ? { userId, submission, recentlyPlacedOrder }
    : heldOrder;

export const { setSubmission, noteSubmission, setRecentlyPlacedOrder, setPlacedOrderFlag, setCurrentOrderView } =
  order.actions;
export const orderReducer = order.reducer;
