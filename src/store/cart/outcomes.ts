import { createReducer, isFulfilled, isPending, isRejected } from '@reduxjs/toolkit';
import { goStatus } from '@/config/featuresConstants';
import { initAvailableBillingSchemeThunk } from './billingSchemes';
import {
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  getGroupOrderById,
  joinGroupOrderThunk,
} from './groupOperations';
import { validateCartThunk } from './operations';
import { cartReducer as cart } from './slice';
import { initialState } from './state';

/** The guest waits for these, and is told by the group order's own screens how they ended. */
const groupOperations = [
  createGroupOrderCartThunk,
  getGroupOrderById,
  joinGroupOrderThunk,
  confirmMemberGroupOrderThunk,
  deleteGroupOrderById,
] as const;

export const cartReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(initAvailableBillingSchemeThunk.fulfilled, (state, { payload }) => {
      // the cart may have moved on meanwhile
      if (payload.locationId === state.Cart.locationId) state.billingschemes = payload.billingschemes;
    })
    .addCase(validateCartThunk.fulfilled, (state, { payload: { code, errors } }) => {
      state.validateCartErrorResponseCode = code;
      state.validateresponsemessage = errors.flatMap(({ productId }) => productId ?? []);
      state.validateQuantity = errors;
    })
    .addCase(validateCartThunk.rejected, (state, { payload }) => {
      state.validateCartErrorResponseCode = payload?.code ?? '';
    })
    .addCase(createGroupOrderCartThunk.fulfilled, (state) => {
      Object.assign(state.groupOrder, { isGroupOrderError: false, openInvite: true });
      state.reloadHomePage = true;
    })
    .addCase(createGroupOrderCartThunk.rejected, ({ groupOrder }) => {
      groupOrder.isGroupOrderError = true;
    })
    .addCase(getGroupOrderById.fulfilled, (state, { payload: { groupOrderId, orderStatus } }) => {
      Object.assign(state.groupOrder, { isGoJoinError: false, joinGroupOrderId: groupOrderId });
      if (orderStatus === goStatus.CANCELLED) state.groupOrderStatus = orderStatus;
    })
    .addCase(getGroupOrderById.rejected, ({ groupOrder }) => {
      groupOrder.isGoJoinError = true;
    })
    .addCase(deleteGroupOrderById.rejected, ({ groupOrder }) => {
      groupOrder.isGoError = true;
    })
    .addMatcher(isPending(...groupOperations), ({ groupOrder }) => {
      groupOrder.isGoLoading = true;
    })
    .addMatcher(isFulfilled(...groupOperations), ({ groupOrder }) => {
      Object.assign(groupOrder, { isGoLoading: false, isGoError: false });
    })
    .addMatcher(isRejected(...groupOperations), ({ groupOrder }) => {
      groupOrder.isGoLoading = false;
    })
    .addDefaultCase(cart),
);
