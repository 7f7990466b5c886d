/*
 * Finds restaurants by position, text or id, and lists the ways to pay at one of them. The list
 * calls narrow down the brand's stores and turn the remaining ones into records with
 * `storeRecord`, measured from the position in the query or else from the state's `home`. A nearby
 * search can first move the stores, so distances must be computed after that step.
 */
import { Hono } from 'hono';
import type { BillingScheme, PaymentMethods } from '../../src/types/store.ts';
import { failure, success } from '../answers.ts';
import { listOf, readBody } from '../body.ts';
import type { BrandEnv } from '../caller.ts';
import { cartError } from '../carts/cartDatabase.ts';
import { storeOf } from '../carts/carts.ts';
import { milesBetween, type Position } from '../stores/geo.ts';
import { moveStoresNear } from '../stores/moveStoresNear.ts';
import { findStore, type Store, storeRecord } from '../stores/stores.ts';
import { isOpenAt, storeTime } from '../stores/storeTime.ts';

const DELIVERY_MILES = 10;

const schemes: BillingScheme[] = [
  { id: '1', type: 'creditcard', name: 'Credit Card' },
  { id: '2', type: 'giftcard', name: 'Gift Card' },
];
const walletSchemes: BillingScheme[] = [
  { id: '3', type: 'ApplePay', name: 'Apple Pay' },
  { id: '4', type: 'GooglePay', name: 'Google Pay' },
];

const offersDelivery = (store: Store) => store.deliveryOptions.length > 0;

/**
 * The three flags can close a restaurant at any hour; only then do its opening hours count, in its
 * own local time.
 */
const isOpenNow = (store: Store, now: number) =>
  !store.closed &&
  !store.temporarilyClosed &&
  store.isAvailable &&
  store.onlineAvailable &&
  isOpenAt(store, storeTime(store, now));

/**
 * An empty text counts as missing, because Number('') would otherwise turn it into the valid
 * coordinate 0.
 */
const positionOf = (latitude: string | undefined, longitude: string | undefined): Position | undefined =>
  latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;

export const locationService = new Hono<BrandEnv>()
  .get('/nearby', (c) => {
    const query = c.req.query();
    const from = positionOf(query.lat, query.long);
    if (!from) return success(c, []);
    moveStoresNear(c.var.state, from);
    const { stores, clock } = c.var.brand;
    const isDelivery = query.handoff === 'Delivery';
    // Delivery caps the requested radius: 50 miles become 10, while 5 stay 5. Pickup keeps the
    // radius as requested.
    const radius = Math.min(Number(query.radius || 50), isDelivery ? DELIVERY_MILES : Number.POSITIVE_INFINITY);
    const limit = Number(query.limit || 10);
    // With limit 3 and offset 2 the page starts at index 6. Sorting comes before slicing, so pages
    // continue from near to far.
    const first = Number(query.offset || 0) * limit;
    const nearbyStores = stores
      .map((store) => ({ store, miles: milesBetween(from, store.geoCoordinates) }))
      .filter(({ store, miles }) => miles <= radius && (!isDelivery || offersDelivery(store)))
      .filter(({ store }) => query.iscurrentlyopen !== 'true' || isOpenNow(store, clock.now()))
      .sort((a, b) => a.miles - b.miles);
    return success(
      c,
      nearbyStores.slice(first, first + limit).map(({ store }) => storeRecord(store, from)),
    );
  })
  .get('/search', (c) => {
    const { query = '', handoff, limit } = c.req.query();
    // "Port Amsel, ca" gives "port", "amsel" and "ca". The filter drops the empty pieces that
    // spaces or commas at either end leave behind.
    const words = query
      .toLowerCase()
      .split(/[\s,]+/)
      .filter(Boolean);
    const matchingStores = c.var.brand.stores.filter((store) => {
      const { locationName, address, city, state, zipCode } = store;
      const text = `${locationName} ${address} ${city} ${state} ${zipCode}`.toLowerCase();
      // `every` is true for an empty list, so without the length check a blank query would match
      // all restaurants.
      return (
        words.length > 0 &&
        words.every((word) => text.includes(word)) &&
        (handoff !== 'Delivery' || offersDelivery(store))
      );
    });
    if (matchingStores.length === 0) return failure(c, '404', 'No locations found.');
    return success(
      c,
      matchingStores.slice(0, Number(limit || 15)).map((store) => storeRecord(store, c.var.state.home)),
    );
  })
  .get('/all', (c) =>
    success(
      c,
      c.var.brand.stores.map((store) => storeRecord(store, c.var.state.home)),
    ),
  )
  .post('/', async (c) => {
    const { locationIds } = await readBody(c);
    // Unknown ids vanish, while the order of the request and repeated restaurants are kept.
    const requestedStores = listOf(locationIds).flatMap((id) => findStore(c.var.brand.stores, String(id)) ?? []);
    return success(
      c,
      requestedStores.map((store) => storeRecord(store, c.var.state.home)),
    );
  })
  .get('/:store/paymentmethods', (c) => {
    const { database } = c.var.brand;
    const store = storeOf(database, c.req.param('store'));
    const cartId = c.req.query('cartId');
    // The cart is optional, but if its id is given, its error is answered instead of the payment
    // methods.
    const error = cartId ? cartError(database, cartId) : undefined;
    if (error) return failure(c, error.code, error.message);
    // The wallets are added only for restaurants with an `sId`.
    const methods: PaymentMethods = { schemes: store.sId ? [...schemes, ...walletSchemes] : schemes };
    return success(c, methods);
  });
