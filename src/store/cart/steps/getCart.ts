import { cartAPI } from '@/services/cart';
import type { Cart } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import { type StoreSelection, vxltId } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../../checkout/slice';
import { dataOf, isRefused, refusalOf, success, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { ownParticipant } from '../groupCart';
import { endGroupOrderAttempt, isGroupOrderAttemptGivenUp, leaveUnwantedGroupOrder } from '../groupOrderAttempt';
import { groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from '../groupOrderEnd';
import { resetGroupOrder } from '../resetGroupOrder';
import { confirmedSelection, type OrderSetupValues, setupFromSelection } from '../selection';
import { ontipAdd, setCartMovesTo, setCartStale } from '../slice';
import { markSmoothiesInCart } from '../smoothies';
import type { AnyCart, CartState } from '../state';
import { tipFromOtherPhone } from '../tip';
import { fetchCart } from './fetchCart';
import { sendHandoff, sendHandoffAndTime } from './sendHandoffAndTime';
import { storeCart } from './storeCart';

/*
 * Each of these steps leaves the cart at the selected restaurant, with the selected handoff.
 */

/** Returns the cart at the selected restaurant. If a lost answer left it elsewhere, this moves it there. */
export const ensureCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { cartReducer } = getState();
  const { Cart: cart, cartMovesTo } = cartReducer;
  const locationId = vxltId(cartReducer);
  if (!cart.cartId) return locationId ? dispatch(loadCart(locationId)) : refusalOf();
  // only the host decides where a group order goes
  const isHere = !locationId || (!cartMovesTo && cart.locationId === locationId) || cartReducer.groupOrder.isGOMember;
  if (isHere) return success(cart);
  const latest = cartMovesTo ? dataOf(await fetchCart('')) : undefined;
  // a move removes the time: a cart that has one was changed on another phone since
  const isOwnMove = latest?.ok && latest.value.locationId === cartMovesTo && !latest.value.desiredTime;
  if (latest?.ok && latest.value.cartId === cart.cartId && !isOwnMove) {
    // it has never left, or it is where another phone wants it
    await dispatch(storeCart(latest.value));
    // its restaurant could not be loaded
    return getState().cartReducer.isCartStale ? refusalOf() : latest;
  }
  return dispatch(transferCart(locationId, confirmedSetup(cartReducer.store)));
};

/**
 * Returns the cart as it is now, if it may have changed since the guest saw `shownCart`. Others may have changed it:
 * the host and members of a group order, or the same member on another phone. So may a change whose answer was lost, if
 * the cart could not be read since. A cart that arrived after the press is recent enough.
 */
export const ensureFreshCart =
  (shownCart: AnyCart): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const current = await dispatch(ensureCart());
    const { Cart: cart, user, isCartStale } = getState().cartReducer;
    const mayDiffer = Boolean(user.token) || 'groupOrderId' in cart || isCartStale;
    return current.ok && mayDiffer && cart.products === shownCart.products ? dispatch(refreshCart()) : current;
  };

/**
 * Reads the cart at the selected restaurant again, or creates one. If none is selected, it reads the last cart used, and
 * the selection follows it. Keeps a tip that was chosen on another phone.
 */
export const refreshCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { cartReducer } = getState();
  const refreshed = await dispatch(cartReducer.cartMovesTo ? ensureCart() : loadCart(vxltId(cartReducer)));
  if (!refreshed.ok) {
    dispatch(setCartStale(true));
    return refreshed;
  }
  dispatch(adoptOtherPhonesTip(cartReducer));
  return refreshed;
};

/** Keeps a tip that another phone has set since `before` was read. */
export const adoptOtherPhonesTip =
  ({ Cart: before, sentTip }: CartState) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { Cart: cart, tipAmountReducer } = getState().cartReducer;
    const choice = cart.tip === sentTip ? undefined : tipFromOtherPhone(cart, before, tipAmountReducer);
    if (choice) dispatch(ontipAdd(choice));
  };

/**
 * Loads the cart at a restaurant, or the last one used if `locationId` is empty. A cart that is new to this phone gets
 * `setup`; without it, an empty one gets what was confirmed before.
 */
export const loadCart =
  (locationId: string, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { products } = getState().cartReducer;
    const loaded = await dispatch(fetchAndStoreCart(locationId, setup));
    // its restaurant could not be loaded
    if (loaded.ok && getState().cartReducer.isCartStale) return refusalOf();
    if (loaded.ok) dispatch(markSmoothiesInCart(products));
    return loaded;
  };

const fetchAndStoreCart =
  (locationId: string, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer } = getState();
    const latest = await fetchLatestCart(locationId, cartReducer);
    if (!latest.ok) {
      return dispatch(storeGroupEnd(groupEndFromRefusedRead(latest))) ? refusalWithEmptyMessage(latest) : latest;
    }
    const cart = latest.value;
    const { Cart: knownCart, store, groupOrder, groupOrderAttempt } = cartReducer;
    if (!groupOrder.groupOrderId && (await isGroupOrderAttemptGivenUp(cart, groupOrderAttempt))) {
      const refusal = await leaveUnwantedGroupOrder(cart);
      if (refusal) return { ok: false, ...refusal };
      dispatch(endGroupOrderAttempt());
      return dispatch(fetchAndStoreCart(locationId, setup));
    }
    if ('groupOrderId' in cart && !ownParticipant(cart)) return dispatch(loadLastUsedCart());
    if (cart.cartId !== knownCart.cartId && !('groupOrderId' in cart)) return dispatch(storeOtherCart(cart, setup));
    await dispatch(storeCart(cart, (setup ?? confirmedSetup(store)).store));
    return latest;
  };

/** Fetches the cart at a restaurant, or the last one used if `locationId` is empty. */
const fetchLatestCart = async (locationId: string, { Cart: knownCart, user }: CartState): Promise<Outcome<AnyCart>> => {
  // another phone may have moved the cart to another restaurant: then it is still the last one used
  if (user.token && knownCart.cartId && knownCart.locationId === locationId) {
    const last = dataOf(await fetchCart(''));
    if (last.ok ? last.value.cartId === knownCart.cartId : !isRefused(last)) return last;
  }
  return dataOf(await fetchCart(locationId));
};

/** Stores a cart of one's own that is not the one this phone knows, and gives it the setup that it lacks. */
const storeOtherCart =
  (cart: Cart, setup?: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: knownCart, store, isSelectionForNextCart, isOwnCartLent } = getState().cartReducer;
    const wantedSetup = setup ?? confirmedSetup(store);
    // the cart with the guest's dishes was moved without our knowledge, or it has expired
    const isMissing = knownCart.locationId === cart.locationId && knownCart.products.length > 0;
    if (isMissing && !('groupOrderId' in knownCart)) return dispatch(transferCart(knownCart.locationId, wantedSetup));

    // dishes from another phone keep their handoff, address and time
    const needsSetup = setup !== undefined || isSelectionForNextCart || cart.products.length === 0;
    const isThere = cart.locationId === wantedSetup.store?.vxltId;
    const send = needsSetup ? sendHandoffAndTime : isOwnCartLent && sendHandoff;
    const updated = send && isThere ? await send(cart, wantedSetup) : success(cart);
    if (updated.ok) await dispatch(storeCart(updated.value, wantedSetup.store));
    return updated;
  };

/** The member left a group order, but the answer was lost. The last cart used has the dishes they took along. */
const loadLastUsedCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  dispatch(resetGroupOrder());
  const lastCart = await dispatch(loadCart(''));
  return lastCart.ok ? lastCart : dispatch(loadCart(vxltId(getState().cartReducer)));
};

/**
 * Moves the cart to another restaurant and applies `setup` there. Offers, payments and dishes not sold there are
 * dropped.
 */
export const transferCart =
  (locationId: string, setup: OrderSetupValues): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: cart, cartMovesTo } = getState().cartReducer;
    const send = async () => dataOf(await cartAPI.transferCart(cart.cartId, { locationId }));
    // if an earlier move had no answer, the cart may still be where that one took it
    dispatch(setCartMovesTo(cartMovesTo || locationId));
    let answer = await send();
    // moving it twice does no harm
    if (!answer.ok && !isRefused(answer)) answer = await send();
    if (!answer.ok) {
      if (isRefused(answer)) dispatch(setCartMovesTo(''));
      return answer;
    }
    await dispatch(storeCart(answer.value, setup.store));
    dispatch(setSelectedPaymentMethod([]));
    return dispatch(applySetup(setup));
  };

/** Applies `setup` to the cart; the selection follows what the service accepts. */
export const applySetup =
  (setup: OrderSetupValues): Thunk<AnyCart> =>
  (dispatch, getState) =>
    sendHandoffAndTime(getState().cartReducer.Cart, setup, (updated) => dispatch(storeCart(updated, setup.store)));

/** What the guest has confirmed, without a time that has passed. */
export const confirmedSetup = (selection: StoreSelection): OrderSetupValues => {
  const setup = setupFromSelection(confirmedSelection(selection));
  const isPast = checkScheduledTimeGreaterThanCurrentTime(setup.time, setup.store ?? {});
  return isPast ? { ...setup, time: '' } : setup;
};
