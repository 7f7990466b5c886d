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
import { hasSetupOf, type OrderSetupValues, setSelectionFromCart, shownSetup } from '../selection';
import { includeMoreUtensils, noteFoundChange, onUpdateCarts, setLostChangeAt, setUnsettled } from '../slice';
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
    // before that, the services may still make a change that got no answer
    if (Date.now() - (shown.lostChangeAt ?? 0) > requestLimits.lateTimeout) dispatch(setLostChangeAt(null));
    return success(cart);
  };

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
  // nor a dish that the person has removed here, without an answer
  const removedId = isMoved || found.cartId !== shown.cartId ? undefined : shown.lostPress?.productId;
  const products = shown.Cart.products.filter(({ productId }) => productId !== removedId);
  const lost = isUnread && isLoss ? findRemovedItemNames({ ...shown.Cart, products }, found.Cart) : [];
  if (isMoved || isOther) dispatch(noteFoundChange(isUnread ? lost : undefined));
};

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
