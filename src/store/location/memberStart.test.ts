/*
 * Signs a member in on a simulated phone and checks at which restaurant chooseStoreAfterSignIn
 * leaves them. The tests follow its order of choice: a filled cart, then a favourite, then the
 * last order, then none. Most of the set-up happens as a guest or on another device before the
 * sign-in, so that the cart or the favourites known to the service decide. Calling `enter` again
 * within a test repeats the choice with whatever the steps before it have changed.
 */
import { sessionValues } from '@/config/sessionValues';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { runWith } from '@/testing/trouble';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient.ts';
import { confirmMemberGroupOrderThunk, joinGroupOrderThunk } from '../cart/groupOperations';
import { addDishToCart, addTip } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { setUpOrder } from '../cart/setUpOrder';
import { resetSessionState } from '../resetSessionState';
import { addSavedStore, removeFavouritStore } from '../user/stores';
import { chooseStoreAfterSignIn } from './memberStart';

const startMember = async (email?: string, options?: Parameters<typeof startMemberApp>[0]) => {
  const app = await startMemberApp(options);
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // Signs in, lets the restaurant be chosen and returns the id of the selected one, or an empty
  // text if none is selected.
  const enter = async () => {
    await app.signIn(email);
    await app.dispatch(chooseStoreAfterSignIn());
    return vxltId(app.cart());
  };
  // `fail` returns `never`, so `storeAt` has no undefined in its type, and a missing restaurant
  // stops the test at once.
  return { ...app, stores, enter, storeAt: (index: number) => stores[index] ?? fail() };
};

const fail = (): never => {
  throw new Error('Too few restaurants');
};

test('a member starts at the restaurant of their filled cart, with its tip', async () => {
  const { dispatch, cart, storeAt, enter, control } = await startMember();
  const mill = storeAt(2);
  dispatch(setConfirmedSetup({ store: mill }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // A filled cart decides before takesOrders is applied, so its restaurant is kept even when it is
  // not available.
  control.store({ locationId: mill.locationId, set: { isAvailable: false } });
  expect(await enter()).toBe(mill.vxltId);
  expect(cart().products).toHaveLength(1);

  // also on a phone that does not know the cart, if the first answer is lost
  await dispatch(addTip(0.25));
  // This empties the cart on the phone, so the products and the tip expected below must come from
  // the service.
  dispatch(resetSessionState({ isBiometricsEnabled: false }));
  // The lost answer makes chooseStoreAfterSignIn fetch the cart a second time. A refusal would not
  // be repeated.
  control.answer({ method: 'POST', path: 'getorcreate', drop: true });
  expect(await enter()).toBe(mill.vxltId);
  // `[{}]` matches exactly one product, whatever its fields. The tip of 0.25 is 10 percent of
  // 2.50, the subtotal that the same dish has in the group order test.
  expect(cart()).toMatchObject({ products: [{}], tipAmountReducer: { tipPercentage: 10 } });
});

test('a guest whose cart was left half-way by a lost connection signs in and reads that it has changed', async () => {
  const { dispatch, cart, storeAt, enter } = await startMember();
  await dispatch(setUpOrder({ store: storeAt(0), time: '2025-01-08T18:00' }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // the cart has moved, but has no time yet
  const move = () => dispatch(setUpOrder({ store: storeAt(2), time: '2025-01-08T19:00' }));
  // Work still under way has to end first, so that request 0 is one of the move's own.
  await settled();
  await runWith({ request: 0, is: 'offline' }, move);
  expect(await enter()).toBe(storeAt(2).vxltId);
  // The new restaurant is kept, but 19:00 is not: the cart is back to as soon as possible.
  expect(cart()).toMatchObject({ Cart: { locationId: storeAt(2).vxltId, timemode: 'asap' }, unreadChange: [] });
});

test('a guest whose dish comes late signs in, reads it, and does not buy it again', async () => {
  const { dispatch, cart, storeAt, enter } = await startMember();
  dispatch(setConfirmedSetup({ store: storeAt(0) }));
  const add = (productId: string) => dispatch(addDishToCart({ productId }));
  await add('pro-221');
  await settled();
  await runWith({ request: 0, is: 'delayed' }, () => add('pro-222'));
  await enter();
  // Both dishes are there, and the late one has quantity 1, so it was added once.
  expect(cart()).toMatchObject({ products: [{}, { quantity: 1 }], unreadChange: [] });
  expect(await add('pro-222')).toMatchObject({ message: 'Your cart has been updated.' });
});

test('a smoothie that was chosen on another phone comes with a straw', async () => {
  const { gateway, cart, enter } = await startMember(undefined, { brand: 'pomelin' });
  // A second device on the same gateway fills the member's cart, so this phone learns of the
  // smoothie only by signing in.
  const otherPhone = createTestClient(gateway, 'another-device');
  await otherPhone.signIn();
  await otherPhone.fill('pro-101', 'pro-121');
  await enter();
  await settled();
  // toEqual allows no further entries, so pro-121, which is in the cart too, must not get one.
  expect(cart().isSmoothie).toEqual([{ productId: 'pro-101', smoothieStatus: true }]);
});

test('otherwise at a favourite or at that of the last order, not where a guest only looked', async () => {
  const { dispatch, cart, storeAt, enter, control } = await startMember();
  const [central, north, mill] = [storeAt(0), storeAt(1), storeAt(2)];
  // Without a dish the cart is empty and does not count as waiting, so the choice of the north
  // restaurant is dropped at sign-in.
  dispatch(setConfirmedSetup({ store: north }));
  expect(await enter()).toBe(central.vxltId);
  expect(cart().cartId).toBe('');

  // nobody starts at a restaurant that is closed for good
  await dispatch(addSavedStore(mill));
  // Central comes first among the favourites. Once it is closed, the search goes on to the next
  // favourite that takes orders, the mill.
  control.store({ locationId: central.locationId, set: { closed: true } });
  expect(await enter()).toBe(mill.vxltId);

  await dispatch(removeFavouritStore(mill.vxltId));
  await dispatch(removeFavouritStore(central.vxltId));
  // With no favourites left only the last order could decide, but its restaurant, Central, is
  // still closed. Opening it again below brings it back.
  expect(await enter()).toBe('');
  control.store({ locationId: central.locationId, set: { closed: false } });
  expect(await enter()).toBe(central.vxltId);
});

test('after a delivery, the next order goes to the same address', async () => {
  const { dispatch, getState, cart, storeAt, enter, control } = await startMember();
  await enter();
  // A favourite would win over the last order, and setConfirmedSetup would then get only a
  // restaurant and no address.
  await dispatch(removeFavouritStore(storeAt(0).vxltId));
  const delivery = getState().userReducer.orderhistorylist.find(({ handOff }) => handOff === 'dispatch');
  // The history now holds just this delivery, which makes it the last order.
  control.answer({ method: 'GET', path: '/order', body: { code: '200', message: 'OK', data: [delivery] } });
  expect(await enter()).toBe(storeAt(0).vxltId);
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  expect(cart().Cart).toMatchObject({
    deliverymode: 'dispatch',
    deliveryAddress: { address: '12 Alder Street', building: '4B', city: 'Larkfield', postalCode: '68001' },
  });
});

test('a member who is done with a group order starts at their own restaurant', async () => {
  const { dispatch, cart, storeAt, signIn } = await startMember();
  const plan = { locationId: storeAt(1).vxltId, orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
  const group = (await groupOrderAPI.createGroupOrder(plan))?.data;
  // From here on the phone counts as another device, so the member joins the group as a
  // participant and not as its host.
  sessionValues.deviceId = 'another-device';
  await signIn();
  await dispatch(joinGroupOrderThunk({ groupOrderId: group?.groupOrderId ?? '', name: 'Ben' }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // This marks the member's own part as finished, so the group's cart no longer counts as waiting
  // for them.
  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));

  // on another phone
  dispatch(resetSessionState({ isBiometricsEnabled: false }));
  await signIn();
  // Called without `enter`, because the returned group order id is checked here. The group is at
  // the north restaurant, yet the member starts at their favourite.
  expect(await dispatch(chooseStoreAfterSignIn())).toBe(group?.groupOrderId);
  expect(vxltId(cart())).toBe(storeAt(0).vxltId);
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // The subtotal of one dish shows that the dish in the group's cart is not counted.
  expect(cart()).toMatchObject({ groupOrder: {}, Cart: { subTotal: 2.5 } });
});

test('a new member chooses a restaurant', async () => {
  const { dispatch, storeAt, enter } = await startMember('new@example.com');
  dispatch(setConfirmedSetup({ store: storeAt(1) }));
  // The restaurant chosen as a guest is cleared, and without a cart, favourite or earlier order
  // nothing replaces it.
  expect(await enter()).toBe('');
});
