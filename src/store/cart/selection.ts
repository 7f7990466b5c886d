import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { SavedAddress } from '@/types/customer';
import type { StoreLocation } from '@/types/store';
import { parseAddressLine } from '@/utils/address';
import { checkScheduledTimeGreaterThanCurrentTime } from '@/utils/orderTime';
import type { LocalTime } from '@/utils/storeClock';
import {
  type ChosenStore,
  type DeliverySelection,
  formattedStoreValue,
  type StoreSelection,
} from '@/utils/storeSelection';
import type { AppDispatch, RootState } from '../state';
import { onStoreChange } from './slice';
import type { CartState } from './state';

/*
 * How, where and when the guest orders. Only this module writes the selection, which keeps cart and confirmed
 * restaurant the same: move the cart first, then confirm. Each value has a confirmed field and one for a choice not yet
 * confirmed. The second equals the first while nothing else is chosen.
 */

/** A change to the selection. What is left out stays as it is. */
export interface OrderSetupChange {
  /** 1 for pickup, 2 for delivery. */
  handoff?: Mode;
  /** The restaurant for this handoff, or for the handoff chosen before. */
  store?: StoreLocation;
  /** The delivery address. `building` belongs to `line`: a new line starts without one. */
  address?: { line: string; building: string; saved: SavedAddress | null };
  /** In the restaurant's time zone; empty for "as soon as possible". */
  time?: LocalTime;
}

/** Chooses something without confirming it. */
export const setUnconfirmedSetup = (change: OrderSetupChange) =>
  writeSelection(({ store }) => withChange(store, change));

/**
 * Confirms the selection together with `change`. While the cart is at another restaurant nothing is confirmed, because
 * the order would go there.
 */
export const setConfirmedSetup = (change: OrderSetupChange = {}) =>
  writeSelection(({ Cart, unsettled, store }) => {
    const selection = withChange(store, change);
    const chosen = modeOf(selection) === deliveryMode ? selection.delivery : selection.pickup;
    const isCartElsewhere =
      Cart.cartId !== '' && (unsettled !== null || Cart.locationId !== chosen?.newlySelectedStore?.vxltId);
    return isCartElsewhere ? selection : withAllConfirmed(selection);
  });

/** Drops what was chosen but not confirmed. */
export const discardUnconfirmedSetup = () => writeSelection(({ store }) => confirmedSelection(store));

/**
 * Takes the selection from the cart, which is at `store`. Without a cart it is pickup there, as soon as possible. A
 * cart's address lacks the state, such as "NE", so an address that the phone knows stays as it was written.
 */
export const setSelectionFromCart = (store: StoreLocation) =>
  writeSelection(({ Cart, store: selection, unsentSetup }) => {
    const confirmed = confirmedSelection(selection);
    const { pickup, delivery, ...restored } = formattedStoreValue(Cart, store);
    const followed = { ...restored, pickup: pickup ?? confirmed.pickup, delivery: delivery ?? confirmed.delivery };
    const knownAddresses = [unsentSetup?.wanted.address, setupFromSelection(confirmed).address];
    const address = delivery && knownAddresses.find((one) => one && isSameAddress(Cart.deliveryAddress, one));
    return address ? withAllConfirmed(withChange(followed, { address })) : followed;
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
    const { pickup, delivery } = selection;
    const selectedStores = [pickup, delivery].flatMap((chosen) =>
      chosen ? [chosen.store, chosen.newlySelectedStore] : [],
    );
    const isOld = selectedStores.some((one) => one?.vxltId === store.vxltId && textOf(one) !== textOf(store));
    if (isOld) dispatch(onStoreChange(withUpdatedStore(selection, store)));
  };

/** The distance is left out: it depends on where the search started. */
const textOf = (store: StoreLocation) => JSON.stringify({ ...store, distance: '' });

/** Sets the time that the cart has; empty for "as soon as possible". */
export const setConfirmedTime = (time: LocalTime) =>
  writeSelection(({ store }) => ({ ...store, schedule: { date: time, orderType: typeOf(time) } }));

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

/** Whether two selections have the same confirmed values. */
export const hasSameConfirmedSetup = (one: StoreSelection, other: StoreSelection) =>
  isSameSetup(setupFromSelection(confirmedSelection(one)), setupFromSelection(confirmedSelection(other)));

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

/** Whether the confirmed time has passed. */
export const isOrderTimePast = (selection: StoreSelection) => {
  const { store, time } = setupFromSelection(confirmedSelection(selection));
  return checkScheduledTimeGreaterThanCurrentTime(time, store ?? {});
};

type Mode = NonNullable<StoreSelection['handoff']>['handoff'];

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

const withUpdatedStore = ({ pickup, delivery, ...selection }: StoreSelection, fresh: StoreLocation): StoreSelection => {
  const renew = (store: StoreLocation | null) => (store?.vxltId === fresh.vxltId ? fresh : store);
  const renewAll = ({ store, newlySelectedStore }: ChosenStore) => ({
    store: renew(store),
    newlySelectedStore: renew(newlySelectedStore),
  });
  return {
    ...selection,
    pickup: pickup && renewAll(pickup),
    delivery: delivery && { ...delivery, ...renewAll(delivery) },
  };
};
