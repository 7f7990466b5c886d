import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import type { Outcome } from '@/types/outcome';
import { vxltId } from '@/utils/storeSelection';
import { dataOf, hasSessionEnded, isRefused, success, type Thunk } from '../../operation';
import { cartChangedRefusal } from '../cartRefusals';
import { isGroupOrderBeingSetUp, ownParticipant } from '../groupCart';
import { endGroupOrderAttempt, isGroupOrderAttemptGivenUp, leaveUnwantedGroupOrder } from '../groupOrderAttempt';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import { resetGroupOrder } from '../resetGroupOrder';
import { setupWithoutPastTime } from '../selection';
import { expectUnseenChange, noteFoundChange, ontipAdd, setUnsettled } from '../slice';
import { markSmoothiesInCart } from '../smoothies';
import type { AnyCart, CartState } from '../state';
import { tipFromOtherPhone } from '../tip';
import { fetchCart } from './fetchCart';
import { sendSetup } from './sendSetup';
import { type Asked, storeCart } from './storeCart';

/*
 * The phone shows what the cart has. While that is uncertain, the next step reads the cart first. If the order is then
 * not what the guest saw when they pressed, the step is not carried out.
 */

/**
 * The gate for every step: returns the cart. Reads it first if there is none, or if it may differ from the stored one.
 * For a press, `shown` is the state at that time. The cart is then also read if a change without an answer may still be
 * made, or if others may have changed it since: the host and members of a group order, or the same member on another
 * phone. With `isIndependent`, it is not read because of others.
 */
export const ensureCart =
  (shown?: CartState, isIndependent = false): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: cart, unsettled, lostChangeAt } = getState().cartReducer;
    const isUncertain = unsettled || (shown !== undefined && lostChangeAt !== null);
    const isFromBeforePress = shown !== undefined && cart.products === shown.Cart.products;
    const mayBeOld = isFromBeforePress && !isIndependent && isCartShared(getState().cartReducer);
    const current = cart.cartId && !isUncertain && !mayBeOld ? success(cart) : await dispatch(refreshCart());
    if (!current.ok || !shown) return current;
    const { foundChanges, groupOrder } = getState().cartReducer;
    const isOtherOrder = shown.groupOrder.groupOrderId !== groupOrder.groupOrderId;
    return isOtherOrder || shown.foundChanges !== foundChanges ? cartChangedRefusal() : current;
  };

/** Whether others can change the cart: it is a member's or a group's. */
export const isCartShared = ({ user, Cart: cart }: CartState) => Boolean(user.token) || 'groupOrderId' in cart;

/**
 * Reads the cart at the selected restaurant again, or creates one. If none is selected, it reads the last cart used, and
 * the selection follows it. Of what was `asked` for, the cart gets only the `setup`; the rest says what to expect in it.
 */
export const refreshCart =
  (asked?: Asked): Thunk<AnyCart> =>
  (dispatch, getState) => {
    // one's own order is needed again: the plan of a group order ends
    if (isGroupOrderBeingSetUp(getState().cartReducer)) dispatch(resetGroupOrder());
    return dispatch(loadCart(vxltId(getState().cartReducer), asked));
  };

/** The same for a restaurant, or for the last cart used if `locationId` is empty. */
export const loadCart = (locationId: string, asked?: Asked) => adoptCart(fetchAndStoreCart(locationId, asked));

/** Reads a cart with `load`. Keeps a tip that another phone has set, and offers straws with the dishes. */
export const adoptCart =
  (load: Thunk<AnyCart>): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: before, lostTip, products } = getState().cartReducer;
    const loaded = await dispatch(load);
    if (!loaded.ok) {
      dispatch(setUnsettled());
      return loaded;
    }
    const { Cart: cart, tipAmountReducer } = getState().cartReducer;
    const tip = cart.tip === lostTip ? undefined : tipFromOtherPhone(cart, before, tipAmountReducer);
    if (tip) dispatch(ontipAdd(tip));
    dispatch(markSmoothiesInCart(products));
    return loaded;
  };

const fetchAndStoreCart =
  (locationId: string, asked: Asked = {}): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer: known } = getState();
    const latest = await fetchLatestCart(locationId, known.Cart);
    if (!latest.ok)
      return dispatch(storeGroupEnd(groupEndFromRefusedRead(latest))) ? refusalWithEmptyMessage(latest) : latest;
    const cart = latest.value;
    if (!known.groupOrder.groupOrderId && (await isGroupOrderAttemptGivenUp(cart, known.groupOrderAttempt))) {
      const refusal = await leaveUnwantedGroupOrder(cart);
      if (refusal) return { ok: false, ...refusal };
      dispatch(endGroupOrderAttempt());
      return dispatch(fetchAndStoreCart(locationId, asked));
    }
    if ('groupOrderId' in cart && !ownParticipant(cart)) {
      const own = await dispatch(returnToLastUsedCart());
      // the request to leave may have got no answer: then the member does not know
      if (known.lostChangeAt !== null) dispatch(noteFoundChange([]));
      return own;
    }

    const found = await bringDishesTo(cart, known.Cart);
    if (!found.ok) return found;
    const setup = setupToSend(cart, known, asked);
    const updated = setup ? await sendSetup(found.value, setup) : found;
    if (!updated.ok) return updated;
    const stored = await dispatch(storeCart(updated.value, asked));
    // another phone has moved the cart to a restaurant that no longer exists: bring it back, but try that only once
    const isLost = !asked.setup && !stored.ok && stored.code === serviceConstants.cart.errorCode404;
    return isLost ? dispatch(fetchAndStoreCart(locationId, { setup: setupWithoutPastTime(known.store) })) : stored;
  };

/** What a cart that was read must get: the setup that was asked for or, if the cart is new, what the phone shows. */
const setupToSend = (cart: AnyCart, { cartId, store, user }: CartState, { setup }: Asked) => {
  const isNew = cart.cartId !== cartId;
  // a group order that was started on another phone keeps its own
  if (isNew && 'groupOrderId' in cart) return undefined;
  if (setup || !isNew) return setup;
  // so do a member's dishes from another phone
  if (cart.products.length > 0 && user.token) return undefined;
  const shown = setupWithoutPastTime(store);
  return shown.store && shown;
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
 * If the service has found another cart, which is empty, although the guest's own has dishes, this moves their own to that
 * restaurant, or returns why it is gone. Otherwise a later move would replace those dishes.
 */
const bringDishesTo = async (found: AnyCart, known: AnyCart): Promise<Outcome<AnyCart>> => {
  const isMissing = found.cartId !== known.cartId && known.products.length > 0 && found.products.length === 0;
  return isMissing && !('groupOrderId' in known) && !('groupOrderId' in found)
    ? dataOf(await cartAPI.transferCart(known.cartId, { locationId: found.locationId }))
    : success(found);
};

/** Ends the group order on this phone, and gets one's own cart with `load`. If it has changed, a notice says so. */
export const returnFromGroup =
  (load: Thunk<AnyCart>): Thunk<AnyCart> =>
  async (dispatch) => {
    dispatch(resetGroupOrder());
    dispatch(expectUnseenChange());
    return dispatch(load);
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
