/*
 * Asks the cart service for the billing schemes and returns them with their restaurant, or passes
 * a refusal on unchanged.
 */
import { cartListAPI } from '@/services/cart';
import { dataOf, operation, success } from '../operation';
import type { CartState } from './state';

/** Loads the ways to pay that the cart's restaurant accepts. */
export const initAvailableBillingSchemeThunk = operation<Pick<CartState, 'billingschemes'> & { locationId: string }>(
  'cart/initAvailableBillingSchemeThunk',
  () => async (_, getState) => {
    // Read before the request, so the returned `locationId` is the one asked about, even if the
    // cart changes meanwhile.
    const { cartId, locationId } = getState().cartReducer.Cart;
    const methods = dataOf(await cartListAPI.getAvailableBillingSchemes(cartId, locationId));
    return methods.ok ? success({ billingschemes: methods.value.schemes, locationId }) : methods;
  },
);
