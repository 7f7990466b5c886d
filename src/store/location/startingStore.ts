import { serviceConstants } from '@/config/serviceConstants';
import type { OrderHistoryEntry } from '@/types/order';
import type { StoreLocation } from '@/types/store';
import { addressLine, getFormattedStreetAddress } from '@/utils/address';
import { getSortedOrderHistoryList } from '@/utils/dates';
import { currentlyOpenedPickupStoreIn50Miles } from '@/utils/hours';
import { takesOrders } from '@/utils/storeAvailability';
import { getSelectedStore } from '@/utils/storeSelection';
import { getCartData } from '../cart/operations';
import { type OrderSetupChange, setConfirmedSetup, setSelectionFromCart } from '../cart/selection';
import type { AppDispatch, RootState } from '../state';
import { getOrderHistoryListThunk } from '../user/orders';
import { getLocationByIDThunk, getSavedStoreListBasedOnUser } from '../user/stores';
import { getGeolocation, type PositionProblem } from './position';
import { searchStores } from './searchStores';

const { deliveryMode, picupMode, dispatch: dispatchMode } = serviceConstants.cart;

/** Why there are no restaurants to choose from: the position is unknown, or the search failed. */
type Problem = PositionProblem | 'failed';

/** The restaurants that the person may want to order from, as far as they are known. */
export interface StartingStoreCandidates {
  /** Selected before, or the one of the cart. */
  selected?: StoreLocation | null;
  favourite?: StoreLocation;
  lastOrder?: { order: OrderHistoryEntry; store: StoreLocation };
  /** Around the phone, the nearest first. */
  nearby?: StoreLocation[] | Problem;
}

/** Where an order starts and which rule decided it, or why there is no such restaurant. */
export type StartingStoreChoice =
  | { store: StoreLocation; from: 'selection' | 'favourite' | 'nearby' }
  | { store: StoreLocation; from: 'order'; order: OrderHistoryEntry }
  | { store: null; why: Problem | 'none' | 'closed' };

export const startingStoreFrom = (
  { selected, favourite, lastOrder, nearby = [] }: StartingStoreCandidates,
  now?: number,
): StartingStoreChoice => {
  if (selected) return { store: selected, from: 'selection' };
  if (favourite) return { store: favourite, from: 'favourite' };
  if (lastOrder) return { ...lastOrder, from: 'order' };
  if (typeof nearby === 'string') return { store: null, why: nearby };
  const open = currentlyOpenedPickupStoreIn50Miles(nearby, now);
  return open ? { store: open, from: 'nearby' } : { store: null, why: nearby.length ? 'closed' : 'none' };
};

/** Finds that restaurant and loads only what it needs for the decision. */
export const findStartingStore =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<StartingStoreChoice> => {
    const selected = () => getSelectedStore(getState().cartReducer);
    // if the person still has a cart, the selection follows it
    if (!selected()) await dispatch(getCartData());
    const isMember = Boolean(getState().cartReducer.user.token);
    const own = isMember && !selected() ? await dispatch(findOwnStores()) : {};
    const choice = startingStoreFrom({ selected: selected(), ...own });
    return choice.store ? choice : startingStoreFrom({ nearby: await dispatch(findNearby()) });
  };

/** Selects that restaurant if none is selected. If the person chooses one meanwhile, their choice stays. */
export const selectStartingStore =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<StartingStoreChoice> => {
    const start = await dispatch(findStartingStore());
    const chosen = getSelectedStore(getState().cartReducer);
    if (chosen) return { store: chosen, from: 'selection' };
    if (start.store && start.from === 'order') dispatch(setConfirmedSetup(setupOfOrder(start)));
    else if (start.store) dispatch(setSelectionFromCart(start.store));
    return start;
  };

/** The selection of a past order: the same restaurant, and for a delivery the same address. */
export const setupOfOrder = ({ order, store }: NonNullable<StartingStoreCandidates['lastOrder']>): OrderSetupChange => {
  if (order.handOff !== dispatchMode) return { store, handoff: picupMode };
  const { streetAddress1, streetAddress2, building, city, postalCode } = order.deliveryAddress;
  const address1 = getFormattedStreetAddress(streetAddress1, building);
  const line = addressLine({ address1, city, state: '', postalCode });
  return { store, handoff: deliveryMode, address: { line, building: building || streetAddress2, saved: null } };
};

/** The member's restaurants that take orders, with current data if the service answers. */
const findOwnStores =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<StartingStoreCandidates> => {
    await dispatch(getSavedStoreListBasedOnUser());
    const favourite = getState().locationReducer.savedLocation.find(takesOrders);
    if (favourite) return { favourite };

    await dispatch(getOrderHistoryListThunk());
    return { lastOrder: await dispatch(findLastOrderAndStore()) };
  };

/** The member's last order and its restaurant, if that takes orders now. */
export const findLastOrderAndStore =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<StartingStoreCandidates['lastOrder']> => {
    const [order] = getSortedOrderHistoryList(getState().userReducer.orderhistorylist);
    const found = order && (await dispatch(getLocationByIDThunk([order.locationId])));
    const store = found?.ok ? found.value.find(takesOrders) : undefined;
    return order && store && { order, store };
  };

const findNearby = () => async (dispatch: AppDispatch) => {
  const located = await dispatch(getGeolocation());
  if (!located.ok) return located.code;
  const found = await searchStores({ near: located.value });
  return found.ok ? found.value : 'failed';
};
