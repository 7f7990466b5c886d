/*
 * Answers address searches, lookups by id and searches by position from the places in the state. A
 * prediction's `place_id` is what the details route expects. Handlers read `current.state` on each
 * request, so a replaced state takes effect at once. Only the position search can change the
 * state, because it may move restaurants and places first.
 */
import { Hono } from 'hono';
import type { GeocodedPlaces, PlaceDetails, PlacePredictions } from '../../src/types/places.ts';
import type { CurrentState } from '../state.ts';
import { milesBetween, type Position } from '../stores/geo.ts';
import { moveStoresNear } from '../stores/moveStoresNear.ts';

const geometryOf = ({ latitude, longitude }: Position) => ({ location: { lat: latitude, lng: longitude } });

/** The service that searches for addresses and finds those near a position. */
export const placesService = (current: CurrentState) =>
  new Hono()
    .get('/geo/place/autocomplete/json', (c) => {
      const input = (c.req.query('input') ?? '').trim().toLowerCase();
      if (input === 'error') return c.json({ error_message: 'The search is out of order.' }, 500);
      // Without the check for empty input, `includes('')` would match every address.
      const matches = input ? current.state.places.filter(({ address }) => address.toLowerCase().includes(input)) : [];
      const answer: PlacePredictions = {
        predictions: matches.map(({ id, address }) => ({ description: address, place_id: id })),
      };
      return c.json(answer);
    })
    .get('/geo/place/details/json', (c) => {
      const place = current.state.places.find(({ id }) => id === c.req.query('place_id'));
      if (!place) return c.json({ error_message: 'There is no such place.' }, 404);
      const answer: PlaceDetails = { result: { geometry: geometryOf(place.position) } };
      return c.json(answer);
    })
    .get('/geo/geocode/json', (c) => {
      // "41,-99" gives 41 and -99. A missing `latlng` gives latitude 0 and longitude NaN; then
      // nothing is moved, no distance passes the filter, and `results` is empty.
      const [latitude = Number.NaN, longitude = Number.NaN] = (c.req.query('latlng') ?? '').split(',').map(Number);
      // Has to come before the search, which must measure from the positions after the move.
      moveStoresNear(current.state, { latitude, longitude });
      const nearbyPlaces = current.state.places
        .map((place) => ({ ...place, miles: milesBetween({ latitude, longitude }, place.position) }))
        .filter(({ miles }) => miles <= 250)
        .sort((a, b) => a.miles - b.miles);
      const answer: GeocodedPlaces = {
        results: nearbyPlaces
          .slice(0, 2)
          .map(({ address, position }) => ({ formatted_address: address, geometry: geometryOf(position) })),
      };
      return c.json(answer);
    });
