import type { RootState } from '../state';
import { noPayments } from './slice';

/**
 * While a group order is planned or under way, the payments of one's own order wait too, and the group order starts
 * without any. They include card data, so they are not in `ownOrder`, which is stored on the device.
 */
export const keepOwnPayments = (before: RootState, after: RootState): RootState => {
  const isWaiting = after.cartReducer.ownOrder !== null;
  if (isWaiting === (before.cartReducer.ownOrder !== null)) return after;
  const { checkoutReducer, guestReducer } = after;
  const { selectedpaymentmethod, selectedPaymentDetail, ownPayments } = checkoutReducer;
  const current = { selectedpaymentmethod, selectedPaymentDetail, ...guestReducer };
  const { cardsList, ...chosen } = isWaiting ? noPayments : ownPayments;
  return {
    ...after,
    checkoutReducer: { ...checkoutReducer, ...chosen, ownPayments: isWaiting ? current : noPayments },
    guestReducer: { cardsList },
  };
};
