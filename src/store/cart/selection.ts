import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { StoreLocation } from '@/types/store';
import { parseAddressLine } from '@/utils/address';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import type { LocalTime } from '@/utils/storeClock';
import {
  type DeliverySelection,
  formattedStoreValue,
  type OrderSetupChange,
  type StoreSelection,
} from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { onStoreChange } from './slice';
import type { CartState } from './state';

export type { OrderSetupChange };

/*
 * How, where and when the guest orders. Only this module writes the selection, which keeps cart and confirmed
 * restaurant the same: move the cart first, then confirm. Each value has a confirmed field and one for a choice that the
 * cart does not have yet. The second equals the first while nothing else is chosen.
 */

/** Chooses something. It stays chosen until the cart has it, also if the app ends. */
export const setUnconfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ store }) => withChoice(store, change));

/** The cart is about to get this setup, step by step. If it gets only a part, all of it stays chosen. */
export const keepWholeChoice = (setup: OrderSetupValues) =>
  writeSelection(({ store }) => (store.choice ? { ...store, choice: { ...setup, ...store.choice } } : store));

/** Confirms `change`. While the cart is at another restaurant it is only chosen, because the order would go there. */
export const setConfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ Cart, unsettled, store }) => {
    const confirmed = withAllConfirmed(withChange(confirmedSelection(store), change));
    const isCartElsewhere =
      Cart.cartId !== '' && (unsettled !== null || Cart.locationId !== setupFromSelection(confirmed).store?.vxltId);
    return isCartElsewhere ? withChoice(store, change) : withConfirmed(store, confirmed);
  });

/** Drops what was chosen but not confirmed, unless the cart may have it already. */
export const discardUnconfirmedSetup = () =>
  writeSelection(({ unsettled, store }) => (unsettled ? store : confirmedSelection(store)));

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
    return withConfirmed(selection, address ? withAllConfirmed(withChange(followed, { address })) : followed);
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

/** What is confirmed. The phone shows it as the order. */
export const shownSetup = (selection: StoreSelection) => setupFromSelection(confirmedSelection(selection));

/** Whether the guest has chosen something that the cart does not have yet. */
export const hasUnconfirmedSetup = (selection: StoreSelection) =>
  selection.choice !== undefined && !isSameSetup(setupFromSelection(selection), shownSetup(selection));

/** Whether two selections have the same confirmed values. */
export const hasSameConfirmedSetup = (one: StoreSelection, other: StoreSelection) =>
  isSameSetup(shownSetup(one), shownSetup(other));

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

type Mode = NonNullable<OrderSetupChange['handoff']>;

const { picupMode, deliveryMode, defaultOrderTypeId, laterOrderTypeId } = serviceConstants.cart;

const writeSelection =
  (next: (cartState: CartState) => StoreSelection) => (dispatch: AppDispatch, getState: () => RootState) => {
    const selection = next(getState().cartReducer);
    dispatch(onStoreChange(selection));
    return selection;
  };

const modeOf = ({ handoff }: StoreSelection): Mode => handoff?.modifiedHandoff ?? picupMode;

const typeOf = (time: LocalTime) => (time ? laterOrderTypeId : defaultOrderTypeId);

const sameMode = (mode: Mode) => ({ handoff: mode, modifiedHandoff: mode });

const sameStore = (store: StoreLocation) => ({ store, newlySelectedStore: store });

const noStore = { store: null, newlySelectedStore: null };

const noDelivery: DeliverySelection = {
  ...noStore,
  deliveryAddress: '',
  newDeliveryAddress: '',
  additionalAddress: '',
  newAdditionalAddress: '',
  savedAddress: null,
  savedAddressNew: null,
};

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
export const withChoice = (selection: StoreSelection, change: OrderSetupChange): StoreSelection => {
  const shown = setupFromSelection(selection);
  const isNew = ([name, value]: [string, unknown]) =>
    !isSameSetup(setupFromSelection(selection, { handoff: change.handoff, [name]: value }), shown);
  const choice = { ...selection.choice, ...Object.fromEntries(Object.entries(change).filter(isNew)) };
  return { ...withChange(selection, choice), choice };
};

/** New confirmed values. What else the guest has chosen stays chosen. */
const withConfirmed = ({ choice = {} }: StoreSelection, confirmed: StoreSelection): StoreSelection => {
  const selection = { ...withChange(confirmed, choice), choice };
  return hasUnconfirmedSetup(selection) ? selection : confirmed;
};

const withAllConfirmed = (selection: StoreSelection): StoreSelection => {
  const { pickup, delivery, schedule } = selection;
  const mode = modeOf(selection);
  const isDelivery = mode === deliveryMode;
  const date = schedule?.newOrderdate ?? schedule?.date ?? '';
  return confirmedSelection({
    handoff: sameMode(mode),
    pickup: pickup && !isDelivery ? { ...pickup, store: pickup.newlySelectedStore } : pickup,
    delivery:
      delivery && isDelivery
        ? {
            ...delivery,
            store: delivery.newlySelectedStore,
            deliveryAddress: delivery.newDeliveryAddress,
            additionalAddress: delivery.newAdditionalAddress,
            savedAddress: delivery.savedAddressNew,
          }
        : delivery,
    schedule: { date, orderType: typeOf(date) },
  });
};
