/*
 * Checks when two dishes count as the same, using cart lines that the gateway itself has built
 * from requests.
 */
import { setBrand } from '@/config/brand';
import { createGateway } from '../../gateway/gateway';
import { createTestClient } from '../../gateway/testClient';
import { isSameDish } from './favourites';

const PACK = 'pro-202';
const pork = { id: 'itf-20212', quantity: 1 };
const second = { id: 'itf-20211', quantity: 1 };
/**
 * Puts each list of choices into the taco at the same position; tacos without a list stay empty.
 */
const tacos = (...choices: object[][]) =>
  ['itf-2021', 'itf-2022', 'itf-2023'].map((id, index) => ({ id, quantity: 1, itemModifiers: choices[index] ?? [] }));

// Pork in another taco differs only in its parent ids, and a double portion only in its quantity,
// so both must be part of the comparison.
test.each<[string, boolean, object[], object[]]>([
  ['the same tacos', true, tacos([pork]), tacos([pork])],
  ['the same in another order', true, tacos([pork, second]), tacos([second, pork])],
  ['in another taco', false, tacos([pork]), tacos([], [pork])],
  ['without choices', false, tacos([pork]), []],
  ['more of it', false, tacos([pork]), tacos([{ ...pork, quantity: 2 }])],
])('%s: %s', async (_what, isSame, ...made) => {
  setBrand('doviks');
  const guest = createTestClient(createGateway({ now: '2025-01-08T18:00:00.000Z' }), 'device-1', 'doviks');
  const { cartId } = await guest.fill();
  for (const itemModifiers of made)
    await guest.call('POST', `cart/${cartId}/product`, { productId: PACK, quantity: 1, itemModifiers });
  const [one, other] = (await guest.fill()).products;
  // Equal dishes must also arrive as two separate lines, or there is nothing to compare.
  if (!one || !other) throw new Error('Two lines are needed');
  expect(isSameDish(one, other)).toBe(isSame);
});
