import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { Refusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { noteGroupOrder } from './groupOrderStatus';
import { resetGroupOrder } from './resetGroupOrder';

const { genericError, cartExpireCode, cartExpiredMessage, cartToastMessage, groupToastMessage } =
  serviceConstants.response;
const { errorCode410, errorCode4101, errorCode4102 } = serviceConstants.cart;

/** "410" and "410.2" for a cart that was ordered, "410.1" for one that has expired or was replaced. */
export const isCartGone = ({ code, message }: Refusal) =>
  code.startsWith(cartExpireCode) || (code === genericError && message === cartExpiredMessage);

/** Then there is an order, though its answer may have been lost. */
export const isCartOrdered = ({ code }: Refusal) => code === errorCode410 || code === errorCode4102;

/** Such a refusal in words for the guest. */
export const explainLoss = (refusal: Refusal, { cartReducer }: RootState): Refusal => {
  const { code } = refusal;
  const expired = cartReducer.groupOrder.groupOrderId ? groupToastMessage : cartToastMessage;
  return {
    // other refusals have the code of an expired cart too
    code: code === genericError ? errorCode4101 : code,
    // nobody is asked to order the same again
    message: isCartOrdered(refusal) ? refusal.message : expired,
  };
};

/** Empties the cart after such a refusal, unless there is another one by now. */
export const loseCart =
  (cartId: string, refusal: Refusal) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    const { cartReducer } = getState();
    if (cartReducer.cartId !== cartId) return;
    // a member of a group order is told over all screens, and then goes back to their own cart
    if (cartReducer.groupOrder.isGOMember)
      dispatch(noteGroupOrder(isCartOrdered(refusal) ? goStatus.COMPLETED : goStatus.ABANDONED));
    else dispatch(resetGroupOrder());
  };
