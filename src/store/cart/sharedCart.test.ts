/*
 * Runs a shopper's app against a service while the same cart is also changed from somewhere else,
 * and checks that neither side silently undoes the other. A typical test starts the app, confirms
 * a restaurant, fills the cart, lets a second client or a direct service call alter it, and then
 * presses something on the first phone, whose store still holds the older cart. The outcome is
 * read in two places, the app's cart state and the service's answer to `getOrCreateCart`, because
 * one can be right while the other is stale. Several tests also inject refusals, lost answers or
 * an app restart between those steps.
 */
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { restartAfterKill } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import type { StoreLocation } from '@/types/store';
import { formatandSplitDate } from '@/utils/orderTime';
import { parseTime } from '@/utils/storeClock';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient';
import { applyLoyaltyThunk, removeOffer } from '../loyalty/offer';
import { createPersistor } from '../persistence';
import type { AppDispatch } from '../state';
import { createAppStore } from '../store';
import {
  addDishToCart,
  addTip,
  changeQuantityBy,
  getCartData,
  onDeliveryAddressUpdate,
  onHandoffUpdate,
} from './operations';
import { setConfirmedSetup } from './selection';
import { moveCartToRestaurant, setUpOrder } from './setUpOrder';
import { onLogin } from './slice';

const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };
/**
 * The first table's test applies 7 on the first phone before anything else, so the other phone
 * taking 8 really replaces a reward.
 */
const [FREE_SIDE, FREE_DRINK] = [7, 8];

interface Stores {
  central: StoreLocation;
  mill: StoreLocation;
}

/**
 * These run on the other phone. The keys are both the words in the test titles and the lookup
 * keys, and the table's `keyof typeof` types reject a row that names a change that is not here.
 */
const changes = {
  'takes it to another restaurant': (dispatch: AppDispatch, { mill }: Stores) => dispatch(moveCartToRestaurant(mill)),
  'wants it delivered': (dispatch: AppDispatch, { central: store }: Stores) =>
    dispatch(setUpOrder({ handoff: 2, store, address })),
  'takes another reward': (dispatch: AppDispatch) => dispatch(applyLoyaltyThunk(FREE_DRINK)),
};

/**
 * These run on the first phone, which has not yet heard of the change. "at seven" passes only a
 * time, so `setUpOrder` fills in the rest from this phone's own, older selection; that is how an
 * unchecked press could carry the old restaurant back into the cart.
 */
const presses = {
  read: (dispatch: AppDispatch) => dispatch(getCartData()),
  '+': (dispatch: AppDispatch, lineId: number) => dispatch(changeQuantityBy({ lineId, by: 1 })),
  'at seven': (dispatch: AppDispatch) => dispatch(setUpOrder({ time: '2025-01-09T19:00' })),
  'a note for the driver': (dispatch: AppDispatch) => dispatch(onDeliveryAddressUpdate('Ring twice')),
  curbside: (dispatch: AppDispatch) => dispatch(onHandoffUpdate('curbside')),
  'remove the reward': (dispatch: AppDispatch) => dispatch(removeOffer()),
};

// The third column is the expected message. Leaving it out gives `UPDATED` through the default
// parameter, while the empty string in the first row is kept, so a plain read must succeed where
// the other presses must be refused.
test.each<[keyof typeof changes, keyof typeof presses, string?]>([
  ['takes it to another restaurant', 'read', ''],
  ['takes it to another restaurant', '+'],
  ['takes it to another restaurant', 'at seven'],
  ['wants it delivered', 'at seven'],
  ['wants it delivered', 'curbside'],
  ['wants it delivered', 'a note for the driver'],
  ['takes another reward', 'remove the reward'],
])('after a member %s on one phone, "%s" on the other does not undo it', async (change, press, message = UPDATED) => {
  const { dispatch, signIn, cart } = await startMemberApp();
  // Restaurants are taken by position: the first is central, the second north and the third mill.
  // The tests depend on that order, since what is sold or allowed differs between them.
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Three restaurants are needed');
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(applyLoyaltyThunk(FREE_SIDE));

  // A second store in the same process plays the other phone. It takes over the first store's
  // user, but must confirm a restaurant and read the cart itself before it can change anything.
  const other = createAppStore();
  other.dispatch(onLogin(cart().user));
  other.dispatch(setConfirmedSetup({ store: central }));
  await other.dispatch(getCartData());
  await changes[change](other.dispatch, { central, mill });
  const kept = async () => (await cartAPI.getOrCreateCart({}))?.data;
  // The snapshot is taken after the other phone's change and before the press, so it is the state
  // that has to survive.
  const changed = await kept();

  const ended = await presses[press](dispatch, cart().products[0]?.id ?? 0);
  expect(ended.ok ? '' : ended.message).toBe(message);
  // Both the service's cart and the one this phone shows must equal the snapshot in full.
  // Comparing only the service would miss a phone that goes on showing the old order.
  expect([await kept(), cart().Cart]).toEqual([changed, changed]);
});

test('a tip shows what the other phone has changed, also if the restaurant there takes none', async () => {
  const { dispatch, signIn, cart } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const { cartId, locationId } = cart().Cart;
  const line = { locationId, productId: 'pro-231', quantity: 1, itemModifiers: [] };
  // This goes straight to the service, so the store still has one dish. The two dishes expected
  // after `addTip(1)` can only come from what the tip brought back.
  await cartAPI.addProduct(cartId, line);
  await dispatch(addTip(1));
  expect(cart().products).toHaveLength(2);
  await cartAPI.transferCart(cartId, { locationId: north?.vxltId ?? '' });
  // After the move the tip has to fail, yet the store must still take over the new restaurant and
  // its `allowsTip: false`.
  expect(await dispatch(addTip(2))).toMatchObject({ ok: false });
  expect(cart().Cart).toMatchObject({ locationId: north?.vxltId, allowsTip: false });
});

// The second column is the time that the cart should have afterwards: "+" leaves it unset, while
// "at seven" sends 2025-01-09T19:00, which the cart holds as "20250109 19:00".
test.each([
  ['+', undefined],
  ['at seven', '20250109 19:00'],
] as const)(
  'a cart that another phone has moved to a restaurant that no longer exists comes back at "%s"',
  async (press, desiredTime) => {
    const { dispatch, signIn, control, cart } = await startMemberApp();
    const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    await signIn();
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(addDishToCart({ productId: 'pro-221' }));
    await cartAPI.transferCart(cart().cartId, { locationId: north?.vxltId ?? '' });
    // The restaurant lookup succeeds but finds nothing, so the phone cannot show where the cart
    // now is. The press must then bring both the selection and the cart back to central.
    control.answer({ method: 'POST', path: '/location', body: { code: '200', message: 'OK', data: [] } });
    expect(await presses[press](dispatch, cart().products[0]?.id ?? 0)).toMatchObject({ ok: true });
    expect([vxltId(cart()), cart().Cart.locationId]).toEqual([central?.vxltId, central?.vxltId]);
    expect(cart().Cart.desiredTime).toBe(desiredTime);
  },
);

test('a cart that another phone has moved does not come back over the dishes in the next one', async () => {
  const { dispatch, signIn, cart } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await cartAPI.transferCart(cart().cartId, { locationId: mill?.vxltId ?? '' });
  // With the first cart now at mill, asking for one at central gives the cart that the member goes
  // on with. Its id and its three dips must be what the phone ends up with, without the chips from
  // the moved cart.
  const { cartId = '', locationId = '' } = (await cartAPI.getOrCreateCart({ locationId: central?.vxltId }))?.data ?? {};
  await cartAPI.addProduct(cartId, { locationId, productId: 'pro-222', quantity: 3, itemModifiers: [] });
  await dispatch(getCartData());
  expect(cart()).toMatchObject({ cartId, products: [{ name: 'Red Pot Dip', quantity: 3 }] });
});

test.each([
  ['the address', '/deliveryaddress'],
  ['the move', '/transfer'],
])('if another restaurant refuses %s, the other phone still finds the dishes', async (_, path) => {
  const { dispatch, signIn, control } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // The setup changes handoff, restaurant and address together, and one of the requests behind it
  // is refused. The service's message must reach the caller, and the dish must still be found when
  // the cart is asked for without naming a restaurant.
  control.answer({ method: 'PUT', path, status: 400, body: { code: '400', message: 'Not today.' } });
  const refused = await dispatch(setUpOrder({ handoff: 2, store: mill, address }));
  expect(refused).toMatchObject({ message: 'Not today.' });
  expect((await cartAPI.getOrCreateCart({}))?.data?.products).toHaveLength(1);
});

test.each([true, false])(
  '"as soon as possible" is not confirmed for a scheduled cart (member: %s)',
  async (isMember) => {
    const { dispatch, signIn, control, cart } = await startMemberApp();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    if (isMember) await signIn();
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(addDishToCart({ productId: 'pro-221' }));
    const { cartId, locationId } = cart().Cart;
    // a member's other phone sets the time, or a guest's own answer is lost
    control.answer({ method: 'POST', path: '/getorcreate', status: 500, times: isMember ? 1 : 2 });
    control.answer({ method: 'PUT', path: '/timewanted', drop: !isMember, times: isMember ? 1 : 2 });
    const time = '2025-01-09T18:00';
    // The member's time is set past the store, which therefore does not know of it. The guest's is
    // sent by the app itself while its answers are disturbed, so there the phone may not know
    // whether it arrived.
    if (isMember) await orderInfoAPI.updateTimeSelected(cartId, formatandSplitDate(time, locationId), 'schedule');
    else await dispatch(setUpOrder({ time }));

    const ends: [boolean, string?][] = [];
    while (ends.length < 3) {
      const { ok } = await dispatch(setUpOrder({ time: '' }));
      // Each attempt pairs what the app reported with the mode the service has. A read without
      // data gives undefined, which counts as not "asap", so a success reported beside it would
      // fail the test.
      ends.push([ok, (await cartAPI.getOrCreateCart({}))?.data?.timemode]);
    }
    // the change is reported as done only when the cart has it
    expect(ends.filter(([ok, mode]) => ok !== (mode === 'asap'))).toEqual([]);
    // The injected failures are limited in number, so the third attempt must get through;
    // otherwise an app that refused every time would pass the check above.
    expect(ends.at(-1)).toEqual([true, 'asap']);
  },
);

// An empty choice and no choice differ: `{}` is truthy and goes through `setUpOrder` with only a
// restaurant, so the cart keeps 18:00. An empty `time` still counts as a chosen time, because only
// undefined means unchanged, and so it clears the schedule.
test.each([
  ['opens the cart', undefined, '20250109 18:00'],
  ['chooses the restaurant', {}, '20250109 18:00'],
  ['confirms another time', { time: '2025-01-09T19:00' }, '20250109 19:00'],
  ['confirms "as soon as possible"', { time: '' }, undefined],
] as const)(
  'a phone without a cart %s and restarts: when the dishes from another phone are due',
  async (_, choice, due) => {
    const { dispatch, signIn, gateway, flush } = await startMemberApp();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    const other = createTestClient(gateway, 'other', 'doviks');
    await other.signIn();
    const { cartId, locationId } = await other.fill('pro-221');
    const time = { year: '2025', month: '01', day: '09', hour: '18', minute: '00' };
    await other.call('PUT', `order/${cartId}/timewanted/schedule`, { ...time, locationId });

    await signIn();
    if (choice) await dispatch(setUpOrder({ store: central, ...choice }));
    else dispatch(setConfirmedSetup({ store: central }));
    await flush();
    const restarted = createAppStore();
    await createPersistor(restarted).restore();
    await restarted.dispatch(getCartData());
    const { Cart, store } = restarted.getState().cartReducer;
    const kept = (await cartAPI.getOrCreateCart({}))?.data;
    expect([Cart.desiredTime, kept?.desiredTime]).toEqual([due, due]);
    // The restored selection has to follow the cart too, or the phone would show one time while
    // the order is due at another.
    expect(store.schedule?.date).toBe(parseTime(due));
  },
);

test('if the app ends while a member confirms a delivery, they read that the dishes from their other phone are now delivered', async () => {
  const { dispatch, signIn, gateway, flush } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await Promise.all([signIn(), otherPhone.signIn()]);
  await otherPhone.fill('pro-221');
  dispatch(setConfirmedSetup({ store }));
  await flush();
  // it ends when the cart has the address, but not the time
  const restarted = await restartAfterKill(
    () => dispatch(setUpOrder({ handoff: 2, store, address, time: '2025-01-09T19:00' })),
    3,
  );
  await settled();
  // An empty `unreadChange` is a notice without lost dishes, unlike null, which means that there
  // is nothing to read. Handoff 2 shows that the selection followed the cart to delivery although
  // the confirmation never finished.
  expect(restarted?.getState().cartReducer).toMatchObject({ unreadChange: [], store: { handoff: { handoff: 2 } } });
});

test('a dish that is not sold where another phone has moved the order: the phone shows where that is', async () => {
  const { dispatch, cart, gateway, signIn } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await Promise.all([signIn(), otherPhone.signIn()]);
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await settled();
  await otherPhone.call('PUT', `cart/${cart().cartId}/transfer`, { locationId: mill?.vxltId });
  const added = await dispatch(addDishToCart({ productId: 'pro-222' }));
  expect(added).toMatchObject({ message: UPDATED });
  // The refusal alone is not enough: the selection must have moved to mill, so that the next press
  // starts from where the order really is.
  expect(vxltId(cart())).toBe(mill?.vxltId);
});

test('an empty cart does not replace the dishes that the member has at the chosen restaurant', async () => {
  const { dispatch, cart, gateway, signIn } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await Promise.all([signIn(), otherPhone.signIn()]);
  const locationId = north?.vxltId;
  const { cartId } = (await otherPhone.call('POST', 'cart/getorcreate', { locationId })).data;
  const chips = { locationId, productId: 'pro-221', quantity: 1, itemModifiers: [] };
  await otherPhone.call('POST', `cart/${cartId}/product`, chips);

  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(getCartData());
  // This phone has an empty cart at central while the chips wait at north. Moving must open the
  // cart with the chips instead of putting the empty one in its place.
  expect(cart().products).toEqual([]);
  if (north) expect(await dispatch(moveCartToRestaurant(north))).toMatchObject({ ok: true });
  expect(cart().products).toMatchObject([{ name: 'Corn Chips' }]);
});

test('a group order that another phone starts while the member confirms a delivery elsewhere keeps its own setup', async () => {
  // Each round starts the group order just before a later request of the confirmation. If an
  // undisturbed confirmation sends three requests that are not GET, rounds 0 to 2 each hit one,
  // and round 3 finds none left and ends the loop.
  for (let moment = 0, isStarted = true; isStarted; moment++) {
    const { dispatch, cart, signIn, gateway } = await startMemberApp();
    const [central, north, mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
    await Promise.all([signIn(), otherPhone.signIn()]);
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(getCartData());
    await settled();

    const startGroup = async () => {
      const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
      const { cartId } = (await otherPhone.call('POST', 'cart/group', { ...order, locationId: north?.vxltId })).data;
      const time = formatandSplitDate('2025-01-08T15:00', north?.vxltId ?? '');
      await otherPhone.call('PUT', `order/${cartId}/timewanted/schedule`, time);
    };
    let requests = 0;
    const send = globalThis.fetch;
    globalThis.fetch = async (...call) => {
      // The counter goes up before the group is started, so the start happens at most once in a
      // round, and it is complete before the held request goes on to the service.
      if (call[1]?.method !== 'GET' && requests++ === moment) await startGroup();
      return send(...call);
    };
    const confirmed = await dispatch(setUpOrder({ handoff: 2, store: mill, address }));
    // The real function must be back before the next round, which would otherwise wrap this
    // wrapper.
    globalThis.fetch = send;
    isStarted = requests > moment;
    const latest = (await otherPhone.call('POST', 'cart/getorcreate', {})).data;
    const group = { locationId: north?.vxltId, deliverymode: 'pickup', desiredTime: '20250108 15:00' };
    // The round's number is part of the comparison only so that a failure shows at which request
    // the group order came in.
    if (isStarted) expect([moment, latest]).toMatchObject([moment, group]);
    // the member reads it, unless their own order was confirmed first
    const hasGroup = Boolean(cart().groupOrder.groupOrderId);
    expect(confirmed).toMatchObject(hasGroup ? { message: UPDATED } : { ok: true });
  }
});

/**
 * Tests further up may use this because their bodies run after the whole module has been
 * evaluated. Written directly into one of the tables above, it would be read too early and throw.
 */
const UPDATED = 'Your cart has been updated.';

test('if a group order from the other phone is at an unknown restaurant, the app does not ask for it forever', async () => {
  const { dispatch, signIn, gateway, control } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await otherPhone.signIn();
  const plan = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: north?.vxltId };
  await otherPhone.call('POST', 'cart/group', plan);
  const body = { code: '200', message: 'OK', data: [] };
  // The empty answer is repeated so that further lookups do not find the restaurant either. The
  // read has to give up with a 404 refusal rather than keep trying.
  control.answer({ method: 'POST', path: '/location', body, times: 20 });
  expect(await dispatch(getCartData())).toMatchObject({ ok: false, code: '404' });
});
