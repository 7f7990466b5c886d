import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { StoreLocation } from '@/types/store';
import { parseAddressLine } from '@/utils/address';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import {
  formattedStoreValue,
  type OrderSetupChange,
  type OrderSetupValues,
  type StoreSelection,
  selectionOf,
} from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { onStoreChange } from './slice';
import type { CartState } from './state';

export type { OrderSetupChange, OrderSetupValues };

/*
 * How, where and when the guest orders. Change the selection only with these functions: they keep its restaurant the
 * same as the cart's. So move the cart first, then confirm.
 */

/** Confirms `change`. If the cart is at another restaurant, nothing changes: the phone shows where the cart is. */
export const setConfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ Cart, store }) => {
    const setup = shownSetup(store, change);
    const isCartElsewhere = Cart.cartId !== '' && Cart.locationId !== setup.store?.vxltId;
    return isCartElsewhere ? store : withSetup(store, setup);
  });

/**
 * Takes the selection from the cart, which is at `store`. Without a cart it is pickup there, as soon as possible. What the
 * cart does not say stays: a scheduled one can lack its time, and its address lacks the state, such as "NE".
 */
export const setSelectionFromCart = (store: StoreLocation) =>
  writeSelection(({ Cart: cart, store: selection }) => {
    const shown = shownSetup(selection);
    const { address, time, ...setup } = shownSetup(formattedStoreValue(cart, store));
    const isKnown = !cart.deliveryAddress || isSameAddress(cart.deliveryAddress, shown.address);
    return withSetup(selection, {
      ...setup,
      address: isKnown ? shown.address : address,
      time: time || (cart.timemode === schedule ? shown.time : ''),
    });
  });

export const isSameAddress = (cartAddress: Cart['deliveryAddress'], address: OrderSetupValues['address']) => {
  const { address: street, city, postalCode, building } = cartAddress ?? {};
  return JSON.stringify([street, city, postalCode, building]) === addressText(address);
};

const addressText = ({ line, building }: OrderSetupValues['address']) => {
  const { address1, city, postalCode } = parseAddressLine(line);
  return JSON.stringify([address1, city, postalCode, building]);
};

/** Updates a selected restaurant, such as its hours. */
export const updateSelectedStoreDetails = (store: StoreLocation) =>
  writeSelection(({ store: selection }) =>
    JSON.parse(JSON.stringify(selection), (_, value) => (value?.vxltId === store.vxltId ? store : value)),
  );

export const clearOrderSelection = () => writeSelection(() => ({}));

/** What the phone shows as the order, with `change`. */
export const shownSetup = (
  { handoff: mode, pickup, delivery, schedule }: StoreSelection,
  { handoff = mode?.handoff ?? picupMode, store, address, time }: OrderSetupChange = {},
): OrderSetupValues => {
  const isDelivery = handoff === deliveryMode;
  return {
    handoff,
    store: store ?? (isDelivery ? delivery : pickup)?.store ?? undefined,
    address: (isDelivery && address) || {
      line: delivery?.deliveryAddress ?? '',
      building: delivery?.additionalAddress ?? '',
      saved: delivery?.savedAddress ?? null,
    },
    time: time ?? schedule?.date ?? '',
  };
};

export const isSameSetup = (one: OrderSetupValues, other: OrderSetupValues) => setupText(one) === setupText(other);

const setupText = ({ handoff, store, address, time }: OrderSetupValues) =>
  JSON.stringify([store?.vxltId, time, handoff === deliveryMode && addressText(address)]);

/** The next order is for now again. */
export const selectionForNextOrder = (selection: StoreSelection): StoreSelection => ({
  ...selection,
  schedule: { date: '', orderType: defaultOrderTypeId },
});

/** Whether the confirmed time has passed. */
export const isOrderTimePast = (selection: StoreSelection) => {
  const { store, time } = shownSetup(selection);
  return checkScheduledTimeGreaterThanCurrentTime(time, store ?? {});
};

/** Whether `found` is the same order as `shown`. A time that has passed may have become "as soon as possible". */
export const hasSetupOf = (shown: StoreSelection, found: StoreSelection) =>
  [shownSetup(shown), setupWithoutPastTime(shown)].some((setup) => isSameSetup(setup, shownSetup(found)));

/** What the phone shows, without a time that has passed. */
export const setupWithoutPastTime = (selection: StoreSelection): OrderSetupValues =>
  isOrderTimePast(selection) ? { ...shownSetup(selection), time: '' } : shownSetup(selection);

const { picupMode, deliveryMode, defaultOrderTypeId, schedule } = serviceConstants.cart;

const writeSelection =
  (next: (cartState: CartState) => StoreSelection) => (dispatch: AppDispatch, getState: () => RootState) =>
    void dispatch(onStoreChange(next(getState().cartReducer)));

/** The selection with this setup. What it does not say about the other handoff stays. */
const withSetup = ({ pickup, delivery }: StoreSelection, setup: OrderSetupValues): StoreSelection => {
  const selection = selectionOf(setup);
  return { ...selection, pickup: selection.pickup ?? pickup, delivery: selection.delivery ?? delivery };
};
