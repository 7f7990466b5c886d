import { inTurn } from '@/utils/inTurn';
import { untilEntered } from '../entering';
import { operation, type Thunk } from '../operation';
import { isCartGone, loseCart } from './lostCart';
import { setIsLoading } from './slice';
import type { AnyCart } from './takeOver';

/**
 * An operation that changes the cart. These run one after another: the service gets them in the order in which the guest
 * pressed, and no answer replaces a newer one. So `steps` must not dispatch another of them and wait for it. The cart
 * counts as loading until the last one has ended; `isShown` is false for those that the guest does not wait for. `seen` is
 * the cart as it was when the guest pressed.
 *
 * They alone empty a cart that is gone, and their callers tell the guest. What only reads something for the cart, unasked,
 * leaves both to the guest's next step.
 */
export const cartOperation = <T, Argument = void>(
  name: string,
  steps: (argument: Argument, seen: AnyCart) => Thunk<T>,
  { isShown = true } = {},
) =>
  operation<T, Argument>(`cart/${name}`, async (argument, { dispatch, getState, rejectWithValue }) => {
    const { Cart: seen } = getState().cartReducer;
    if (isShown) {
      shown += 1;
      dispatch(setIsLoading(true));
    }
    try {
      const outcome = await cartTurn(async () => {
        await untilEntered();
        return steps(argument, seen)(dispatch, getState);
      });
      if (outcome.ok) return outcome.value;
      const rejected = rejectWithValue(outcome);
      if (isCartGone(outcome)) dispatch(loseCart(seen.cartId, outcome));
      return rejected;
    } finally {
      if (isShown) shown -= 1;
      if (isShown && shown === 0) dispatch(setIsLoading(false));
    }
  });

const cartTurn = inTurn();
let shown = 0;
