import { serviceConstants } from '@/config/serviceConstants';
import type { StoreLocation } from '@/types/store';
import { findRemovedItemNames } from '@/utils/cartContents';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { hasSessionEnded, isRefused, operationOutcome, refusalOf, success, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import type { AppDispatch, RootState } from '../state';
import { cartChangedRefusal, isCartChangedRefusal, isCartGone, isOrderedCartRefusal } from './cartRefusals';
import { isGroupOrderBeingSetUp } from './groupCart';
import {
  isOrderTimePast,
  isSameSetup,
  keepWholeChoice,
  type OrderSetupChange,
  type OrderSetupValues,
  setConfirmedSetup,
  setUnconfirmedSetup,
  setupWithoutPastTime,
  shownSetup,
} from './selection';
import { markChangeRead, noteFoundChange, onUpdateCarts } from './slice';
import type { CartState } from './state';
import { cartOperation } from './steps/cartOperation';
import { ensureCart, isCartShared, loadCart, refreshCart } from './steps/getCart';
import { sendSetup } from './steps/sendSetup';
import { storeCart } from './steps/storeCart';

/**
 * Confirms `change`. It changes the cart first, and the selection follows. After a failure both are where the cart is,
 * and the change stays chosen. Returns the names of what was lost on the way: things not sold at the new restaurant, or
 * everything if the cart had expired. A cart that was ordered meanwhile is a refusal: its dishes are not lost, and the
 * guest should not order them again.
 */
export const setUpOrder = (change: OrderSetupChange) => (dispatch: AppDispatch) => {
  // before its turn and its first request, so that nothing confirmed is lost with the app
  dispatch(setUnconfirmedSetup(change));
  return dispatch(sendChoice(change));
};

const sendChoice = cartOperation(
  'setUpOrder',
  (change: OrderSetupChange, shown): Thunk<string[]> =>
    async (dispatch, getState) => {
      if (isGroupOrderBeingSetUp(getState().cartReducer)) {
        // the service gets it when the group order starts
        dispatch(setConfirmedSetup(change));
        return success([]);
      }
      // the end of a group order's plan may have removed the choice since the press
      if (!getState().cartReducer.store.choice) dispatch(setUnconfirmedSetup(change));
      await saveStateNow();
      return dispatch(changeSetup(change, shown));
    },
);

const { deliveryMode, asap } = serviceConstants.cart;

const changeSetup =
  (change: OrderSetupChange, shown: CartState): Thunk<string[]> =>
  async (dispatch, getState) => {
    const { Cart: before, unreadChange, groupOrder, store, user } = getState().cartReducer;
    // a member would move everybody's order
    if (groupOrder.isGOMember) return refusalOf();
    const setup = shownSetup(store, change);
    // The service checks an address only with a cart, and a member may have filled one with another phone. Choosing only
    // a restaurant does not change what those dishes are for.
    const isCartNeeded = setup.handoff === deliveryMode || (user.token !== undefined && change.time !== undefined);
    const send = async () =>
      getState().cartReducer.cartId || isCartNeeded ? dispatch(sendToCart(setup, shown)) : success(undefined);
    let outcome = await send();
    // one's own order does not get what was meant for a group order
    if (!outcome.ok && isCartGone(outcome) && !isOrderedCartRefusal(outcome) && !groupOrder.groupOrderId) {
      // go on without the cart
      dispatch(onUpdateCarts([]));
      outcome = await send();
      if (!outcome.ok) dispatch(noteFoundChange(findRemovedItemNames(before, getState().cartReducer.Cart)));
    }
    if (!outcome.ok) return outcome;
    const { Cart: cart } = getState().cartReducer;
    // started on another phone
    if ('groupOrderId' in cart && cart.cartId !== before.cartId) return cartChangedRefusal();
    dispatch(setConfirmedSetup(setup));
    dispatch(markChangeRead());
    return success([...(unreadChange ?? []), ...findRemovedItemNames(before, cart)]);
  };

/** Gives the cart this setup, unless the order is no longer what the guest saw. Loads a cart if there is none. */
const sendToCart =
  (setup: OrderSetupValues, shown?: CartState): Thunk<unknown> =>
  async (dispatch, getState) => {
    const { cartReducer } = getState();
    const loadWithSetup = () => {
      dispatch(keepWholeChoice(setup));
      return dispatch(loadCart(setup.store?.vxltId ?? '', setup));
    };
    if (!cartReducer.cartId) return loadWithSetup();
    // a guest's cart changes only through this phone
    const current = await dispatch(ensureCart(isCartShared(cartReducer) ? shown : undefined));
    const hasSetup = isSameSetup(setup, setupWithoutPastTime(getState().cartReducer.store));
    if (!current.ok && isCartChangedRefusal(current)) return hasSetup ? success(undefined) : current;
    if (!current.ok && (!isRefused(current) || isCartGone(current) || hasSessionEnded(current))) return current;
    // the restaurant may refuse what the guest is changing now
    if (!current.ok) return loadWithSetup();
    dispatch(keepWholeChoice(setup));
    const sent = await sendSetup(current.value, setup);
    if (sent.ok) return dispatch(storeCart(sent.value, setup));
    // the cart may have a part of it
    if (!isCartGone(sent)) await dispatch(refreshCart());
    return sent;
  };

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

const resetPastTime = cartOperation<boolean>('resetPastTime', () => async (dispatch, getState) => {
  const { cartId } = getState().cartReducer;
  // the cart may have a time from another phone. If it is gone, the next press says so
  if (cartId && !(await dispatch(ensureCart())).ok) return success(true);
  const setup = shownSetup(getState().cartReducer.store);
  if (!setup.store || !setup.time) return success(true);
  const remaining = updateTimeBasedOnTimeDifference(setup.time, setup.store);
  if (remaining !== asap) return success(remaining !== undefined);
  // without a cart only this phone's time changes: one that the member has filled on another phone keeps its own
  const changed = cartId ? await dispatch(sendToCart({ ...setup, time: '' })) : success(undefined);
  if (changed.ok) dispatch(setConfirmedSetup({ time: '' }));
  return success(true);
});
