import { serviceConstants } from '@/config/serviceConstants';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { parseTime } from '@/utils/storeClock';
import { formattedStoreValue } from '@/utils/storeSelection';
import { dataOf, isRefused, operationOutcome, refusalOf, success, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import type { AppDispatch, RootState } from '../state';
import { cartChangedRefusal, isCartGone, isOrderedCartRefusal } from './cartRefusals';
import { isGroupOrderBeingSetUp } from './groupCart';
import { resetGroupOrder } from './resetGroupOrder';
import {
  confirmedSelection,
  discardUnconfirmedSetup,
  hasSameConfirmedSetup,
  isOrderTimePast,
  type OrderSetupChange,
  type OrderSetupValues,
  setConfirmedSetup,
  setUnconfirmedSetup,
  setupFromSelection,
} from './selection';
import { onUpdateCarts, setIsOwnCartLent, setIsSelectionForNextCart } from './slice';
import type { AnyCart, UnsentSetup } from './state';
import { cartOperation } from './steps/cartOperation';
import { fetchCart } from './steps/fetchCart';
import { applySetup, confirmedSetup, ensureFreshCart, loadCart, refreshCart, transferCart } from './steps/getCart';
import { sendHandoff } from './steps/sendHandoffAndTime';
import { matchesHandoffAndAddress } from './steps/storeCart';

/**
 * Confirms the selection together with `change`. It changes the cart first, step by step, and the selection follows. If
 * a step is refused, both stay where the cart is, and the rest of the selection stays unconfirmed. Returns the names of
 * what was lost on the way: things not sold at the new restaurant, or everything if the cart had expired. A cart that
 * was ordered meanwhile is a refusal: its dishes are not lost, and the guest should not order them again.
 */
export const setUpOrder = cartOperation(
  'setUpOrder',
  (change: OrderSetupChange, shownCart): Thunk<string[]> =>
    async (dispatch) => {
      // if the app is killed from here on, the next start finishes the setup
      await saveStateNow();
      return dispatch(changeSetup(change, shownCart));
    },
);

const changeSetup =
  (change: OrderSetupChange, shownCart: AnyCart): Thunk<string[]> =>
  async (dispatch, getState) => {
    const ready = await dispatch(readCartToSetUp(shownCart));
    if (!ready.ok) return ready;
    const { store: selection, Cart: cart } = getState().cartReducer;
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
    const { cartReducer } = getState();
    const isForNextCart = !cartReducer.cartId && !isGroupOrderBeingSetUp(cartReducer) && change.time !== undefined;
    if (cartReducer.user.token && isForNextCart) dispatch(setIsSelectionForNextCart(true));
    return success(findRemovedItemNames(cart, getState().cartReducer.Cart));
  };

/**
 * Brings the stored cart up to date, because only what differs from it is sent. Refuses if the setup is not what the
 * guest saw, or not theirs to change.
 */
const readCartToSetUp =
  (shownCart: AnyCart): Thunk =>
  async (dispatch, getState) => {
    const { cartReducer } = getState();
    // while a group order is being set up, one's own cart stays out of it
    if (isGroupOrderBeingSetUp(cartReducer)) dispatch(onUpdateCarts([]));
    else if (cartReducer.cartId) {
      const fresh = await dispatch(ensureFreshCart(shownCart));
      if (!fresh.ok && !isCartGone(fresh)) return fresh;
    }
    const { store: selection, groupOrder } = getState().cartReducer;
    // another phone has changed it
    if (!hasSameConfirmedSetup(selection, cartReducer.store)) return cartChangedRefusal();
    // a member would move everybody's order
    return groupOrder.isGOMember ? refusalOf() : success(undefined);
  };

/**
 * Whether an interrupted setup may go on, now that the cart has been read: each of the cart's values is what it was
 * before, or already the wanted one. Otherwise the member has chosen something else on another phone since.
 */
export const canFinishSetup = ({ wanted, before }: UnsentSetup, cart: AnyCart) => {
  if (!cart.cartId) return true;
  // started on another phone
  if ('groupOrderId' in cart && cart.cartId !== before.cart?.cartId) return false;
  const earlier = setupFromSelection(confirmedSelection(before.store));
  // a new cart does not get a time that has passed
  const setups = [earlier, confirmedSetup(before.store), wanted];
  // a cart that moves loses its time, and its address where there is no delivery
  if (cart.locationId !== earlier.store?.vxltId)
    setups.push({ ...wanted, handoff: serviceConstants.cart.picupMode, time: '' });
  return (
    setups.some(({ store }) => store?.vxltId === cart.locationId) &&
    setups.some(({ time }) => time === parseTime(cart.desiredTime)) &&
    setups.some((setup) => matchesHandoffAndAddress(cart, setup))
  );
};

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
  if (!isOrderTimePast(getState().cartReducer.store)) return true;
  const reset = await operationOutcome(dispatch(resetPastTime()));
  return !reset.ok || reset.value;
};

const resetPastTime = cartOperation<boolean>('resetPastTime', (_, shownCart) => async (dispatch, getState) => {
  // the cart may have been read since, with a time from another phone
  const { store: selection, unsentSetup } = getState().cartReducer;
  const { store, time } = setupFromSelection(confirmedSelection(selection));
  // another time was confirmed, and the app ended: the start goes on with that
  if (!store || !time || unsentSetup) return success(true);
  const remaining = updateTimeBasedOnTimeDifference(time, store);
  if (remaining !== serviceConstants.cart.asap) return success(remaining !== undefined);
  dispatch(discardUnconfirmedSetup());
  const changed = await dispatch(changeSetup({ time: '' }, shownCart));
  return changed.ok ? success(true) : changed;
});

const changeCartSetup =
  (setup: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { store } = setup;
    if (!store) return refusalOf();
    const { Cart: cart, cartMovesTo } = getState().cartReducer;
    const isThere = !cartMovesTo && store.vxltId === cart.locationId;
    if (isThere) return dispatch(applySetup(setup));
    const check = await checkDeliveryThere(store, setup);
    return check.ok ? dispatch(transferCart(store.vxltId, setup)) : check;
  };

/**
 * Asks whether the restaurant delivers to the address, with the cart that the guest has there. Only then does the
 * guest's cart move. Otherwise a refusal would leave it there, as a pickup and without what that restaurant does not
 * sell.
 */
const checkDeliveryThere = async (store: StoreLocation, setup: OrderSetupValues): Promise<Outcome<unknown>> => {
  if (setup.handoff !== serviceConstants.cart.deliveryMode) return success(undefined);
  const cartThere = dataOf(await fetchCart(store.vxltId));
  return cartThere.ok ? sendHandoff(cartThere.value, setup) : cartThere;
};

/** Checks the delivery address when there is no cart yet. The service needs a cart for that. */
const checkDeliveryWithoutCart =
  (setup: OrderSetupValues): Thunk<unknown> =>
  async (dispatch, getState) => {
    const { handoff, store } = setup;
    if (handoff !== serviceConstants.cart.deliveryMode) return success(undefined);
    if (!store) return refusalOf();
    return dispatch(
      isGroupOrderBeingSetUp(getState().cartReducer) ? checkGroupDelivery(store, setup) : loadCart(store.vxltId, setup),
    );
  };

/** Asks with the host's own cart at that restaurant, which then gets its own handoff back. */
const checkGroupDelivery =
  (store: StoreLocation, setup: OrderSetupValues): Thunk<unknown> =>
  async (dispatch, getState) => {
    const found = dataOf(await fetchCart(store.vxltId));
    if (!found.ok) return found;
    // one that the member has started on another phone opens instead
    if ('groupOrderId' in found.value) return dispatch(loadCart(store.vxltId));
    const { isOwnCartLent } = getState().cartReducer;
    dispatch(setIsOwnCartLent(true));
    await saveStateNow();
    const checked = await sendHandoff(found.value, setup);
    const own = setupFromSelection(formattedStoreValue(found.value, store));
    const isBack = checked.ok ? (await sendHandoff(checked.value, own)).ok : isRefused(checked);
    // an earlier attempt may have left it with another address
    if (isBack && !isOwnCartLent) dispatch(setIsOwnCartLent(false));
    return checked;
  };
