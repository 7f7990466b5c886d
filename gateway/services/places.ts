import { Hono } from 'hono';
import type { GeocodedPlaces, PlaceDetails, PlacePredictions } from '../../src/types/places.ts';
import { milesBetween, type Position, pointAt } from '../stores/geo.ts';

interface Place {
  id: string;
  address: string;
  position: Position;
}

export const seeds: Place[] = [
  { id: 'place-1', address: '12 Alder Street, Larkfield, NE 68001, USA', position: pointAt(1, 45) },
  { id: 'place-2', address: '12 Main Street, Suite 4, Larkfield, NE 68001, USA', position: pointAt(2, 200) },
  { id: 'place-3', address: '7 Quarry Road, Stonebrook, NE 68020, USA', position: pointAt(30, 75) },
  { id: 'place-4', address: '1 Lone Track, Farhold, NE 69900, USA', position: pointAt(200, 280) },
];

const geometryOf = ({ latitude, longitude }: Position) => ({ location: { lat: latitude, lng: longitude } });

/** The search for addresses, and the addresses near a position. */
export const places = new Hono()
  .get('/geo/place/autocomplete/json', (c) => {
    const input = (c.req.query('input') ?? '').trim().toLowerCase();
    if (input === 'error') return c.json({ error_message: 'The search is out of order.' }, 500);
    const found = input ? seeds.filter(({ address }) => address.toLowerCase().includes(input)) : [];
    const answer: PlacePredictions = {
      predictions: found.map(({ id, address }) => ({ description: address, place_id: id })),
    };
    return c.json(answer);
  })
  .get('/geo/place/details/json', (c) => {
    const place = seeds.find(({ id }) => id === c.req.query('place_id'));
    if (!place) return c.json({ error_message: 'There is no such place.' }, 404);
    const answer: PlaceDetails = { result: { geometry: geometryOf(place.position) } };
    return c.json(answer);
  })
  .get('/geo/geocode/json', (c) => {
    const [latitude = Number.NaN, longitude = Number.NaN] = (c.req.query('latlng') ?? '').split(',').map(Number);
    const near = seeds
      .map((place) => ({ ...place, miles: milesBetween({ latitude, longitude }, place.position) }))
      .filter(({ miles }) => miles <= 250)
      .sort((a, b) => a.miles - b.miles);
    const answer: GeocodedPlaces = {
      results: near
        .slice(0, 2)
        .map(({ address, position }) => ({ formatted_address: address, geometry: geometryOf(position) })),
    };
    return c.json(answer);
  });
