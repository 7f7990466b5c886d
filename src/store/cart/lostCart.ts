import { serviceConstants } from '@/config/serviceConstants';
import type { Refusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { resetGroupOrder } from './resetGroupOrder';

const { genericError, cartExpireCode, cartExpiredMessage, cartToastMessage, groupToastMessage } =
  serviceConstants.response;
const { errorCode4101 } = serviceConstants.cart;

/** "410" and "410.2" for a cart that was ordered, "410.1" for one that has expired or was replaced. */
export const isCartGone = ({ code, message }: Refusal) =>
  code.startsWith(cartExpireCode) || (code === genericError && message === cartExpiredMessage);

/** Empties the cart after such a refusal, and gives what the guest is told. By now there may be another cart. */
export const loseCart =
  (cartId: string, { code }: Refusal) =>
  (dispatch: AppDispatch, getState: () => RootState): Refusal => {
    const { cartReducer } = getState();
    const message = cartReducer.groupOrder.groupOrderId ? groupToastMessage : cartToastMessage;
    if (cartReducer.cartId === cartId) dispatch(resetGroupOrder());
    // other refusals have the code of an expired cart too
    return { code: code === genericError ? errorCode4101 : code, message };
  };
