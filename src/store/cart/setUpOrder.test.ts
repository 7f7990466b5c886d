/*
 * Moves carts between three restaurants through setUpOrder and moveCartToRestaurant, and checks
 * that the phone and the service agree afterwards. A test confirms a restaurant, adds dishes,
 * which creates the cart, and then changes the setup while requests are refused, lost or cut off.
 * The state is compared with the expected one or with a cart read directly from the service. The
 * later tests also restart the app on the same device storage, so what was written before a
 * restart decides what the new store knows.
 */
import { waitFor } from '@testing-library/react-native';
import { allKeys, getItem, removeItem, setItem } from '@/platform/keyValueStore';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { settled, startTestApp } from '@/testing/testApp';
import { runWith } from '@/testing/trouble';
import { parseTime } from '@/utils/storeClock';
import { vxltId } from '@/utils/storeSelection';
import { createPersistor } from '../persistence';
import type { RootState } from '../state';
import { createAppStore } from '../store';
import { createGroupOrderCartThunk } from './groupOperations';
import { addDishToCart, changeQuantityBy, deleteProductFromCartThunk, getCartData } from './operations';
import { setConfirmedSetup } from './selection';
import { moveCartToRestaurant, setUpOrder } from './setUpOrder';

/**
 * Survives each successful move here, so its line shows that the cart itself was carried over.
 */
const CHIPS = 'pro-221';
/** The mill does not sell it. */
const DIP = 'pro-222';
/**
 * The service writes this time as "20250109 18:00". parseTime turns that back into this form, so
 * the two can be compared.
 */
const TOMORROW = '2025-01-09T18:00';
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };
const friend = { ...address, line: '9 Elm Road, Larkfield, NE 68001', building: '' };
/**
 * The service refuses to deliver here, which makes it the address for refusals that come from the
 * address alone.
 */
const outside = { ...address, line: '1 Lone Track, Farhold, NE 68999' };

const start = async () => {
  const { store, control } = startTestApp();
  const [central, north, mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north || !mill) throw new Error('Three restaurants are needed');
  // the previous test's app may have written until now
  for (const key of await allKeys()) await removeItem(key);
  return { store, control, central, north, mill };
};

const partOf = ({ getState }: { getState: () => RootState }) => getState().cartReducer;
const namesOf = (store: { getState: () => RootState }) => partOf(store).products.map(({ name }) => name);

test('a full cart moves to another restaurant and back, and reports what was lost', async () => {
  const { store, control, central, mill } = await start();
  const { dispatch } = store;
  dispatch(setConfirmedSetup({ store: central }));
  for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
  await dispatch(setUpOrder({ handoff: 2, store: central, address, time: TOMORROW }));

  // the wanted time survives a failure
  control.answer({ method: 'PUT', path: 'timewanted', status: 500 });
  // The value of a successful move lists the names of the dishes that the new restaurant does not
  // sell.
  const moved = await dispatch(moveCartToRestaurant(mill));
  expect(moved).toEqual({ ok: true, value: ['Red Pot Dip'] });
  // the mill has two ids; the confirmed setup moves along
  expect(partOf(store)).toMatchObject({
    Cart: { locationId: mill.vxltId, deliverymode: 'dispatch', desiredTime: '20250109 18:00' },
    store: { delivery: { store: mill, deliveryAddress: address.line }, schedule: { date: TOMORROW, orderType: 2 } },
  });

  // the answer is lost although the cart moves
  control.answer({ method: 'PUT', path: '/transfer', drop: true });
  // The move counts as successful although its answer never came. Nothing is reported as lost,
  // because the dip was already gone after the first move.
  expect(await dispatch(setUpOrder({ store: central, handoff: 1, time: '' }))).toEqual({ ok: true, value: [] });
  expect(partOf(store)).toMatchObject({
    Cart: { locationId: central.vxltId, deliverymode: 'pickup', timemode: 'asap' },
    store: { handoff: { handoff: 1 }, pickup: { store: central }, schedule: { date: '', orderType: 1 } },
  });
  expect(namesOf(store)).toEqual(['Corn Chips']);

  // an expired cart does not stop the guest
  control.cart({ cartId: partOf(store).cartId, expire: true });
  // Nothing of an expired cart can be carried over, so all its dishes are reported. The selection
  // still goes to the mill, and the cart id is empty until a dish is added.
  expect(await dispatch(moveCartToRestaurant(mill))).toEqual({ ok: true, value: ['Corn Chips'] });
  expect(partOf(store)).toMatchObject({ cartId: '', store: { pickup: { store: mill } } });
});

test('after a refusal, the selection says where the cart is', async () => {
  const { store, control, central, mill } = await start();
  const { dispatch } = store;
  // without a cart, the service is asked only about a delivery address
  expect(await dispatch(setUpOrder({ store: central, time: TOMORROW }))).toEqual({ ok: true, value: [] });
  // There is no cart to move here, but the address is refused. The whole change is dropped with
  // it: the handoff stays pickup and the restaurant stays central.
  const refused = await dispatch(setUpOrder({ handoff: 2, store: mill, address: outside }));
  expect(refused).toMatchObject({ ok: false, message: 'This address is outside the delivery area.' });
  expect(partOf(store)).toMatchObject({ cartId: '', store: { handoff: { handoff: 1 }, pickup: { store: central } } });

  // the new cart gets the time that was chosen before
  await dispatch(addDishToCart({ productId: CHIPS }));
  expect(partOf(store).Cart).toMatchObject({ timemode: 'schedule', desiredTime: '20250109 18:00' });
  // nothing moves to a restaurant that offers only pickup
  const before = partOf(store);
  await dispatch(setUpOrder({ handoff: 2, store: mill, address: outside }));
  expect(partOf(store)).toMatchObject({ Cart: before.Cart, store: before.store });

  // Unlike the 500 in the first test, after which the time was still set, this is a refusal of the
  // time itself. The restaurant and the address are kept, and the order falls back to as soon as
  // possible, so the phone does not show a time that the cart lacks.
  control.answer({ method: 'PUT', path: 'timewanted', status: 400, body: { code: '400.27', message: 'Too late' } });
  await dispatch(setUpOrder({ handoff: 2, store: mill, address }));
  expect(partOf(store)).toMatchObject({
    Cart: { locationId: mill.vxltId, deliverymode: 'dispatch' },
    store: {
      handoff: { handoff: 2 },
      delivery: { store: mill, deliveryAddress: address.line },
      schedule: { date: '', orderType: 1 },
    },
  });
});

test('a group order moves from a restaurant without deliveries to one that delivers', async () => {
  const { store, central, north } = await start();
  const { dispatch } = store;
  dispatch(setConfirmedSetup({ store: north }));
  const order = { suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  await dispatch(createGroupOrderCartThunk(order));
  // The restaurant and the handoff change in one call. The cart has to leave the restaurant
  // without deliveries before it can become a delivery.
  const moved = await dispatch(setUpOrder({ handoff: 2, store: central, address }));
  expect(moved).toMatchObject({ ok: true });
  expect(partOf(store).Cart).toMatchObject({ locationId: central.vxltId, deliverymode: 'dispatch' });
});

test.each([0, 1, 2, 3])(
  'if the connection breaks while a cart moves (request %i), the next read shows where it is',
  async (request) => {
    const { store, central, mill } = await start();
    const { dispatch } = store;
    dispatch(setConfirmedSetup({ store: central }));
    for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
    await dispatch(setUpOrder({ handoff: 2, store: central, address, time: TOMORROW }));
    // Restaurant, address and time all differ from the current ones, 19:00 instead of 18:00, so a
    // break can leave some of them changed and others not.
    const wanted = { handoff: 2, store: mill, address: friend, time: '2025-01-09T19:00' } as const;
    await runWith({ request, is: 'offline' }, () => dispatch(setUpOrder(wanted)));
    // Without an answer that confirms the move, the phone keeps showing the old restaurant, even
    // if the cart has already left it.
    expect(vxltId(partOf(store))).toBe(central.vxltId);

    // Asks the service directly, past the store, to learn where the cart really is before the app
    // reads it.
    const sent = (await cartAPI.getOrCreateCart({}))?.data;
    await dispatch(getCartData());
    const { Cart: cart, store: selection, unreadChange } = partOf(store);
    expect([vxltId(partOf(store)), selection.schedule?.date]).toEqual([cart.locationId, parseTime(cart.desiredTime)]);
    if (sent?.products.length) expect(cart).toEqual(sent);
    // The dip is lost only if the cart reached the mill before the break. The guest has not been
    // told yet, so the read has to leave the news here. Otherwise there is nothing to tell.
    expect(unreadChange).toEqual(cart.locationId === mill.vxltId ? ['Red Pot Dip'] : null);
    // The same wish must succeed from whichever state the break left behind.
    expect(await dispatch(setUpOrder(wanted))).toMatchObject({ ok: true });
    expect(partOf(store).Cart).toMatchObject({ locationId: mill.vxltId, desiredTime: '20250109 19:00' });
  },
);

test.each([
  ['time', '/timewanted/schedule'],
  ['address', '/deliveryaddress'],
])('a guest can change the %s if the restaurant no longer accepts it for the next cart', async (_, path) => {
  const { store, control, central } = await start();
  const { dispatch } = store;
  dispatch(setConfirmedSetup({ store: central }));
  const added = await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(setUpOrder({ handoff: 2, store: central, address, time: TOMORROW }));
  // Leaves an empty cart, which then expires. The chosen address and time now have to be accepted
  // again for a new cart.
  await dispatch(deleteProductFromCartThunk(added.ok ? (added.value.products[0]?.id ?? 0) : 0));
  control.cart({ cartId: partOf(store).cartId, expire: true });
  // Repeated, so that the refusal outlasts the read and the attempt to add a dish below.
  control.answer({ method: 'PUT', path, status: 400, body: { code: '400.27', message: 'No longer' }, times: 9 });
  const add = () => dispatch(addDishToCart({ productId: DIP }));
  expect(await dispatch(getCartData())).toMatchObject({ message: 'No longer' });
  expect(await add()).toMatchObject({ message: 'No longer' });
  // Needs neither an address nor a scheduled time, so the refusal of either no longer stops the
  // guest.
  const pickup = { handoff: 1, store: central, time: '' } as const;
  expect(await dispatch(setUpOrder(pickup))).toMatchObject({ ok: true });
  expect(await add()).toMatchObject({ ok: true, value: { deliverymode: 'pickup', timemode: 'asap' } });
});

test('after a move whose answer was lost, "+" shows the new restaurant before it changes anything', async () => {
  const { store, central, mill } = await start();
  const { dispatch } = store;
  dispatch(setConfirmedSetup({ store: central }));
  for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
  await settled();
  await runWith({ request: 0, is: 'offline' }, () => dispatch(moveCartToRestaurant(mill)));
  expect(vxltId(partOf(store))).toBe(central.vxltId);
  // Looks up the line at each call, because the products are replaced when the moved cart is read.
  const increase = () => dispatch(changeQuantityBy({ lineId: partOf(store).products[0]?.id ?? 0, by: 1 }));
  expect(await increase()).toMatchObject({ message: 'Your cart has been updated.' });
  expect([vxltId(partOf(store)), namesOf(store)]).toEqual([mill.vxltId, ['Corn Chips']]);
  // The quantity is 2, not 3: the first press only showed the moved cart, and this one adds 1 to
  // the original 1.
  expect(await increase()).toMatchObject({ ok: true, value: { products: [{ quantity: 2 }] } });
});

/** A fixed sequence of random numbers for each seed. */
const dice = (seed: number) => {
  let state = seed;
  return (sides: number) => {
    // The product stays below 2 ** 53, so the arithmetic is exact. Seed 1 gives 48271 first, and
    // with six sides that is 48271 % 6 = 1. A seed of 0 would give nothing but 0.
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
};

/** Starts the app on this device. */
const launch = async (store = createAppStore()) => {
  // A store that is passed in is the app's first start. Without one, a new store takes over what
  // the device has kept, as after a restart.
  const persistor = createPersistor(store);
  await persistor.restore();
  return { store, persistor };
};

test.each([true, false])(
  'if the app is killed while the cart moves, its lines are found again (written: %s)',
  async (isWritten) => {
    const { store, control, central, north } = await start();
    const app = await launch(store);
    store.dispatch(setConfirmedSetup({ store: central }));
    await store.dispatch(addDishToCart({ productId: CHIPS }));
    await app.persistor.flush();
    // Holds the answer back, so that the second app can start while the move is still running.
    control.answer({ method: 'PUT', path: '/transfer', delayMs: 200 });
    const moving = store.dispatch(moveCartToRestaurant(north));
    await waitFor(() => expect(control.requests().some(({ path }) => path.endsWith('/transfer'))).toBe(true));
    // Writes the state in the middle of the move. Without this, the new app may know only what was
    // written before the move began.
    if (isWritten) await app.persistor.flush();
    const restarted = await launch();
    // The service has to be done with the move before the new app reads the cart, or the read
    // could still find it at the old restaurant.
    await moving;

    await restarted.store.dispatch(getCartData());
    expect(namesOf(restarted.store)).toEqual(['Corn Chips']);
    const part = partOf(restarted.store);
    expect([vxltId(part), part.Cart.locationId]).toEqual([north.vxltId, north.vxltId]);
    // Both apps write to the same storage, so pending writes are finished before the next test
    // starts.
    for (const { persistor } of [app, restarted]) await persistor.flush();
  },
);

test.each([1, 2, 3])('the cart is always where the selection says, after any sequence of steps (%i)', async (seed) => {
  const { control, central, north, mill, ...fresh } = await start();
  let app = await launch(fresh.store);
  const roll = dice(seed);
  const anyStore = () => [central, north, mill][roll(3)] ?? central;
  const steps = {
    add: () => app.store.dispatch(addDishToCart({ productId: roll(2) ? CHIPS : DIP })),
    move: () => app.store.dispatch(setUpOrder({ store: anyStore(), handoff: 1, time: roll(2) ? '' : TOMORROW })),
    // Can pick a restaurant without deliveries or an address that is refused, so failed changes
    // are part of the sequences too.
    deliver: () =>
      app.store.dispatch(setUpOrder({ handoff: 2, store: anyStore(), address: [address, friend, outside][roll(3)] })),
    confirm: () => app.store.dispatch(setUpOrder({})),
    reload: () => app.store.dispatch(getCartData()),
    // Imitates a sudden end of the app. A move is started, and after 0 to 7 ms the storage is
    // copied, with or without a last write. The old app then runs to its end, and the copy is put
    // back, so the new app finds the device as it was at that moment.
    kill: async () => {
      const running = steps.move();
      await new Promise((resolve) => setTimeout(resolve, roll(8)));
      if (roll(2)) await app.persistor.flush();
      const kept = await Promise.all((await allKeys()).map(async (key) => [key, await getItem(key)] as const));
      await running;
      // Finishes the old app's writes first. A later one would overwrite the restored copy.
      await app.persistor.flush();
      for (const [key, text] of kept) await setItem(key, text ?? '');
      app = await launch();
      await steps.reload();
    },
  };
  const names = Object.keys(steps) as (keyof typeof steps)[];
  app.store.dispatch(setConfirmedSetup({ store: central }));
  const story: string[] = [];
  for (let step = 0; step < 60; step++) {
    const name = names[roll(names.length)] ?? 'add';
    // About one step in six loses the answers to one, two or three PUT requests. With seed 1 the
    // first rolls are 1, 0 and 0, which makes the first step "move, 1 lost".
    const lost = roll(6) ? 0 : 1 + roll(3);
    if (lost) control.answer({ method: 'PUT', path: 'cart/', times: lost, drop: true });
    story.push(lost ? `${name}, ${lost} lost` : name);
    await steps[name]();
    // until a request gets through, the cart may be at either restaurant
    while (partOf(app.store).unsettled) await steps.reload();

    const part = partOf(app.store);
    // Without a cart there is nothing at the service to compare with.
    if (!part.cartId) continue;
    const { Cart: cart, store: selection, products } = part;
    const held = (await cartAPI.getOrCreateCart({ locationId: vxltId(part) }))?.data;
    const { cartId, deliverymode, desiredTime = '', deliveryAddress } = held ?? {};
    const isDelivery = selection.handoff?.handoff === 2;
    // Has the same shape as the object built from the phone's state, so one comparison covers
    // both. Of the address only the street is taken, since the cart does not hold the state that
    // is part of the phone's line.
    const serviceCart = {
      cartId,
      isDelivery: deliverymode === 'dispatch',
      street: deliveryAddress?.address,
      time: parseTime(desiredTime),
      lines: held?.products,
    };
    const shown = {
      cartId: cart.cartId,
      isDelivery,
      street: isDelivery ? selection.delivery?.deliveryAddress.split(',')[0] : undefined,
      time: selection.schedule?.date ?? '',
      lines: products,
    };
    // The story is the same on both sides and cannot cause a mismatch. It is there so that a
    // failure prints the steps that led to it.
    expect([story, serviceCart]).toEqual([story, shown]);
  }
});
