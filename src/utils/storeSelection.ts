import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { SavedAddress } from '@/types/customer';
import type { StoreLocation } from '@/types/store';
import { addressLine } from './address';
import { type Place, readTime, type WallTime } from './storeClock';

/** How, where and when a guest orders. The `new…` and `modified…` fields are chosen but not confirmed. */
export interface StoreSelection {
  handoff?: { handoff: Handoff; modifiedHandoff: Handoff };
  pickup?: ChosenStore | null;
  delivery?: DeliveringStore | null;
  /** `date` is empty for as soon as possible. */
  schedule?: { date: WallTime; orderType: OrderType; newOrderdate?: WallTime };
}

/** Pickup or delivery. */
type Handoff = 1 | 2;

/** As soon as possible, or at a time. */
type OrderType = 1 | 2;

export interface ChosenStore {
  store: StoreLocation | null;
  newlySelectedStore: StoreLocation | null;
}

export interface DeliveringStore extends ChosenStore {
  /** Address lines; the building stands apart. */
  deliveryAddress: string;
  newDeliveryAddress: string;
  additionalAddress: string;
  newAdditionalAddress: string;
  savedAddress: SavedAddress | null;
  savedAddressNew: SavedAddress | null;
}

const { deliveryMode, picupMode, defaultOrderTypeId, laterOrderTypeId, asap, dispatch } = serviceConstants.cart;

/** The selection that a cart and its store stand for. */
export const formattedStoreValue = (
  cart: Pick<Cart, 'deliverymode' | 'deliveryAddress' | 'timemode' | 'desiredTime'>,
  store: StoreLocation,
): Required<StoreSelection> => {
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
        : { date: readTime(cart.desiredTime), orderType: laterOrderTypeId },
  };
};

/** The store chosen for delivery or for pickup, confirmed or not. */
export const getFormattedStore = (isDelivery: boolean, { delivery, pickup }: StoreSelection) => {
  const chosen = isDelivery ? delivery : pickup;
  return chosen?.newlySelectedStore ?? chosen?.store;
};

/** Where the clock of the order hangs; before a store is chosen it is the phone's. */
export const fetchTimeZone = (selection: StoreSelection): Place => {
  const isDelivery = selection.handoff?.handoff === deliveryMode;
  return getFormattedStore(isDelivery, selection) ?? getFormattedStore(!isDelivery, selection) ?? {};
};

/** The half of the selection that counts: the other one is null. Until a way is chosen it is pickup. */
export const getDeliveryOrPickup = ({ store: { handoff, delivery, pickup } }: { store: StoreSelection }) =>
  handoff?.handoff === deliveryMode
    ? { delivery: delivery ?? null, pickup: null }
    : { delivery: null, pickup: pickup ?? null };

/** The store that the order goes to. */
export const getSelectedStore = (cart: { store: StoreSelection }) => {
  const { delivery, pickup } = getDeliveryOrPickup(cart);
  return (delivery ?? pickup)?.store ?? null;
};

/** The store that menu, cart and favourites are asked for: the group order's, else the confirmed one; else empty. */
export const vxltId = (cart: { store: StoreSelection; groupOrder?: { locationId?: string } }) =>
  cart.groupOrder?.locationId || (getSelectedStore(cart)?.vxltId ?? '');
