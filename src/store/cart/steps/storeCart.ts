import { goStatus, groupOrderType } from '@/config/featuresConstants';
import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { locationAllAPI } from '@/services/location';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { findRemovedItemNames } from '@/utils/cartContents';
import { convertModifiers } from '@/utils/modifierTree';
import type { StoreSelection } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../../checkout/slice';
import { utensilsAmong } from '../../menu/products';
import { dataOf, refusalOf, success, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { initAvailableBillingSchemeThunk } from '../billingSchemes';
import { ownParticipant } from '../groupCart';
import { storeGroupEnd } from '../groupOrderEnd';
import {
  isSameSetup,
  type OrderSetupValues,
  setSelectionFromCart,
  setupWithoutPastTime,
  shownSetup,
} from '../selection';
import {
  includeMoreUtensils,
  markChangeRead,
  noteFoundChange,
  onUpdateCarts,
  setLostChangeAt,
  setUnsettled,
} from '../slice';
import type { AnyCart, CartState } from '../state';

/**
 * Stores a cart that the service sent. If it differs from the selection, the selection follows the cart, and earlier
 * presses are not carried out; pass what was just sent as `setup`. Refuses the cart if its restaurant cannot be loaded,
 * because the phone could not show where the order is. A member of a group order sees no restaurant.
 */
export const storeCart =
  (cart: AnyCart, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer: shown } = getState();
    const { store: selection, Cart: previousCart } = shown;
    const store = await findStore(cart.locationId, selection, setup?.store);
    const own = ownParticipant(cart);
    if (!store.ok && shownSetup(selection).store && own?.type !== groupOrderType.GUEST) {
      dispatch(setUnsettled());
      return store;
    }

    dispatch(onUpdateCarts(cart));
    const isSameCart = cart.cartId === previousCart.cartId;
    // a member who was done before finds their utensils among the dishes
    if (own && !isSameCart)
      dispatch(includeMoreUtensils(utensilsAmong(own.cartItems, getState().menuReducer.categories)));
    if ('groupOrderId' in cart && cart.orderStatus === goStatus.CANCELLED) dispatch(storeGroupEnd(cart.orderStatus));
    if (store.ok) dispatch(setSelectionFromCart(store.value));
    const isElsewhere = cart.locationId !== previousCart.locationId;
    if (!isSameCart || isElsewhere) void dispatch(initAvailableBillingSchemeThunk());
    // a cart that moves loses its payments
    if (isSameCart && isElsewhere) dispatch(setSelectedPaymentMethod([]));
    if (!setup) dispatch(noteChanges(shown));
    if (!isChangePending(shown)) dispatch(setLostChangeAt(null));
    return success(cart);
  };

/** Whether the services may still make a change that got no answer. */
export const isChangePending = ({ lostChangeAt }: CartState) =>
  lostChangeAt !== null && Date.now() - lostChangeAt < requestLimits.lateTimeout;

/** Notes if the order is no longer what the phone has `shown`. */
export const noteChanges = (shown: CartState) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer: found } = getState();
  // a group order has begun: one's own order waits, and has lost nothing
  if (found.ownOrder && !shown.ownOrder) return;
  // a member of a group order sees neither address nor time
  const isMoved = found.groupOrder.isGOMember
    ? shown.Cart.locationId !== found.Cart.locationId
    : !hasSetupOf(shown.store, found.store);
  const isOther = shown.unsettled && dishesText(shown) !== dishesText(found);
  // members know what they have changed with another phone: name only what this one may have changed
  const isUnread = shown.lostChangeAt !== null;
  const isLoss = isMoved || !('groupOrderId' in found.Cart);
  const lost = isUnread && isLoss ? findRemovedItemNames(shown.Cart, found.Cart) : [];
  if (isMoved || isOther) dispatch(noteFoundChange(isUnread ? lost : undefined));
};

/**
 * The person learns from the outcome of their press that the cart has other dishes, so no notice says it again. It stays
 * if the order has moved, or lost dishes that the outcome does not name.
 */
export const markDishesRead =
  ({ store: shown }: CartState, isLossKnown = false) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { store, unreadChange } = getState().cartReducer;
    if (hasSetupOf(shown, store) && (isLossKnown || !unreadChange?.length)) dispatch(markChangeRead());
  };

/** Whether `found` is the same order. A time that has passed may have become "as soon as possible". */
const hasSetupOf = (shown: StoreSelection, found: StoreSelection) =>
  [shownSetup(shown), setupWithoutPastTime(shown)].some((setup) => isSameSetup(setup, shownSetup(found)));

export const dishesText = ({ products }: Pick<CartState, 'products'>) =>
  JSON.stringify(products.map(({ id, quantity, selections }) => [id, quantity, convertModifiers(selections)]));

const { errorCode404 } = serviceConstants.cart;

const findStore = async (
  locationId: string,
  { pickup, delivery }: StoreSelection,
  store?: StoreLocation,
): Promise<Outcome<StoreLocation>> => {
  const knownStore = [store, pickup?.store, delivery?.store].find((one) => one?.vxltId === locationId);
  if (knownStore) return success(knownStore);
  const found = dataOf(await locationAllAPI.getLocationbyID([locationId]));
  if (!found.ok) return found;
  const [first] = found.value;
  return first ? success(first) : refusalOf({ code: errorCode404 });
};
