import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { dataOf, isRefused, refusalOf, success, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import type { AppDispatch, RootState } from '../state';
import { cartChangedRefusal, isCartGone, isOrderedCartRefusal } from './cartRefusals';
import { isGroupOrderBeingSetUp } from './groupCart';
import { resetGroupOrder } from './resetGroupOrder';
import {
  confirmedSelection,
  discardUnconfirmedSetup,
  hasSameConfirmedSetup,
  type OrderSetupChange,
  type OrderSetupValues,
  setConfirmedSetup,
  setUnconfirmedSetup,
  setupFromSelection,
} from './selection';
import { onUpdateCarts, setIsSelectionForNextCart } from './slice';
import type { AnyCart } from './state';
import { cartOperation } from './steps/cartOperation';
import { fetchCart } from './steps/fetchCart';
import { applySetup, ensureFreshCart, loadCart, refreshCart, transferCart } from './steps/getCart';

/**
 * Confirms the selection together with `change`. It changes the cart first, step by step, and the selection follows. If
 * a step is refused, both stay where the cart is, and the rest of the selection stays unconfirmed. Returns the names of
 * what was lost on the way: things not sold at the new restaurant, or everything if the cart had expired. A cart that
 * was ordered meanwhile is a refusal: its dishes are not lost, and the guest should not order them again.
 */
export const setUpOrder = cartOperation(
  'setUpOrder',
  (change: OrderSetupChange, shownCart): Thunk<string[]> =>
    async (dispatch, getState) => {
      const { store: shownSelection, cartId } = getState().cartReducer;
      // if the app is killed from here on, the next start finishes the setup
      await saveStateNow();
      // while a group order is being set up, one's own cart stays out of it
      if (isGroupOrderBeingSetUp(getState().cartReducer)) dispatch(onUpdateCarts([]));
      else if (cartId) {
        const fresh = await dispatch(ensureFreshCart(shownCart));
        // the steps below send only what differs from the stored cart, so it must be up to date
        if (!fresh.ok && !isCartGone(fresh)) return fresh;
      }
      // another phone has changed the setup that the guest saw
      if (!hasSameConfirmedSetup(getState().cartReducer.store, shownSelection)) return cartChangedRefusal();
      const { store: selection, Cart: cart, groupOrder } = getState().cartReducer;
      // it would move everybody's order
      if (groupOrder.isGOMember) return refusalOf();
      const setup = setupFromSelection(selection, change);
      let outcome = await dispatch(cart.cartId ? changeCartSetup(setup) : checkDeliveryWithoutCart(setup));
      if (!outcome.ok && isCartGone(outcome) && !isOrderedCartRefusal(outcome)) {
        // go on without the cart
        dispatch(resetGroupOrder());
        outcome = await dispatch(checkDeliveryWithoutCart(setup));
      }
      if (!outcome.ok) {
        // After a lost answer, read what the cart has taken. After a refusal by another restaurant, the cart there is
        // the last one used, which the guest's other phones would open: reading this one changes that.
        const isReadNeeded = !isRefused(outcome) || (!isCartGone(outcome) && setup.store?.vxltId !== cart.locationId);
        if (getState().cartReducer.cartId && isReadNeeded) await dispatch(refreshCart());
        if (getState().cartReducer.store !== selection) dispatch(setUnconfirmedSetup(setup));
        return outcome;
      }
      dispatch(setConfirmedSetup(setup));
      // the member may have filled a cart on another phone
      const { user, cartId: newCartId } = getState().cartReducer;
      if (user.token && !newCartId && change.time !== undefined) dispatch(setIsSelectionForNextCart(true));
      return success(findRemovedItemNames(cart, getState().cartReducer.Cart));
    },
);

/** The names of the dishes and offers that `before` has and `after` lacks. */
export const findRemovedItemNames = (before: AnyCart, after: AnyCart) => [
  ...before.products.filter(({ id }) => !after.products.some((line) => line.id === id)).map(({ name }) => name),
  ...before.discounts
    .map(({ description }) => description)
    .filter((offer) => !after.discounts.some(({ description }) => description === offer)),
];

/** Moves the cart and the selection to another restaurant. */
export const moveCartToRestaurant = (store: StoreLocation) => setUpOrder({ store });

/**
 * Changes an order time that has passed to "as soon as possible". Returns false if the restaurant does not offer that:
 * the guest must choose a time.
 */
export const resetTimeIfPast = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { store, time } = setupFromSelection(confirmedSelection(getState().cartReducer.store));
  if (!store || !time) return true;
  const remaining = updateTimeBasedOnTimeDifference(time, store);
  if (remaining !== serviceConstants.cart.asap) return remaining !== undefined;
  dispatch(discardUnconfirmedSetup());
  await dispatch(setUpOrder({ time: '' }));
  return true;
};

const changeCartSetup =
  (setup: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { store } = setup;
    if (!store) return refusalOf();
    const { Cart: cart, isCartMoving } = getState().cartReducer;
    const isThere = !isCartMoving && store.vxltId === cart.locationId;
    if (isThere) return dispatch(applySetup(setup));
    const check = await checkDeliveryThere(store, setup);
    return check.ok ? dispatch(transferCart(store.vxltId, setup)) : check;
  };

/**
 * Asks whether the restaurant delivers to the address, with the cart that the guest has there. Only then does the
 * guest's cart move. Otherwise a refusal would leave it there, as a pickup and without what that restaurant does not
 * sell.
 */
const checkDeliveryThere = async (
  store: StoreLocation,
  { handoff, address }: OrderSetupValues,
): Promise<Outcome<unknown>> => {
  if (handoff !== serviceConstants.cart.deliveryMode) return success(undefined);
  const cartThere = dataOf(await fetchCart(store.vxltId));
  if (!cartThere.ok) return cartThere;
  const { cartId, locationId } = cartThere.value;
  const deliveryAddress = formatDeliveryAddressAsAddressObj(address.line, address.building);
  return dataOf(await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(deliveryAddress, locationId)));
};

/** Checks the delivery address when there is no cart yet. The service needs a cart for that. */
const checkDeliveryWithoutCart =
  (setup: OrderSetupValues): Thunk<AnyCart | undefined> =>
  async (dispatch) => {
    if (setup.handoff !== serviceConstants.cart.deliveryMode) return success(undefined);
    return setup.store ? dispatch(loadCart(setup.store.vxltId, setup)) : refusalOf();
  };
