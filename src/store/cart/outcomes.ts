import { createReducer, isPending } from '@reduxjs/toolkit';
import { initAvailableBillingSchemeThunk } from './billingSchemes';
import { createGroupOrderCartThunk } from './groupOperations';
import {
  addDuplicateProductToCartThunk,
  changeQuantity,
  deleteProductFromCartThunk,
  editProductToCartThunk,
  quickAdd,
  validateCartThunk,
} from './operations';
import { cartReducer as cart } from './slice';
import { initialState } from './state';

const isLineChange = isPending(
  addDuplicateProductToCartThunk,
  quickAdd,
  editProductToCartThunk,
  changeQuantity,
  deleteProductFromCartThunk,
);

export const cartReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(initAvailableBillingSchemeThunk.fulfilled, (state, { payload }) => {
      // the cart may have moved to another restaurant meanwhile
      if (payload.locationId === state.Cart.locationId) state.billingschemes = payload.billingschemes;
    })
    .addCase(validateCartThunk.fulfilled, (state, { payload: { code, errors } }) => {
      state.validateCartErrorResponseCode = code;
      state.validateQuantity = errors;
    })
    .addCase(validateCartThunk.rejected, (state, { payload }) => {
      state.validateCartErrorResponseCode = payload?.code ?? '';
    })
    .addCase(createGroupOrderCartThunk.fulfilled, (state) => {
      state.reloadHomePage = true;
    })
    .addMatcher(isLineChange, (state) => {
      state.isTotalDue = true;
    })
    .addDefaultCase(cart),
);
