import { keys } from '@/config/appConstants';
import { t } from '@/i18n/translate';
import { cartAPI } from '@/services/cart';
import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import { storeAsyncData } from '@/utils/storage';
import { type StoreSelection, vxltId } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../checkout/slice';
import { afterSilence, dataOf, done, isAnswered, type Refusal, refusalOf, type Thunk } from '../operation';
import { fetchCart } from './fetchCart';
import { groupOrderFound, noteGroupOrder, toldOverAll } from './groupOrderStatus';
import { resetGroupOrder } from './resetGroupOrder';
import { onlyConfirmed, type Setup, setupOf } from './selection';
import { setCartMoving } from './slice';
import { markNewSmoothies } from './smoothies';
import { ownPartOf } from './takeCart';
import { type AnyCart, takeOver } from './takeOver';
import { tellCart } from './tellCart';

/*
 * Steps of the cart's operations. After each of them the order goes to the restaurant, and in the way, that the selection
 * shows.
 */

/** The cart at the confirmed restaurant. One that is elsewhere, because an answer was lost, is brought there. */
export const openCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { cartReducer } = getState();
  const { Cart: cart, isCartMoving } = cartReducer;
  const locationId = vxltId(cartReducer);
  if (!cart.cartId) return locationId ? dispatch(loadCart(locationId)) : refusalOf();
  // a group order goes where its host takes it
  const isHere = !locationId || (!isCartMoving && cart.locationId === locationId) || cartReducer.groupOrder.isGOMember;
  return isHere ? done(cart) : dispatch(bringCart(locationId, chosenBefore(cartReducer.store)));
};

/**
 * The open cart as it is after a press, when `seen` was shown. Others may have changed it meanwhile: the host and the
 * members of a group order, or the same member on another phone. An answer that came after the press is as good as a look.
 */
export const lookAgain =
  (seen: AnyCart): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const opened = await dispatch(openCart());
    const { Cart: cart, user } = getState().cartReducer;
    const isShared = Boolean(user.token) || 'groupOrderId' in cart;
    return opened.ok && isShared && cart.products === seen.products ? dispatch(readCart()) : opened;
  };

/** A change that replaces something of the cart, if that is still as the guest saw it. */
export const ifAsShown =
  <T>(seen: AnyCart, replaced: (cart: AnyCart) => string, change: Thunk<T>): Thunk<T> =>
  async (dispatch, getState) => {
    const shown = replaced(getState().cartReducer.Cart);
    const looked = await dispatch(lookAgain(seen));
    if (!looked.ok) return looked;
    return replaced(looked.value) === shown ? change(dispatch, getState) : overtaken();
  };

/** Refuses a press that was meant for a cart as it is no more. */
export const overtaken = () => ({ ok: false, code: OVERTAKEN, message: t('groupOrder.memberCartUpdated') }) as const;

export const isOvertaken = ({ code }: Refusal) => code === OVERTAKEN;

const OVERTAKEN = '400.overtaken';

/** One call that changes the open cart and answers with it. For `find` see `orAsRead`. */
export const changeCart =
  <Changed extends AnyCart>(
    send: (cart: AnyCart) => Promise<ApiResponse<Changed> | undefined>,
    find: Finder<Changed>,
  ): Thunk<Changed> =>
  async (dispatch) => {
    const opened = await dispatch(openCart());
    if (!opened.ok) return opened;
    const changed = dataOf(await send(opened.value));
    if (changed.ok) await dispatch(takeOver(changed.value));
    else if (dispatch(noteGroupOrder(groupOrderFound(changed)))) return toldOverAll(changed);
    return dispatch(orAsRead(changed, find));
  };

/** What a change would have given, when the cart has it. */
type Finder<Changed> = (cart: AnyCart, before: AnyCart) => Changed | undefined;

/** How a change of the open cart has ended. After silence the cart is read again, and `find` looks whether it was made. */
export const orAsRead =
  <Changed>(changed: Outcome<Changed>, find: Finder<Changed>): Thunk<Changed> =>
  (dispatch, getState) =>
    afterSilence(changed, async () => {
      const { Cart: before } = getState().cartReducer;
      const read = await dispatch(readCart());
      if (!read.ok) return read;
      const found = read.value.cartId === before.cartId ? find(read.value, before) : undefined;
      return found && done(found);
    });

/**
 * Reads the cart again, or makes one. Without a restaurant it is the selected one's cart, else the one used last, and the
 * selection follows it.
 */
export const readCart =
  (locationId?: string): Thunk<AnyCart> =>
  (dispatch, getState) => {
    const { cartReducer } = getState();
    return dispatch(cartReducer.isCartMoving ? openCart() : loadCart(locationId ?? vxltId(cartReducer)));
  };

/** The cart that the service has for a restaurant, or the one used last. One that is new here is told of `setup`. */
export const loadCart =
  (locationId: string, setup?: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { products } = getState().cartReducer;
    const loaded = await dispatch(findCart(locationId, setup));
    if (loaded.ok) dispatch(markNewSmoothies(products));
    return loaded;
  };

const findCart =
  (locationId: string, setup?: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: known, store, user } = getState().cartReducer;
    // on another phone the member may have taken it to another restaurant: then it is still the one used last
    const isOwn = Boolean(user.token) && known.cartId !== '' && known.locationId === locationId;
    const last = isOwn ? dataOf(await fetchCart('')) : undefined;
    const isFound = last && (last.ok ? last.value.cartId === known.cartId : !isAnswered(last));
    const loaded = isFound ? last : dataOf(await fetchCart(locationId));
    void storeAsyncData(keys.createCartTime, String(Date.now()));
    if (!loaded.ok) {
      return dispatch(noteGroupOrder(groupOrderFound(loaded))) ? toldOverAll(loaded) : loaded;
    }
    const cart = loaded.value;
    if ('groupOrderId' in cart && !ownPartOf(cart)) return dispatch(loadLast());
    const wanted = setup ?? chosenBefore(store);
    if (cart.cartId !== known.cartId && !('groupOrderId' in cart)) {
      // the cart with the guest's lines was moved away unnoticed, or it is gone
      const isMissing = known.locationId === cart.locationId && known.products.length > 0;
      if (isMissing && !('groupOrderId' in known)) return dispatch(bringCart(known.locationId, wanted));

      if (cart.locationId === wanted.store?.vxltId) {
        const told = await tellCart(cart, wanted);
        if (told.ok) await dispatch(takeOver(told.value, wanted.store));
        return told;
      }
    }
    await dispatch(takeOver(cart, wanted.store));
    return loaded;
  };

/** Whoever has left a group order, but has not heard of it, goes on with the cart used last: it has what came along. */
const loadLast = (): Thunk<AnyCart> => async (dispatch, getState) => {
  dispatch(resetGroupOrder());
  const last = await dispatch(loadCart(''));
  return last.ok ? last : dispatch(loadCart(vxltId(getState().cartReducer)));
};

/**
 * Moves the cart to another restaurant and tells it of `setup` there. What is not sold there stays behind, and so do offers
 * and payments.
 */
export const bringCart =
  (locationId: string, setup: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: cart } = getState().cartReducer;
    const send = async () => dataOf(await cartAPI.transferCart(cart.cartId, { locationId }));
    dispatch(setCartMoving(true));
    let moved = await send();
    // a second time it does no harm
    if (!moved.ok && !isAnswered(moved)) moved = await send();
    if (!moved.ok) {
      if (isAnswered(moved)) dispatch(setCartMoving(false));
      return moved;
    }
    await dispatch(takeOver(moved.value, setup.store));
    dispatch(setSelectedPaymentMethod([]));
    return dispatch(instructCart(setup));
  };

/** Tells the open cart of `setup`; the selection follows what it takes. */
export const instructCart =
  (setup: Setup): Thunk<AnyCart> =>
  (dispatch, getState) =>
    tellCart(getState().cartReducer.Cart, setup, (told) => dispatch(takeOver(told, setup.store)));

/** What was confirmed while there was no cart. A time that has passed since is forgotten. */
const chosenBefore = (selection: StoreSelection): Setup => {
  const setup = setupOf(onlyConfirmed(selection));
  const isPast = checkScheduledTimeGreaterThanCurrentTime(setup.time, setup.store ?? {});
  return isPast ? { ...setup, time: '' } : setup;
};
