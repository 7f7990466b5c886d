import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { onLogin } from '../cart/slice';
import { createFieldSetters } from '../createFieldSetters';
import type { LastPlacedOrder, Submission } from './submission';

/** The last order placed. */
export interface OrderState {
  /** The submitted order, kept until its outcome is known, shown and reported. */
  submission: Submission | null;
  recentlyPlacedOrder: LastPlacedOrder | null;
  /**
   * The submission and order of a member whose session has expired, or who has signed out without having seen them.
   * Only this member gets them back, at the next sign-in.
   */
  heldOrder: HeldOrder | null;
  /** The last group order in which the person was done, with dishes. Empty while they choose again. */
  groupOrderWithDishes: string;
  /** The guest has started the next order: the order bar no longer shows the placed one. */
  isPlaceNewOrderSelected: boolean;
  /** The menu must still mention the placed order. */
  isCurrentOrderView: boolean;
}

type SubmissionProgress = Pick<Submission, 'isShown' | 'isReported'> & { orderId?: string };

type HeldOrder = Pick<OrderState, 'submission' | 'recentlyPlacedOrder'> & { userId: number };

const initialState: OrderState = {
  submission: null,
  recentlyPlacedOrder: null,
  heldOrder: null,
  groupOrderWithDishes: '',
  isPlaceNewOrderSelected: false,
  isCurrentOrderView: false,
};

const { set, setAll } = createFieldSetters<OrderState>();

const order = createSlice({
  name: 'order',
  initialState,
  reducers: {
    setSubmission: set('submission'),
    /** Marks a submission as shown or reported. `orderId` is undefined if the platform's answer was lost. */
    setSubmissionProgress: (state, { payload }: PayloadAction<SubmissionProgress>) => {
      const { orderId, ...changes } = payload;
      const { submission } = state;
      if (!submission || submission.order?.id !== orderId) return;
      Object.assign(submission, changes);
      if (submission.isShown && (submission.isReported || !submission.order)) state.submission = null;
    },
    setRecentlyPlacedOrder: (state, { payload }: PayloadAction<LastPlacedOrder>) => {
      if (payload.orderId !== state.recentlyPlacedOrder?.orderId) state.isPlaceNewOrderSelected = false;
      state.recentlyPlacedOrder = payload;
    },
    setGroupOrderWithDishes: set('groupOrderWithDishes'),
    setPlacedOrderFlag: setAll('isPlaceNewOrderSelected'),
    setCurrentOrderView: setAll('isCurrentOrderView'),
  },
  extraReducers: (builder) =>
    builder.addCase(onLogin, (state, { payload: { isLoggedIn, userDetails } }) => {
      const { heldOrder } = state;
      // another member never sees it
      if (!isLoggedIn || !heldOrder || heldOrder.userId !== userDetails?.user_id) return;
      state.heldOrder = null;
      // unless the person has ordered as a guest meanwhile
      state.submission ??= heldOrder.submission;
      state.recentlyPlacedOrder ??= heldOrder.recentlyPlacedOrder;
    }),
});

/** Whether an order was sent whose confirmation the person has not seen yet. */
export const isOrderUnseen = ({ submission }: Pick<OrderState, 'submission'>) =>
  submission !== null && !submission.isShown;

/**
 * What a member's session leaves for their return: after a sign-out only an order that they have not seen. An order that
 * another member has not seen stays instead of one that was seen.
 */
export const orderToKeepAfterSession = (
  state: OrderState,
  userId: number | undefined,
  isExpired: boolean,
): HeldOrder | null => {
  const { submission, recentlyPlacedOrder, heldOrder } = state;
  const isOtherUnseen = heldOrder !== null && isOrderUnseen(heldOrder);
  const isKept = isOrderUnseen(state) || (isExpired && !isOtherUnseen && (submission ?? recentlyPlacedOrder) !== null);
  return isKept && userId !== undefined ? { userId, submission, recentlyPlacedOrder } : heldOrder;
};

export const {
  setSubmission,
  setSubmissionProgress,
  setRecentlyPlacedOrder,
  setGroupOrderWithDishes,
  setPlacedOrderFlag,
  setCurrentOrderView,
} = order.actions;
export const orderReducer = order.reducer;
