/*
 * Ends a member's session in different ways, against a service whose answers the tests can script,
 * and checks what is left. Most tests start with a member whose data was put into memory, the
 * device's storage and the secure store, and afterwards compare the list of places that still hold
 * some of it. Others let a deletion fail or its answer get lost, and check whether the account
 * counts as deleted. The last ones look at the calls that register the phone for push messages or
 * remove it. An answer has to be scripted before the request it is meant for.
 */
import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { connectSessionToStore, startApp } from '@/app/start';
import { allKeys, getItem, setItem } from '@/platform/keyValueStore';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import { readSecret } from '@/platform/secureStore';
import { signInAPI } from '@/services/authentication';
import { pushRegistrationAPI } from '@/services/notification';
import { loggedRequests } from '@/services/requestLog';
import { vehicalInfo } from '@/services/user';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import type { Gateway } from '../../gateway/gateway';
import { addDishToCart } from './cart/operations';
import { setOnPlaceOrderClick } from './checkout/slice';
import { resetGuestState } from './endSession';
import { setRecentlyPlacedOrder, setSubmission } from './order/slice';
import type { Submission } from './order/submission';
import { createPersistor } from './persistence';
import { onUpdateRecents } from './recents/slice';
import type { AppDispatch } from './state';
import { createAppStore } from './store';
import { deleteAccountThunk, signOutThunk, userResetPassword } from './user/account';
import { getSavedAddress } from './user/addresses';
import { getCardsThunk } from './user/cards';
import { getGiftCardsThunk } from './user/giftCards';
import { setGiftCardsList, setLegacyData } from './user/slice';

/** The secret that cannot be removed. */
let mockStuck = '';

// Jest moves this call above the imports, so its factory may only use outer variables whose names
// begin with `mock`. `mockStuck` is read at each removal, not when the mock is built, so a test
// can change it midway.
jest.mock('@/platform/secureStore', () => {
  const device = jest.requireActual('@/platform/secureStore');
  const removeSecret = async (name: string) => {
    if (name === mockStuck) throw new Error('The keychain is locked');
    await device.removeSecret(name);
  };
  // Reading stays real, so `traces` can still find a secret that could not be removed.
  return { ...device, removeSecret };
});

beforeEach(() => {
  mockStuck = '';
});

const orderIds = { orderId: '1', locationId: '20001', confirmationOrderId: '1', confirmationLocationId: '20001' };
/**
 * Tells a deletion from a session that merely ended: the first clears this order, the second
 * leaves it in the state.
 */
const placedOrder = {
  ...orderIds,
  status: 'Scheduled',
  deliveryMode: 'pickup',
  timeMode: 'asap',
  ready: '',
} as const;

/**
 * The first name matches the pattern in `traces`, so this order would show up as a trace if it
 * outlived its member.
 */
const unseenOrder: Submission = {
  cartId: 'cart',
  locationId: '20001',
  receivingUser: { firstName: 'Member', lastName: '', emailAddress: '', contactNumber: '' },
  loyalty: {},
  paymentMethods: [],
  handover: { deliveryMode: 'pickup', timeMode: 'asap', ready: '' },
  sentAt: 0,
};

const SECRETS = ['token', 'audienceToken', 'giftCards', 'credentials'];

/** A member with data in all places. */
const startTraced = async () => {
  const app = await startMemberApp();
  const { dispatch, getState } = app;
  // Not data of the member: the first test expects this setting to outlast the session.
  dispatch(setLegacyData({ canFetch: false }));
  await app.signIn('member@example.com', true);
  await Promise.all([dispatch(getSavedAddress()), dispatch(getCardsThunk()), dispatch(getGiftCardsThunk())]);
  const entered = { number: '6000100010001002', pin: '', extra: { metadata: { lastfour: '1002', balance: 10 } } };
  dispatch(setGiftCardsList(entered));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  dispatch(setOnPlaceOrderClick({ firstname: 'Member', lastname: '', emailaddress: '', contactnumber: '' }));
  dispatch(onUpdateRecents({ id: '1', name: '12 Alder Street', placeId: 'place-1' }));
  // Written straight to the device and not through the store, so resetting the state does not
  // remove it. Only the removal of the other stored entries does.
  await setItem('loginModulManifest', 'Hello Member');

  /** Everywhere that the member's data can be. */
  const traces = async () => {
    // Writes pending changes first. Otherwise the device could still show the state from before
    // the last change.
    await app.flush();
    const kept = await Promise.all((await allKeys()).map(getItem));
    const isKept = await Promise.all(SECRETS.map(readSecret));
    // Pieces of the data entered above, such as `Alder` from the recent address, `60001000` from
    // the gift card and `pro-221` from the dish. `eyJ` is how JSON Web Tokens begin.
    const ofMember = /Member|member@|Alder|1111|60001000|eyJ|pro-221/;
    // The order is fixed, memory and device before the secrets, so tests can compare whole lists.
    return [
      ...(ofMember.test(JSON.stringify(getState())) ? ['memory'] : []),
      ...(ofMember.test(kept.join()) ? ['device'] : []),
      ...SECRETS.filter((_, index) => isKept[index]),
    ];
  };
  return { ...app, traces };
};

/**
 * `audienceToken` is missing here, so the comparison also shows that a signed-in member has none
 * stored.
 */
const everywhere = ['memory', 'device', 'token', 'giftCards', 'credentials'];

// The last value of a row lists the places that may still hold data. Only a sign-out leaves one,
// the credentials for the return by face or fingerprint.
test.each<[string, (dispatch: AppDispatch) => Promise<unknown>, string[]]>([
  ['a sign-out, but the way back by face or fingerprint', (dispatch) => dispatch(signOutThunk()), ['credentials']],
  ['a new password', (dispatch) => dispatch(userResetPassword('member@example.com')), []],
  ['a deleted account', (dispatch) => dispatch(deleteAccountThunk()), []],
])('nothing of the member is left after %s, and the phone gets no more messages', async (_, end, left) => {
  const { dispatch, traces, control, user, cart } = await startTraced();
  // Read now, because the state no longer has it once the session has ended.
  const { token = '' } = cart().user;
  expect(await traces()).toEqual(everywhere);
  control.answer({ method: 'GET', path: 'user/address', delayMs: 100 });
  const late = dispatch(getSavedAddress());
  // The session must end while this request is under way. Its answer then arrives after the reset,
  // and must not bring the address back into the state.
  await waitFor(() => expect(control.requests().at(-1)?.path).toMatch(/address$/));
  await end(dispatch);
  await late;
  expect(await traces()).toEqual(left);
  // The call that deregisters the phone carries the email in its body, yet the log must not show
  // it.
  expect(JSON.stringify(loggedRequests())).not.toContain('member@');
  // the service no longer accepts the session
  await signInAPI.signOut(token);
  expect(control.requests().at(-1)).toMatchObject({ path: expect.stringMatching(/logout$/), status: 401 });
  // `left` has one entry or none, so its length tells whether biometric sign-in should still be
  // on.
  expect(user()).toMatchObject({ isBiometricsEnabled: left.length > 0, legacyData: { canFetch: false } });
  // The email is in the body only if it was read before the reset cleared the member.
  expect(control.requests().find(({ path }) => path.endsWith('/deregister'))?.body).toEqual({
    token: expect.any(String),
    email: 'member@example.com',
  });
});

test.each(['token', 'giftCards', 'credentials'])(
  'if the %s cannot be removed, everything else still is, and nobody finds it later',
  async (stuck) => {
    const { dispatch, traces } = await startTraced();
    expect(await traces()).toEqual(everywhere);
    mockStuck = stuck;
    const warned = jest.spyOn(console, 'warn').mockImplementation();
    await dispatch(deleteAccountThunk());
    // With the token stuck, for example, this is `[['token'], 1]`: one warning, and no other
    // removal was held up by the failure.
    expect([await traces(), warned.mock.calls.length]).toEqual([[stuck], 1]);
    warned.mockRestore();

    // The next start, with removal working again, must drop the leftover secret and not load gift
    // cards from it.
    mockStuck = '';
    const restarted = createAppStore();
    await createPersistor(restarted).restore();
    expect([restarted.getState().userReducer.giftCardsList, await readSecret(stuck)]).toEqual([[], null]);
  },
);

test('a refused token renewal during several requests ends the session once', async () => {
  const { control, setClock, traces, cart } = await startTraced();
  // With the clock moved on, the requests need a new token first, and the revoked session gets
  // none.
  setClock('2025-01-08T18:59:00.000Z');
  control.session({ email: 'member@example.com', revoke: true });
  // Drops what the sign-in recorded, so that the count below covers the end of the session alone.
  clearRecordedEntries();
  await Promise.all(Array.from({ length: 4 }, () => vehicalInfo.getVehicle()));
  expect(await traces()).toEqual([]);
  expect(cart().isLoggedIn).toBe(false);
  // Each run of `endSession` resets the analytics user, so a session ended once per request would
  // leave four entries.
  expect(recordedEntries('analytics').filter(({ name }) => name === 'set_user_id')).toHaveLength(1);
});

test('if the account is not deleted, the member stays signed in', async () => {
  const { dispatch, control, traces, getState } = await startTraced();
  const before = getState();
  control.answer({ method: 'DELETE', path: '/user', body: { code: '400', message: 'Not now' } });
  expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: false, message: 'Not now' });
  // Compares the whole state, so the refused deletion may not have cleared or changed even a part
  // of it.
  expect(getState()).toEqual(before);
  expect(await traces()).toEqual(everywhere);
});

test('a guest who signs in while the app starts again for guests stays signed in', async () => {
  const { dispatch, cart, signIn } = await startMemberApp();
  // Not awaited, so that the reset begins during the sign-in. It waits for the sign-in, then finds
  // a member and does nothing.
  const signingIn = signIn();
  await dispatch(resetGuestState());
  expect([(await signingIn).ok, cart().isLoggedIn]).toEqual([true, true]);
});

test.each([0, 1])(
  'after %d failed deletions, a session that ended elsewhere is no deleted account',
  async (failures) => {
    const { dispatch, control, cart, signIn } = await startTraced();
    // After an earlier failure, the ended session must not be taken for a late success of that
    // attempt.
    if (failures) {
      control.answer({ method: 'DELETE', path: '/user', status: 500 });
      expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: false });
    }
    control.session({ email: 'member@example.com', revoke: true });
    expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: false });
    expect(cart().isLoggedIn).toBe(false);
    // Signing in works only because the account still exists.
    expect(await signIn()).toMatchObject({ ok: true });
  },
);

test('a service that wants a new sign-in before it deletes the account has not deleted it', async () => {
  const { dispatch, control, cart, getState, signIn } = await startTraced();
  dispatch(setRecentlyPlacedOrder(placedOrder));
  // The first deletion uses up both refusals, so it sends its request twice. The deletion after
  // the new sign-in then gets through.
  control.answer({ method: 'DELETE', path: '/user', times: 2, status: 401, body: { code: '401', message: 'Too old' } });
  expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: false });
  expect(cart().isLoggedIn).toBe(false);
  await signIn();
  expect(getState().orderReducer.recentlyPlacedOrder).toEqual(placedOrder);
  expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: true });
});

test('an account counts as deleted even if the answer was lost, and no order waits for its member', async () => {
  const { dispatch, control, traces } = await startTraced();
  dispatch(setSubmission(unseenOrder));
  expect(await traces()).toEqual(everywhere);
  // The service deletes the account but the app gets no answer, so it has to find out by itself.
  control.answer({ method: 'DELETE', path: '/user', drop: true });
  expect(await dispatch(deleteAccountThunk())).toMatchObject({ ok: true });
  expect(await traces()).toEqual([]);
});

test.each(['try', 'start'])(
  'if the network fails during a deletion, the next %s finds that the account is gone, and keeps no order',
  async (moment) => {
    const { control, flush, ...app } = await startTraced();
    app.dispatch(setRecentlyPlacedOrder(placedOrder));
    control.answer({ method: 'DELETE', path: '/user', drop: true });
    // the check before the deletion is answered, the one after it is not
    control.answer({ method: 'GET', path: 'user/profile' });
    // Without this answer the app cannot tell whether the account is gone, so it reports a failure
    // although the deletion was made.
    control.answer({ method: 'GET', path: 'user/profile', status: 503 });
    expect(await app.dispatch(deleteAccountThunk())).toMatchObject({ ok: false });

    let { store } = app;
    if (moment === 'start') {
      // The new store restores from the device, so the state with the open deletion has to be
      // written first.
      await flush();
      store = createAppStore();
      await createPersistor(store).restore();
      connectSessionToStore(store);
      // The order has survived the start, so its absence below is due to the second attempt.
      expect(store.getState().orderReducer.recentlyPlacedOrder).not.toBeNull();
    }
    expect(await store.dispatch(deleteAccountThunk())).toMatchObject({ ok: true });
    expect(store.getState()).toMatchObject({
      cartReducer: { user: {}, isLoggedIn: false },
      orderReducer: { recentlyPlacedOrder: null, heldOrder: null },
    });
  },
);

const sentPushRegistrations = (control: Gateway['control']) =>
  control.requests().flatMap(({ path, body }) => {
    const [, call] = /notification\/(\w+)$/.exec(path) ?? [];
    return call ? [`${call} ${(body as { email: string }).email}`] : [];
  });

test.each<[string, string[], string | undefined]>([
  ['the next start', ['deregister member@example.com'], undefined],
  [
    "another member's sign-in",
    ['deregister member@example.com', 'register regular@example.com'],
    'regular@example.com',
  ],
  ["the same member's sign-in", ['register member@example.com'], 'member@example.com'],
])(
  'if the phone could not be removed from push messages at a sign-out, %s sends %j',
  async (_, expected, nextMember) => {
    const { dispatch, control, signIn } = await startMemberApp();
    const sent = () => sentPushRegistrations(control);
    await signIn();
    await waitFor(() => expect(sent()).toHaveLength(1));
    control.answer({ method: 'PUT', path: 'deregister', status: 503, drop: true });
    await dispatch(signOutThunk());
    // The registration and the failed removal are the first two calls, which is why `slice(2)`
    // below leaves just what came later.
    await waitFor(() => expect(sent()).toHaveLength(2));

    // Without a next member, the retry is called directly in place of a start. If the same member
    // returns, the new registration replaces the open removal.
    await (nextMember ? signIn(nextMember) : pushRegistrationAPI.retryRemovals());
    await waitFor(() => expect(sent().slice(2)).toEqual(expected));
    // Once the service has answered, nothing is left to retry, so the list must not grow.
    await pushRegistrationAPI.retryRemovals();
    expect(sent().slice(2)).toEqual(expected);
    if (!nextMember) expect(JSON.stringify(loggedRequests())).not.toContain('member@');
  },
);

test('a registration for push messages is repeated at each start until the service has answered', async () => {
  const { control, signIn, flush } = await startMemberApp();
  const sent = () => sentPushRegistrations(control);
  const restart = async () => {
    await flush();
    const store = createAppStore();
    const persistor = createPersistor(store);
    await startApp(store, persistor, () => {});
    await settled();
    // Stores what this start has changed, because the next one restores from the device.
    await persistor.flush();
  };
  // The sign-in and the first start get these failures, and the second start succeeds. The third
  // and fourth send nothing, which makes three calls.
  control.answer({ method: 'POST', path: 'notification/register', status: 503, times: 2 });
  await signIn();
  await waitFor(() => expect(sent()).toHaveLength(1));
  for (let starts = 0; starts < 4; starts++) await restart();
  expect(sent()).toEqual(Array(3).fill('register member@example.com'));
});

test('a phone whose push token comes after the sign-out is not registered', async () => {
  const { dispatch, control, signIn } = await startMemberApp();
  const token = { type: 'ios', data: 'push-token' } as const;
  const late = Promise.withResolvers<typeof token>();
  // the sign-in itself needs one too
  const tokens = jest.spyOn(Notifications, 'getDevicePushTokenAsync').mockResolvedValueOnce(token);
  // The second request for a token, the one for the registration, stays open until the test
  // resolves it after the sign-out.
  tokens.mockReturnValueOnce(late.promise);
  await signIn();
  await dispatch(signOutThunk());
  late.resolve(token);
  // Gives a wrong registration time to be sent. Without this wait the check below would pass too
  // early.
  await settled();
  tokens.mockRestore();
  expect(sentPushRegistrations(control)).not.toContain('register member@example.com');
});
