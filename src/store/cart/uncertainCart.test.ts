/*
 * Drives the cart thunks against a test gateway while single requests lose their answer, arrive
 * late, or the app is ended in between. A typical test builds a cart with `start`, runs one press
 * inside `runWith`, which picks the request to disturb by its index, and then lets the next press
 * or read discover what the service really did. `deliverOverdue` decides when a late request takes
 * effect, so its place among the steps is part of the scenario. The outcome is read from the
 * answer to the press and from `unreadChange`: null is no notice, an empty list is a notice that
 * names nothing, and otherwise it holds the names of lost dishes.
 */
import { refreshOrder } from '@/app/refreshOrder';
import { confirmSetup } from '@/components/orderSetup/confirmSetup';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { restartAfterKill, restartApp, startOperations } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import type { CartProduct } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient';
import { applyLoyaltyThunk } from '../loyalty/offer';
import type { AppDispatch } from '../state';
import {
  beginGroupSetup,
  cancelGroupSetup,
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  getGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupIfMemberFinished,
  leaveGroupOrder,
  updateGroupOrderCartThunk,
} from './groupOperations';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  addTip,
  changeQuantityBy,
  deleteProductFromCartThunk,
  editProductToCartThunk,
  getCartAvailabilityByCartLocationThunk,
  getCartData,
  onHandoffUpdate,
} from './operations';
import { setConfirmedSetup, shownSetup } from './selection';
import { moveCartToRestaurant, resetTimeIfPast, setUpOrder } from './setUpOrder';
import { ontipAdd, setUnsettled } from './slice';
import { tipInDollars } from './tip';

/*
 * The connection breaks, or the app ends, while the cart changes. Until the cart was read again, the phone does not know
 * what it has.
 */

const CHIPS = 'pro-221';
/** The mill does not sell it. */
const DIP = 'pro-222';
/**
 * In the cart it is called Lime Water, the name that the test of late dishes looks for.
 */
const WATER = 'pro-231';
/**
 * The message of a press that was stopped because the cart turned out to be different. A press
 * that gets it has not been carried out and must be repeated.
 */
const UPDATED = 'Your cart has been updated.';
/**
 * Deliveries to this address are accepted unless a test makes the gateway refuse them, unlike
 * those to `farAway` below.
 */
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };

/** A cart at the first restaurant. */
const start = async (isMember = false) => {
  const app = await startMemberApp();
  const { dispatch, cart } = app;
  // The names depend on the order in which the service lists its restaurants. The cast only
  // satisfies the compiler: with fewer than three restaurants the last names would be undefined at
  // run time.
  const [central, north, mill] = ((await locationAllAPI.getAllStoreLocation())?.data ?? []) as [
    StoreLocation,
    StoreLocation,
    StoreLocation,
  ];
  // Signing in comes before the first dish, so a member's dishes are added while they are already
  // signed in.
  if (isMember) await app.signIn();
  dispatch(setConfirmedSetup({ store: central }));
  for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
  // `runWith` counts requests from 0, so work left over from this setup must not run into the part
  // that a test disturbs.
  await settled();
  await app.flush();
  // A function, because the state is replaced with each change: a list taken here would still show
  // the dishes from the start.
  const names = () => cart().products.map(({ name }) => name);
  return { ...app, central, north, mill, names };
};

// The service has carried out the move although the phone got no answer. The first press finds
// this out and is stopped, the second one knows the restaurant and goes through.
test('a dish is not added to an order that has moved without an answer', async () => {
  const { dispatch, cart, mill, central, names } = await start();
  await runWith({ request: 0, is: 'offline' }, () => dispatch(moveCartToRestaurant(mill)));
  // Without an answer the phone still shows the old restaurant.
  expect(vxltId(cart())).toBe(central.vxltId);
  const add = () => dispatch(addDishToCart({ productId: CHIPS }));
  expect(await add()).toMatchObject({ message: UPDATED });
  // The mill has no dip, so the move has cost that dish. The chips are there once: the stopped
  // press has added nothing.
  expect([vxltId(cart()), names(), cart().unreadChange]).toEqual([mill.vxltId, ['Corn Chips'], ['Red Pot Dip']]);
  expect(await add()).toMatchObject({ ok: true });
});

// The message of the retry already tells the guest about the change, so no notice may wait as
// well. The dish that they removed themselves must not be named as lost either.
test('if the answer to removing a dish was lost, a guest who retries reads only once that the cart has changed', async () => {
  const { dispatch, cart, names } = await start();
  // The default only satisfies the type of a list that might be empty; `start` has put two dishes
  // there.
  const [{ id } = { id: 0 }] = cart().products;
  const remove = () => dispatch(deleteProductFromCartThunk(id));
  await runWith({ request: 0, is: 'overdue' }, remove);
  // Only now does the removal reach the cart, after the phone has stopped waiting for it.
  await deliverOverdue();
  expect(await remove()).toMatchObject({ message: UPDATED });
  expect([names(), cart().unreadChange]).toEqual([['Red Pot Dip'], null]);
});

// The flag says whether the guest is signed in. In each case the late water and the press both
// take effect, so the press succeeds and the notice is about the water alone.
test.each<[string, boolean, (app: Awaited<ReturnType<typeof start>>) => Promise<Outcome<unknown>>]>([
  ['retries', false, ({ dispatch }) => dispatch(addDishToCart({ productId: WATER }))],
  ['adds another dish', true, ({ dispatch }) => dispatch(addDishToCart({ productId: 'pro-232' }))],
  ['moves the order', false, ({ dispatch, north }) => dispatch(moveCartToRestaurant(north))],
  ['chooses a pickup method', true, ({ dispatch }) => dispatch(onHandoffUpdate('curbside'))],
  ['chooses a reward', true, ({ dispatch }) => dispatch(applyLoyaltyThunk('7'))],
  ['tips', true, ({ dispatch }) => dispatch(addTip(1))],
])('if a dish comes late while the guest %s, they read it', async (_what, isMember, press) => {
  const app = await start(isMember);
  await runWith({ request: 0, is: 'overdue' }, () => app.dispatch(addDishToCart({ productId: WATER })));
  // The last argument lets the overdue water arrive while the press is under way, ahead of the
  // change that the press itself makes.
  await runWith(undefined, async () => expect(await press(app)).toMatchObject({ ok: true }), 'before its change');
  // The list is empty and not null: there is something to read, but no dish was lost. In the
  // retry, two more waters are found where `by` is 1, and this difference is what `hasOtherDishes`
  // notices.
  expect([app.names().includes('Lime Water'), app.cart().unreadChange]).toEqual([true, []]);
});

const TEA = 'pro-232';
const choices = (id: string) => [{ id, quantity: 1 }];
/**
 * The same tea with two different choices, so that a test can tell a changed line from an added
 * one.
 */
const [UNSWEETENED, SWEET] = [choices('itf-2321'), choices('itf-2323')];
/**
 * The presses share one signature, so that the table below can combine them by name. `add` needs
 * no line and ignores it.
 */
const teaPresses = {
  add: (dispatch: AppDispatch) =>
    dispatch(addDuplicateProductToCartThunk({ productId: TEA, itemModifiers: UNSWEETENED })),
  // The id comes from the line as it was before the late press, just as a guest would press on
  // what the screen still shows.
  remove: (dispatch: AppDispatch, { id }: CartProduct) => dispatch(deleteProductFromCartThunk(id)),
  // Changes only the choices and leaves the quantity, which in `Asked` is a `by` of 0.
  sweeten: (dispatch: AppDispatch, line: CartProduct) =>
    dispatch(editProductToCartThunk({ line, itemModifiers: SWEET })),
  '+': (dispatch: AppDispatch, { id }: CartProduct) => dispatch(changeQuantityBy({ lineId: id, by: 1 })),
};

// There is one unsweetened tea at first. Adding and removing give 1 again, but `hasOtherDishes`
// expected a difference of -1 and finds 0. Removing and adding also give 0 instead of 1. For "+",
// two sweet teas replace one unsweetened: the difference of 1 is as asked, and only the check for
// mixed lines sees that the choices have changed.
test.each<[keyof typeof teaPresses, keyof typeof teaPresses, string]>([
  ['add', 'remove', '1 Unsweetened'],
  ['remove', 'add', '1 Unsweetened'],
  ['sweeten', '+', '2 Sweet'],
])(
  'if "%s" comes late during "%s" of the same dish, the guest reads that there is more to it',
  async (late, next, tea) => {
    // The first tea is added undisturbed, because the late press needs a line to work on.
    const { dispatch, cart } = await start();
    await teaPresses.add(dispatch);
    // The tea was added last, so it is the last line.
    const line = cart().products.at(-1);
    if (!line) throw new Error('There is no tea');
    await runWith({ request: 0, is: 'overdue' }, () => teaPresses[late](dispatch, line));
    await runWith(
      undefined,
      async () => expect(await teaPresses[next](dispatch, line)).toMatchObject({ ok: true }),
      'before its change',
    );
    // Filters instead of taking one line, so that a second line of tea would make the comparison
    // fail.
    const teas = cart().products.filter(({ productId }) => productId === TEA);
    expect(teas.map(({ quantity, itemModifiers }) => `${quantity} ${itemModifiers[0]?.name}`)).toEqual([tea]);
    expect(cart().unreadChange).toEqual([]);
  },
);

// No name disappears here, only a quantity goes down from 2 to 1. For a move, `hasOtherDishes`
// relies on `hasFewerOfOne` to see that.
test('if a dish becomes fewer late while the order moves, the guest reads it', async () => {
  const { dispatch, cart, north } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  const lineId = cart().products[0]?.id ?? 0;
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(changeQuantityBy({ lineId, by: -1 })));
  await runWith(undefined, () => dispatch(moveCartToRestaurant(north)), 'before its change');
  // The empty object matches any line, so this also checks that there are still exactly two. The
  // notice names nothing, because both dishes are still there.
  expect(cart()).toMatchObject({ products: [{ quantity: 1 }, {}], unreadChange: [] });
});

// The service had added the dish before the app ended, so the quantity is 2 after the start. The
// first retry must stop there: adding blindly would make it 3.
test('if the app ends while a dish is added, a guest who retries after the start does not buy it twice', async () => {
  const { dispatch, cart } = await start();
  expect(cart().products).toMatchObject([{ quantity: 1 }, {}]);
  const restarted = await restartAfterKill(() => dispatch(addDishToCart({ productId: CHIPS })), 1);
  await settled();
  // If the app had not been ended, this would give undefined and the expectation after it would
  // fail, so the test cannot pass without a restart.
  const add = () => restarted?.dispatch(addDishToCart({ productId: CHIPS }));
  expect(await add()).toMatchObject({ message: UPDATED });
  expect(restarted?.getState().cartReducer.products).toMatchObject([{ quantity: 2 }, {}]);
  expect(await add()).toMatchObject({ ok: true });
});

// Breaks a different request of the move in each run, because the cart may be at the old or at the
// new restaurant, depending on how far the move got.
test.each([0, 1, 2, 3])(
  'if a move breaks (request %i) and the old restaurant stops delivering, the dishes come along to a third one',
  async (request) => {
    const { dispatch, control, central, north, mill, names } = await start();
    await dispatch(setUpOrder({ handoff: 2, store: central, address, time: '' }));
    const move = () => dispatch(setUpOrder({ handoff: 2, store: mill, address, time: '' }));
    await runWith({ request, is: 'offline' }, move);
    const body = { code: '400', message: 'No deliveries' };
    // Refuses the address more often than the app should try. The next order is a pickup and must
    // not depend on an address that is no longer accepted.
    control.answer({ method: 'PUT', path: '/deliveryaddress', status: 400, body, times: 9 });
    expect(await dispatch(setUpOrder({ handoff: 1, store: north, time: '' }))).toMatchObject({ ok: true });
    // Only the first dish is compared: whether the dip survives depends on whether the cart had
    // reached the mill.
    expect(names()[0]).toBe('Corn Chips');
  },
);

// Ends the app at a later moment in each round, until both choices finish first and there is
// nothing left to interrupt.
test('if the app ends during two quick choices, the next start shows where the cart is', async () => {
  for (let moment = 0; ; moment++) {
    const { dispatch, central, north } = await start();
    const later = { handoff: 1, store: central, time: '2025-01-08T19:00' } as const;
    // Both choices start without waiting for each other, so the end of the app can fall into
    // either of them or between them.
    const restarted = await restartAfterKill(
      () => Promise.all([dispatch(setUpOrder({ handoff: 1, store: north, time: '' })), dispatch(setUpOrder(later))]),
      moment,
    );
    if (!restarted) {
      // Makes sure that at least the moments 0 to 5 were really interrupted. Otherwise the loop
      // could end at once and prove nothing.
      expect(moment).toBeGreaterThan(5);
      return;
    }
    await settled();
    const { Cart: cart, store } = restarted.getState().cartReducer;
    // The moment is in both lists only so that a failure shows which one it was.
    expect([moment, vxltId({ store })]).toEqual([moment, cart.locationId]);
  }
});

test('the phone does not say "added" if it cannot show where the order is', async () => {
  const { dispatch, cart, control, north } = await start(true);
  // Calls the service directly and not through the store, so the phone learns nothing of the move,
  // as if another phone had made it.
  await cartAPI.transferCart(cart().cartId, { locationId: north.vxltId });
  // The selection has only the first restaurant, so `findStore` has to load the other one. While
  // that fails, `storeCart` refuses the cart and leaves the phone unsettled.
  control.answer({ method: 'POST', path: '/location', status: 503, times: 2 });
  const add = () => dispatch(addDishToCart({ productId: 'pro-232' }));
  expect(await add()).toMatchObject({ ok: false });
  expect(await add()).toMatchObject({ ok: false });
  // The restaurant can be loaded now, but the order is not where the guest last saw it, so this
  // press is stopped too.
  expect(await add()).toMatchObject({ message: UPDATED });
  expect(vxltId(cart())).toBe(north.vxltId);
});

test('if the cart and its time have expired, the guest reads it, and the next order is for now', async () => {
  const { dispatch, cart, control, setClock } = await start();
  await dispatch(setUpOrder({ time: '2025-01-08T13:00' }));
  control.cart({ cartId: cart().cartId, expire: true });
  setClock('2025-01-08T20:00:00.000Z');
  expect(await dispatch(resetTimeIfPast())).toBe(true);
  // Resetting the time does not touch the dishes. That the cart is gone only shows at the refresh.
  expect(cart().products).toHaveLength(2);
  await dispatch(refreshOrder(startOperations));
  expect(cart()).toMatchObject({ products: [], cartLoss: { code: '410.1' }, store: { schedule: { date: '' } } });
});

test('if the app ends while an expired cart is slowly replaced, the next start names its dishes', async () => {
  const { dispatch, cart, control, central } = await start();
  control.cart({ cartId: cart().cartId, expire: true });
  control.answer({ method: 'POST', path: '/getorcreate', delayMs: 200, times: 2 });
  const restarted = await restartAfterKill(() => dispatch(setUpOrder({ handoff: 2, store: central, address })), 4);
  // The old dishes must still be known after the start, although the cart that held them is being
  // replaced.
  expect(restarted?.getState().cartReducer.unreadChange).toEqual(['Corn Chips', 'Red Pot Dip']);
});

test('after a move without an answer the guest reads which dish is lost, also if they confirm again', async () => {
  const { dispatch, cart, mill, central } = await start();
  const move = () => dispatch(moveCartToRestaurant(mill));
  await runWith({ request: 0, is: 'offline' }, move);
  // they confirm again while the app reads the cart
  void dispatch(getCartData());
  // The order is already at the mill, so this move changes nothing there. It still has to return
  // the dish that the first, unanswered one has cost.
  expect(await move()).toEqual({ ok: true, value: ['Red Pot Dip'] });

  // Back to the first restaurant with a new dip, so that the second half again has a dish to lose.
  await dispatch(moveCartToRestaurant(central));
  await dispatch(addDishToCart({ productId: DIP }));
  await settled();
  await runWith({ request: 1, is: 'offline' }, move);
  // This time a plain read finds the move. There is no press whose answer could name the dish, so
  // it goes into the notice.
  await dispatch(getCartData());
  expect([vxltId(cart()), cart().unreadChange]).toEqual([mill.vxltId, ['Red Pot Dip']]);
});

test('if the service carries out the first of two quick choices last, the guest reads which dish is lost', async () => {
  const { dispatch, cart, control, mill, north } = await start();
  // the app repeats the move
  control.answer({ method: 'PUT', path: '/transfer', status: 503 });
  await runWith({ request: 0, is: 'overdue' }, () =>
    Promise.all([mill, north].map((store) => dispatch(moveCartToRestaurant(store)))),
  );
  // The second choice holds until the overdue first one arrives and takes the order to the mill
  // after all.
  expect(vxltId(cart())).toBe(north.vxltId);
  await deliverOverdue();
  await dispatch(getCartData());
  expect([vxltId(cart()), cart().unreadChange]).toEqual([mill.vxltId, ['Red Pot Dip']]);
});

// Both ways end in the same cart and must give the same notice, whether the app asked for a change
// or only read.
test.each(['unlocks it', 'reads it'])(
  'a host reads that the group order has moved without an answer, also if the app %s next',
  async (next) => {
    const { dispatch, cart, mill, central } = await start(true);
    await dispatch(beginGroupSetup());
    const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
    await dispatch(createGroupOrderCartThunk(order));
    for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
    await settled();
    await runWith({ request: 1, is: 'offline' }, () => dispatch(moveCartToRestaurant(mill)));
    // The old restaurant is still shown, but `unsettled` records that this may be wrong.
    expect([vxltId(cart()), cart().unsettled]).toEqual([central.vxltId, true]);

    if (next === 'reads it') await dispatch(getGroupOrderById(cart().groupOrder.groupOrderId ?? ''));
    else await dispatch(updateGroupOrderCartThunk({ isLocked: false }));
    expect([vxltId(cart()), cart().unreadChange]).toEqual([mill.vxltId, ['Red Pot Dip']]);
  },
);

test('a member with a change without an answer reads once which of their dishes a new restaurant costs', async () => {
  const { dispatch, cart, gateway, central, mill } = await start();
  // A second client with its own device id plays the host, so the phone under test does not see
  // what the host does until it reads the cart.
  const host = createTestClient(gateway, 'host', 'doviks');
  const locationId = central.vxltId;
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId };
  const { groupOrderId, groupBasketId } = (await host.call('POST', 'cart/group', order)).data;
  // The host has a dip as well. It is lost in the same move, but must not appear in the member's
  // notice.
  await host.call('POST', `cart/${groupBasketId}/product`, {
    locationId,
    productId: DIP,
    quantity: 1,
    itemModifiers: [],
  });
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: DIP }));
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(addDishToCart({ productId: CHIPS })));
  await host.call('PUT', `cart/${groupBasketId}/transfer`, { locationId: mill.vxltId });
  await dispatch(getCartData());
  // One name, although two dips are gone: `takeCart` keeps only the member's own dishes in
  // `products`, and `lostNames` compares those.
  expect(cart().unreadChange).toEqual(['Red Pot Dip']);
});

test('a member reads what a move without an answer has cost, also if they confirm the old restaurant or plan a group order', async () => {
  const { dispatch, cart, central, mill } = await start(true);
  const confirm = (store: StoreLocation) => dispatch(confirmSetup(shownSetup(cart().store, { store })));
  await runWith({ request: 1, is: 'offline' }, () => confirm(mill));
  const refusal = `${UPDATED} Pickup at Larkfield Mill · ASAP`;
  // The answer says where the order really is and what it has lost. The confirmation itself is not
  // carried out, so the order stays at the mill until the member confirms once more.
  expect(await confirm(central)).toMatchObject({ refusal, removedNames: ['Red Pot Dip'] });
  expect(vxltId(cart())).toBe(mill.vxltId);

  await confirm(central);
  await dispatch(addDishToCart({ productId: DIP }));
  await settled();
  await runWith({ request: 1, is: 'offline' }, () => confirm(mill));
  // Planning a group order and giving it up must not use up the notice about the member's own
  // order.
  await dispatch(beginGroupSetup());
  await dispatch(cancelGroupSetup());
  await dispatch(getCartData());
  expect([vxltId(cart()), cart().unreadChange]).toEqual([mill.vxltId, ['Red Pot Dip']]);
});

const farAway = { line: '1 Lone Track, Farhold, NE 68999', building: '', saved: null };

test('who confirms an address that is refused also reads that the cart has expired', async () => {
  const { dispatch, cart, control, central } = await start();
  control.cart({ cartId: cart().cartId, expire: true });
  // Two things go wrong at once: the address is refused and the cart has expired. The refusal must
  // not hide the dishes that went with the cart.
  const result = await dispatch(confirmSetup({ handoff: 2, store: central, address: farAway, time: '' }));
  expect([result.removedNames, cart().products]).toEqual([['Corn Chips', 'Red Pot Dip'], []]);
});

test.each([true, false])(
  'the first dish goes into a new cart if the empty one has expired (member: %s)',
  async (isMember) => {
    // Does not use `start`, because this cart has to be empty when it expires.
    const { dispatch, cart, control, signIn } = await startMemberApp();
    const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    if (isMember) await signIn();
    dispatch(setConfirmedSetup({ store }));
    await dispatch(getCartData());
    control.cart({ cartId: cart().cartId, expire: true });
    expect(await dispatch(addDishToCart({ productId: CHIPS }))).toMatchObject({ ok: true });
    // An empty cart has lost nothing, so its end is not reported and the dish is simply added to
    // the new one.
    expect(cart()).toMatchObject({ products: [{ quantity: 1 }], cartLoss: null });
  },
);

test('if the first dish gets no answer after an empty cart has expired, a guest who retries does not buy it twice', async () => {
  const { dispatch, cart, control } = await start();
  for (const { id } of cart().products) await dispatch(deleteProductFromCartThunk(id));
  control.cart({ cartId: cart().cartId, expire: true });
  const add = () => dispatch(addDishToCart({ productId: CHIPS }));
  await runWith({ request: 1, is: 'overdue' }, add);
  await deliverOverdue();
  await dispatch(getCartData());
  expect(await add()).toMatchObject({ message: UPDATED });
  // The late dish is there once. Had the retry been sent, the quantity would be 2.
  expect(cart().products).toMatchObject([{ quantity: 1 }]);
});

test('a press reads the cart again only for two minutes after a change without an answer, also after a restart', async () => {
  const { store, control, flush, setClock } = await startMemberApp();
  // an event changes no cart
  control.answer({ method: 'POST', path: '/event', status: 500, times: 99 });
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  const add = ({ dispatch }: typeof store) => dispatch(addDishToCart({ productId: CHIPS }));
  // Reads the cart before it starts counting, so that only an extra read by the press itself is
  // counted. What can still cause one is a recent `lostChangeAt`.
  const readsAtPress = async (app: typeof store) => {
    await app.dispatch(getCartData());
    const reads = () => control.requests().filter(({ path }) => path.endsWith('/getorcreate')).length;
    const before = reads();
    expect(await add(app)).toMatchObject({ ok: true });
    return reads() - before;
  };
  expect(await readsAtPress(store)).toBe(0);
  // An answered change leaves no doubt behind, so the press after it needs no extra read either.
  expect(await readsAtPress(store)).toBe(0);
  await flush();
  const restarted = await restartApp();
  expect(await readsAtPress(restarted)).toBe(0);
  const killed = await restartAfterKill(() => add(restarted), 0);
  // If the app was not ended, `killed` is undefined and the comparison fails.
  expect(killed && (await readsAtPress(killed))).toBe(1);
  // This time and the next lie just before and just after the end of the two minutes.
  setClock('2025-01-08T18:01:55.000Z');
  expect(killed && (await readsAtPress(killed))).toBe(1);
  setClock('2025-01-08T18:02:05.000Z');
  expect(killed && (await readsAtPress(killed))).toBe(0);
  // the phone's clock is set back
  const killedAgain = killed && (await restartAfterKill(() => add(killed), 0));
  // The recorded time now lies hours in the future. `storeCart` compares the absolute distance, so
  // the mark is dropped. A signed difference would be negative and keep it until the clock had
  // caught up.
  setClock('2025-01-08T15:00:00.000Z');
  expect(killedAgain && (await readsAtPress(killedAgain))).toBe(0);
});

test('a guest who removes a dish while the app resets an order time that has passed reads no notice', async () => {
  const { dispatch, cart, setClock, flush } = await start();
  await dispatch(setUpOrder({ time: '2025-01-08T13:00' }));
  await flush();
  setClock('2025-01-08T21:00:00.000Z');
  const restarted = await restartApp();
  // Not awaited, so that the removal runs while the time is still being reset.
  void restarted.dispatch(resetTimeIfPast());
  await restarted.dispatch(deleteProductFromCartThunk(cart().products[0]?.id ?? 0));
  await settled();
  expect(restarted.getState().cartReducer).toMatchObject({ products: [{ name: 'Red Pot Dip' }], unreadChange: null });
});

test('if a move gets no answer and the member joins a group order, they read which dish is lost when their own order is back', async () => {
  const { dispatch, cart, gateway, central, mill } = await start(true);
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: central.vxltId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  // Leaves only the dip, the one dish that the mill cannot take over.
  await dispatch(deleteProductFromCartThunk(cart().products[0]?.id ?? 0));
  await runWith({ request: 0, is: 'overdue', overdue: { isOffline: true } }, () =>
    dispatch(moveCartToRestaurant(mill)),
  );
  expect(cart()).toMatchObject({ products: [{ name: 'Red Pot Dip' }], lostChangeAt: expect.any(Number) });

  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  // `noteChanges` returns early when a group order begins, since one's own order only waits. A
  // notice here would report those dishes as lost.
  expect(cart().unreadChange).toBeNull();
  // The move reaches the member's own cart while the phone shows the group's.
  await deliverOverdue();
  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  await dispatch(leaveGroupIfMemberFinished());
  expect([cart().products, cart().unreadChange]).toEqual([[], ['Red Pot Dip']]);
});

test.each([
  ['reads no notice', false, null],
  ['reads that another one has come late', true, []],
])('who leaves a group order with their dishes %s', async (_, isLate, notice) => {
  const { dispatch, cart, gateway, central } = await start();
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: central.vxltId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  if (isLate) await runWith({ request: 0, is: 'overdue' }, () => dispatch(addDishToCart({ productId: WATER })));
  await deliverOverdue();
  expect(await dispatch(leaveGroupOrder({ moveItems: true }))).toMatchObject({ ok: true });
  // The two own dishes stay and the chips from the group come as a third line. With the late water
  // there are four, and the notice is empty because nothing was lost.
  expect([cart().products.length, cart().unreadChange]).toEqual([isLate ? 4 : 3, notice]);
});

test('a member who wants to take dishes along from a group order that they have left late is back at their own cart', async () => {
  const { dispatch, cart, gateway, central, names } = await start();
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: central.vxltId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: WATER }));
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(leaveGroupOrder({ moveItems: false })));
  await deliverOverdue();
  // The service already knows that the member has left, so there are no dishes left to take along.
  // The press is stopped and the water does not appear in the own cart.
  expect(await dispatch(leaveGroupOrder({ moveItems: true }))).toMatchObject({ message: UPDATED });
  expect([cart().groupOrder, names()]).toEqual([{}, ['Corn Chips', 'Red Pot Dip']]);
});

test('a guest reads which sold-out dish a late check has removed', async () => {
  const { dispatch, cart, names, control, gateway } = await start();
  await dispatch(addDishToCart({ productId: 'pro-296' }));
  control.answer({ method: 'GET', path: '/checkavailability', status: 504 });
  expect(await dispatch(getCartAvailabilityByCartLocationThunk())).toMatchObject({ ok: false });
  // Takes the device id from the app's own last cart request, so that the next call counts as
  // coming from the same phone.
  const device = control.requests().findLast(({ path }) => path.includes('/cart/'))?.headers['x-orvalis-app-deviceid'];
  // This check removes the sold-out dish, and the app does not see its answer.
  await createTestClient(gateway, device, 'doviks').call('GET', `cart/${cart().cartId}/checkavailability`);
  await dispatch(getCartData());
  expect([names(), cart().unreadChange]).toEqual([['Corn Chips', 'Red Pot Dip'], ['Gone At Check']]);
});

test('a time that the service sets late in a new cart is not taken for the one that the guest has just confirmed', async () => {
  const { dispatch, cart, control } = await start();
  for (const { id } of cart().products) await dispatch(deleteProductFromCartThunk(id));
  await dispatch(setUpOrder({ time: '2025-01-08T13:00' }));
  control.cart({ cartId: cart().cartId, expire: true });
  dispatch(setUnsettled());
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(setUpOrder({ time: '2025-01-08T14:00' })));
  expect(shownSetup(cart().store).time).toBe('2025-01-08T14:00');
  await deliverOverdue();
  expect(await dispatch(addDishToCart({ productId: CHIPS }))).toMatchObject({ message: UPDATED });
});

test('a tip that gets no answer is sent once more', async () => {
  const { dispatch, cart, control } = await start();
  // Fails a single time, so the repeated request gets a normal answer.
  control.answer({ method: 'PUT', path: '/tip', status: 503 });
  expect(await dispatch(addTip(1))).toMatchObject({ ok: true });
  expect(cart().Cart.tip).toBe(1);
});

test('a tip that the service sets late does not replace a newer choice', async () => {
  const { dispatch, cart } = await start(true);
  await dispatch(setUpOrder({ handoff: 2, address, time: '' }));
  // Stores the choice first and then sends the amount that belongs to it, calculated from the
  // current subtotal.
  const choose = (tipPercentage: number) => {
    dispatch(ontipAdd({ tipPercentage }));
    return dispatch(addTip(tipInDollars(cart().Cart.subTotal, { tipPercentage })));
  };
  await runWith({ request: 0, is: 'overdue', overdue: { isOffline: true } }, () => choose(10));
  expect(await choose(20)).toMatchObject({ ok: true });
  await deliverOverdue();
  await dispatch(getCartData());
  // Taken alone, the tip in the cart would fit the option of 10 percent in `tipChoiceFromCart`.
  // The later choice of 20 must win over it.
  expect(cart().tipAmountReducer).toEqual({ tipPercentage: 20 });
});

test('if the service keeps returning the same expired cart, the app gives up and says that it has expired', async () => {
  const { dispatch, cart, control } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store }));
  await dispatch(getCartData());
  // Answers far more often than the app should try, so the press can only end because the app
  // gives up.
  control.answer({
    method: 'POST',
    path: '/product',
    status: 400,
    body: { code: '410.1', message: 'Gone' },
    times: 20,
  });
  expect(await dispatch(addDishToCart({ productId: CHIPS }))).toMatchObject({ code: '410.1' });
  expect(cart().cartId).toBe('');
});

test('a host gets no message when a member leaves with their dishes, also if sending a new time failed at first', async () => {
  const { dispatch, cart, control, gateway, central } = await start(true);
  const member = createTestClient(gateway, 'member', 'doviks');
  await dispatch(beginGroupSetup());
  await dispatch(createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 }));
  const { groupOrderId } = cart().groupOrder;
  const joined = (await member.call('PUT', 'cart/group/join', { groupOrderId, name: 'Ben' })).data;
  // The id has to come from the member's own answer, because `isMine` depends on who asks.
  const memberId = joined.participants.find(({ isMine }) => isMine)?.id;
  const locationId = central.vxltId;
  const dish = { locationId, productId: CHIPS, quantity: 1, itemModifiers: [] };
  await member.call('POST', `cart/group/${groupOrderId}/product/${memberId}`, dish);
  control.answer({ method: 'PUT', path: 'timewanted', status: 503 });
  expect(await dispatch(setUpOrder({ time: '2025-01-08T19:00' }))).toMatchObject({ ok: true });
  // The repeated request has set the time, but the first one could still arrive, so `lostChangeAt`
  // stays set although the press succeeded.
  expect(cart()).toMatchObject({
    lostChangeAt: expect.any(Number),
    groupOrder: { participants: [{ cartItems: [{ quantity: 1 }] }] },
  });

  const status = { status: 'CANCELLED', moveItems: false, locationId };
  await member.call('PUT', `cart/group/${groupOrderId}/member/${memberId}`, status);
  await dispatch(getCartData());
  expect(cart().groupOrder.participants).toMatchObject([{ memberStatus: 'CANCELLED' }]);
  // `lostChangeAt` makes `noteChanges` look for other dishes here. It compares `products`, which
  // for a host holds only their own dishes, so the member's chips are not missed.
  expect(cart().unreadChange).toBeNull();
});
