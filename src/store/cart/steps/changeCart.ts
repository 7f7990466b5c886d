import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { dataOf, resolveLostAnswer, success, type Thunk } from '../../operation';
import { isCartGone } from '../cartRefusals';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import { onUpdateCarts } from '../slice';
import type { AnyCart, CartState } from '../state';
import { ensureCart, refreshCart } from './getCart';
import { type Asked, storeCart } from './storeCart';

/** Returns the cart if it has the change, otherwise undefined. */
type Finder<Changed> = (cart: AnyCart, before: AnyCart) => Changed | undefined;

/**
 * Sends one request that changes the cart and returns it. `find` is for `resolveLostCartChange`. With `shown`, only if
 * the order is still what the guest saw. `asked` is what the request changes besides prices.
 */
export const changeCart =
  <Changed extends AnyCart>(
    send: (cart: AnyCart) => Promise<ApiResponse<Changed> | undefined>,
    find: Finder<Changed>,
    { shown, asked }: { shown?: CartState; asked?: Asked } = {},
  ): Thunk<Changed> =>
  async (dispatch) => {
    let current = await dispatch(ensureCart(shown));
    if (!current.ok) return current;
    let answer = dataOf(await send(current.value));
    if (!answer.ok && isCartGone(answer) && isEmptyOwnCart(current.value)) {
      // nothing is lost: the change goes into a new cart
      dispatch(onUpdateCarts([]));
      current = await dispatch(ensureCart(shown));
      if (!current.ok) return current;
      answer = dataOf(await send(current.value));
    }
    if (answer.ok) {
      const stored = await dispatch(storeCart(answer.value, asked));
      return stored.ok ? answer : stored;
    }
    if (dispatch(storeGroupEnd(groupEndFromRefusedRead(answer)))) return refusalWithEmptyMessage(answer);
    return dispatch(resolveLostCartChange(answer, find, asked));
  };

const isEmptyOwnCart = (cart: AnyCart) => cart.products.length === 0 && !('groupOrderId' in cart);

/**
 * The outcome of a change to the cart. If the answer was lost, this reads the cart, and `find` checks whether the
 * change was made.
 */
export const resolveLostCartChange =
  <Changed>(answer: Outcome<Changed>, find: Finder<Changed>, asked?: Asked): Thunk<Changed> =>
  (dispatch, getState) =>
    resolveLostAnswer(answer, async () => {
      const { cartId, Cart: before } = getState().cartReducer;
      const refreshed = await dispatch(refreshCart({ ...asked, isUnanswered: true }));
      if (!refreshed.ok) return refreshed;
      const found = refreshed.value.cartId === cartId ? find(refreshed.value, before) : undefined;
      return found && success(found);
    });
