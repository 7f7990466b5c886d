/*
 * Finds places by typed text, by id or by position. Each method pairs a URL with the reader for
 * its answer, and `fetchPlaces` sends the request and returns the status along with the data that
 * could be read.
 */
import { requestLimits } from '@/config/requests';
import type { GeocodedPlaces, PlaceDetails, PlacePredictions } from '@/types/places';
import { endpoints } from './endpoints';
import { exchange } from './http';
import { number, type Reader, readValue, record, text } from './records/read';

/**
 * The search for places. It is an outside service and gets no data about the user. `data` exists only if `status` is
 * 200.
 */
export const qelDeliveryAPI = {
  getAutocompleteAddess: (input: string) => fetchPlaces(predictions, endpoints.placesByText(input)),
  getAddressByPlaceId: (placeId: string) => fetchPlaces(details, endpoints.placeById(placeId)),
  getAddressByLocation: (latitude: number, longitude: number) =>
    fetchPlaces(addresses, endpoints.placesByPosition(latitude, longitude)),
};

const location = { lat: number, lng: number };
const predictions = record<PlacePredictions>({ predictions: [{ description: text, place_id: text }] });
const details = record<PlaceDetails>({ result: { geometry: { location } } });
const addresses = record<GeocodedPlaces>({ results: [{ formatted_address: text, geometry: { location } }] });

/**
 * The status is passed on for failures too, so that callers can tell them apart. An answer with
 * 204 gives `{ status: 204, data: undefined }`. Check `data` even after a 200, because `readValue`
 * may find the answer unreadable.
 */
const fetchPlaces = async <Body>(reader: Reader<Body>, url: string) => {
  const { ok, status, data } = await exchange({ method: 'GET', url }, {}, requestLimits.timeout);
  return { status, data: ok && status === 200 ? readValue(reader, data) : undefined };
};
