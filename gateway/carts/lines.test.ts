import { createGateway } from '../gateway';
import { createTestClient } from '../testClient';

const open = async (brand: 'pomelin' | 'doviks') => {
  const guest = createTestClient(createGateway({ now: '2025-01-08T18:00:00.000Z' }), 'device-1', brand);
  const { cartId } = await guest.fill();
  return (productId: string, itemModifiers: object[] = [], quantity = 1) =>
    guest.call('POST', `cart/${cartId}/product`, { productId, quantity, itemModifiers });
};

test('a choice of a taco names the chain of its own taco, though the tacos share their choices', async () => {
  const add = await open('doviks');
  const chicken = { id: 'itf-20211', quantity: 1 };
  const { data } = await add('pro-202', [{ id: 'itf-2022', quantity: 1, itemModifiers: [chicken] }]);
  const line = data.products[0];
  expect(line?.itemModifiers.map(({ choiceId }) => choiceId)).toEqual(['itf-2022', 'itf-20211']);
  expect(line?.selections.map(({ itemModifier }) => [itemModifier.parentItf, itemModifier.pathNode])).toEqual([
    ['itf-2022', { path: 'pro-202,itg-2022', level: 3 }],
    ['itf-2022,itf-20211', { path: 'pro-202,itg-2022,itf-2022,itg-20211', level: 5 }],
  ]);
  expect(line?.totalcost).toBe(9.5 + Number(line?.selections[1]?.itemModifier.cost));
});

test('a size is taken where none was chosen', async () => {
  const add = await open('pomelin');
  expect((await add('pro-101')).data.products[0]).toMatchObject({
    totalcost: 5.99,
    itemModifiers: [{ name: 'Medium' }],
  });
});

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
])('%s with %j, %d times, is refused with %s', async (productId, choices, quantity, code) => {
  const add = await open('pomelin');
  expect(await add(productId, choices, quantity)).toMatchObject({ code });
});
