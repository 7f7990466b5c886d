import { isCartGone, isOrderedCartRefusal } from '@/store/cart/cartRefusals';
import { getCartData } from '@/store/cart/operations';
import type { OrderSetupValues } from '@/store/cart/selection';
import type { AppDispatch } from '@/store/state';
import { showToastOnCurrentScreen } from '../QELToastMessage';

/** Loads the cart. Says why its dishes are gone, unless they were ordered, which is shown elsewhere. */
export const loadCartAndExplain = (setup?: OrderSetupValues) => async (dispatch: AppDispatch) => {
  const outcome = await dispatch(getCartData(setup));
  if (!outcome.ok && isCartGone(outcome) && !isOrderedCartRefusal(outcome))
    showToastOnCurrentScreen({ type: 'error', message: outcome.message, timeout: 6000, mustBeRead: true });
  return outcome;
};
