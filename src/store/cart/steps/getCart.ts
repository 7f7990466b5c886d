import { cartAPI } from '@/services/cart';
import type { Outcome } from '@/types/outcome';
import { findRemovedItemNames } from '@/utils/cartContents';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import { type StoreSelection, vxltId } from '@/utils/storeSelection';
import { dataOf, hasSessionEnded, isRefused, success, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { isGroupOrderBeingSetUp, ownParticipant } from '../groupCart';
import { endGroupOrderAttempt, isGroupOrderAttemptGivenUp, leaveUnwantedGroupOrder } from '../groupOrderAttempt';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import { resetGroupOrder } from '../resetGroupOrder';
import { confirmedSelection, type OrderSetupValues, setupFromSelection } from '../selection';
import { ontipAdd, setLostInGroupMove, setUnsettled } from '../slice';
import { markSmoothiesInCart } from '../smoothies';
import type { AnyCart, CartState } from '../state';
import { tipFromOtherPhone } from '../tip';
import { fetchCart } from './fetchCart';
import { hasPartOfSetup, sendSetup } from './sendSetup';
import { storeCart } from './storeCart';

/*
 * While something is uncertain, the next step reads the cart first. If the cart has only a part of what this phone has
 * sent, it gets what the phone shows. Otherwise the phone shows what the cart has.
 */

/** Returns the cart. Reads it first if there is none, or if it may differ from the stored one. */
export const ensureCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { Cart: cart, unsettled } = getState().cartReducer;
  return cart.cartId && !unsettled ? success(cart) : dispatch(refreshCart());
};

/**
 * Returns the cart as it is now, if others may have changed it since the guest saw `shownCart`: the host and members of
 * a group order, or the same member on another phone. A cart that arrived after the press is recent enough.
 */
export const ensureFreshCart =
  (shownCart: AnyCart): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const current = await dispatch(ensureCart());
    const { Cart: cart, user } = getState().cartReducer;
    const mayDiffer = Boolean(user.token) || 'groupOrderId' in cart;
    return current.ok && mayDiffer && cart.products === shownCart.products ? dispatch(refreshCart()) : current;
  };

/**
 * Reads the cart at the selected restaurant again, or creates one. If none is selected, it reads the last cart used, and
 * the selection follows it.
 */
export const refreshCart = (): Thunk<AnyCart> => (dispatch, getState) => {
  // one's own order is needed again: the plan of a group order ends
  if (isGroupOrderBeingSetUp(getState().cartReducer)) dispatch(resetGroupOrder());
  return dispatch(loadCart(vxltId(getState().cartReducer)));
};

/**
 * Loads the cart at a restaurant, or the last one used if `locationId` is empty. Keeps a tip that was chosen on another
 * phone. With `setup`, a cart that is new to this phone gets it, even if it has dishes.
 */
export const loadCart =
  (locationId: string, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer: before } = getState();
    const loaded = await dispatch(fetchAndStoreCart(locationId, setup));
    if (loaded.ok) {
      dispatch(adoptOtherPhonesTip(before));
      dispatch(markSmoothiesInCart(before.products));
    } else dispatch(setUnsettled({}));
    return loaded;
  };

/** Keeps a tip that another phone has set since `before` was read. */
export const adoptOtherPhonesTip =
  ({ Cart: before, unsettled }: CartState) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { Cart: cart, tipAmountReducer } = getState().cartReducer;
    const choice = cart.tip === unsettled?.tip ? undefined : tipFromOtherPhone(cart, before, tipAmountReducer);
    if (choice) dispatch(ontipAdd(choice));
  };

const fetchAndStoreCart =
  (locationId: string, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer } = getState();
    const latest = await fetchLatestCart(locationId, cartReducer.Cart);
    if (!latest.ok)
      return dispatch(storeGroupEnd(groupEndFromRefusedRead(latest))) ? refusalWithEmptyMessage(latest) : latest;
    const cart = latest.value;
    const { store, groupOrder, groupOrderAttempt } = cartReducer;
    if (!groupOrder.groupOrderId && (await isGroupOrderAttemptGivenUp(cart, groupOrderAttempt))) {
      const refusal = await leaveUnwantedGroupOrder(cart);
      if (refusal) return { ok: false, ...refusal };
      dispatch(endGroupOrderAttempt());
      return dispatch(fetchAndStoreCart(locationId, setup));
    }
    if ('groupOrderId' in cart && !ownParticipant(cart)) return dispatch(returnToLastUsedCart());

    const wanted = setup ?? confirmedSetup(store);
    const settled = await settleCart(cart, cartReducer, setup);
    if (!settled.ok) return settled;
    const stored = await dispatch(storeCart(settled.value, wanted.store));
    if (stored.ok || !isRefused(stored)) return stored;
    // another phone has moved it to a restaurant that no longer exists
    const broughtBack = await sendSetup(settled.value, wanted);
    return broughtBack.ok ? dispatch(storeCart(broughtBack.value, wanted.store)) : broughtBack;
  };

/** Fetches the cart at a restaurant, or the last one used if `locationId` is empty. */
const fetchLatestCart = async (locationId: string, knownCart: AnyCart): Promise<Outcome<AnyCart>> => {
  if (!locationId) return dataOf(await fetchCart(''));
  // the known cart may be at another restaurant by now: then it is still the last one used
  if (knownCart.cartId) {
    const last = dataOf(await fetchCart(''));
    if (last.ok ? last.value.cartId === knownCart.cartId : !isRefused(last) || hasSessionEnded(last)) return last;
  }
  return dataOf(await fetchCart(locationId));
};

/**
 * Returns the fetched cart, with the setup of this phone if it has only a part of what was sent, or is new and empty.
 * Any other cart keeps its own setup, and this phone follows.
 */
const settleCart = async (
  cart: AnyCart,
  { Cart: knownCart, store, unsettled }: CartState,
  setup?: OrderSetupValues,
): Promise<Outcome<AnyCart>> => {
  const shown = setupFromSelection(confirmedSelection(store));
  const wanted = setup ?? confirmedSetup(store);
  if (cart.cartId === knownCart.cartId) {
    const isHalfMade = unsettled?.setup !== undefined && hasPartOfSetup(cart, unsettled.setup, shown);
    return isHalfMade ? sendSetup(cart, wanted) : success(cart);
  }
  if ('groupOrderId' in cart) return success(cart);
  // The cart with the guest's dishes is not at its restaurant any more: bring it back, or learn why it is gone. But it
  // would replace dishes that another phone has added there.
  const { cartId, locationId, products } = knownCart;
  const isMissing = locationId === cart.locationId && products.length > 0 && cart.products.length === 0;
  if (isMissing && !('groupOrderId' in knownCart)) {
    const found = dataOf(await cartAPI.transferCart(cartId, { locationId }));
    return found.ok ? sendSetup(found.value, wanted) : found;
  }
  // dishes from another phone keep their handoff, address and time
  const needsSetup = cart.locationId === wanted.store?.vxltId && (setup || cart.products.length === 0);
  return needsSetup ? sendSetup(cart, wanted) : success(cart);
};

/**
 * Ends the group order on this phone, and gets one's own cart with `load`. If that is elsewhere now, the person reads
 * what it has lost.
 */
export const returnFromGroup =
  (load: Thunk<AnyCart>): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { ownOrder } = getState().cartReducer;
    dispatch(resetGroupOrder());
    const loaded = await dispatch(load);
    if (!loaded.ok || !ownOrder) return loaded;
    const { cartId, locationId } = loaded.value;
    const isSameCart = cartId === ownOrder.cartId && locationId === ownOrder.Cart.locationId;
    if (!isSameCart) dispatch(setLostInGroupMove(findRemovedItemNames(ownOrder.Cart, loaded.value)));
    return loaded;
  };

/**
 * Ends the group order and loads the last cart used: it has the dishes that a member took along, or those from before
 * their sign-in.
 */
export const returnToLastUsedCart = () =>
  returnFromGroup(async (dispatch) => {
    const lastCart = await dispatch(loadCart(''));
    return lastCart.ok ? lastCart : dispatch(refreshCart());
  });

/** What the guest has confirmed, without a time that has passed. */
export const confirmedSetup = (selection: StoreSelection): OrderSetupValues => {
  const setup = setupFromSelection(confirmedSelection(selection));
  const isPast = checkScheduledTimeGreaterThanCurrentTime(setup.time, setup.store ?? {});
  return isPast ? { ...setup, time: '' } : setup;
};
