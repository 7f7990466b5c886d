import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { SavedAddress } from '@/types/customer';
import type { StoreLocation } from '@/types/store';
import { addressLine } from './address';
import { type LocalTime, parseTime, type WithTimeZone } from './storeClock';

/** How, where and when a guest orders. Fields that start with `new` or `modified` equal the others. */
export interface StoreSelection {
  handoff?: { handoff: Handoff; modifiedHandoff: Handoff };
  pickup?: ChosenStore | null;
  delivery?: DeliverySelection | null;
  /** `date` is empty for "as soon as possible". */
  schedule?: { date: LocalTime; orderType: OrderType };
}

/** A change to the selection. What is left out stays as it is. */
export interface OrderSetupChange {
  /** 1 for pickup, 2 for delivery. */
  handoff?: Handoff;
  /** The restaurant for this handoff, or for the handoff chosen before. */
  store?: StoreLocation;
  /** The delivery address. `building` belongs to `line`: a new line starts without one. */
  address?: { line: string; building: string; saved: SavedAddress | null };
  /** In the restaurant's time zone; empty for "as soon as possible". */
  time?: LocalTime;
}

/** A complete selection. */
export type OrderSetupValues = Required<Omit<OrderSetupChange, 'store'>> & Pick<OrderSetupChange, 'store'>;

/** Pickup or delivery. */
type Handoff = 1 | 2;

/** As soon as possible, or scheduled. */
type OrderType = 1 | 2;

export interface ChosenStore {
  store: StoreLocation | null;
  newlySelectedStore: StoreLocation | null;
}

export interface DeliverySelection extends ChosenStore {
  /** One address line; the building is separate. */
  deliveryAddress: string;
  newDeliveryAddress: string;
  additionalAddress: string;
  newAdditionalAddress: string;
  savedAddress: SavedAddress | null;
  savedAddressNew: SavedAddress | null;
}

const { deliveryMode, picupMode, defaultOrderTypeId, laterOrderTypeId, asap, dispatch } = serviceConstants.cart;

/** The selection for this setup. The part of the other handoff is null. */
export const selectionOf = ({ handoff, store, address, time }: OrderSetupValues): Required<StoreSelection> => {
  const chosen = store ? { store, newlySelectedStore: store } : null;
  const { line, building, saved } = address;
  const isDelivery = handoff === deliveryMode;
  return {
    handoff: { handoff, modifiedHandoff: handoff },
    pickup: isDelivery ? null : chosen,
    delivery:
      isDelivery && chosen
        ? {
            ...chosen,
            deliveryAddress: line,
            newDeliveryAddress: line,
            additionalAddress: building,
            newAdditionalAddress: building,
            savedAddress: saved,
            savedAddressNew: saved,
          }
        : null,
    schedule: { date: time, orderType: time ? laterOrderTypeId : defaultOrderTypeId },
  };
};

/** The selection that matches a cart and its restaurant. */
export const formattedStoreValue = (
  { deliverymode, deliveryAddress, timemode, desiredTime }: Partial<Cart>,
  store: StoreLocation,
) => {
  const { address = '', city = '', postalCode = '', building = '' } = deliveryAddress ?? {};
  return selectionOf({
    handoff: deliverymode === dispatch ? deliveryMode : picupMode,
    store,
    address: { line: addressLine({ address1: address, city, state: '', postalCode }), building, saved: null },
    time: timemode === asap ? '' : parseTime(desiredTime),
  });
};

/** The restaurant for delivery or for pickup. */
export const getFormattedStore = (isDelivery: boolean, { delivery, pickup }: StoreSelection) =>
  (isDelivery ? delivery : pickup)?.store;

/** The time zone of the order: the restaurant's, or the phone's while none is selected. */
export const fetchTimeZone = (selection: StoreSelection): WithTimeZone => {
  const isDelivery = selection.handoff?.handoff === deliveryMode;
  return getFormattedStore(isDelivery, selection) ?? getFormattedStore(!isDelivery, selection) ?? {};
};

/** The delivery or pickup part of the selection, whichever applies; the other is null. Pickup by default. */
export const getDeliveryOrPickup = ({ store: { handoff, delivery, pickup } }: { store: StoreSelection }) =>
  handoff?.handoff === deliveryMode
    ? { delivery: delivery ?? null, pickup: null }
    : { delivery: null, pickup: pickup ?? null };

/** The restaurant of the order. */
export const getSelectedStore = (cart: { store: StoreSelection }) => {
  const { delivery, pickup } = getDeliveryOrPickup(cart);
  return (delivery ?? pickup)?.store ?? null;
};

/**
 * The ordering id for menu, cart and favourites: the group order's, otherwise the confirmed restaurant's; empty without
 * one.
 */
export const vxltId = (cart: { store: StoreSelection; groupOrder?: { locationId?: string } }) =>
  cart.groupOrder?.locationId || (getSelectedStore(cart)?.vxltId ?? '');
