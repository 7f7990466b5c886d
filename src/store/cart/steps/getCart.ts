import { t } from '@/i18n/translate';
import { cartAPI } from '@/services/cart';
import type { Cart } from '@/types/cart';
import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import { type StoreSelection, vxltId } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../../checkout/slice';
import { dataOf, isRefused, type Refusal, refusalOf, resolveLostAnswer, success, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { isAttemptAbandoned, leaveAbandonedGroup } from '../groupAttempt';
import { ownParticipant } from '../groupCart';
import { groupEndOfRead, storeGroupEnd, withoutMessage } from '../groupOrderEnd';
import { resetGroupOrder } from '../resetGroupOrder';
import { onlyConfirmed, type Setup, setupOf } from '../selection';
import { ontipAdd, setCartMoving, setStale, storeGroupAttempt } from '../slice';
import { markNewSmoothies } from '../smoothies';
import { tipFromOtherPhone } from '../tip';
import { fetchCart } from './fetchCart';
import { sendSetup } from './sendSetup';
import { type AnyCart, storeCart } from './storeCart';

/*
 * Steps that the cart operations share. Each step leaves the cart at the selected restaurant, with the selected
 * handoff.
 */

/** Returns the cart at the selected restaurant. If a lost answer left it elsewhere, this moves it there. */
export const ensureCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { cartReducer } = getState();
  const { Cart: cart, isCartMoving } = cartReducer;
  const locationId = vxltId(cartReducer);
  if (!cart.cartId) return locationId ? dispatch(loadCart(locationId)) : refusalOf();
  // only the host decides where a group order goes
  const isHere = !locationId || (!isCartMoving && cart.locationId === locationId) || cartReducer.groupOrder.isGOMember;
  return isHere ? success(cart) : dispatch(transferCart(locationId, confirmedSetup(cartReducer.store)));
};

/**
 * Returns the cart as it is now, if it may have changed since `seen` was shown. Others may have changed it: the host
 * and members of a group order, or the same member on another phone. So may a change whose answer was lost, if the cart
 * could not be read since. A cart that arrived after the press is recent enough.
 */
export const ensureFreshCart =
  (seen: AnyCart): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const opened = await dispatch(ensureCart());
    const { Cart: cart, user, isStale: isReadDue } = getState().cartReducer;
    const mayDiffer = Boolean(user.token) || 'groupOrderId' in cart || isReadDue;
    return opened.ok && mayDiffer && cart.products === seen.products ? dispatch(refreshCart()) : opened;
  };

/** Makes a change only if what it replaces is still what the guest saw. */
export const ifUnchanged =
  <T>(seen: AnyCart, replaced: (cart: AnyCart) => string, change: Thunk<T>): Thunk<T> =>
  async (dispatch, getState) => {
    const shown = replaced(getState().cartReducer.Cart);
    const looked = await dispatch(ensureFreshCart(seen));
    if (!looked.ok) return looked;
    return replaced(looked.value) === shown ? change(dispatch, getState) : cartHasChanged();
  };

/** The refusal for a press that was based on an outdated cart. */
export const cartHasChanged = () =>
  ({ ok: false, code: OVERTAKEN, message: t('groupOrder.memberCartUpdated') }) as const;

export const isCartChanged = ({ code }: Refusal) => code === OVERTAKEN;

const OVERTAKEN = '400.overtaken';

/** Sends one request that changes the cart and returns it. `find` is for `orAsRead`. */
export const changeCart =
  <Changed extends AnyCart>(
    send: (cart: AnyCart) => Promise<ApiResponse<Changed> | undefined>,
    find: Finder<Changed>,
  ): Thunk<Changed> =>
  async (dispatch) => {
    const opened = await dispatch(ensureCart());
    if (!opened.ok) return opened;
    const changed = dataOf(await send(opened.value));
    if (changed.ok) await dispatch(storeCart(changed.value));
    else if (dispatch(storeGroupEnd(groupEndOfRead(changed)))) return withoutMessage(changed);
    return dispatch(resolveLostChange(changed, find));
  };

/** Returns the cart if it has the change, otherwise undefined. */
type Finder<Changed> = (cart: AnyCart, before: AnyCart) => Changed | undefined;

/**
 * The outcome of a change to the cart. If the answer was lost, this reads the cart, and `find` checks whether the
 * change was made.
 */
export const resolveLostChange =
  <Changed>(changed: Outcome<Changed>, find: Finder<Changed>): Thunk<Changed> =>
  (dispatch, getState) =>
    resolveLostAnswer(changed, async () => {
      const { Cart: before } = getState().cartReducer;
      const read = await dispatch(refreshCart());
      if (!read.ok) return read;
      const found = read.value.cartId === before.cartId ? find(read.value, before) : undefined;
      return found && success(found);
    });

/**
 * Reads the cart again, or creates one. Without a `locationId` it reads the cart at the selected restaurant, or else
 * the last one used, and the selection follows it. Keeps a tip that was chosen on another phone.
 */
export const refreshCart =
  (locationId?: string): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer } = getState();
    const read = await dispatch(cartReducer.isCartMoving ? ensureCart() : loadCart(locationId ?? vxltId(cartReducer)));
    if (!read.ok) {
      dispatch(setStale(true));
      return read;
    }
    dispatch(adoptTip(cartReducer.Cart));
    return read;
  };

/** Keeps a tip that another phone has set since `before` was read. */
export const adoptTip = (before: Cart) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { Cart: cart, tipAmountReducer } = getState().cartReducer;
  const choice = tipFromOtherPhone(cart, before, tipAmountReducer);
  if (choice) dispatch(ontipAdd(choice));
};

/**
 * Loads the cart at a restaurant, or the last one used if `locationId` is empty. A cart that is new to this phone gets
 * `setup`; without it, an empty one gets what was confirmed before.
 */
export const loadCart =
  (locationId: string, setup?: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { products } = getState().cartReducer;
    const loaded = await dispatch(fetchAndStoreCart(locationId, setup));
    if (loaded.ok) dispatch(markNewSmoothies(products));
    return loaded;
  };

const fetchAndStoreCart =
  (locationId: string, setup?: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: known, store, user, groupOrder, groupAttempt: lostGroup, isSelectionDue } = getState().cartReducer;
    // another phone may have moved the cart to another restaurant: then it is still the last one used
    const isOwn = Boolean(user.token) && known.cartId !== '' && known.locationId === locationId;
    const last = isOwn ? dataOf(await fetchCart('')) : undefined;
    const isFound = last && (last.ok ? last.value.cartId === known.cartId : !isRefused(last));
    const loaded = isFound ? last : dataOf(await fetchCart(locationId));
    if (!loaded.ok) {
      return dispatch(storeGroupEnd(groupEndOfRead(loaded))) ? withoutMessage(loaded) : loaded;
    }
    const cart = loaded.value;
    if (!groupOrder.groupOrderId && (await isAttemptAbandoned(cart, lostGroup))) {
      const refusal = await leaveAbandonedGroup(cart);
      if (refusal) return { ok: false, ...refusal };
      dispatch(storeGroupAttempt(''));
      return dispatch(fetchAndStoreCart(locationId, setup));
    }
    if ('groupOrderId' in cart && !ownParticipant(cart)) return dispatch(loadLastUsedCart());
    const wanted = setup ?? confirmedSetup(store);
    if (cart.cartId !== known.cartId && !('groupOrderId' in cart)) {
      // the cart with the guest's dishes was moved without our knowledge, or it has expired
      const isMissing = known.locationId === cart.locationId && known.products.length > 0;
      if (isMissing && !('groupOrderId' in known)) return dispatch(transferCart(known.locationId, wanted));

      // dishes from another phone keep their handoff, address and time
      const isTold = setup !== undefined || isSelectionDue || cart.products.length === 0;
      if (isTold && cart.locationId === wanted.store?.vxltId) {
        const told = await sendSetup(cart, wanted);
        if (told.ok) await dispatch(storeCart(told.value, wanted.store));
        return told;
      }
    }
    await dispatch(storeCart(cart, wanted.store));
    return loaded;
  };

/** The member left a group order, but the answer was lost. The last cart used has the dishes they took along. */
const loadLastUsedCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  dispatch(resetGroupOrder());
  const last = await dispatch(loadCart(''));
  return last.ok ? last : dispatch(loadCart(vxltId(getState().cartReducer)));
};

/**
 * Moves the cart to another restaurant and applies `setup` there. Offers, payments and dishes not sold there are
 * dropped.
 */
export const transferCart =
  (locationId: string, setup: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { Cart: cart } = getState().cartReducer;
    const send = async () => dataOf(await cartAPI.transferCart(cart.cartId, { locationId }));
    dispatch(setCartMoving(true));
    let moved = await send();
    // moving it twice does no harm
    if (!moved.ok && !isRefused(moved)) moved = await send();
    if (!moved.ok) {
      if (isRefused(moved)) dispatch(setCartMoving(false));
      return moved;
    }
    await dispatch(storeCart(moved.value, setup.store));
    dispatch(setSelectedPaymentMethod([]));
    return dispatch(applySetup(setup));
  };

/** Applies `setup` to the cart; the selection follows what the service accepts. */
export const applySetup =
  (setup: Setup): Thunk<AnyCart> =>
  (dispatch, getState) =>
    sendSetup(getState().cartReducer.Cart, setup, (told) => dispatch(storeCart(told, setup.store)));

/** What the guest confirmed before there was a cart, without a time that has passed. */
const confirmedSetup = (selection: StoreSelection): Setup => {
  const setup = setupOf(onlyConfirmed(selection));
  const isPast = checkScheduledTimeGreaterThanCurrentTime(setup.time, setup.store ?? {});
  return isPast ? { ...setup, time: '' } : setup;
};
