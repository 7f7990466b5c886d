import { serviceConstants } from '@/config/serviceConstants';
import type { StoreLocation } from '@/types/store';
import { findRemovedItemNames } from '@/utils/cartContents';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { hasSessionEnded, isRefused, operationOutcome, refusalOf, success, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import type { AppDispatch, RootState } from '../state';
import { cartChangedRefusal, isCartGone, isOrderedCartRefusal } from './cartRefusals';
import { isGroupOrderBeingSetUp } from './groupCart';
import {
  confirmedSelection,
  discardUnconfirmedSetup,
  isOrderTimePast,
  isSameSetup,
  type OrderSetupChange,
  type OrderSetupValues,
  setConfirmedSetup,
  setUnconfirmedSetup,
  setupFromSelection,
} from './selection';
import { onUpdateCarts, setUnsettled } from './slice';
import type { AnyCart, CartState } from './state';
import { cartOperation } from './steps/cartOperation';
import { confirmedSetup, ensureFreshCart, loadCart, refreshCart } from './steps/getCart';
import { sendSetup } from './steps/sendSetup';
import { storeCart } from './steps/storeCart';

/**
 * Confirms the selection together with `change`. It changes the cart first, and the selection follows. After a failure
 * both are where the cart is, and the rest of the selection stays unconfirmed. Returns the names of what was lost on the
 * way: things not sold at the new restaurant, or everything if the cart had expired. A cart that was ordered meanwhile
 * is a refusal: its dishes are not lost, and the guest should not order them again.
 */
export const setUpOrder = cartOperation(
  'setUpOrder',
  (change: OrderSetupChange, shownCart): Thunk<string[]> =>
    async (dispatch, getState) => {
      if (isGroupOrderBeingSetUp(getState().cartReducer)) {
        // the service gets it when the group order starts
        dispatch(setConfirmedSetup(change));
        return success([]);
      }
      // if the app is killed from here on, the next start finishes the setup
      await saveStateNow();
      return dispatch(changeSetup(change, shownCart));
    },
);

const { deliveryMode, asap } = serviceConstants.cart;

const changeSetup =
  (change: OrderSetupChange, shownCart: AnyCart): Thunk<string[]> =>
  async (dispatch, getState) => {
    const { cartReducer: shown } = getState();
    const setup = setupFromSelection(shown.store, change);
    let fresh = shown.cartId ? await dispatch(ensureFreshCart(shownCart)) : undefined;
    // the restaurant may refuse what the guest is changing now
    if (fresh && !fresh.ok && isRefused(fresh) && !isCartGone(fresh) && !hasSessionEnded(fresh))
      fresh = await dispatch(loadCart(setup.store?.vxltId ?? '', setup));
    if (fresh && !fresh.ok && !isCartGone(fresh)) return fresh;
    const { store: selection, Cart: cart, groupOrder } = getState().cartReducer;
    const expected = [confirmedSetup(shown.store), setup];
    // another phone has changed it
    if (isStartedElsewhere(cart, shown) || !expected.some((one) => isSameSetup(one, confirmedSetup(selection))))
      return cartChangedRefusal();
    // a member would move everybody's order
    if (groupOrder.isGOMember) return refusalOf();

    // choosing only a restaurant does not change what the dishes from another phone are for
    const isCartNeeded = setup.handoff === deliveryMode || (Boolean(shown.user.token) && change.time !== undefined);
    const send = () => dispatch(changeCartSetup(setup, isCartNeeded));
    let outcome = await send();
    // one's own order does not get what was meant for a group order
    if (!outcome.ok && isCartGone(outcome) && !isOrderedCartRefusal(outcome) && !groupOrder.groupOrderId) {
      // go on without the cart
      dispatch(onUpdateCarts([]));
      outcome = await send();
    }
    if (!outcome.ok) {
      // the cart may have a part of the setup
      const isReadNeeded = getState().cartReducer.cartId !== '' && !isCartGone(outcome);
      if (isReadNeeded && !(await dispatch(refreshCart())).ok) dispatch(setUnsettled({ setup }));
      if (getState().cartReducer.store !== selection) dispatch(setUnconfirmedSetup(setup));
      return outcome;
    }
    const { Cart: newCart } = getState().cartReducer;
    if (isStartedElsewhere(newCart, shown)) return cartChangedRefusal();
    dispatch(setConfirmedSetup(setup));
    return success(findRemovedItemNames(cart, newCart));
  };

/** Whether this is a group order that the member has started on another phone. It opens instead. */
const isStartedElsewhere = (cart: AnyCart, { cartId }: CartState) => 'groupOrderId' in cart && cart.cartId !== cartId;

/** Without a cart, `isCartNeeded` loads one: the service checks an address only with a cart. */
const changeCartSetup =
  (setup: OrderSetupValues, isCartNeeded: boolean): Thunk<unknown> =>
  async (dispatch, getState) => {
    const { Cart: cart } = getState().cartReducer;
    if (cart.cartId) {
      const sent = await sendSetup(cart, setup);
      return sent.ok ? dispatch(storeCart(sent.value, setup.store)) : sent;
    }
    if (!isCartNeeded) return success(undefined);
    return setup.store ? dispatch(loadCart(setup.store.vxltId, setup)) : refusalOf();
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

const resetPastTime = cartOperation<boolean>('resetPastTime', (_, shownCart) => async (dispatch, getState) => {
  // another time was confirmed, and the app ended: the start goes on with that
  if (getState().cartReducer.unsentSetup) return success(true);
  const { cartId } = getState().cartReducer;
  // the cart may have a time from another phone
  const fresh = cartId ? await dispatch(ensureFreshCart(shownCart)) : undefined;
  if (fresh && !fresh.ok) return fresh;
  const { store, time } = setupFromSelection(confirmedSelection(getState().cartReducer.store));
  if (!store || !time) return success(true);
  const remaining = updateTimeBasedOnTimeDifference(time, store);
  if (remaining !== asap) return success(remaining !== undefined);
  dispatch(discardUnconfirmedSetup());
  if (!cartId) {
    // a cart that the member has filled on another phone keeps its time
    dispatch(setConfirmedSetup({ time: '' }));
    return success(true);
  }
  const changed = await dispatch(changeSetup({ time: '' }, shownCart));
  return changed.ok ? success(true) : changed;
});
