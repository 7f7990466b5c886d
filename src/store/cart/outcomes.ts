/*
 * Adds to the slice's reducer the results of operations that themselves import the slice, so
 * handling them there would make the imports circular. An action matched here does not reach the
 * slice's reducer, which runs only as the default case.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { initAvailableBillingSchemeThunk } from './billingSchemes';
import { createGroupOrderCartThunk } from './groupOperations';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  changeQuantityBy,
  deleteProductFromCartThunk,
  editProductToCartThunk,
  validateCartThunk,
} from './operations';
import { cartReducer as cart } from './slice';
import { initialCartState } from './state';

const isLineChange = isAnyOf(
  addDuplicateProductToCartThunk.pending,
  addDishToCart.pending,
  editProductToCartThunk.pending,
  changeQuantityBy.pending,
  deleteProductFromCartThunk.pending,
);

export const cartReducer = createReducer(initialCartState, (builder) =>
  builder
    .addCase(initAvailableBillingSchemeThunk.fulfilled, (state, { payload }) => {
      // the cart may have moved to another restaurant meanwhile
      if (payload.locationId === state.Cart.locationId) state.billingschemes = payload.billingschemes;
    })
    .addCase(validateCartThunk.fulfilled, (state, { payload: { code, errors } }) => {
      // A negative verdict also arrives here, since the check counts it as a value.
      state.validateCartErrorResponseCode = code;
      state.validateQuantity = errors;
    })
    .addCase(validateCartThunk.rejected, (state, { payload }) => {
      // Without a payload the code becomes empty, while `validateQuantity` keeps the errors of the
      // last fulfilled check.
      state.validateCartErrorResponseCode = payload?.code ?? '';
    })
    .addCase(createGroupOrderCartThunk.fulfilled, (state) => {
      state.reloadHomePage = true;
    })
    .addMatcher(isLineChange, (state) => {
      // Set when the request starts, so it holds even if the change then fails.
      state.isTotalDue = true;
    })
    .addDefaultCase(cart),
);
