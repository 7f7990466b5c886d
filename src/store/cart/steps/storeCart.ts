import { goStatus, groupOrderType } from '@/config/featuresConstants';
import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { locationAllAPI } from '@/services/location';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { extraDishes, findRemovedDishNames, findRemovedItemNames, hasFewerOfOne } from '@/utils/cartContents';
import type { StoreSelection } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../../checkout/slice';
import { utensilsAmong } from '../../menu/products';
import { dataOf, refusalOf, success, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { initAvailableBillingSchemeThunk } from '../billingSchemes';
import { ownParticipant } from '../groupCart';
import { storeGroupEnd } from '../groupOrderEnd';
import { hasSetupOf, type OrderSetupValues, setSelectionFromCart, shownSetup } from '../selection';
import { includeMoreUtensils, noteFoundChange, onUpdateCarts, setLostChangeAt, setUnsettled } from '../slice';
import type { AnyCart, CartState } from '../state';

/** What this phone has just asked the cart for. */
export interface Asked {
  /** How, where and when the order is due. */
  setup?: OrderSetupValues;
  /** More of a product, or less if `by` is negative. 0 if only its choices change. */
  dish?: { productId: string; by: number };
  /** Dishes can be gone without a notice, because the outcome names them. It is so with each `setup`. */
  canLoseDishes?: boolean;
  /** The request got no answer: the cart may also be as before. */
  isUnanswered?: boolean;
}

/**
 * Stores a cart that the service sent. The selection follows the cart. `asked` says what this phone expects to be different:
 * `noteChanges` looks for anything else.
 *
 * Refuses the cart if its restaurant cannot be loaded, because the phone could not show where the order is. A member of a
 * group order sees no restaurant.
 */
export const storeCart =
  (cart: AnyCart, asked: Asked = {}): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { cartReducer: before } = getState();
    const { store: selection, Cart: previousCart } = before;
    const store = await findStore(cart.locationId, selection, asked.setup?.store);
    const own = ownParticipant(cart);
    if (!store.ok && shownSetup(selection).store && own?.type !== groupOrderType.GUEST) {
      dispatch(setUnsettled());
      return store;
    }

    dispatch(onUpdateCarts(cart));
    const isSameCart = cart.cartId === previousCart.cartId;
    // a member who was done before finds their utensils among the dishes
    if (own && !isSameCart)
      dispatch(includeMoreUtensils(utensilsAmong(own.cartItems, getState().menuReducer.categories)));
    if ('groupOrderId' in cart && cart.orderStatus === goStatus.CANCELLED) dispatch(storeGroupEnd(cart.orderStatus));
    if (store.ok) dispatch(setSelectionFromCart(store.value));
    const isElsewhere = cart.locationId !== previousCart.locationId;
    if (!isSameCart || isElsewhere) void dispatch(initAvailableBillingSchemeThunk());
    // a cart that moves loses its payments
    if (isSameCart && isElsewhere) dispatch(setSelectedPaymentMethod([]));
    dispatch(noteChanges(before, asked));
    // a `lostChangeAt` of 0 ends with this cart, a time only when the services no longer make that change. The phone's clock
    // may have been set back
    const { lostChangeAt } = before;
    if (!lostChangeAt || Math.abs(Date.now() - lostChangeAt) > requestLimits.lateTimeout)
      dispatch(setLostChangeAt(null));
    return success(cart);
  };

/**
 * Notes if the order has moved, or if the phone was uncertain and there are other dishes, unless that is what it has `asked`
 * for.
 */
export const noteChanges =
  (before: CartState, asked: Asked = {}) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { cartReducer: now } = getState();
    // a group order has begun: one's own order waits, and has lost nothing
    if (now.ownOrder && !before.ownOrder) return;
    const isMoved = !asked.setup && hasOtherSetup(now, before);
    // if the phone was certain, other dishes are from other people or phones, and stop no press. A `lostChangeAt` of 0 is
    // only about moves
    const mayHaveLateDishes = before.unsettled || Boolean(before.lostChangeAt);
    if (!isMoved && !(mayHaveLateDishes && hasOtherDishes(now.products, before.products, asked))) return;
    const lost = lostNames(now, before, { ...asked, isMoved });
    // members know what they have changed with another phone, but not what a host's new restaurant costs them
    const isUnread = before.lostChangeAt !== null || (now.groupOrder.isGOMember && lost.length > 0);
    dispatch(noteFoundChange(isUnread ? lost : undefined));
  };

const hasOtherSetup = (now: CartState, before: CartState) =>
  // a member of a group order sees neither address nor time
  now.groupOrder.isGOMember ? now.Cart.locationId !== before.Cart.locationId : !hasSetupOf(before.store, now.store);

type Lines = CartState['products'];

/** Whether these are neither the dishes from before, nor those with what was asked for. */
const hasOtherDishes = (now: Lines, before: Lines, { setup, canLoseDishes, dish, isUnanswered }: Asked) => {
  const more = extraDishes(now, before);
  const less = extraDishes(before, now);
  if (setup || canLoseDishes) return more.length > 0 || hasFewerOfOne(before, now);
  const isSame = more.length + less.length === 0;
  if (!dish || (isSame && isUnanswered)) return !isSame;
  const countOf = (lines: Lines) => lines.reduce((sum, { quantity }) => sum + quantity, 0);
  // only new choices put one dish in place of another
  const isMixed = dish.by !== 0 && more.length > 0 && less.length > 0;
  const isMeant = ({ productId }: Lines[number]) => productId === dish.productId;
  return isMixed || countOf(more) - countOf(less) !== dish.by || ![...more, ...less].every(isMeant);
};

/** The names of what the order has lost, unless something else names it. */
const lostNames = (
  now: CartState,
  before: CartState,
  { setup, canLoseDishes, isMoved }: Asked & { isMoved: boolean },
): string[] => {
  const isSameCart = now.cartId === before.cartId;
  if (setup || canLoseDishes || (!isMoved && 'groupOrderId' in now.Cart)) return [];
  if (now.groupOrder.isGOMember) return isSameCart ? findRemovedDishNames(before.products, now.products) : [];
  // a dish that the person has removed here, without an answer, is not lost
  const removedId = isSameCart && !isMoved ? before.lostPress?.productId : undefined;
  const products = before.Cart.products.filter(({ productId }) => productId !== removedId);
  return findRemovedItemNames({ ...before.Cart, products }, now.Cart);
};

const { errorCode404 } = serviceConstants.cart;

const findStore = async (
  locationId: string,
  { pickup, delivery }: StoreSelection,
  store?: StoreLocation,
): Promise<Outcome<StoreLocation>> => {
  const knownStore = [store, pickup?.store, delivery?.store].find((one) => one?.vxltId === locationId);
  if (knownStore) return success(knownStore);
  const found = dataOf(await locationAllAPI.getLocationbyID([locationId]));
  if (!found.ok) return found;
  const [first] = found.value;
  return first ? success(first) : refusalOf({ code: errorCode404 });
};
