/*
 * Runs one table of cases against the cart validation. Each case gets its own gateway, signs a
 * member in, fills a cart, applies what the row asks for, and compares the code and first message
 * of the answer. Some rows differ only in a product or a time, which shows that the order of the
 * checks or the weekday decides.
 */
import { createGateway } from '../gateway';
import type { Store } from '../stores/stores';
import { createTestClient } from '../testClient';

/**
 * Fields left out keep the defaults: one pro-221, an unchanged store, and a Wednesday evening in
 * UTC.
 */
interface Case {
  code: string;
  message: string;
  products?: string[];
  store?: Partial<Store>;
  quantity?: number;
  deliver?: true;
  reward?: string;
  now?: string;
  /** The code of a second validation. */
  next?: string;
}

/**
 * Some rows meet two faults to fix which is reported first. Sold out (211) wins over not offered
 * (224) when pro-292 joins pro-293, and a missing choice (251) wins over a changed recipe (252).
 * Reward 5104 fails on the default Wednesday and passes on Monday, 6 January.
 */
const cases: Case[] = [
  { code: '400.26', message: 'Store is closed', store: { closed: true, temporarilyClosed: true } },
  {
    code: '400.26',
    message: "Sorry, we're unable to contact Pomelin. Please try again later.",
    store: { unreachable: true },
  },
  { code: '400.28', message: 'Store is temporarily closed', store: { isAvailable: false } },
  { code: '218', message: 'The restaurant is not available right now.', store: { onlineAvailable: false } },
  { code: '400.27', message: 'The store is closed at that time.', now: '2025-01-09T05:50:00.000Z' },
  { code: '211', message: 'Sold Out Later is sold out.', products: ['pro-293', 'pro-292'] },
  { code: '224', message: 'Off The Menu is not offered at this time.', products: ['pro-293'] },
  { code: '251', message: 'Smoke Road Bowl needs a choice.', products: ['pro-294', 'pro-211'] },
  { code: '252', message: 'Changed Recipe has changed.', products: ['pro-294'], next: '200' },
  { code: '1001', message: 'Only 1 left.', products: ['pro-291'], quantity: 2 },
  { code: '400.12', message: 'A substitution is not available.', products: ['pro-295'], next: '400.12' },
  {
    code: '400.13',
    message: 'Only orders above $10.00 can be delivered. Your order was not placed and you will not be billed.',
    deliver: true,
  },
  { code: '400.12', message: 'The reward item is not in the cart.', products: ['pro-222'], reward: '5105' },
  { code: '400.45', message: 'Your selected reward is not valid for this order.', reward: '5104' },
  { code: '400.45', message: 'Your selected reward is not valid for this order.', reward: '5101' },
  { code: '200', message: '', reward: '5104', now: '2025-01-06T18:00:00.000Z' },
];

test.each(cases)('$code $message', async ({ code, message, products = ['pro-221'], ...given }) => {
  const gateway = createGateway({ now: given.now ?? '2025-01-08T18:00:00.000Z' });
  const member = createTestClient(gateway, 'device-1', 'doviks');
  await member.signIn();
  const { cartId, products: lines } = await member.fill(...products);
  // Only the first line changes, so a row with a quantity should name a single product.
  if (given.quantity) {
    const change = { productId: products[0], quantity: given.quantity, itemModifiers: [], options: '' };
    await member.call('PUT', `cart/${cartId}/product/${lines[0]?.id}`, change);
  }
  if (given.deliver) await member.call('PUT', `order/${cartId}/handoffmode`, { mode: 'dispatch' });
  if (given.reward) {
    const { data } = await member.call('PUT', `cart/${cartId}/reward`, { code: given.reward });
    // only an offer that is accepted lowers the price
    expect(data.discount).toBe(code === '200' ? '2.50' : '0.00');
  }
  // Comes after the cart is filled, so the store changes between ordering and validation. The id
  // 20001 is the first store of doviks.
  if (given.store) gateway.control.store({ locationId: '20001', set: given.store });

  const validate = () => member.call('POST', `cart/${cartId}/validate?checkupsell=true`, {});
  const answer = await validate();
  // A valid cart has no errors, which the fallback turns into the empty message of the last row.
  expect([answer.code, answer.errors?.[0]?.message ?? '']).toEqual([code, message]);
  // A changed recipe passes the second time because it is reported once; a substitution fails
  // again.
  if (given.next) expect((await validate()).code).toBe(given.next);
});
