/*
 * Takes orders and payments for carts of both brands, whose databases it searches by cart id.
 * Signed calls are verified first, then `submit` checks the cart, the caller and the payments
 * before it stores the order, takes the money and settles the member's offers. This order matters:
 * whatever can refuse an order has to run before the first change. Refusals are thrown as
 * `PlatformError`, which the error handler turns into an answer with status 400 and a number.
 */
import { createHash, createHmac } from 'node:crypto';
import { type Context, Hono } from 'hono';
import type { OrderDetail } from '../../src/types/order.ts';
import type { PlacedOrder } from '../../src/types/payment.ts';
import type { Account } from '../accounts/accounts.ts';
import { earnPoints, spendBanked, spendPoints } from '../accounts/offers.ts';
import { findSignIn } from '../accounts/tokens.ts';
import { type Body, listOf, readBody, recordOf, textOf } from '../body.ts';
import { belongsTo, type CartDatabase, cartError, type StoredCart } from '../carts/cartDatabase.ts';
import { cartRecord } from '../carts/cartRecord.ts';
import { toCents } from '../carts/cents.ts';
import { balanceOf, needsPin } from '../carts/giftCards.ts';
import { createOrder } from '../carts/orders.ts';
import { preparePayment } from '../carts/payments.ts';
import { PlatformError } from '../carts/platformError.ts';
import { endCoupon } from '../carts/promoCodes.ts';
import type { CurrentState } from '../state.ts';
import { storeTime } from '../stores/storeTime.ts';

const CLIENT_ID = 'dev-client';
const SECRET = 'dev-secret';

/** The ordering platform, which takes the orders and payments of both brands. */
export const oloService = (current: CurrentState) => {
  // The path does not tell the brand, so the database that has the cart decides it. An id that
  // neither brand knows is refused here, before `submit` runs.
  const findDatabase = (cartId: string): CartDatabase => {
    const { pomelin, doviks } = current.state.brands;
    const database = [pomelin.database, doviks.database].find(({ carts }) => carts.has(cartId));
    if (!database) throw new PlatformError(102);
    return database;
  };
  const platform = new Hono()
    .use(async (c, next) => {
      // a browser cannot set the `Date` header, so only phones sign their calls
      if (c.req.header('Date') && c.req.header('Authorization') !== (await signatureOf(c)))
        throw new PlatformError(101);
      await next();
    })
    .post('/baskets/:cartId/submit', async (c) => {
      const { cartId } = c.req.param();
      return c.json(submit(findDatabase(cartId), cartId, c.req.header('X-Device-Id') ?? '', await readBody(c)));
    })
    .post('/baskets/:cartId/submit/multiplepayments', async (c) => {
      const { cartId } = c.req.param();
      const body = await readBody(c);
      // Passing this list, even an empty one, makes `submit` expect amounts that add up to the
      // total.
      const accounts = listOf(body.billingaccounts).map(recordOf);
      return c.json(submit(findDatabase(cartId), cartId, c.req.header('X-Device-Id') ?? '', body, accounts));
    })
    .post('/billingschemes/:schemeId/binvalidation', async (c) =>
      c.json({ ispinrequired: needsPin(textOf((await readBody(c)).cardnumber)) }),
    )
    .post('/baskets/:cartId/billingschemes/:schemeId/retrievebalance', async (c) => {
      const { cardnumber, pin } = await readBody(c);
      return c.json(balanceOf(findDatabase(c.req.param('cartId')), textOf(cardnumber), textOf(pin)));
    })
    .onError((error, c) => {
      // Other errors are passed on, so that a programming mistake does not look like a refused
      // order.
      if (!(error instanceof PlatformError)) throw error;
      return c.json({ code: '400', message: error.message, num: error.num }, 400);
    });
  return new Hono().route('/olo/v1.1', platform);
};

/** The `Authorization` header that this request must have. */
const signatureOf = async (c: Context) => {
  const { pathname, search } = new URL(c.req.url);
  const { method } = c.req;
  // The order of these lines is part of the signature, and so is the query string. The content
  // type is an empty line for methods other than POST. Reading the body here does not use it up,
  // because Hono keeps it for the handlers.
  const signed = [
    CLIENT_ID,
    method,
    method === 'POST' ? 'application/json' : '',
    createHash('sha256')
      .update(await c.req.text())
      .digest('base64'),
    pathname + search,
    c.req.header('Date'),
  ];
  return `OloSignature ${CLIENT_ID}:${createHmac('sha256', SECRET).update(signed.join('\n')).digest('base64')}`;
};

/** Places an order for a cart. `accounts` are several payments with amounts; without them `body` is the payment. */
const submit = (
  database: CartDatabase,
  cartId: string,
  deviceId: string,
  body: Body,
  accounts?: Body[],
): PlacedOrder => {
  const cart = database.carts.get(cartId);
  // Comes before the other checks, so a repeated submit is always told that the cart is already
  // ordered.
  if (cart?.end === 'ordered') throw new PlatformError(103);
  // An unknown token is refused only if the body claims to be from a user. Otherwise the order
  // goes on as a guest's, identified by the device.
  const member = findSignIn(database.accounts, 'platformToken', textOf(body.authtoken))?.account;
  if (body.usertype === 'user' && !member) throw new PlatformError(104);
  const caller = { userId: member?.profile.user_id, deviceId };
  // A missing cart, a cart error, an empty cart and another caller's cart share one refusal, so
  // the answer does not tell them apart.
  const canOrder = cart && !cartError(database, cartId) && cart.lines.length > 0 && belongsTo(cart.owner, caller);
  if (!canOrder) throw new PlatformError(102);
  // Times such as "20250108 12:00" sort correctly as text, and both are in the restaurant's local
  // time. The time was valid when it was chosen but may have passed since. Carts without a desired
  // time skip this check.
  if (cart.desiredTime && cart.desiredTime < storeTime(cart.store, database.clock.now())) throw new PlatformError(105);

  // The total comes from the cart, never from the request. A single payment gets it as its amount:
  // 2500 cents become 25 and are turned back into 2500 below, so the sum always fits.
  const total = toCents(cartRecord(database, cart).total);
  const payments = preparePayments(database, member, total, accounts ?? [{ ...body, amount: total / 100 }]);
  const receivingUser = {
    firstName: textOf(body.firstname),
    lastName: textOf(body.lastname),
    emailAddress: textOf(body.emailaddress),
    contactNumber: textOf(body.contactnumber).replace(/\D/g, ''),
  };
  // Keeps the `settle` functions out of the stored order.
  const paymentsOnOrder = payments.map(({ description, amount }) => ({ description, amount }));
  // The order gets the current caller as its owner through a copy, which leaves the owner of the
  // cart itself unchanged.
  const placed = createOrder(database, { ...cart, owner: caller }, receivingUser, paymentsOnOrder);
  database.orders.push(placed);
  cart.end = 'ordered';
  if (cart.group) cart.group.status = 'COMPLETED';
  // Runs only after every payment was accepted, so a refused second card cannot leave the first
  // one charged.
  for (const { settle } of payments) settle();
  const { order } = placed;
  // Needs the finished order, whose discount and points say how much to take and to add.
  if (member) settleOffers(database, member, cart, order);
  return {
    id: order.orderId,
    oloid: order.externalId,
    timemode: order.timeMode,
    deliverymode: order.deliveryMode,
    subtotal: order.subTotal,
    discount: order.discount,
    tip: order.tip,
    total: order.total,
  };
};

/** Checks the payments of an order, which together must cover its total. Takes no money yet. */
const preparePayments = (database: CartDatabase, member: Account | undefined, total: number, accounts: Body[]) => {
  // Whole cents avoid the rounding errors of decimal sums: 15 and 10 become 1500 and 1000, which
  // cover a total of 2500.
  const parts = accounts.map((account) => ({ account, cents: toCents(Number(account.amount)) }));
  const sum = parts.reduce((sum, { cents }) => sum + cents, 0);
  // The sum must match exactly, neither less nor more. Negative parts are refused separately,
  // since 30 and -5 would also add up to 25.
  if (sum !== total || parts.some(({ cents }) => cents < 0)) throw new PlatformError(106);
  return parts.map(({ account, cents }) => ({
    ...preparePayment({ database, member, cents }, account),
    amount: cents / 100,
  }));
};

/** Takes what the member used for the order, such as points or a promo code, and adds the points that it earned. */
const settleOffers = (database: CartDatabase, member: Account, { offer }: StoredCart, order: OrderDetail) => {
  // The banked reward is reduced by the discount that this order really got.
  if (offer?.reward.reference === 'banked') spendBanked(member, order.discount);
  if (member.coupon?.code === offer?.reward.externalreference) endCoupon(database, member);
  spendPoints(member, order.pointsSpent);
  earnPoints(member, order.earnedPoints);
};
