import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { Refusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { storeGroupEnd } from './groupOrderEnd';
import { resetGroupOrder } from './resetGroupOrder';
import { hasSetupOf, isOrderTimePast, setConfirmedSetup } from './selection';
import { markChangeRead, setCartLoss } from './slice';
import type { CartState } from './state';

const { genericError, cartExpireCode, cartExpiredMessage, cartMovedMessage, cartToastMessage, groupToastMessage } =
  serviceConstants.response;
const { errorCode410, errorCode4101, errorCode4102 } = serviceConstants.cart;

/**
 * Whether the cart no longer exists: "410" and "410.2" mean that it was ordered, "410.1" that it expired or was
 * replaced.
 */
export const isCartGone = ({ code, message }: Refusal) =>
  code.startsWith(cartExpireCode) || (code === genericError && message === cartExpiredMessage);

/** Whether the cart is gone because it was ordered. The answer to that order may have been lost. */
export const isOrderedCartRefusal = ({ code }: Refusal) => code === errorCode410 || code === errorCode4102;

/** Whether a guest's cart that is gone may be in their account. */
export const mayCartHaveMovedToAccount = ({ cartReducer, userReducer }: RootState) =>
  userReducer.isSignInAnswerLost && !cartReducer.user.token;

/** The refusal with a message for the guest. */
export const goneCartRefusal = (refusal: Refusal, state: RootState): Refusal => {
  const { code } = refusal;
  const ownMessage = mayCartHaveMovedToAccount(state) ? cartMovedMessage : cartToastMessage;
  const expired = state.cartReducer.groupOrder.groupOrderId ? groupToastMessage : ownMessage;
  return {
    // other refusals have this code too
    code: code === genericError ? errorCode4101 : code,
    // do not ask the guest to add the same dishes again
    message: isOrderedCartRefusal(refusal) ? refusal.message : expired,
  };
};

/** Empties the cart after such a refusal, unless the phone already has another cart. */
export const removeGoneCart =
  (cartId: string, refusal: Refusal) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    if (getState().cartReducer.cartId !== cartId) return;
    // a sheet on every screen says that the group order ended, and only then one's own cart is back
    if (dispatch(storeGroupEnd(isOrderedCartRefusal(refusal) ? goStatus.COMPLETED : goStatus.ABANDONED))) return;
    const cartLoss = goneCartRefusal(refusal, getState());
    dispatch(resetGroupOrder());
    dispatch(setCartLoss(cartLoss));
    // the time was chosen for the dishes that are gone
    if (isOrderTimePast(getState().cartReducer.store)) dispatch(setConfirmedSetup({ time: '' }));
  };

/** The refusal for a press that was based on an outdated cart. */
export const cartChangedRefusal = () =>
  ({ ok: false, code: CART_CHANGED, message: t('groupOrder.memberCartUpdated') }) as const;

export const isCartChangedRefusal = ({ code }: Refusal) => code === CART_CHANGED;

const CART_CHANGED = '400.overtaken';

/**
 * The person learns from the outcome of their press that the cart has other dishes, so no notice says it again. It stays
 * if the order has moved, or lost dishes that the outcome does not name.
 */
export const markDishesRead =
  ({ store: shown }: CartState) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { store, unreadChange } = getState().cartReducer;
    if (hasSetupOf(shown, store) && !unreadChange?.length) dispatch(markChangeRead());
  };
