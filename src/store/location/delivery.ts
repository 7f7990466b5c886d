import { featuresConstants } from '@/config/featuresConstants';
import type { SavedAddress } from '@/types/customer';
import type { Position } from '@/types/device';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { addressLine, formatDelieveryAddress, parseAddressLine } from '@/utils/address';
import { findStoreForTime, takesOrderAt } from '@/utils/storeAvailability';
import type { LocalTime } from '@/utils/storeClock';
import type { OrderSetupValues } from '../cart/selection';
import { type Refusal, success } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { findAddressesAt, locatePlace, NO_ADDRESS_FOUND_MESSAGE, type PlaceToLocate } from './places';
import { searchStores } from './searchStores';

/** The answer to "who delivers there?". */
export type DeliveringStoreResult =
  | { kind: 'delivers'; store: StoreLocation }
  /** Not now, but this restaurant delivers when it is open. */
  | { kind: 'shut'; store: StoreLocation }
  /** No restaurant delivers there. The order can be picked up at this one. */
  | { kind: 'pickupOnly'; store: StoreLocation }
  | { kind: 'nothing' }
  /** The search failed. */
  | ({ kind: 'failed' } & Refusal);

type Find<Found> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Found>;

/**
 * Finds the restaurant that delivers to a place, now or at `time`. The restaurant that has the guest's cart is
 * preferred, even if another one is nearer.
 */
export const findDeliveringStore =
  (near: Position, time: LocalTime = ''): Find<DeliveringStoreResult> =>
  async (_, getState) => {
    const delivering = await searchStores({ near, handoff: 'Delivery', radius: featuresConstants.deliveryRange });
    if (!delivering.ok) return { kind: 'failed', ...delivering };
    const { locationId } = getState().cartReducer.Cart;
    const stores = [
      ...delivering.value.filter(({ vxltId }) => vxltId === locationId),
      ...delivering.value.filter(({ vxltId }) => vxltId !== locationId),
    ];
    const first = findStoreForTime(stores, time);
    if (first) return { kind: takesOrderAt(first, time) ? 'delivers' : 'shut', store: first };

    const around = await searchStores({ near });
    if (!around.ok) return { kind: 'failed', ...around };
    const store = findStoreForTime(around.value, time);
    return store ? { kind: 'pickupOnly', store } : { kind: 'nothing' };
  };

/** Where to deliver: an address from a search or from the address book, or just a position. */
export interface PlaceToDeliverTo extends PlaceToLocate {
  saved?: SavedAddress;
}

/** The restaurant that delivers, with the address that was chosen. */
export type StoreForAddressResult = Exclude<DeliveringStoreResult, Refusal> & { address: OrderSetupValues['address'] };

export const findStoreForAddress =
  (place: PlaceToDeliverTo, time?: LocalTime): Find<StoreForAddressResult | Extract<DeliveringStoreResult, Refusal>> =>
  async (dispatch) => {
    const located = await locatePlace(place);
    if (!located.ok) return { kind: 'failed', ...located };
    const [line, delivery] = await Promise.all([
      findFullAddress(place, located.value),
      dispatch(findDeliveringStore(located.value, time)),
    ]);
    if (delivery.kind === 'failed') return delivery;
    if (!line.ok) return { kind: 'failed', ...line };
    const { saved = null } = place;
    return { ...delivery, address: { line: line.value, building: saved?.address.address2 ?? '', saved } };
  };

/** The place as one address line. A place without a full address, such as a position or a town, is looked up first. */
export const findFullAddress = async (place: PlaceToDeliverTo, position?: Position): Promise<Outcome<string>> => {
  if (place.saved) return success(addressLine(place.saved.address));
  const line = formatDelieveryAddress(place.name);
  const { address1, city, postalCode } = parseAddressLine(line);
  if (address1 && city && postalCode) return success(line);
  const located = position ? success(position) : await locatePlace(place);
  if (!located.ok) return located;
  const found = await findAddressesAt(located.value);
  if (!found.ok) return found;
  const [nearest] = found.value;
  return nearest
    ? success(formatDelieveryAddress(nearest.name))
    : { ok: false, code: '404', message: NO_ADDRESS_FOUND_MESSAGE };
};
