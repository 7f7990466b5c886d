import { Hono } from 'hono';
import type { HandoffMode } from '../../src/types/cart.ts';
import type { WantedTime } from '../../src/types/cartRequests.ts';
import type { RecentOrder } from '../../src/types/order.ts';
import { pageOf } from '../accounts/lists.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandService, memberOf } from '../caller.ts';
import { markChanged, ordersOf } from '../carts/cartBook.ts';
import { cartRecord } from '../carts/cartRecord.ts';
import { findCart, offersHandoff } from '../carts/carts.ts';
import { orderNow } from '../carts/orderStatus.ts';
import { findOrder, historyEntry } from '../carts/orders.ts';
import { findStore } from '../stores/stores.ts';
import { addMinutes, isOpenAt, isTime, storeTime } from '../stores/storeTime.ts';
import { answerCart, cartOf } from './cart.ts';

const DAYS_AHEAD = 7;
const MAX_TIP = 500;

const modes: HandoffMode[] = ['pickup', 'curbside', 'drivethru', 'dispatch'];

/** Splits "20250108 12:00" into the fields that the app stores. */
const partsOf = (time: string): WantedTime => ({
  day: time.slice(6, 8),
  month: time.slice(4, 6),
  hour: time.slice(9, 11),
  minute: time.slice(12, 14),
});

const detailOf = (c: BrandContext) => {
  const { book } = c.var.brand;
  const placed = findOrder(book, c.var.owner, c.req.param('orderId') ?? '');
  if (!placed) throw new ApiError('404', 'This order was not found.');
  return orderNow(book, placed);
};

export const orderService = new Hono<BrandService>()
  .put('/vehicle', async (c) => {
    const { make, model, color, basketId } = await readBody(c);
    const { book } = c.var.brand;
    const cart = findCart(book, c.var.owner, textOf(basketId));
    cart.vehicle = { make: textOf(make), model: textOf(model), color: textOf(color) };
    markChanged(book, cart);
    return answerCart(c, cart);
  })
  .put('/:cartId/handoffmode', async (c) => {
    const cart = cartOf(c);
    const body = await readBody(c);
    const mode = modes.find((word) => word === body.mode);
    if (!mode || !offersHandoff(cart.store, mode)) {
      throw new ApiError('400.18', 'This restaurant does not offer that way to get an order.');
    }
    cart.deliveryMode = mode;
    markChanged(c.var.brand.book, cart);
    return answerCart(c, cart, { id: cart.id, deliveryMode: mode });
  })
  .put('/:cartId/timewanted/asap', (c) => {
    const cart = cartOf(c);
    const { book } = c.var.brand;
    cart.desiredTime = undefined;
    markChanged(book, cart);
    return success(c, partsOf(cartRecord(book, cart).readyTime));
  })
  .put('/:cartId/timewanted/schedule', async (c) => {
    const cart = cartOf(c);
    const { book, clock } = c.var.brand;
    const { year, month, day, hour, minute } = await readBody(c);
    const wanted = `${[year, month, day].map(textOf).join('')} ${[hour, minute].map(textOf).join(':')}`;
    const now = storeTime(cart.store, clock.now());
    if (!isTime(wanted) || wanted < now) throw new ApiError('400.22', 'Please choose a time that lies ahead.');
    if (wanted > addMinutes(now, DAYS_AHEAD * 24 * 60)) {
      throw new ApiError('400.22', `Orders can be placed at most ${DAYS_AHEAD} days ahead.`);
    }
    if (!isOpenAt(cart.store, wanted)) throw new ApiError('400.27', 'The store is closed at that time.');
    cart.desiredTime = wanted;
    markChanged(book, cart);
    return success(c, partsOf(wanted));
  })
  .put('/:cartId/tip', async (c) => {
    const cart = cartOf(c);
    const tip = Number((await readBody(c)).tipsAmount);
    if (!(tip >= 0 && tip <= MAX_TIP)) throw new ApiError('400', 'This tip cannot be added.');
    if (tip > 0 && !cart.store.takesTips) throw new ApiError('400', 'This restaurant takes no tips.');
    cart.tip = tip;
    markChanged(c.var.brand.book, cart);
    return answerCart(c, cart);
  })
  // the ordering platform has already created the order
  .post('/submit', async (c) => {
    const orderId = textOf((await readBody(c)).orderId);
    if (!findOrder(c.var.brand.book, c.var.owner, orderId)) throw new ApiError('404', 'This order was not found.');
    return success(c);
  })
  .get('/history', (c) => {
    const { book } = c.var.brand;
    const orders = ordersOf(book, memberOf(c).profile.user_id);
    return success(
      c,
      pageOf(orders, c.req.query()).map((order) => historyEntry(book, order)),
    );
  })
  .get('/recent/orders', (c) => {
    const { book, stores } = c.var.brand;
    const store = findStore(stores, c.req.query('locationId'));
    const recent = ordersOf(book, memberOf(c).profile.user_id)
      .filter(({ locationId, products }) => locationId === store?.vxltId && products.length > 0)
      .map(({ timePlaced, products }): RecentOrder => ({ orderDate: timePlaced, products }));
    return success(c, pageOf(recent, c.req.query()));
  })
  .get('/group/:orderId', (c) => success(c, detailOf(c)))
  .get('/:orderId', (c) => success(c, detailOf(c)));
