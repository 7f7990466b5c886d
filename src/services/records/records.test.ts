/*
 * Checks the readers through the services' own calls, so that each answer takes its usual way from
 * `fetch` to the caller. `start` signs a member in and provides the ids that `requests` need. The
 * main test shortens each answer to a model, spoils one field at a time, sends the result through
 * a mocked `fetch` and compares what comes back by structure. The other tests cover unknown
 * fields, flags sent as texts, other ways of writing a value, the order of dishes, and lists in
 * which nothing can be read.
 */
import { type FieldPath, faults, fieldPathsOf, spoil } from '@/testing/spoil';
import { startMemberApp } from '@/testing/startMember';
import { startTestApp } from '@/testing/testApp';
import type { SuggestionsRequest } from '@/types/userEvents';
import { cartAPI, cartListAPI } from '../cart';
import { qelHomePageAPI } from '../content';
import { groupOrderAPI } from '../groupOrder';
import { locationAllAPI } from '../location';
import { qelMenuAPI } from '../menu';
import { orderInfoAPI } from '../order';
import { walletAPI } from '../payment';
import { qelLoyaltyAPI, rewardsInfo } from '../rewards';
import { addressAPI, userAPI, vehicalInfo } from '../user';

const CENTRAL = '20001';
const TRIO = {
  locationId: CENTRAL,
  productId: 'pro-202',
  quantity: 1,
  itemModifiers: [{ id: 'itf-2021', quantity: 1 }],
};
const GROUP = { locationId: CENTRAL, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
const SUGGESTIONS_REQUEST = {
  locationId: CENTRAL,
  deviceType: 'ios',
  recommendationType: 'pdpPage',
  cart: [],
} satisfies SuggestionsRequest;

/**
 * Both ids come from `start`, and a request takes the one it needs, if any.
 */
type SendRequest = (cartId: string, orderId: string) => Promise<{ data?: unknown } | undefined>;
/** Each request, with the fields that its answer needs. */
const requests: [name: string, send: SendRequest, needed: string][] = [
  ['restaurants', () => locationAllAPI.getAllStoreLocation(), ''],
  ['menu', () => qelMenuAPI.getMenuCategories(CENTRAL), 'categories products'],
  [
    'dish',
    () => qelMenuAPI.getMenuCategoryProducts(CENTRAL, TRIO.productId),
    'product product.id product.name itemModifierGroups itemModifiers',
  ],
  ['dishes found', () => qelMenuAPI.getMenuSearchResults('taco', CENTRAL), ''],
  ['suggestions', () => userAPI.getSuggestedCell(SUGGESTIONS_REQUEST), ''],
  ['promotion', () => qelHomePageAPI.getMenuModules(), 'modules modules.* modules.*.ui'],
  ['home page', () => qelHomePageAPI.getHomePageTemplate(CENTRAL), 'modules'],
  ['how the rewards work', () => qelHomePageAPI.getHowItWorks(), ''],
  [
    'cart',
    (cartId) => cartAPI.addProduct(cartId, TRIO),
    'cartId locationId products products.* subTotal total tip deliverymode timemode',
  ],
  ['ways to pay', (cartId) => cartListAPI.getAvailableBillingSchemes(cartId, CENTRAL), 'schemes'],
  ['offers', (cartId) => qelLoyaltyAPI.getAvailableLoyalty(cartId), ''],
  [
    'group order',
    () => groupOrderAPI.createGroupOrder(GROUP),
    'cartId locationId products subTotal total tip deliverymode timemode groupOrderId participants participants.* participants.*.id participants.*.cartItems',
  ],
  ['orders', () => orderInfoAPI.getOrderHistory(10, 0), ''],
  ['order', (_, orderId) => orderInfoAPI.getOrderHistoryById(orderId), 'orderId'],
  ['last dishes', () => orderInfoAPI.getRecentProducts(10, 0, CENTRAL), ''],
  ['deals', () => qelLoyaltyAPI.getLoyalty('deals', 0, 10), ''],
  ['points', () => rewardsInfo.getRewardsInfo(), 'points points.available'],
  ['cards', () => walletAPI.getCards(10, 0), ''],
  ['addresses', () => addressAPI.getSavedAddress(), ''],
  ['vehicles', () => vehicalInfo.getVehicle(), '* *.id'],
];

/**
 * Lists count as records here, because the helpers below walk through them by index.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Fields that a record may lack. */
const optional =
  /^(desiredTime|deliveryAddress|isavailable|parentItf|icon|expiry|heading|celebration|subTitle|secondCTA)$/;

/** Whether two values have the same structure. The length of lists does not matter. */
const isLike = (value: unknown, model: unknown): boolean => {
  // A null in the model does not tell which type belongs there, so any value will do.
  if (model === null) return true;
  // Plain values are compared by type alone: '' is like 'Lunch', but 0 is not.
  if (!isRecord(model) || !isRecord(value)) return typeof value === typeof model;
  const entries = Object.entries(model);
  // Names such as `pro-202` are ids and not fields, so a record with such names is compared as a
  // list is.
  if (Array.isArray(model) || entries.some(([name]) => /-\d/.test(name))) {
    // Each entry must be like at least one entry of the model. An empty list passes, since entries
    // that cannot be read may be left out.
    const models = Object.values(model);
    return (
      Array.isArray(value) === Array.isArray(model) &&
      Object.values(value).every((entry) => models.some((one) => isLike(entry, one)))
    );
  }
  // Goes by the model's fields, so an additional field in the value is not noticed here.
  return entries.every(
    ([name, part]) => isLike(value[name], part) || (value[name] === undefined && optional.test(name)),
  );
};

/** Shortens each list to two entries, which is enough for the test, and leaves out fields without a value. */
const shortened = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.slice(0, 2).map(shortened);
  if (!isRecord(value)) return value;
  const entries = Object.entries(value).filter(([, part]) => part !== undefined);
  // A map by ids is shortened like a list: with the keys `pro-202`, `pro-221` and `pro-222`, the
  // first two stay.
  const some = entries.some(([name]) => /-\d/.test(name)) ? entries.slice(0, 2) : entries;
  return Object.fromEntries(some.map(([name, part]) => [name, shortened(part)]));
};

/** The path of the field in the first entry of each list. */
const pathInFirstEntries = ([name, ...rest]: FieldPath, value: unknown): FieldPath => {
  // The path ends early where the value has no fields to go into.
  if (name === undefined || !isRecord(value)) return [];
  // In a list with entries, `products.*.id` becomes `products.0.id`; in a map, `*` becomes its
  // first id. If there is no entry, the key is ''.
  const key = name === '*' ? (Object.keys(value)[0] ?? '') : name;
  return [key, ...pathInFirstEntries(rest, value[key])];
};

/** Starts the app of a member with a cart and a past order. */
const start = async (options?: Parameters<typeof startMemberApp>[0]) => {
  const { signIn } = await startMemberApp(options);
  await signIn();
  const { data: cart } = (await cartAPI.getOrCreateCart({ locationId: CENTRAL })) ?? {};
  const [past] = (await orderInfoAPI.getOrderHistory(1, 0))?.data ?? [];
  return { cartId: cart?.cartId ?? '', orderId: past?.orderId ?? '' };
};

test('only the fields that the app knows are kept', async () => {
  const { cartId, orderId } = await start({ hasFullAnswers: true });
  for (const [name, send] of requests) {
    // Without data, `JSON.stringify` returns undefined and the next line throws, so a request that
    // brings nothing fails as well.
    const text = JSON.stringify((await send(cartId, orderId))?.data);
    // The name is part of the comparison so that a failure tells which request it was.
    expect([name, text.includes('"status":"active ')]).toEqual([name, false]);
  }
});

test.each(requests)('%s: a spoiled field costs no more than its record', async (_, send, needed) => {
  const { cartId, orderId } = await start();
  // The model is made from data that has been read, so it has just the fields that the app keeps,
  // and each of them can be spoiled in turn.
  const model = shortened((await send(cartId, orderId))?.data);
  // Without an implementation of its own, the spy passes requests on until an answer is queued
  // below.
  const network = jest.spyOn(globalThis, 'fetch');

  // A set, because several faults can cost the answer at the same path.
  const lost = new Set<string>();
  const wrong: string[] = [];
  for (const field of fieldPathsOf(model)) {
    for (const fault of faults) {
      // `spoil` changes the data in place, so each fault needs a fresh copy.
      const data = structuredClone(model);
      // Only the first entry is spoiled. In a list of two the other entry keeps the list readable,
      // but a single entry takes the list with it, which is why paths such as `products.*` can be
      // among the needed ones.
      spoil(data, pathInFirstEntries(field, data), fault);
      // The body of a response can be read once, so each request gets a new one.
      network.mockResolvedValueOnce(new Response(JSON.stringify({ code: '200', message: 'OK', data })));
      const read = (await send(cartId, orderId))?.data;
      // `read` gives an answer without `data` when the record as a whole cannot be read.
      if (read === undefined) lost.add(field.join('.'));
      else if (!isLike(read, model)) wrong.push(`${field.join('.')} ${fault}`);
    }
  }
  expect(wrong).toEqual([]);
  // The paths are compared as one text, so `needed` must name them in the order in which they were
  // lost.
  expect([...lost].join(' ')).toBe(needed);
});

test.each([
  ['isAvailable', true],
  ['isavailable', true],
  ['isAvailable', false],
  ['isavailable', false],
])('the text of %s: "%s" in a cart is read as a flag', async (name, isAvailable) => {
  startTestApp();
  const { data: cart } = (await cartAPI.getOrCreateCart({ locationId: CENTRAL })) ?? {};
  const answer = JSON.stringify(await cartAPI.addProduct(cart?.cartId ?? '', TRIO));
  // Turns each true flag into a text under the given name: `"isAvailable":true` can become
  // `"isavailable":"false"`.
  const written = answer.replace(/"is[Aa]vailable":true/g, `"${name}":"${isAvailable}"`);
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(written));
  // This call receives the rewritten answer of `addProduct` in place of one of its own.
  const [line] = (await cartAPI.getOrCreateCart({ locationId: CENTRAL }))?.data?.products ?? [];
  // The result keeps the spelling that each record declares, `isAvailable` for the dish and
  // `isavailable` for its modifier, whichever one was sent.
  expect(line).toMatchObject({ isAvailable, selections: [{ itemModifier: { isavailable: isAvailable } }] });
});

test('reads what some services write in another way', async () => {
  const { signIn } = await startMemberApp();
  await signIn();
  /** Sends a request, and again with this change in the answer's text. Returns the data of both. */
  const sendTwice = async (send: () => Promise<{ data?: unknown } | undefined>, usual: RegExp, other: string) => {
    const answer = await send();
    // A change whose pattern matches nothing leaves the text as it is, and both answers are then
    // the same.
    const text = JSON.stringify(answer).replace(usual, other);
    jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(text));
    return [answer?.data, (await send())?.data];
  };
  // "24:00:00" first loses its seconds and then becomes "00:00", the same as the start.
  const [, stores] = await sendTwice(() => locationAllAPI.getAllStoreLocation(), /"end":"[^"]*"/g, '"end":"24:00:00"');
  expect(stores).toMatchObject({
    0: { workingHours: { monday: { openIntervals: [{ start: '00:00', end: '00:00' }] } } },
  });
  // `loyaltyLists` gives a reward without points the default 0, whereas the plain `reward` table
  // would lose it.
  const [, rewards] = await sendTwice(() => qelLoyaltyAPI.getLoyalty('rewards', 0, 1), /"points":\d+,/g, '');
  expect(rewards).toMatchObject([{ name: 'Free side', points: 0 }]);

  // a paragraph with an empty value, and a text that calls itself a paragraph
  for (const [usual, other] of [
    [/"nodeType":"paragraph"/g, '$&,"value":null'],
    [/"nodeType":"text"/g, '"nodeType":"paragraph"'],
  ] as const) {
    // In the first change `$&` repeats the match, so the empty value is added after the node type.
    const [texts, sameTexts] = await sendTwice(() => qelHomePageAPI.getHowItWorks(), usual, other);
    expect(sameTexts).toStrictEqual(texts);
  }

  // a cart that belongs to no group, after a deletion whose answer has a status
  const { data: cart } = (await cartAPI.getOrCreateCart({ locationId: CENTRAL })) ?? {};
  const [before, after] = await sendTwice(
    () => cartAPI.removePromoCode(cart?.cartId ?? '', CENTRAL),
    /"data":{/,
    '"status":"done","data":{"groupOrderId":"",',
  );
  // `toStrictEqual` also notices a field that is present but undefined, so the empty group id must
  // leave no trace.
  expect(after).toStrictEqual(before);
});

test('the dishes of a cart keep their places, though no answer lists them in the order of the one before', async () => {
  startTestApp();
  const { groupOrderId = '', groupBasketId = '' } = (await groupOrderAPI.createGroupOrder(GROUP))?.data ?? {};
  // These are not in the order of their ids, so sorting by id would not pass.
  const dishes = ['pro-222', 'pro-231', 'pro-221'];
  // The dishes are added one after another, because this order is the one expected below.
  for (const productId of dishes) await cartAPI.addProduct(groupBasketId, { ...TRIO, productId, itemModifiers: [] });
  const reads = [await groupOrderAPI.getGroupOrder(groupOrderId), await groupOrderAPI.getGroupOrder(groupOrderId)];
  // Makes four lists: the products and the first participant's dishes, from each of the two reads.
  const lists = reads.flatMap((answer) => [answer?.data?.products, answer?.data?.participants[0]?.cartItems]);
  for (const lines of lists) expect(lines?.map(({ productId }) => productId)).toEqual(dishes);
});

test('a list without readable entries does not count as empty', async () => {
  startTestApp();
  const answer = await locationAllAPI.getAllStoreLocation();
  // Without its id no restaurant can be read, so `list` has entries but nothing to return.
  spoil(answer, ['data', '*', 'vxltId'], 'gone');
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(JSON.stringify(answer)));
  // An empty list would still be `data`, and would look like a service without restaurants.
  expect(await locationAllAPI.getAllStoreLocation()).not.toHaveProperty('data');
});
