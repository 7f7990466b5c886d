import { qelDeliveryAPI } from '@/services/places';
import type { Position } from '@/types/device';
import type { Outcome } from '@/types/outcome';
import type { PlaceSuggestion } from '@/types/places';
import { refusalOf, success } from '../operation';

/** An address found at a position. */
export interface AddressAtPosition {
  id: string;
  /** Ends with the country. */
  name: string;
  location: Position;
}

/** Finds places by text; the list may be empty. */
export const findPlaces = async (text: string): Promise<Outcome<PlaceSuggestion[]>> => {
  if (!text) return success([]);
  const { data } = await qelDeliveryAPI.getAutocompleteAddess(text);
  if (!data) return refusalOf();
  return success(
    data.predictions.map(({ description, place_id }, index) => ({
      id: `${index + 1}`,
      name: description,
      placeId: place_id,
    })),
  );
};

/** What is known about a saved or searched place. */
export interface PlaceToLocate extends Partial<Position> {
  name: string;
  placeId?: string;
}

/** Finds the position of a place. Without coordinates or an id it searches for the name. */
export const locatePlace = async ({
  latitude,
  longitude,
  placeId,
  name,
}: PlaceToLocate): Promise<Outcome<Position>> => {
  if (latitude && longitude) return success({ latitude, longitude });
  if (!placeId) {
    const found = await findPlaces(name);
    if (!found.ok) return found;
    const [first] = found.value;
    return first ? locatePlace(first) : { ok: false, code: '404', message: NO_ADDRESS_FOUND_MESSAGE };
  }
  const { data } = await qelDeliveryAPI.getAddressByPlaceId(placeId);
  const { lat, lng } = data?.result.geometry.location ?? {};
  return lat && lng ? success({ latitude: lat, longitude: lng }) : refusalOf();
};

/** Finds the addresses at a position, the nearest first; the list may be empty. */
export const findAddressesAt = async ({ latitude, longitude }: Position): Promise<Outcome<AddressAtPosition[]>> => {
  const { data } = await qelDeliveryAPI.getAddressByLocation(latitude, longitude);
  if (!data) return refusalOf();
  return success(
    data.results.map(({ formatted_address, geometry: { location } }) => ({
      id: `${location.lat}${location.lng}`,
      name: formatted_address,
      location: { latitude: location.lat, longitude: location.lng },
    })),
  );
};

export const NO_ADDRESS_FOUND_MESSAGE = 'No entries found';
