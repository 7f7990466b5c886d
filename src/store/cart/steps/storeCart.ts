import { goStatus, groupOrderType } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { locationAllAPI } from '@/services/location';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { parseTime } from '@/utils/storeClock';
import type { StoreSelection } from '@/utils/storeSelection';
import { setSelectedPaymentMethod } from '../../checkout/slice';
import { utensilsAmong } from '../../menu/products';
import { dataOf, refusalOf, success, type Thunk } from '../../operation';
import { initAvailableBillingSchemeThunk } from '../billingSchemes';
import { ownParticipant } from '../groupCart';
import { storeGroupEnd } from '../groupOrderEnd';
import { discardUnconfirmedSetup, setConfirmedSetup, setSelectionFromCart, shownSetup } from '../selection';
import { includeMoreUtensils, onUpdateCarts, setUnsettled } from '../slice';
import type { AnyCart } from '../state';
import { matchesHandoffAndAddress } from './sendSetup';

/**
 * Stores a cart that the service sent. If it differs from the selection, the selection follows the cart. Pass the cart's
 * restaurant as `store` if it is known. Refuses the cart if its restaurant cannot be loaded, because the phone could not
 * show where the order is. A member of a group order sees no restaurant.
 */
export const storeCart =
  (cart: AnyCart, store?: StoreLocation): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { store: selection, Cart: previousCart } = getState().cartReducer;
    const confirmed = shownSetup(selection);
    const isSelected = confirmed.store?.vxltId === cart.locationId && matchesHandoffAndAddress(cart, confirmed);
    const newStore = isSelected ? undefined : await findStore(cart.locationId, selection, store);
    const own = ownParticipant(cart);
    if (newStore && !newStore.ok && confirmed.store && own?.type !== groupOrderType.GUEST) {
      dispatch(setUnsettled({}));
      return newStore;
    }

    dispatch(onUpdateCarts(cart));
    if (own && cart.cartId !== previousCart.cartId) {
      // what was chosen belongs to one's own order
      dispatch(discardUnconfirmedSetup());
      // a member who was done before finds their utensils among the dishes
      dispatch(includeMoreUtensils(utensilsAmong(own.cartItems, getState().menuReducer.categories)));
    }
    if ('groupOrderId' in cart && cart.orderStatus === goStatus.CANCELLED) dispatch(storeGroupEnd(cart.orderStatus));
    // a scheduled cart without a time leaves the chosen time as it is
    const time = cart.timemode === schedule ? parseTime(cart.desiredTime) || confirmed.time : '';
    if (newStore?.ok) dispatch(setSelectionFromCart(newStore.value));
    else if (confirmed.time !== time) dispatch(setConfirmedSetup({ time }));
    const isSameCart = cart.cartId === previousCart.cartId;
    if (!isSameCart || cart.locationId !== previousCart.locationId) void dispatch(initAvailableBillingSchemeThunk());
    // a cart that moves loses its payments
    if (isSameCart && cart.locationId !== previousCart.locationId) dispatch(setSelectedPaymentMethod([]));
    return success(cart);
  };

const { schedule, errorCode404 } = serviceConstants.cart;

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
