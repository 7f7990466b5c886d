import { requestLimits } from '@/config/links';
import type { GeocodedPlaces, PlaceDetails, PlacePredictions } from '@/types/places';
import { endpoints } from './endpoints';
import { exchange } from './http';

/** The search for places, an outside service that is told nothing of the app. `data` is there only with `status` 200. */
export const qelDeliveryAPI = {
  getAutocompleteAddess: (input: string) => find<PlacePredictions>(endpoints.placesByText(input)),
  getAddressByPlaceId: (placeId: string) => find<PlaceDetails>(endpoints.placeById(placeId)),
  getAddressByLocation: (latitude: number, longitude: number) =>
    find<GeocodedPlaces>(endpoints.placesByPosition(latitude, longitude)),
};

const find = async <Body>(url: string) => {
  const answer = await exchange<Body>({ method: 'GET', url }, {}, requestLimits.timeout);
  return { status: answer.status, data: answer.ok && answer.status === 200 ? answer.data : undefined };
};
