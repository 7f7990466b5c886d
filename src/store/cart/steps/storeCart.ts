import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { locationAllAPI } from '@/services/location';
import type { StoreLocation } from '@/types/store';
import { parseTime } from '@/utils/storeClock';
import type { StoreSelection } from '@/utils/storeSelection';
import { utensilsAmong } from '../../menu/products';
import type { AppDispatch, RootState } from '../../state';
import { initAvailableBillingSchemeThunk } from '../billingSchemes';
import { ownParticipant } from '../groupCart';
import { storeGroupEnd } from '../groupOrderEnd';
import {
  confirmedSelection,
  isSameAddress,
  type OrderSetupValues,
  setConfirmedTime,
  setSelectionFromCart,
  setupFromSelection,
} from '../selection';
import { includeMoreUtensils, onUpdateCarts, setCartStale } from '../slice';
import type { AnyCart } from '../state';

/**
 * Stores a cart that the service sent. If it differs from the selection in restaurant or handoff, the selection follows
 * the cart. Pass the cart's restaurant as `store` if it is known. If it cannot be loaded, the cart is read again later.
 */
export const storeCart =
  (cart: AnyCart, store?: StoreLocation) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const { store: selection, Cart: previousCart } = getState().cartReducer;
    const confirmed = setupFromSelection(confirmedSelection(selection));
    const isSelected = confirmed.store?.vxltId === cart.locationId && matchesHandoffAndAddress(cart, confirmed);
    const newStore = isSelected ? undefined : await findStore(cart.locationId, selection, store);
    if (confirmed.store && !isSelected && !newStore && !('groupOrderId' in cart)) {
      // with the old restaurant still selected, the next step would move the cart back there
      dispatch(setCartStale(true));
      return;
    }

    dispatch(onUpdateCarts(cart));
    // a member who was done before finds their utensils among the dishes
    const own = 'groupOrderId' in cart ? ownParticipant(cart) : undefined;
    if (own && cart.cartId !== previousCart.cartId)
      dispatch(includeMoreUtensils(utensilsAmong(own.cartItems, getState().menuReducer.categories)));
    if ('groupOrderId' in cart && cart.orderStatus === goStatus.CANCELLED) dispatch(storeGroupEnd(cart.orderStatus));
    // a scheduled cart without a time leaves the chosen time as it is
    const time = cart.timemode === schedule ? parseTime(cart.desiredTime) || confirmed.time : '';
    if (newStore) dispatch(setSelectionFromCart(newStore));
    else if (confirmed.time !== time) dispatch(setConfirmedTime(time));
    if (cart.cartId !== previousCart.cartId || cart.locationId !== previousCart.locationId) {
      void dispatch(initAvailableBillingSchemeThunk());
    }
  };

const { deliveryMode, dispatch: dispatchMode, schedule } = serviceConstants.cart;

/** Whether the cart has the handoff and address of `setup`. */
export const matchesHandoffAndAddress = (cart: AnyCart, { handoff, address }: OrderSetupValues) =>
  (handoff === deliveryMode) === (cart.deliverymode === dispatchMode) &&
  (!cart.deliveryAddress || isSameAddress(cart.deliveryAddress, address));

const findStore = async (locationId: string, { pickup, delivery }: StoreSelection, store?: StoreLocation) => {
  const knownStore = [store, pickup?.store, delivery?.store].find((one) => one?.vxltId === locationId);
  return knownStore ?? (await locationAllAPI.getLocationbyID([locationId]))?.data?.[0];
};
