/*
 * Asks findStoreForAddress about places in the test app and compares the kind of answer, the
 * restaurant and the address line. Each test starts its own app, whose restaurants `change` can
 * edit. Within the first test the order counts, because the clock and the edited restaurant stay
 * as set for the questions that follow.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { addDishToCart } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { findStoreForAddress, type PlaceToDeliverTo } from './delivery';

/**
 * The name already has a street, city and postal code, so the address line comes from it, and
 * `placeId` serves only to find the position.
 */
const alder: PlaceToDeliverTo = { name: '12 Alder Street, Larkfield, NE 68001, USA', placeId: 'place-1' };
const home = { latitude: 41, longitude: -99 };

const start = async () => {
  const app = startTestApp();
  const { store, control } = app;
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // Flattens an answer to kind, restaurant name and address line. A failed answer has no address,
  // so its message takes the third place.
  const ask = async (...question: Parameters<typeof findStoreForAddress>) => {
    const found = await store.dispatch(findStoreForAddress(...question));
    const name = 'store' in found ? found.store.locationName : '';
    return [found.kind, name, 'address' in found ? found.address.line : found.kind === 'failed' && found.message];
  };
  const change = (index: number, set: object) => control.store({ locationId: stores[index]?.locationId ?? '', set });
  return { ...app, stores, ask, change };
};

test('finds the restaurant that delivers to an address, and keeps the address as chosen', async () => {
  const { ask, setClock, change, control } = await start();
  const line = '12 Alder Street, Larkfield, NE 68001';
  expect(await ask(alder)).toEqual(['delivers', 'Larkfield Central', line]);
  expect(await ask({ name: '12 Main Street, Suite 4, Larkfield, NE 68001, USA', placeId: 'place-2' })).toEqual([
    'delivers',
    'Larkfield Central',
    '12 Main Street, Suite 4, Larkfield, NE 68001',
  ]);
  // a position or a town is no address; a chosen address is not replaced by the nearest known one
  expect(await ask({ name: '', ...home })).toEqual(['delivers', 'Larkfield Central', line]);
  expect(await ask({ name: 'Larkfield, NE, USA', ...home })).toEqual(['delivers', 'Larkfield Central', line]);
  const oak = '5 Oak Lane, Larkfield, NE 68001';
  expect(await ask({ name: `${oak}, USA`, ...home })).toEqual(['delivers', 'Larkfield Central', oak]);

  // No restaurant delivers here, so a second search without handoff or radius finds one for
  // pickup.
  expect(await ask({ name: '', placeId: 'place-3' })).toEqual([
    'pickupOnly',
    'Stonebrook Hill',
    '7 Quarry Road, Stonebrook, NE 68020',
  ]);
  expect((await ask({ name: '', placeId: 'place-4' }))[0]).toBe('nothing');

  control.answer({ method: 'GET', path: 'location/nearby', status: 500 });
  expect((await ask(alder))[0]).toBe('failed');
  // The position needs no lookup, but no address is found there, so the message comes from
  // findFullAddress.
  expect(await ask({ name: '', latitude: 1, longitude: 1 })).toEqual(['failed', '', 'No entries found']);

  // half past nine in the evening, when the nearest restaurant has closed
  setClock('2025-01-09T03:30:00.000Z');
  expect((await ask({ name: '', placeId: 'place-3' })).slice(0, 2)).toEqual(['pickupOnly', 'Larkfield Central']);

  // ten minutes to midnight
  setClock('2025-01-09T05:50:00.000Z');
  expect(await ask(alder)).toEqual(['shut', 'Larkfield Central', line]);
  // The clock still says 23:50, but takesOrderAt judges the time asked for, noon on the next day.
  expect(await ask(alder, '2025-01-09T12:00')).toEqual(['delivers', 'Larkfield Central', line]);
  change(0, { temporarilyClosed: true });
  expect(await ask(alder)).toEqual(['shut', 'Larkfield Mill', line]);
});

test('prefers the restaurant of the cart if it delivers there', async () => {
  const { store, stores, ask } = await start();
  // Without a cart this address gets Larkfield Central. findDeliveringStore puts the restaurant
  // with the cart's `locationId` first, so the mill wins.
  store.dispatch(setConfirmedSetup({ store: stores[2] }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  expect(await ask(alder)).toEqual(['delivers', 'Larkfield Mill', '12 Alder Street, Larkfield, NE 68001']);
});
