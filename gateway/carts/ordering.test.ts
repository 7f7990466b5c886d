/*
 * Runs whole orders through the gateway as a guest, a member or a group would, from filling a cart
 * to paying and reading the order. Each test creates its own gateway with `atNoon`, so carts,
 * points and the clock start afresh. Clients made from the same gateway share its data and differ
 * by device and sign-in, which is how the tests check who may see or change what. Steps within a
 * test build on each other, so their order matters. Where time or an order's status has to change,
 * the test sets it through `gateway.control`.
 */
import type { OrderDetail } from '@/types/order';
import type { AppliedCurrency, Balance } from '@/types/rewards';
import { createGateway } from '../gateway';
import { createTestClient } from '../testClient';

/** Noon on a Wednesday at most restaurants. */
const atNoon = () => createGateway({ now: '2025-01-08T18:00:00.000Z' });

test('calculates a guest’s cart, takes the order once, and shows it only to that device', async () => {
  const gateway = atNoon();
  const guest = createTestClient(gateway);
  const { cartId, ...cart } = await guest.fill('pro-101', 'pro-101');
  // Two products at 5.99 make 11.98, and with 0.99 tax and a 0.36 fee the total is 13.33.
  expect(cart).toMatchObject({ subTotal: 11.98, taxes: [{ tax: 0.99 }], fees: [{ amount: 0.36 }], total: 13.33 });
  expect(await guest.call('POST', `cart/${cartId}/validate`, {})).toMatchObject({ code: '200', errors: [] });

  const placed = await guest.pay(cartId);
  expect(placed).toMatchObject({ subtotal: 11.98, total: 13.33, timemode: 'asap', deliverymode: 'pickup' });
  const order = (device = guest) => device.call<OrderDetail>('GET', `order/${placed.id}`);
  // The order was placed at 12:00 on the restaurant's clock, and `ready` is 15 minutes later.
  expect((await order()).data).toMatchObject({
    status: 'Scheduled',
    ready: '20250108 12:15',
    externalId: placed.oloid,
    earnedPoints: 110,
    receivingUser: { contactNumber: '5550100009' },
    payments: [{ description: 'Visa ending in 1111', amount: 13.33 }],
  });
  // A foreign device gets the same kind of answer as for an order that does not exist.
  expect(await order(createTestClient(gateway, 'another'))).toMatchObject({ code: '404' });

  // Once paid, the cart stays known but closed: paying, tipping and validating each fail with a
  // code of their own, while `fill` opens a new, empty cart.
  expect(await guest.pay(cartId)).toMatchObject({ num: 103, message: 'This order has already been placed.' });
  expect(await guest.call('PUT', `order/${cartId}/tip`, { tipsAmount: 1 })).toMatchObject({ code: '410' });
  expect(await guest.call('POST', `cart/${cartId}/validate`, {})).toMatchObject({ code: '410.2' });
  expect((await guest.fill()).products).toEqual([]);
});

test('merges the guest’s cart with the member’s cart at sign-in', async () => {
  const gateway = atNoon();
  const otherDevice = createTestClient(gateway, 'device-2');
  await otherDevice.signIn();
  const oldCart = await otherDevice.fill('pro-122');
  const person = createTestClient(gateway);
  const { cartId } = await person.fill('pro-121');
  // Before the sign-in, the cart belongs to the guest's device alone, so even the member's other
  // device cannot change it.
  expect(await otherDevice.call('DELETE', `cart/${cartId}/redeemable`)).toMatchObject({ code: '400.12' });

  await person.signIn();
  const { data: cart } = await otherDevice.call('GET', 'cart');
  // The guest's cart survives and takes in the member's line, so the id on the current device
  // stays valid. The member's old cart is closed, and its id answers with 410.1.
  expect(cart.cartId).toBe(cartId);
  // Sorted, because the order in which a cart lists its lines is not fixed.
  expect(cart.products.map(({ productId }) => productId).sort()).toEqual(['pro-121', 'pro-122']);
  expect(await otherDevice.call('POST', `cart/${oldCart.cartId}/validate`, {})).toMatchObject({ code: '410.1' });
  // after a sign-out, the next guest on the device starts with an empty cart
  expect((await createTestClient(gateway).fill()).products).toEqual([]);
});

test('in a group order, members change only their own lines, and the host locks the order and pays', async () => {
  const gateway = atNoon();
  const host = createTestClient(gateway, 'device-1');
  const robin = createTestClient(gateway, 'device-2');
  const kim = createTestClient(gateway, 'device-3');
  await host.signIn();
  const start = { locationId: '10001', suggestedTime: '', orderName: 'Lunch', orderLimit: 15, hostName: 'Member' };
  const { groupOrderId, groupBasketId } = (await host.call('POST', 'cart/group', start)).data;
  const path = `cart/group/${groupOrderId}`;
  const oatSquares = { locationId: '10001', productId: 'pro-121', quantity: 2, itemModifiers: [] };

  // Joins, then adds two portions under the new member's id. That id is found by `isMine`, which
  // is worked out for the caller of each request.
  const join = async (guest: typeof host, name: string) => {
    const { data } = await guest.call('PUT', 'cart/group/join', { groupOrderId, name });
    const id = data.participants.find(({ isMine }) => isMine)?.id;
    return { id, cart: (await guest.call('POST', `${path}/product/${id}`, oatSquares)).data };
  };
  const { id: robinId } = await join(robin, 'Robin');
  const { id: kimId, cart } = await join(kim, 'Kim');
  // This is Kim's view, so only Kim's entry is `isMine`. Two portions at 2.50 make each subtotal
  // 5.
  expect(cart.participants.map(({ name, isMine, subTotal }) => [name, isMine, subTotal])).toEqual([
    ['Member', false, 0],
    ['Robin', false, 5],
    ['Kim', true, 5],
  ]);
  const robinsLine = cart.participants.find(({ name }) => name === 'Robin')?.cartItems[0]?.id;
  // The two refusals differ. Naming Robin as the member fails because Kim is neither Robin nor the
  // host; naming Kim passes that check, but the line is not one of Kim's.
  expect(await kim.call('DELETE', `${path}/member/${robinId}/product/${robinsLine}`)).toMatchObject({ code: '400.25' });
  expect(await kim.call('DELETE', `${path}/member/${kimId}/product/${robinsLine}`)).toMatchObject({ code: '400.20' });

  await host.call('PATCH', path, { isLocked: true });
  expect(await robin.call('POST', `${path}/product/${robinId}`, oatSquares)).toMatchObject({ code: '400.44' });
  // Leaving still works while the order is locked. With `moveItems`, the answer is the cart of
  // Kim's own that received the lines, so it has no `groupOrderId`.
  const leave = { status: 'CANCELLED', moveItems: true, locationId: '10001' };
  const { data: kimsCart } = await kim.call('PUT', `${path}/member/${kimId}`, leave);
  expect(kimsCart).toMatchObject({ subTotal: 5, products: [{ productId: 'pro-121', quantity: 2 }] });
  expect(kimsCart.groupOrderId).toBeUndefined();

  // the host's current cart is the group's
  expect((await host.call('GET', 'cart')).data).toMatchObject({ groupOrderId, subTotal: 5, orderStatus: 'LOCKED' });
  // The host pays with the id of the shared cart, not with `groupOrderId`.
  const { id } = await host.pay(groupBasketId);
  // Lines are listed under their members, so `products` is empty. `toMatchObject` compares the
  // length of arrays, so this also proves that Kim, who left, is not in the order.
  expect((await host.call<OrderDetail>('GET', `order/group/${id}`)).data).toMatchObject({
    products: [],
    participants: [{ name: 'Member' }, { name: 'Robin', cartItems: [{ itemQuantity: 2 }] }],
  });
  // `findGroupCart` looks for `COMPLETED` before it checks the cart itself, so members learn that
  // the order was placed and not that it is missing.
  expect(await robin.call('GET', path)).toMatchObject({ code: '400.42' });
});

test('applies one offer at a time; a reward costs points, which a cancelled order returns', async () => {
  const gateway = atNoon();
  const member = createTestClient(gateway);
  await member.signIn();
  const { cartId } = await member.fill('pro-101', 'pro-101');
  const apply = (code: string) =>
    member.call('PUT', `cart/${cartId}/reward`, { loyaltyId: '7001', code, locationId: '10001' });

  expect(await apply('9')).toMatchObject({ code: '400.31' });
  // The promo code is applied first so that the reward below has something to replace: `promotion`
  // must then be empty.
  expect((await member.call('PUT', `cart/${cartId}/redeemable`, { code: 'SAVE2' })).data.promotion).toEqual([
    { discount: 2 },
  ]);
  const { data: rewarded } = await apply('7');
  // The total drops from 13.33 to 10.62, which is 2.71: the discount of 2.50, and 0.21 less in
  // taxes and fees.
  expect(rewarded).toMatchObject({
    code: '200',
    discount: '2.50',
    total: 10.62,
    promotion: [],
    appliedrewards: [{ reference: '7' }],
  });
  // A reward is removed by the `rewardid` it got in this cart, not by the code it was applied
  // with.
  const removed = await member.call('DELETE', `cart/${cartId}/reward/${rewarded.appliedrewards[0]?.rewardid}`);
  expect(removed.data).toMatchObject({ code: '200', discount: '0.00', total: 13.33, appliedrewards: [] });

  await apply('7');
  const { id } = await member.pay(cartId);
  // The order earns 90 points, not the 110 of the same cart without a reward, because the discount
  // lowers the amount that counts.
  expect((await member.call<OrderDetail>('GET', `order/${id}`)).data).toMatchObject({
    pointsSpent: 200,
    earnedPoints: 90,
  });
  const points = async () => (await member.call<Balance>('GET', 'rewards/balance')).data.points.available;
  expect(await points()).toBe(1250 - 200 + 90);
  // The second cancellation, in the other spelling, must change nothing. The first returns the 200
  // points spent and takes back the 90 earned: 1140 + 200 - 90 = 1250. Doing so twice would give
  // 1360.
  for (const status of ['Canceled', 'Cancelled'] as const) gateway.control.order({ orderId: id, status });
  expect(await points()).toBe(1250);
});

test('moves a cart to another restaurant without the products not sold there, and checks the opening hours', async () => {
  const guest = createTestClient(atNoon());
  const { cartId } = await guest.fill('pro-131', 'pro-121');
  // Asks for a pickup time and returns only the code, so that several times can be compared at
  // once.
  const want = async (day: string, hour: string) =>
    (
      await guest.call('PUT', `order/${cartId}/timewanted/schedule`, {
        year: '2025',
        month: '01',
        day,
        hour,
        minute: '00',
      })
    ).code;
  // It is noon on the 8th, so the first time has passed, the second is eight days ahead, and the
  // third is not a date.
  expect([await want('08', '11'), await want('16', '12'), await want('xx', '12')]).toEqual([
    '400.22',
    '400.22',
    '400.22',
  ]);
  // Three in the morning is accepted here but refused after the move below, so the opening hours
  // of the cart's current restaurant decide.
  expect(await want('09', '03')).toBe('200');

  const { data: cart } = await guest.call('PUT', `cart/${cartId}/transfer`, { locationId: '10003' });
  // The move drops the scheduled time, so the cart is back to `asap`. It keeps its id and names
  // the product it had to leave behind.
  expect(cart).toMatchObject({
    cartId,
    locationId: 'pomelin-lab-003',
    timemode: 'asap',
    itemsNottransferred: ['Trio Pack'],
  });
  expect(await want('09', '03')).toBe('400.27');
});

test('lists the dishes in another order each time, and gives them new ids in a move, also in a group order', async () => {
  const host = createTestClient(atNoon());
  const start = { locationId: '10001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { groupOrderId, groupBasketId } = (await host.call('POST', 'cart/group', start)).data;
  for (const productId of ['pro-121', 'pro-122'])
    await host.call('POST', `cart/${groupBasketId}/product`, { productId, quantity: 1, itemModifiers: [] });
  // Returns the line ids twice, from the cart's own list and from the host's entry, because both
  // lists must follow the same order.
  const read = async () => {
    const { products, participants } = (await host.call('GET', `cart/group/${groupOrderId}`)).data;
    return [products, participants[0]?.cartItems ?? []].map((lines) => lines.map(({ id }) => id));
  };
  // The requests run one after the other, and the second must list the lines in reverse. A client
  // therefore has to find a line by its id, not by its position.
  const [first, second] = [await read(), await read()];
  expect(second).toEqual(first.map((ids) => ids.toReversed()));
  await host.call('PUT', `cart/${groupBasketId}/transfer`, { locationId: '10002' });
  const [all = [], own = []] = await read();
  // After the move both lists still agree and hold two lines, and no id from before is left.
  expect([own, all.length, all.filter((id) => first[0]?.includes(id))]).toEqual([all, 2, []]);
});

test('adds the fees of a delivery, and rejects addresses outside the delivery area', async () => {
  const guest = createTestClient(atNoon());
  const { cartId } = await guest.fill('pro-101', 'pro-101');
  const address = { building: '4B', address1: '12 Alder Street', city: 'Larkfield', postalCode: '68001' };
  const deliver = (postalCode: string) =>
    guest.call('PUT', `cart/${cartId}/deliveryaddress`, { ...address, postalCode });
  for (const outside of ['68999', '95001']) expect(await deliver(outside)).toMatchObject({ code: '400.21' });
  // The tip is set before the delivery address is accepted, and must still count afterwards.
  await guest.call('PUT', `order/${cartId}/tip`, { tipsAmount: 2 });
  // Taxes and fees are 0.99 + 1.99 + 0.36 = 3.34. With the food, the delivery fee and the tip,
  // 11.98 + 3.34 + 3.99 + 2 = 21.31.
  expect((await deliver('68001')).data).toMatchObject({
    deliverymode: 'dispatch',
    deliveryAddress: { address: '12 Alder Street' },
    fees: [{ description: 'Convenience Fee', amount: 1.99 }, { description: 'Service Fee' }],
    deliveryFee: 3.99,
    taxesAndFees: 3.34,
    total: 21.31,
  });
  // not offered at Larkfield Central
  expect(await guest.call('PUT', `order/${cartId}/handoffmode`, { mode: 'drivethru' })).toMatchObject({
    code: '400.18',
  });
});

test('removes sold out products from a cart, which expires four hours after its last change', async () => {
  const gateway = atNoon();
  const guest = createTestClient(gateway);
  const { cartId } = await guest.fill('pro-196', 'pro-121');
  const check = async () => (await guest.call('GET', `cart/${cartId}/checkavailability`)).data;
  // The check itself removes the product and reports that once. The second check finds nothing
  // more to remove, so it has no `isRemoved` at all.
  expect(await check()).toMatchObject({ isRemoved: true, products: [{ productId: 'pro-121' }] });
  expect(await check()).not.toHaveProperty('isRemoved');

  gateway.control.clock({ advance: 239 });
  // Opening the cart at minute 239 finds it, but does not count as a change. Two minutes later, at
  // 241, it is past its 240 minutes.
  expect((await guest.fill()).cartId).toBe(cartId);
  gateway.control.clock({ advance: 2 });
  const tip = await guest.call('PUT', `order/${cartId}/tip`, { tipsAmount: 0 });
  expect(tip).toMatchObject({ code: '400.12', errors: [{ message: 'Could not load shopping basket' }] });
  expect((await guest.fill()).cartId).not.toBe(cartId);
});

test('gives a new member the orders and points that they earned as a guest, until an order is cancelled', async () => {
  const gateway = atNoon();
  const person = createTestClient(gateway);
  const { cartId } = await person.fill('pro-121');
  // With the one already in the cart this makes 120 portions at 2.50, so 300 dollars, which earn
  // the 3000 points expected below.
  const line = { locationId: '10001', productId: 'pro-121', quantity: 119, itemModifiers: [] };
  await person.call('POST', `cart/${cartId}/product`, line);
  const car = { make: 'Hollis', model: 'Wagon', color: 'Green' };
  const { data: cart } = await person.call('PUT', 'order/vehicle', { ...car, basketId: cartId });
  expect(cart.customfields.map(({ value }) => value)).toEqual(Object.values(car));
  const { id: orderId } = await person.pay(cartId);

  // Signing up happens on the device that placed the order, which is what links the guest's order
  // to the new member.
  await person.signUp();
  const balance = async () => (await person.call<Balance>('GET', 'rewards/balance')).data;
  expect(await balance()).toMatchObject({ membership: { minimum: 1200 }, points: { available: 3000, term: 3000 } });
  // Cancelling after the sign-up must reach the member's balance as well as the order, so both end
  // at 0.
  gateway.control.order({ orderId, status: 'Canceled' });
  expect((await balance()).points.available).toBe(0);
  expect((await person.call<OrderDetail>('GET', `order/${orderId}`)).data).toMatchObject({ earnedPoints: 0 });
});

test('turns banked dollars into a promo code that can be used once', async () => {
  const member = createTestClient(atNoon());
  await member.signIn();
  const { cartId } = await member.fill('pro-101');
  const bank = async (amount: string) =>
    (await member.call<AppliedCurrency>('POST', 'rewards/apply/currency', { amount, locationId: '10001' })).data;
  const banked = async () => (await member.call<Balance>('GET', 'rewards/balance')).data.banked.available;
  const use = (code: string, cart = cartId) => member.call('PUT', `cart/${cart}/redeemable`, { code });
  const { code: replacedCode } = await bank('5');
  const { code } = await bank('2');
  // Banking again replaces the unused first code and returns its 5 dollars before taking 2. The
  // balance is therefore 3, and the first code no longer works.
  expect([await banked(), (await use(replacedCode)).code]).toEqual([3, '400.13']);
  expect((await use(code)).data).toMatchObject({
    discount: '2.00',
    discounts: [{ description: 'Banked Rewards Coupon' }],
  });
  const north = { locationId: '10002' };
  const { data: other } = await member.call('POST', 'cart/getorcreate', north);
  await member.call('POST', `cart/${other.cartId}/product`, { ...north, productId: 'pro-101', quantity: 1 });
  // Until it is paid with, the same code may sit in two carts.
  expect((await use(code, other.cartId)).data.discount).toBe('2.00');
  await member.pay(cartId);
  // Paying for the first cart uses the code up, so the other cart loses its discount without being
  // changed itself. The banked amount stays at 3, because the 2 dollars were spent.
  expect((await member.call('POST', 'cart/getorcreate', north)).data.discount).toBe('0.00');
  expect([await banked(), (await use(code, other.cartId)).code]).toEqual([3, '400.13']);
});
