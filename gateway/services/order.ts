/*
 * Changes what a cart needs before it is ordered, such as handoff, time, tip and vehicle, and
 * reads the orders placed from carts. The cart calls find the caller's cart, validate the input,
 * set a field and then call `markChanged` before they answer. Placing the order happens elsewhere,
 * and `/submit` merely confirms that it exists. Hono tries routes in the order of registration, so
 * `/history` has to stay above `/:orderId`, which would otherwise take it for an id.
 */
import { Hono } from 'hono';
import type { HandoffMode } from '../../src/types/cart.ts';
import type { WantedTime } from '../../src/types/cartRequests.ts';
import type { RecentOrder } from '../../src/types/order.ts';
import { pageOf } from '../accounts/savedLists.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandEnv, memberOf } from '../caller.ts';
import { markChanged, ordersOf } from '../carts/cartDatabase.ts';
import { cartRecord } from '../carts/cartRecord.ts';
import { findCart, offersHandoff } from '../carts/carts.ts';
import { orderNow } from '../carts/orderStatus.ts';
import { findOrder, historyEntry } from '../carts/orders.ts';
import { findStore } from '../stores/stores.ts';
import { addMinutes, isOpenAt, isTime, storeTime } from '../stores/storeTime.ts';
import { answerCart, requestedCart } from './cart.ts';

const DAYS_AHEAD = 7;
const MAX_TIP = 500;

const modes: HandoffMode[] = ['pickup', 'curbside', 'drivethru', 'dispatch'];

/** Splits "20250108 12:00" into the fields that the app stores. */
const timeFieldsOf = (time: string): WantedTime => ({
  day: time.slice(6, 8),
  month: time.slice(4, 6),
  hour: time.slice(9, 11),
  minute: time.slice(12, 14),
});

/**
 * Looks the order up with the caller as well as the id, then lets `orderNow` bring it to its
 * present state. The group route shares this, so both give the same answer for the same id.
 */
const requestedOrder = (c: BrandContext) => {
  const { database } = c.var.brand;
  const placed = findOrder(database, c.var.owner, c.req.param('orderId') ?? '');
  if (!placed) throw new ApiError('404', 'This order was not found.');
  return orderNow(database, placed);
};

export const orderService = new Hono<BrandEnv>()
  .put('/vehicle', async (c) => {
    const { make, model, color, basketId } = await readBody(c);
    const { database } = c.var.brand;
    // Unlike the calls below, this one has no cart id in its path and takes it from the body.
    const cart = findCart(database, c.var.owner, textOf(basketId));
    cart.vehicle = { make: textOf(make), model: textOf(model), color: textOf(color) };
    markChanged(database, cart);
    return answerCart(c, cart);
  })
  .put('/:cartId/handoffmode', async (c) => {
    const cart = requestedCart(c);
    const body = await readBody(c);
    const mode = modes.find((word) => word === body.mode);
    // The mode must be a known word and also be offered by this cart's restaurant. Both failures
    // give the same error.
    if (!mode || !offersHandoff(cart.store, mode)) {
      throw new ApiError('400.18', 'This restaurant does not offer this pickup or delivery option.');
    }
    cart.deliveryMode = mode;
    markChanged(c.var.brand.database, cart);
    return answerCart(c, cart, { id: cart.id, deliveryMode: mode });
  })
  .put('/:cartId/timewanted/asap', (c) => {
    const cart = requestedCart(c);
    const { database } = c.var.brand;
    // No desired time means as soon as possible. It must be cleared before the cart record is
    // built, since the answer contains the ready time from that record.
    cart.desiredTime = undefined;
    markChanged(database, cart);
    return success(c, timeFieldsOf(cartRecord(database, cart).readyTime));
  })
  .put('/:cartId/timewanted/schedule', async (c) => {
    const cart = requestedCart(c);
    const { database, clock } = c.var.brand;
    const { year, month, day, hour, minute } = await readBody(c);
    // Builds the form "20250108 12:00". The parts need their leading zeros, because the checks
    // below compare times as text.
    const wantedTime = `${[year, month, day].map(textOf).join('')} ${[hour, minute].map(textOf).join(':')}`;
    // The wanted time has no time zone and is meant in the restaurant's, so the present must be
    // converted to it too.
    const now = storeTime(cart.store, clock.now());
    // The format is checked first, because comparing a malformed text would give a meaningless
    // result.
    if (!isTime(wantedTime) || wantedTime < now) throw new ApiError('400.22', 'Please choose a time that lies ahead.');
    // Seven days are 10080 minutes: at "20250108 12:00" the last accepted time is "20250115 12:00"
    // itself.
    if (wantedTime > addMinutes(now, DAYS_AHEAD * 24 * 60)) {
      throw new ApiError('400.22', `Orders can be placed at most ${DAYS_AHEAD} days ahead.`);
    }
    if (!isOpenAt(cart.store, wantedTime)) throw new ApiError('400.27', 'The store is closed at that time.');
    cart.desiredTime = wantedTime;
    markChanged(database, cart);
    return success(c, timeFieldsOf(wantedTime));
  })
  .put('/:cartId/tip', async (c) => {
    const cart = requestedCart(c);
    const tip = Number((await readBody(c)).tipsAmount);
    // Written as a negated range so that NaN, the result of a missing or non-numeric tip, is
    // refused too. Both 0 and 500 are accepted.
    if (!(tip >= 0 && tip <= MAX_TIP)) throw new ApiError('400', 'This tip cannot be added.');
    // A tip of 0 passes even where no tips are taken, so a tip can always be removed.
    if (tip > 0 && !cart.store.takesTips) throw new ApiError('400', 'This restaurant takes no tips.');
    cart.tip = tip;
    markChanged(c.var.brand.database, cart);
    return answerCart(c, cart);
  })
  // the ordering platform has already created the order
  .post('/submit', async (c) => {
    const orderId = textOf((await readBody(c)).orderId);
    // Nothing is stored here, so repeating the call does no harm.
    if (!findOrder(c.var.brand.database, c.var.owner, orderId)) throw new ApiError('404', 'This order was not found.');
    return success(c);
  })
  .get('/history', (c) => {
    const { database } = c.var.brand;
    // The history belongs to an account, so the orders are found by the member's user id and not
    // by the device.
    const orders = ordersOf(database, memberOf(c).profile.user_id);
    return success(
      c,
      pageOf(orders, c.req.query()).map((order) => historyEntry(database, order)),
    );
  })
  .get('/recent/orders', (c) => {
    const { database, stores } = c.var.brand;
    const store = findStore(stores, c.req.query('locationId'));
    // Filters before paging, so that pages are filled with orders from this restaurant that
    // contain products.
    const recent = ordersOf(database, memberOf(c).profile.user_id)
      .filter(({ locationId, products }) => locationId === store?.vxltId && products.length > 0)
      .map(({ timePlaced, products }): RecentOrder => ({ orderDate: timePlaced, products }));
    return success(c, pageOf(recent, c.req.query()));
  })
  .get('/group/:orderId', (c) => success(c, requestedOrder(c)))
  .get('/:orderId', (c) => success(c, requestedOrder(c)));
