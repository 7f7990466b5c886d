/*
 * Checks which screen the app opens on and what has become of the cart by then, for new users,
 * guests and members, some of them in a group order. Tests built on `start` replace most
 * operations with recorders, so `calls` shows what ran and in which order; the others run the real
 * operations against the test gateway. Tests about a killed app repeat the same work with a
 * growing `moment`, restart, and compare the cart with the outcomes that are permitted.
 */
import { waitFor } from '@testing-library/react-native';
import { setupTexts } from '@/components/orderSetup/orderBarTexts';
import { sessionValues } from '@/config/sessionValues';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import { locationAllAPI } from '@/services/location';
import {
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  joinGroupOrderThunk,
} from '@/store/cart/groupOperations';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup, shownSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { storeGroupSetupStart } from '@/store/cart/slice';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { killDuring, restartAfterKill, restartApp, startOperations } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled, startTestApp } from '@/testing/testApp';
import type { ConfirmationParams } from '@/types/routes';
import { parseTime } from '@/utils/storeClock';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../gateway/testClient';
import { findFirstScreen } from './findFirstScreen';
import { type AppOperations, operations } from './operations';
import { refreshOrder } from './refreshOrder';

/** The app with operations that only record their calls. `placed` is an order whose answer was lost. */
const start = (placed?: ConfirmationParams) => {
  // An entry is the operation's name followed by its arguments, so a call without arguments reads
  // `['loadCartAndExplain']`.
  const calls: unknown[][] = [];
  // Takes the name, then the arguments, then acts as the thunk. The entry is added when the thunk
  // is dispatched, so an operation that is created but not dispatched leaves no trace.
  const record =
    (name: string) =>
    (...values: unknown[]) =>
    async () => {
      calls.push([name, ...values]);
      return undefined;
    };
  // Hides the imported `operations` within `start`. `refreshSelectedStores` stays the real one: it
  // does not show up in `calls`, and the last test depends on its effect.
  const operations: AppOperations = {
    loadCartAndExplain: record('loadCartAndExplain'),
    refreshSelectedStores,
    selectStartingStore: record('selectStartingStore'),
    chooseStoreAfterSignIn: record('chooseStoreAfterSignIn'),
    resetGuestState: record('resetGuestState'),
    leaveGroupOrder: record('leaveGroupOrder'),
    // Not recorded, so `calls` stays empty when the search ends with a found confirmation.
    recoverLostOrder: () => async () => placed,
    endSession: record('endSession'),
    pnProfileUpdate: record('pnProfileUpdate'),
  };
  const app = startTestApp();
  // Must come after the app is created, so that later checks see just what the search for the
  // screen records.
  clearRecordedEntries();
  return { ...app, calls, operations, findScreen: () => app.store.dispatch(findFirstScreen(operations)) };
};

test('loads the services’ remote values before a new user’s first cart', async () => {
  const { control, calls, findScreen } = start();
  // The broken JSON of one value must not keep the others from being applied: 'v7' and 0.4 are
  // still expected below.
  control.config({
    apiVersionMapping: '{"1.0.0":{"versionId":"v7"}}',
    humanCheckAllUrls: '{broken',
    reCaptchaScore: '0.4',
  });
  expect((await findScreen()).route).toBe('QELWelcome');
  expect(sessionValues).toMatchObject({ versionRemoteConfigId: 'v7', reCaptchaScoreValue: 0.4 });
  // The reset must come first, or it could remove the cart that was just loaded. The load is not
  // awaited by `prepareGuest`, but its entry is there because a recorder adds it as soon as it is
  // dispatched.
  expect(calls).toEqual([['resetGuestState'], ['loadCartAndExplain']]);
  expect(recordedEntries('analytics')).toMatchObject([{ data: { loyalty_status: 'disabled' } }]);
});

// Maintenance is on in both rows. In the first, the rule matches the version but has the type
// 'info', so it forces nothing. In the second, '?' is no rule and is skipped, and the 'force' rule
// wins over maintenance.
test.each([
  ['QELMaintenance', [{ appVersion: '1.0.0.1', updatetype: 'info' }]],
  ['QELUpdateApp', ['?', { appVersion: '1.0.0.1', platform: 'ios', updatetype: 'force' }]],
])('%s comes before everything else; a required update comes first of all', async (route, forceupdate) => {
  const { control, calls, findScreen } = start();
  control.flags({ maintenanceMode: true, forceupdate });
  expect((await findScreen()).route).toBe(route);
  expect(calls).toEqual([]);
});

test('shows an order whose answer was lost before loading anything else', async () => {
  const { calls, findScreen } = start({ orderId: 'found' });
  expect(await findScreen()).toEqual({ route: 'QELConfirmation', params: { orderId: 'found' } });
  // The confirmation is returned before `prepareGuest` runs, so there is neither a reset nor a
  // load.
  expect(calls).toEqual([]);
});

// The second column only completes the title. The last two are the expected dish and status: chips
// mean the member's own cart, the dip means the group's.
test.each([
  ['is open', 'has their own chips back', 'Corn Chips', ''],
  ['was cancelled', 'reads so first', 'Red Pot Dip', 'CANCELLED'],
  ['has expired', 'reads so first', 'Red Pot Dip', 'ABANDONED'],
])(
  'if the group order %s, a member who is done with it and opens the app %s',
  async (state, _, name, groupOrderStatus) => {
    // A fresh start and a return to the running app take different paths, `findFirstScreen` and
    // `refreshOrder`, and must end in the same cart.
    for (const opening of ['start', 'return']) {
      const { store, dispatch, signIn, flush, gateway, control } = await startMemberApp();
      const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
      await signIn();
      await dispatch(setUpOrder({ store: central }));
      await dispatch(addDishToCart({ productId: 'pro-221' }));
      const host = createTestClient(gateway, 'host', 'doviks');
      const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
      const { groupOrderId, cartId } = (await host.call('POST', 'cart/group', plan)).data;
      await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
      // The own cart holds 'pro-221' and the group's 'pro-222', so the dish in the state tells
      // which of the two is current.
      await dispatch(addDishToCart({ productId: 'pro-222' }));
      await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
      await flush();
      // Done outside the member's store, which learns of it only with the next opening. If the
      // order 'is open', neither line applies.
      if (state === 'was cancelled') await host.call('DELETE', `cart/group/${groupOrderId}`);
      if (state === 'has expired') control.cart({ cartId, expire: true });
      if (opening === 'return') await dispatch(refreshOrder(startOperations));
      const { getState } = opening === 'start' ? await restartApp() : store;
      expect(getState().cartReducer).toMatchObject({ products: [{ name }], groupOrderStatus });
    }
  },
);

test('a member whose app ended right after the first sign-in starts at their own restaurant', async () => {
  const { dispatch, cart, signIn } = await startMemberApp();
  await signIn();
  // Uses the imported operations, not recorders. A token without a restaurant is the case in which
  // `prepareOrder` dispatches `chooseStoreAfterSignIn` before it loads the cart.
  expect((await dispatch(findFirstScreen(operations))).route).toBe('QELMenu');
  expect(vxltId(cart())).toBe('20001');
});

test('a host whose app ended during the setup of a group order returns to their own', async () => {
  const { store, calls, findScreen } = start();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  store.dispatch(storeGroupSetupStart());
  await findScreen();
  // With a restaurant selected, `findScreen` does not wait for `prepareOrder`. This gives the
  // background work a turn to reach its first calls.
  await new Promise((done) => setTimeout(done));
  // Leaving has to come before the cart is loaded, hence the check of the first entry.
  expect(calls[0]).toEqual(['leaveGroupOrder']);
});

test('a group order for a delivery at 6 pm never becomes a pickup for now, whenever the app is killed', async () => {
  // Has no upper limit: the loop ends when `restartAfterKill` returns nothing. Each round starts a
  // new app, so no round inherits state from the one before.
  for (let moment = 0; ; moment++) {
    const { dispatch, signIn, flush } = await startMemberApp();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    await signIn();
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(addDishToCart({ productId: 'pro-222' }));
    dispatch(storeGroupSetupStart());
    const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
    await dispatch(setUpOrder({ handoff: 2, store: central, address, time: '2025-01-08T18:00' }));
    await flush();
    const create = async () => {
      await dispatch(
        createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 }),
      );
      await flush();
    };
    const restarted = await restartAfterKill(create, moment);
    if (!restarted) {
      // Guards against a test that hardly interrupts anything: moments 0 to 5 must have been
      // killed and checked before.
      expect(moment).toBeGreaterThan(5);
      return;
    }
    const seen = () => {
      const { groupOrder, Cart, products, store } = restarted.getState().cartReducer;
      return [groupOrder.groupName, Cart.deliverymode, store.schedule?.date, products.map(({ name }) => name)];
    };
    const own = [undefined, 'pickup', '', ['Red Pot Dip']];
    // Either everything is the host's own order or everything is the group's, still without
    // dishes. A mix such as 'Lunch' with 'pickup' equals neither and fails.
    await waitFor(() => expect([own, ['Lunch', 'dispatch', '2025-01-08T18:00', []]]).toContainEqual(seen()));
  }
});

test.each([
  ['a delivery', { handoff: 2, address: { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null } }],
  ['another restaurant', { handoff: 1 }],
] as const)('if the app is killed while %s is confirmed, the next start shows where the cart is', async (_, choice) => {
  for (let moment = 0; ; moment++) {
    const { dispatch, signIn, flush } = await startMemberApp();
    const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    await signIn();
    dispatch(setConfirmedSetup({ store: central }));
    for (const productId of ['pro-221', 'pro-222']) await dispatch(addDishToCart({ productId }));
    await flush();
    // A delivery keeps the restaurant and changes the handoff; the other case changes the
    // restaurant.
    const store = choice.handoff === 2 ? central : mill;
    const confirm = () => dispatch(setUpOrder({ ...choice, store, time: '2025-01-08T18:00' }));
    const restarted = await restartAfterKill(confirm, moment);
    if (!restarted) {
      expect(moment).toBeGreaterThan(5);
      return;
    }
    const cart = () => restarted.getState().cartReducer;
    // The restarted app may still be bringing cart and selection together, so nothing is compared
    // before that is done.
    await waitFor(() => expect(cart().unsettled).toBe(false));
    const shown = shownSetup(cart().store);
    // Whichever side of the change the kill fell on, the restaurant and time on display must be
    // those of the cart.
    expect([shown.store?.vxltId, shown.time]).toEqual([cart().Cart.locationId, parseTime(cart().Cart.desiredTime)]);
    const { locationId, deliverymode } = cart().Cart;
    const isUnchanged = locationId === central?.vxltId && deliverymode === 'pickup' && shown.time === '';
    // the mill does not sell it
    const lost = locationId === central?.vxltId ? [] : ['Red Pot Dip'];
    // Nothing changed gives null, a delivery from the same restaurant an empty list, and a move to
    // the mill the dip that was lost. `moment` is on both sides only so that a failure shows it.
    expect([moment, cart().unreadChange]).toEqual([moment, isUnchanged ? null : lost]);
  }
});

test('a guest can confirm something else while the app still starts', async () => {
  const { dispatch, control, flush } = await startMemberApp();
  const [central, north, mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await flush();
  await killDuring(() => dispatch(setUpOrder({ store: mill, time: '2025-01-08T19:00' })), 0);
  // Slows the start down, so that the choice of the north restaurant falls into it.
  control.answer({ method: 'POST', path: '/location', delayMs: 100, times: 2 });
  const restarted = await restartApp();
  await restarted.dispatch(setUpOrder({ store: north, time: '' }));
  // Waits until the slow answers are in. One that brought the mill and 7 pm back would otherwise
  // arrive after the check.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await settled();
  expect(restarted.getState().cartReducer.Cart).toMatchObject({ locationId: north?.vxltId, timemode: 'asap' });
});

test('a guest with a restaurant waits for no service, and is soon told if it has closed', async () => {
  const { store, control, calls, findScreen } = start();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  control.answer({ method: 'POST', path: '/flags', delayMs: 600, times: 3 });
  control.store({ locationId: central?.vxltId ?? '', set: { temporarilyClosed: true } });
  // The flags take 600 ms and this takes 300, so a search that waited for them would lose the race
  // and yield 'late'.
  const late = new Promise((resolve) => setTimeout(resolve, 300, 'late'));
  expect(await Promise.race([findScreen(), late])).toMatchObject({ route: 'QELMenu' });
  expect(calls).toEqual([['loadCartAndExplain']]);
  // The first screen came from stored data; the closure arrives later through the real
  // `refreshSelectedStores`.
  await waitFor(() => expect(setupTexts(store.getState().cartReducer.store).when).toBe('TEMPORARILY CLOSED'));
});
