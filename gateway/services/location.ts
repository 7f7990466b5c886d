import { Hono } from 'hono';
import type { BillingScheme, PaymentMethods } from '../../src/types/store.ts';
import { failure, success } from '../answers.ts';
import { listOf, readBody } from '../body.ts';
import type { BrandService } from '../caller.ts';
import { cartError } from '../carts/cartBook.ts';
import { storeOf } from '../carts/carts.ts';
import { bringStoresNear } from '../stores/demo.ts';
import { milesBetween, type Position } from '../stores/geo.ts';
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

const isOpenNow = (store: Store, now: number) =>
  !store.closed &&
  !store.temporarilyClosed &&
  store.isAvailable &&
  store.onlineAvailable &&
  isOpenAt(store, storeTime(store, now));

const positionOf = (latitude: string | undefined, longitude: string | undefined): Position | undefined =>
  latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;

export const locationService = new Hono<BrandService>()
  .get('/nearby', (c) => {
    const query = c.req.query();
    const from = positionOf(query.lat, query.long);
    if (!from) return success(c, []);
    bringStoresNear(c.var.world, from);
    const { stores, clock } = c.var.brand;
    const isDelivery = query.handoff === 'Delivery';
    const radius = Math.min(Number(query.radius || 50), isDelivery ? DELIVERY_MILES : Number.POSITIVE_INFINITY);
    const limit = Number(query.limit || 10);
    const first = Number(query.offset || 0) * limit;
    const found = stores
      .map((store) => ({ store, miles: milesBetween(from, store.geoCoordinates) }))
      .filter(({ store, miles }) => miles <= radius && (!isDelivery || offersDelivery(store)))
      .filter(({ store }) => query.iscurrentlyopen !== 'true' || isOpenNow(store, clock.now()))
      .sort((a, b) => a.miles - b.miles);
    return success(
      c,
      found.slice(first, first + limit).map(({ store }) => storeRecord(store, from)),
    );
  })
  .get('/search', (c) => {
    const { query = '', handoff, limit } = c.req.query();
    const words = query
      .toLowerCase()
      .split(/[\s,]+/)
      .filter(Boolean);
    const found = c.var.brand.stores.filter((store) => {
      const { locationName, address, city, state, zipCode } = store;
      const text = `${locationName} ${address} ${city} ${state} ${zipCode}`.toLowerCase();
      return (
        words.length > 0 &&
        words.every((word) => text.includes(word)) &&
        (handoff !== 'Delivery' || offersDelivery(store))
      );
    });
    if (found.length === 0) return failure(c, '404', 'No locations found.');
    return success(
      c,
      found.slice(0, Number(limit || 15)).map((store) => storeRecord(store, c.var.world.home)),
    );
  })
  .get('/all', (c) =>
    success(
      c,
      c.var.brand.stores.map((store) => storeRecord(store, c.var.world.home)),
    ),
  )
  .post('/', async (c) => {
    const { locationIds } = await readBody(c);
    const found = listOf(locationIds).flatMap((id) => findStore(c.var.brand.stores, String(id)) ?? []);
    return success(
      c,
      found.map((store) => storeRecord(store, c.var.world.home)),
    );
  })
  .get('/:store/paymentmethods', (c) => {
    const { book } = c.var.brand;
    const store = storeOf(book, c.req.param('store'));
    const cartId = c.req.query('cartId');
    const error = cartId ? cartError(book, cartId) : undefined;
    if (error) return failure(c, error.code, error.message);
    const methods: PaymentMethods = { schemes: store.sId ? [...schemes, ...walletSchemes] : schemes };
    return success(c, methods);
  });
