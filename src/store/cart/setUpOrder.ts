import { serviceConstants } from '@/config/serviceConstants';
import type { StoreLocation } from '@/types/store';
import { extraDishes, findRemovedItemNames, hasFewerOfOne, hasSameDishes } from '@/utils/cartContents';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { hasSessionEnded, isRefused, type Refusal, refusalOf, success, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { cartChangedRefusal, isCartChangedRefusal, isCartGone, isOrderedCartRefusal } from './cartRefusals';
import { isGroupOrderBeingSetUp } from './groupCart';
import {
  isOrderTimePast,
  isSameAddress,
  isSameSetup,
  type OrderSetupChange,
  type OrderSetupValues,
  setConfirmedSetup,
  setupWithoutPastTime,
  shownSetup,
} from './selection';
import { expectUnseenChange, markChangeRead, noteFoundChange, onUpdateCarts } from './slice';
import type { AnyCart, CartState } from './state';
import { cartOperation } from './steps/cartOperation';
import { ensureCart, isCartShared, loadCart, refreshCart } from './steps/getCart';
import { sendSetup } from './steps/sendSetup';
import { storeCart } from './steps/storeCart';

/**
 * Confirms `change`: first the cart changes, then the selection. After a failure the selection shows where the cart is.
 * Returns the names of what was lost on the way: things not sold at the new restaurant, or everything if the cart had
 * expired. A cart that was ordered meanwhile is a refusal: its dishes are not lost, and the guest should not order them
 * again.
 */
export const setUpOrder = cartOperation(
  'setUpOrder',
  (change: OrderSetupChange, shown): Thunk<string[]> =>
    async (dispatch, getState) => {
      const { Cart: known, groupOrder, store, user } = getState().cartReducer;
      if (isGroupOrderBeingSetUp(getState().cartReducer)) {
        // the service gets it when the group order starts
        dispatch(setConfirmedSetup(change));
        return success([]);
      }
      // a member would move everybody's order
      if (groupOrder.isGOMember) return refusalOf();
      const setup = shownSetup(store, change);
      // The service checks an address only with a cart. A member may also have a cart from another phone, which needs the
      // new time; if they choose only a restaurant, it keeps its own.
      const isCartNeeded = setup.handoff === deliveryMode || (user.token !== undefined && change.time !== undefined);
      const previous = known.cartId || isCartNeeded ? await dispatch(sendToCart(setup, shown)) : success(known);
      // if the setup was for a group order that is gone, one's own order does not get it
      const isExpired =
        !previous.ok && isCartGone(previous) && !isOrderedCartRefusal(previous) && !groupOrder.groupOrderId;
      const before = isExpired ? await dispatch(replaceExpiredCart(setup, isCartNeeded)) : previous;
      if (!before.ok) return before;
      const { Cart: cart } = getState().cartReducer;
      // started on another phone
      if ('groupOrderId' in cart && cart.cartId !== known.cartId) return cartChangedRefusal();
      dispatch(setConfirmedSetup(setup));
      return success(dispatch(takeLostNames(before.value, shown)));
    },
);

/** Goes on without the cart, or with a new one. If the app ends meanwhile, the next start names the lost dishes. */
const replaceExpiredCart =
  (setup: OrderSetupValues, isCartNeeded: boolean): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: expired } = getState().cartReducer;
    dispatch(onUpdateCarts([]));
    const { Cart: none } = getState().cartReducer;
    const lost = findRemovedItemNames(expired, none);
    if (lost.length) dispatch(noteFoundChange(lost));
    return isCartNeeded ? dispatch(loadWithSetup(setup)) : success(none);
  };

/** The names of what was lost on the way, also if a notice was about to name it. */
const takeLostNames =
  (before: AnyCart, shown: CartState) =>
  (dispatch: AppDispatch, getState: () => RootState): string[] => {
    const { cartReducer: now } = getState();
    const lost = findRemovedItemNames(before, now.Cart);
    if (hasOtherNews(now, before, shown)) return lost;
    dispatch(markChangeRead());
    return [...(now.unreadChange ?? []), ...lost];
  };

/** Whether the notice says more than what was lost: then it stays. */
const hasOtherNews = (now: CartState, before: AnyCart, shown: CartState) => {
  // from before the press
  if (shown.unreadChange) return true;
  // a dish came late
  if (extraDishes(now.products, shown.products).length > 0) return true;
  // there is less of a dish, before or during the move
  const hadOthers = now.unreadChange?.length === 0 && !hasSameDishes(before.products, shown.Cart.products);
  return hadOthers || hasFewerOfOne(before.products, now.Cart.products);
};

const { deliveryMode, asap, errorCode404 } = serviceConstants.cart;

/**
 * Gives the cart this setup, unless the order is no longer what the guest saw. Loads a cart if there is none. Returns the
 * cart from right before.
 */
const sendToCart =
  (setup: OrderSetupValues, shown?: CartState): Thunk<AnyCart> =>
  async (dispatch) => {
    const current = await dispatch(ensureCartFor(setup, shown));
    if (!current.ok && !isAboutOldSetup(current)) return current;
    // if the app ends now, the next start says what has become of the order
    dispatch(expectUnseenChange());
    if (!current.ok) return dispatch(loadWithSetup(setup));
    const changed = await dispatch(changeSetup(current.value, setup));
    return changed.ok ? current : changed;
  };

/** Whether there is no cart yet, or the restaurant refuses what the guest is changing now. */
const isAboutOldSetup = (refusal: Refusal) =>
  isRefused(refusal) && !isCartChangedRefusal(refusal) && !isCartGone(refusal) && !hasSessionEnded(refusal);

/** The cart, if the order is what the guest saw, already has the setup that they want, or only this phone can change it. */
const ensureCartFor =
  (setup: OrderSetupValues, shown?: CartState): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer: before } = getState();
    if (!before.cartId) return refusalOf({ code: errorCode404 });
    const current = await dispatch(ensureCart(shown));
    if (current.ok || !isCartChangedRefusal(current)) return current;
    const { store, Cart: latest } = getState().cartReducer;
    const hasSetup = isSameSetup(setup, setupWithoutPastTime(store));
    return hasSetup || !isCartShared(before) ? success(latest) : current;
  };

const changeSetup =
  (cart: AnyCart, setup: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const sent = await sendSetup(cart, setup);
    const stored = sent.ok ? await dispatch(storeCart(sent.value, { setup })) : sent;
    // the cart may have a part of it
    if (!sent.ok && !isCartGone(sent)) await dispatch(refreshCart());
    // the cart's address lacks the state, such as "NE"
    if (isSameAddress(getState().cartReducer.Cart.deliveryAddress, setup.address))
      dispatch(setConfirmedSetup({ address: setup.address }));
    return stored;
  };

const loadWithSetup =
  (setup: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: before } = getState().cartReducer;
    const loaded = await dispatch(loadCart(setup.store?.vxltId ?? '', { setup }));
    return loaded.ok ? success(before) : loaded;
  };

/** Moves the cart and the selection to another restaurant. */
export const moveCartToRestaurant = (store: StoreLocation) => setUpOrder({ store });

/**
 * Changes an order time that has passed to "as soon as possible". Returns false if the restaurant does not offer that:
 * the guest must choose a time.
 */
export const resetTimeIfPast = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (!isOrderTimePast(getState().cartReducer.store)) return true;
  const reset = await dispatch(resetPastTime());
  return !reset.ok || reset.value;
};

const resetPastTime = cartOperation<boolean>('resetPastTime', () => async (dispatch, getState) => {
  const { cartId, lostChangeAt } = getState().cartReducer;
  // the cart may have a time from another phone, or a lost change. If it is gone, the next press says so
  if (cartId && !(await dispatch(lostChangeAt === null ? ensureCart() : refreshCart())).ok) return success(true);
  const setup = shownSetup(getState().cartReducer.store);
  if (!setup.store || !setup.time) return success(true);
  const remaining = updateTimeBasedOnTimeDifference(setup.time, setup.store);
  if (remaining !== asap) return success(remaining !== undefined);
  // without a cart only this phone's time changes: one that the member has filled on another phone keeps its own
  const changed = cartId ? await dispatch(sendToCart({ ...setup, time: '' })) : success(undefined);
  if (changed.ok) dispatch(setConfirmedSetup({ time: '' }));
  return success(true);
});
