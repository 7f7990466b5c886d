import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { StoreLocation } from '@/types/store';
import { parseAddressLine } from '@/utils/address';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import { formattedStoreValue, type OrderSetupChange, type StoreSelection } from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { onStoreChange } from './slice';
import type { CartState } from './state';

export type { OrderSetupChange };

/*
 * How, where and when the guest orders. Change the selection only with these functions: they keep the confirmed
 * restaurant the same as the cart's. So move the cart first, then confirm. `choice` is what the guest has chosen and the
 * cart does not have yet. The fields that begin with `new` or `modified` are the confirmed ones with that choice.
 */

/** Chooses something. It stays chosen until the cart has it, also if the app ends. */
export const setUnconfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ store }) => withChoice(store, change));

/**
 * Call this before a cart gets `setup`. One that moves loses its time and perhaps its address, so if that breaks half-way,
 * all of it must stay chosen. Without a move only the change does: another phone may move the cart meanwhile.
 */
export const keepWholeChoice = (setup: OrderSetupValues) =>
  writeSelection(({ store }) => (store.choice?.store ? { ...store, choice: { ...setup, ...store.choice } } : store));

/** Confirms `change`. If the cart is at another restaurant, it is only chosen: the phone shows where the cart is. */
export const setConfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ Cart, store }) => {
    const confirmed = withSetup(confirmedSelection(store), shownSetup(store, change));
    const isCartElsewhere = Cart.cartId !== '' && Cart.locationId !== shownSetup(confirmed).store?.vxltId;
    return isCartElsewhere ? withChoice(store, change) : withConfirmed(store, confirmed);
  });

/** Drops what was chosen but not confirmed. */
export const discardUnconfirmedSetup = () => writeSelection(({ store }) => confirmedSelection(store));

/** The same when the guest closes the order sheet. What the cart may still get stays chosen. */
export const dismissChoice = () =>
  writeSelection(({ cartId, unsettled, isLoading, store }) =>
    (cartId && unsettled) || isLoading ? store : confirmedSelection(store),
  );

/**
 * Takes the selection from the cart, which is at `store`. Without a cart it is pickup there, as soon as possible. A
 * cart's address lacks the state, such as "NE", so an address that the phone knows stays as it was written.
 */
export const setSelectionFromCart = (store: StoreLocation) =>
  writeSelection(({ Cart, store: selection }) => {
    const confirmed = confirmedSelection(selection);
    const { pickup, delivery, ...restored } = formattedStoreValue(Cart, store);
    const followed = { ...restored, pickup: pickup ?? confirmed.pickup, delivery: delivery ?? confirmed.delivery };
    const knownAddresses = [selection, confirmed].map((one) => setupFromSelection(one).address);
    const address = delivery && knownAddresses.find((one) => isSameAddress(Cart.deliveryAddress, one));
    return withConfirmed(selection, address ? withSetup(followed, { ...shownSetup(followed), address }) : followed);
  });

export const isSameAddress = (
  cartAddress: Cart['deliveryAddress'],
  { line, building }: Pick<OrderSetupValues['address'], 'line' | 'building'>,
) => {
  const { address1, city, postalCode } = parseAddressLine(line);
  return (
    cartAddress?.address === address1 &&
    cartAddress.city === city &&
    cartAddress.postalCode === postalCode &&
    cartAddress.building === building
  );
};

/** Updates a selected restaurant, such as its hours. Does not write the selection if nothing changed. */
export const updateSelectedStoreDetails =
  (store: StoreLocation) => (dispatch: AppDispatch, getState: () => RootState) => {
    const { store: selection } = getState().cartReducer;
    const updated: StoreSelection = JSON.parse(JSON.stringify(selection), (_, value) =>
      value?.vxltId === store.vxltId ? store : value,
    );
    if (textOf(updated) !== textOf(selection)) dispatch(onStoreChange(updated));
  };

/** The distance is left out: it depends on where the search started. */
const textOf = (selection: StoreSelection) =>
  JSON.stringify(selection, (name, value) => (name === 'distance' ? undefined : value));

export const clearOrderSelection = () => writeSelection(() => ({}));

/** A complete selection. */
export type OrderSetupValues = Required<Omit<OrderSetupChange, 'store'>> & Pick<OrderSetupChange, 'store'>;

/** What confirming `change` would confirm. */
export const setupFromSelection = (selection: StoreSelection, change: OrderSetupChange = {}): OrderSetupValues => {
  const { handoff, pickup, delivery, schedule } = withChange(selection, change);
  const isDelivery = handoff?.modifiedHandoff === deliveryMode;
  return {
    handoff: isDelivery ? deliveryMode : picupMode,
    store: (isDelivery ? delivery : pickup)?.newlySelectedStore ?? undefined,
    address: {
      line: delivery?.newDeliveryAddress ?? '',
      building: delivery?.newAdditionalAddress ?? '',
      saved: delivery?.savedAddressNew ?? null,
    },
    time: schedule?.newOrderdate ?? schedule?.date ?? '',
  };
};

/** What is confirmed, with `change`. The phone shows it as the order. */
export const shownSetup = (selection: StoreSelection, change?: OrderSetupChange) =>
  setupFromSelection(confirmedSelection(selection), change);

/** Whether the guest has chosen something that the cart does not have yet. */
export const hasUnconfirmedSetup = (selection: StoreSelection) =>
  !isSameSetup(setupFromSelection(selection), shownSetup(selection));

export const isSameSetup = (one: OrderSetupValues, other: OrderSetupValues) => setupText(one) === setupText(other);

const setupText = ({ handoff, store, address, time }: OrderSetupValues) =>
  JSON.stringify([store?.vxltId, time, handoff === deliveryMode && [address.line, address.building]]);

/** The selection without unconfirmed choices. */
export const confirmedSelection = ({ handoff, pickup, delivery, schedule }: StoreSelection): StoreSelection => ({
  handoff: handoff && sameMode(handoff.handoff),
  pickup: pickup?.store ? sameStore(pickup.store) : undefined,
  delivery: delivery?.store
    ? {
        ...delivery,
        ...sameStore(delivery.store),
        newDeliveryAddress: delivery.deliveryAddress,
        newAdditionalAddress: delivery.additionalAddress,
        savedAddressNew: delivery.savedAddress,
      }
    : undefined,
  schedule: schedule && { date: schedule.date, orderType: schedule.orderType },
});

/** The next order is for now again, and what was chosen for this one goes with it. */
export const selectionForNextOrder = (selection: StoreSelection): StoreSelection => ({
  ...confirmedSelection(selection),
  schedule: { date: '', orderType: defaultOrderTypeId },
});

/** Whether the confirmed time has passed. */
export const isOrderTimePast = (selection: StoreSelection) => {
  const { store, time } = shownSetup(selection);
  return checkScheduledTimeGreaterThanCurrentTime(time, store ?? {});
};

/** What the phone shows, without a time that has passed. */
export const setupWithoutPastTime = (selection: StoreSelection): OrderSetupValues =>
  isOrderTimePast(selection) ? { ...shownSetup(selection), time: '' } : shownSetup(selection);

type Mode = NonNullable<OrderSetupChange['handoff']>;

const { picupMode, deliveryMode, defaultOrderTypeId, laterOrderTypeId } = serviceConstants.cart;

const writeSelection =
  (next: (cartState: CartState) => StoreSelection) => (dispatch: AppDispatch, getState: () => RootState) => {
    const selection = next(getState().cartReducer);
    dispatch(onStoreChange(selection));
    return selection;
  };

const modeOf = ({ handoff }: StoreSelection): Mode => handoff?.modifiedHandoff ?? picupMode;

const sameMode = (mode: Mode) => ({ handoff: mode, modifiedHandoff: mode });

const sameStore = (store: StoreLocation) => ({ store, newlySelectedStore: store });

const noStore = { store: null, newlySelectedStore: null };

const sameAddress = ({ line, building, saved }: OrderSetupValues['address']) => ({
  deliveryAddress: line,
  newDeliveryAddress: line,
  additionalAddress: building,
  newAdditionalAddress: building,
  savedAddress: saved,
  savedAddressNew: saved,
});

const noDelivery = { ...noStore, ...sameAddress({ line: '', building: '', saved: null }) };

const withChange = (
  selection: StoreSelection,
  { store, address, time, ...change }: OrderSetupChange,
): StoreSelection => {
  const mode = change.handoff ?? modeOf(selection);
  const isDelivery = mode === deliveryMode;
  const { handoff: confirmedMode = mode } = selection.handoff ?? {};
  const { pickup, delivery, schedule = { date: '', orderType: defaultOrderTypeId } } = selection;
  const newStore = store && { newlySelectedStore: store };
  const newAddress = address && {
    newDeliveryAddress: address.line,
    newAdditionalAddress: address.building,
    savedAddressNew: address.saved,
  };
  return {
    handoff: { handoff: confirmedMode, modifiedHandoff: mode },
    pickup: !isDelivery && newStore ? { ...noStore, ...pickup, ...newStore } : pickup,
    delivery:
      isDelivery && (newStore || newAddress) ? { ...noDelivery, ...delivery, ...newStore, ...newAddress } : delivery,
    schedule: time === undefined ? schedule : { ...schedule, newOrderdate: time },
  };
};

/** The selection with a further choice. What is shown as chosen already does not count. */
const withChoice = (selection: StoreSelection, change: OrderSetupChange): StoreSelection => {
  const chosen = setupFromSelection(selection);
  const isNew = ([name, value]: [string, unknown]) =>
    !isSameSetup(setupFromSelection(selection, { handoff: change.handoff, [name]: value }), chosen);
  const choice = { ...selection.choice, ...Object.fromEntries(Object.entries(change).filter(isNew)) };
  return { ...withChange(selection, choice), choice };
};

/** New confirmed values. What else the guest has chosen stays chosen. */
const withConfirmed = ({ choice = {} }: StoreSelection, confirmed: StoreSelection): StoreSelection => {
  const selection = { ...withChange(confirmed, choice), choice };
  return hasUnconfirmedSetup(selection) ? selection : confirmed;
};

/** The selection with this setup confirmed. */
const withSetup = (
  { pickup, delivery }: StoreSelection,
  { handoff, store, address, time }: OrderSetupValues,
): StoreSelection => ({
  handoff: sameMode(handoff),
  pickup: handoff === deliveryMode ? pickup : store && sameStore(store),
  delivery: handoff === deliveryMode ? store && { ...sameStore(store), ...sameAddress(address) } : delivery,
  schedule: { date: time, orderType: time ? laterOrderTypeId : defaultOrderTypeId },
});
