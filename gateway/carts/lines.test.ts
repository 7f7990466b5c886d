/*
 * Checks through gateway requests how a product and its choices become a cart line. Each case
 * opens a cart on a new gateway with a fixed clock, adds one product, and looks at the line or the
 * error code that comes back.
 */
import { createGateway } from '../gateway';
import { createTestClient } from '../testClient';

/** Opens a cart and returns a function that adds products to it. */
const createLineAdder = async (brand: 'pomelin' | 'doviks') => {
  const guest = createTestClient(createGateway({ now: '2025-01-08T18:00:00.000Z' }), 'device-1', brand);
  const { cartId } = await guest.fill();
  return (productId: string, itemModifiers: object[] = [], quantity = 1) =>
    guest.call('POST', `cart/${cartId}/product`, { productId, quantity, itemModifiers });
};

test('gives a choice the path of its own taco, though the tacos of a pack share their choices', async () => {
  const add = await createLineAdder('doviks');
  const chicken = { id: 'itf-20211', quantity: 1 };
  const { data } = await add('pro-202', [{ id: 'itf-2022', quantity: 1, itemModifiers: [chicken] }]);
  const line = data.products[0];
  expect(line?.itemModifiers.map(({ choiceId }) => choiceId)).toEqual(['itf-2022', 'itf-20211']);
  // A nested choice's path is its parent's path, then the parent's id and its own group, which is
  // two levels deeper: 3 + 2 = 5.
  expect(line?.selections.map(({ itemModifier }) => [itemModifier.parentItf, itemModifier.pathNode])).toEqual([
    ['itf-2022', { path: 'pro-202,itg-2022', level: 3 }],
    ['itf-2022,itf-20211', { path: 'pro-202,itg-2022,itf-2022,itg-20211', level: 5 }],
  ]);
  expect(line?.totalcost).toBe(9.5 + Number(line?.selections[1]?.itemModifier.cost));
});

test('adds the default size if the guest chose none', async () => {
  const add = await createLineAdder('pomelin');
  // The request has no choices, so `withDefaults` has to put the size in.
  expect((await add('pro-101')).data.products[0]).toMatchObject({
    totalcost: 5.99,
    itemModifiers: [{ name: 'Medium' }],
  });
});

// A nested choice must belong to one of its parent's groups, which the second row tests.
// Quantities must be whole and at least 1, so both 0 and 1.5 fail.
test.each([
  ['pro-121', [{ id: 'itf-1', quantity: 1 }], 1, '400.14'],
  ['pro-101', [{ id: 'itf-1012', quantity: 1, itemModifiers: [{ id: 'itf-1011', quantity: 1 }] }], 1, '400.14'],
  ['pro-197', [], 1, '400.14'],
  ['pro-121', [], 0, '400.16'],
  ['pro-121', [], 1.5, '400.16'],
  ['pro-104', [], 1, '400.20'],
  ['pro-198', [], 1, '400.20'],
  ['unknown', [], 1, '400.20'],
  ['pro-199', [], 1, '500'],
])('rejects %s with the choices %j and the quantity %d: %s', async (productId, choices, quantity, code) => {
  const add = await createLineAdder('pomelin');
  expect(await add(productId, choices, quantity)).toMatchObject({ code });
});
