import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { dataOf, resolveLostAnswer, success, type Thunk } from '../../operation';
import { cartChangedRefusal } from '../cartRefusals';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import type { AnyCart } from '../state';
import { ensureCart, ensureFreshCart, refreshCart } from './getCart';
import { storeCart } from './storeCart';

/** Sends one request that changes the cart and returns it. `find` is for `resolveLostCartChange`. */
export const changeCart =
  <Changed extends AnyCart>(
    send: (cart: AnyCart) => Promise<ApiResponse<Changed> | undefined>,
    find: Finder<Changed>,
  ): Thunk<Changed> =>
  async (dispatch) => {
    const current = await dispatch(ensureCart());
    if (!current.ok) return current;
    const answer = dataOf(await send(current.value));
    if (answer.ok) await dispatch(storeCart(answer.value));
    else if (dispatch(storeGroupEnd(groupEndFromRefusedRead(answer)))) return refusalWithEmptyMessage(answer);
    return dispatch(resolveLostCartChange(answer, find));
  };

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
      const { Cart: before } = getState().cartReducer;
      const refreshed = await dispatch(refreshCart());
      if (!refreshed.ok) return refreshed;
      const found = refreshed.value.cartId === before.cartId ? find(refreshed.value, before) : undefined;
      return found && success(found);
    });

/** Makes a change only if what it replaces is still what this phone shows when its turn comes. */
export const changeIfUnchanged =
  <T>(shownCart: AnyCart, replaced: (cart: AnyCart) => string, change: Thunk<T>): Thunk<T> =>
  async (dispatch, getState) => {
    const shown = replaced(getState().cartReducer.Cart);
    const fresh = await dispatch(ensureFreshCart(shownCart));
    if (!fresh.ok) return fresh;
    return replaced(fresh.value) === shown ? change(dispatch, getState) : cartChangedRefusal();
  };
