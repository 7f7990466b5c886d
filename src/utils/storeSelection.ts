import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { SavedAddress } from '@/types/customer';
import type { StoreLocation } from '@/types/store';
import { addressLine } from './address';
import { type LocalTime, parseTime, type WithTimeZone } from './storeClock';

/** How, where and when a guest orders. Fields that start with `new` or `modified` are chosen but not confirmed. */
export interface StoreSelection {
  handoff?: { handoff: Handoff; modifiedHandoff: Handoff };
  pickup?: ChosenStore | null;
  delivery?: DeliverySelection | null;
  /** `date` is empty for "as soon as possible". */
  schedule?: { date: LocalTime; orderType: OrderType; newOrderdate?: LocalTime };
  /** What the guest has chosen and the cart does not have yet. */
  choice?: OrderSetupChange;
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

/** The selection that matches a cart and its restaurant. */
export const formattedStoreValue = (
  cart: Pick<Cart, 'deliverymode' | 'deliveryAddress' | 'timemode' | 'desiredTime'>,
  store: StoreLocation,
): Required<Omit<StoreSelection, 'choice'>> => {
  const isDelivery = cart.deliverymode === dispatch;
  const handoff = isDelivery ? deliveryMode : picupMode;
  const chosen = { store, newlySelectedStore: store };
  const { address = '', city = '', postalCode = '', building = '' } = cart.deliveryAddress ?? {};
  const line = addressLine({ address1: address, city, state: '', postalCode });
  return {
    handoff: { handoff, modifiedHandoff: handoff },
    pickup: isDelivery ? null : chosen,
    delivery: isDelivery
      ? {
          ...chosen,
          deliveryAddress: line,
          newDeliveryAddress: line,
          additionalAddress: building,
          newAdditionalAddress: building,
          savedAddress: null,
          savedAddressNew: null,
        }
      : null,
    schedule:
      cart.timemode === asap
        ? { date: '', orderType: defaultOrderTypeId }
        : { date: parseTime(cart.desiredTime), orderType: laterOrderTypeId },
  };
};

/** The restaurant chosen for delivery or for pickup, confirmed or not. */
export const getFormattedStore = (isDelivery: boolean, { delivery, pickup }: StoreSelection) => {
  const chosen = isDelivery ? delivery : pickup;
  return chosen?.newlySelectedStore ?? chosen?.store;
};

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
