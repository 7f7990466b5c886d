import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { updateTimeBasedOnTimeDifference } from '@/utils/orderTime';
import { dataOf, done, isAnswered, refusalOf, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { cartOperation } from './cartOperation';
import { fetchCart } from './fetchCart';
import { isCartGone } from './lostCart';
import { bringCart, instructCart, loadCart, lookAgain, overtaken, readCart } from './openCart';
import { resetGroupOrder } from './resetGroupOrder';
import {
  type Choice,
  choose,
  confirmSelection,
  discardChoice,
  isSameSetup,
  onlyConfirmed,
  type Setup,
  setupOf,
} from './selection';
import { onUpdateCarts } from './slice';
import { isPlanned } from './takeCart';
import type { AnyCart } from './takeOver';

/**
 * Confirms how, where and when the guest orders: what was chosen before, and `choice` with it. The cart goes first, step
 * by step, and the selection follows. After a refusal half-way both stay where the cart has come to, and the rest stays
 * chosen. Gives the names of what has not come along, because it is not sold there or because the cart was gone.
 */
export const setUpOrder = cartOperation(
  'setUpOrder',
  (choice: Choice, seen): Thunk<string[]> =>
    async (dispatch, getState) => {
      const { store: shown, cartId } = getState().cartReducer;
      // one's own cart is no part of a group order that is being set up
      if (isPlanned(getState().cartReducer)) dispatch(onUpdateCarts([]));
      else if (cartId) await dispatch(lookAgain(seen));
      // the guest has confirmed a change of what was shown
      if (!isSameSetup(getState().cartReducer.store, shown)) return overtaken();
      const { store: selection, Cart: cart, groupOrder } = getState().cartReducer;
      // that would take everybody's order elsewhere
      if (groupOrder.isGOMember) return refusalOf();
      const setup = setupOf(selection, choice);
      let told = await dispatch(cart.cartId ? changeSetup(setup) : checkDelivery(setup));
      if (!told.ok && isCartGone(told)) {
        // the guest goes on without it
        dispatch(resetGroupOrder());
        told = await dispatch(checkDelivery(setup));
      }
      if (!told.ok) {
        // without an answer nobody knows what the cart has taken
        if (cart.cartId && !isAnswered(told)) await dispatch(readCart());
        if (getState().cartReducer.store !== selection) dispatch(choose(setup));
        return told;
      }
      dispatch(confirmSelection(setup));
      return done(lossOf(cart, getState().cartReducer.Cart));
    },
);

/** The names of the dishes and the offer that a cart had and has no more. */
export const lossOf = (before: AnyCart, after: AnyCart) => [
  ...before.products.filter(({ id }) => !after.products.some((line) => line.id === id)).map(({ name }) => name),
  ...before.discounts
    .map(({ description }) => description)
    .filter((offer) => !after.discounts.some(({ description }) => description === offer)),
];

/** Takes cart and selection to another restaurant. */
export const moveCart = (store: StoreLocation) => setUpOrder({ store });

/**
 * An order for a time that has passed is wanted as soon as possible. False where the restaurant takes no such orders any
 * more: the guest has to say when.
 */
export const renewTime = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { store, time } = setupOf(onlyConfirmed(getState().cartReducer.store));
  if (!store || !time) return true;
  const left = updateTimeBasedOnTimeDifference(time, store);
  if (left !== serviceConstants.cart.asap) return left !== undefined;
  dispatch(discardChoice());
  await dispatch(setUpOrder({ time: '' }));
  return true;
};

const changeSetup =
  (setup: Setup): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { store } = setup;
    if (!store) return refusalOf();
    const { Cart: cart, isCartMoving } = getState().cartReducer;
    const isThere = !isCartMoving && store.vxltId === cart.locationId;
    if (isThere) return dispatch(instructCart(setup));
    const asked = await askForDelivery(store, setup);
    return asked.ok ? dispatch(bringCart(store.vxltId, setup)) : asked;
  };

/**
 * Whether a restaurant brings an order to the address: a cart that the guest has there is told of it. Theirs moves only
 * after that, for a refusal would leave it there, to be picked up and without what is not sold there.
 */
const askForDelivery = async (store: StoreLocation, { handoff, address }: Setup): Promise<Outcome<unknown>> => {
  if (handoff !== serviceConstants.cart.deliveryMode) return done(undefined);
  const there = dataOf(await fetchCart(store.vxltId));
  if (!there.ok) return there;
  const { cartId, locationId } = there.value;
  const place = formatDeliveryAddressAsAddressObj(address.line, address.building);
  return dataOf(await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(place, locationId)));
};

/** Without a cart only an address needs one: the service says whether the restaurant delivers there. */
const checkDelivery =
  (setup: Setup): Thunk<AnyCart | undefined> =>
  async (dispatch) => {
    if (setup.handoff !== serviceConstants.cart.deliveryMode) return done(undefined);
    return setup.store ? dispatch(loadCart(setup.store.vxltId, setup)) : refusalOf();
  };
