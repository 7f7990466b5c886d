import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { dataOf, resolveLostAnswer, success, type Thunk } from '../../operation';
import { isCartGone, markDishesRead } from '../cartRefusals';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import { onUpdateCarts } from '../slice';
import type { AnyCart, CartState } from '../state';
import { ensureCart, refreshCart } from './getCart';
import { storeCart } from './storeCart';

/**
 * Sends one request that changes the cart and returns it. `find` is for `resolveLostCartChange`. With `shown`, only if
 * the order is still what the guest saw.
 */
export const changeCart =
  <Changed extends AnyCart>(
    send: (cart: AnyCart) => Promise<ApiResponse<Changed> | undefined>,
    find: Finder<Changed>,
    shown?: CartState,
    isSecondTry = false,
  ): Thunk<Changed> =>
  async (dispatch) => {
    const current = await dispatch(ensureCart(shown));
    if (!current.ok) return current;
    const answer = dataOf(await send(current.value));
    if (!answer.ok && isCartGone(answer) && isEmptyOwnCart(current.value) && !isSecondTry) {
      // nothing is lost: the change goes into a new cart
      dispatch(onUpdateCarts([]));
      return dispatch(changeCart(send, find, shown, true));
    }
    if (answer.ok) {
      const stored = await dispatch(storeCart(answer.value));
      if (!stored.ok) return stored;
    } else if (dispatch(storeGroupEnd(groupEndFromRefusedRead(answer)))) return refusalWithEmptyMessage(answer);
    return dispatch(resolveLostCartChange(answer, find));
  };

const isEmptyOwnCart = (cart: AnyCart) => cart.products.length === 0 && !('groupOrderId' in cart);

/** Returns the cart if it has the change, otherwise undefined. */
type Finder<Changed> = (cart: AnyCart, before: AnyCart) => Changed | undefined;

/**
 * The outcome of a change to the cart. If the answer was lost, this reads the cart, and `find` checks whether the
 * change was made.
 */
export const resolveLostCartChange =
  <Changed>(answer: Outcome<Changed>, find: Finder<Changed>): Thunk<Changed> =>
  (dispatch, getState) =>
    resolveLostAnswer(answer, async () => {
      const { cartReducer: shown } = getState();
      const refreshed = await dispatch(refreshCart());
      if (!refreshed.ok) return refreshed;
      const found = refreshed.value.cartId === shown.cartId ? find(refreshed.value, shown.Cart) : undefined;
      if (found) dispatch(markDishesRead(shown, true));
      return found && success(found);
    });
