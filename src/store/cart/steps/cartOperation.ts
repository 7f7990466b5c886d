import { createQueue } from '@/utils/queue';
import { operation, type Thunk } from '../../operation';
import { waitForSignIn } from '../../signInGate';
import { isCartChangedRefusal, isCartGone, markDishesRead, removeGoneCart } from '../cartRefusals';
import { setIsLoading } from '../slice';
import type { CartState } from '../state';

/**
 * Makes an operation that changes the cart. Cart operations run one after another, in the order of the presses, so no
 * late answer replaces a newer one. An operation must therefore not dispatch another one and wait for it.
 *
 * `isGuestWaiting: false` is for operations that run in the background: they do not set `isLoading`. `shown` is the
 * order as it was when the guest pressed.
 *
 * If the cart has expired, the operation empties it (`removeGoneCart`), and its caller shows the message. Other operations
 * that find it gone leave it to the next cart operation.
 */
export const cartOperation = <T, Argument = void>(
  name: string,
  steps: (argument: Argument, shown: CartState) => Thunk<T>,
  { isGuestWaiting = true } = {},
) =>
  operation<T, Argument>(`cart/${name}`, (argument) => async (dispatch, getState) => {
    const { cartReducer: shown } = getState();
    if (isGuestWaiting) {
      waitingCount += 1;
      dispatch(setIsLoading(true));
    }
    try {
      const outcome = await inCartQueue(async () => {
        await waitForSignIn();
        return steps(argument, shown)(dispatch, getState);
      });
      if (!outcome.ok && isCartGone(outcome)) dispatch(removeGoneCart(shown.cartId, outcome));
      if (!outcome.ok && isCartChangedRefusal(outcome)) dispatch(markDishesRead(shown));
      return outcome;
    } finally {
      if (isGuestWaiting) waitingCount -= 1;
      if (isGuestWaiting && waitingCount === 0) dispatch(setIsLoading(false));
    }
  });

const inCartQueue = createQueue();
let waitingCount = 0;
