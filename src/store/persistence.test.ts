/*
 * Runs createPersistor against the test phone's storage: a test launches an app, changes its
 * state, flushes, and launches a second app on the same storage to see what survived. The mocked
 * device stores share the counter `mockPower`, which lets a test drop all writes after a chosen
 * one, as if the device had died there. A launch removes tokens that have no stored member, so the
 * tests that sign in write the tokens after launching and before the next launch.
 */
import { AppState } from 'react-native';
import { sessionValues } from '@/config/sessionValues';
import { allKeys, getItem, removeItem, setItem } from '@/platform/keyValueStore';
import { readSecret, writeSecret } from '@/platform/secureStore';
import { locationAllAPI } from '@/services/location';
import { readTokens, removeTokens, writeTokens } from '@/services/session/storedTokens';
import { phone } from '@/testing/phone';
import { startTestApp } from '@/testing/testApp';
import type { SavedAddress, WalletCard } from '@/types/customer';
import { addDishToCart, changeQuantityBy } from './cart/operations';
import { setConfirmedSetup } from './cart/selection';
import { onLogin, setIsLoading, totalStraws } from './cart/slice';
import { setSelectedPaymentMethod } from './checkout/slice';
import { endSession } from './endSession';
import { setGuestCardsList } from './guest/slice';
import { createPersistor } from './persistence';
import { onUpdateRecents } from './recents/slice';
import { createAppStore, setRestoredState } from './store';
import { setGiftCardsList } from './user/slice';

/** The number of writes left before the device is switched off. */
let mockPower = Number.POSITIVE_INFINITY;

// a function declaration, because the mocks below run before everything else
function mockPowered<Arguments extends unknown[]>(write: (...values: Arguments) => Promise<void>) {
  return async (...values: Arguments) => {
    // With `mockPower` at 2, the first two writes pass and the third is dropped. A dropped write
    // still resolves, so the app carries on as if it had been stored. The counter falls below zero
    // then, while infinity stays infinity.
    if (mockPower-- > 0) await write(...values);
  };
}

// Jest runs this factory while the imports load, before `mockPower` has its value. That works
// because mockPowered only wraps the function here; the counter is first read when something is
// written.
jest.mock('@/platform/keyValueStore', () => {
  const device = jest.requireActual('@/platform/keyValueStore');
  return { ...device, setItem: mockPowered(device.setItem), removeItem: mockPowered(device.removeItem) };
});
jest.mock('@/platform/secureStore', () => {
  const device = jest.requireActual('@/platform/secureStore');
  // Secrets use up the same counter as plain records, so the cut can also fall between a write to
  // one store and a write to the other.
  return { ...device, writeSecret: mockPowered(device.writeSecret), removeSecret: mockPowered(device.removeSecret) };
});

/**
 * Stands for a start of the app: a new store and persistor, but the storage of the launch before.
 * Changes that were not flushed or written by then are not found.
 */
const launch = async () => {
  const store = createAppStore();
  const persistor = createPersistor(store);
  await persistor.restore();
  return { ...store, ...persistor };
};

const tokens = { accessToken: 'access-4711', refreshToken: 'refresh-4711' };
const member = {
  token: tokens.accessToken,
  refresh_token: tokens.refreshToken,
  isLoggedIn: true,
  userDetails: { first_name: 'Ada', access_token: tokens.accessToken, refresh_token: tokens.refreshToken },
};
const home: SavedAddress = {
  id: '1',
  userId: 7001,
  userDocId: '',
  latitude: 41,
  longitude: -99,
  placeId: '',
  address: {
    locationName: 'Home',
    address1: '12 Alder Street',
    address2: '',
    city: 'Larkfield',
    state: 'NE',
    postalCode: '68001',
    default: true,
    deliveryInstructions: '',
    dropOff: '',
  },
  createdAt: '',
  updatedAt: '',
};

beforeEach(async () => {
  // Comes first, because a test that failed halfway may have left the counter at zero, and then
  // the removals below would do nothing.
  mockPower = Number.POSITIVE_INFINITY;
  startTestApp();
  for (const key of await allKeys()) await removeItem(key);
  await writeTokens(tokens);
});

test('a restart restores what was stored, and nothing that was in progress', async () => {
  const app = await launch();
  app.dispatch(onLogin(member));
  // The launch above found the tokens of beforeEach without a member and removed them. Without
  // this line the next launch would sign the member out.
  await writeTokens(tokens);
  app.dispatch(totalStraws(3));
  app.dispatch(setIsLoading(true));
  const groupOrder = { groupOrderId: 'group-1', memberId: 'member-1' };
  // Puts the group order into the cart's state directly, without joining one at the gateway.
  app.dispatch(setRestoredState({ cartReducer: { ...app.getState().cartReducer, groupOrder } }));
  app.dispatch(onUpdateRecents({ id: '1', name: 'Larkfield', placeId: 'place-1' }));
  await app.flush();

  const { cartReducer, recentsReducer } = (await launch()).getState();
  expect(cartReducer).toMatchObject({ user: member, strawsCount: 3, isLoading: false });
  expect(cartReducer.groupOrder).toEqual(groupOrder);
  expect(sessionValues).toMatchObject({ activeGroupOrderId: 'group-1', activeMemberId: 'member-1' });
  expect(recentsReducer).toEqual([]);
});

test('a part is written shortly after a change, and only then', async () => {
  const app = await launch();
  app.dispatch(onUpdateRecents({ id: '1', name: 'Larkfield', placeId: 'place-1' }));
  // Neither change may cause a write: recents are not among the persisted parts, and `isLoading`
  // belongs to the cart's part but is not one of its persisted fields.
  app.dispatch(setIsLoading(true));
  // A real wait, which has to be longer than the persistor's delay. If it were shorter, the empty
  // storage below would prove nothing.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(await allKeys()).toEqual([]);
  app.dispatch(totalStraws(2));
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(await allKeys()).toEqual(['root/cartReducer']);
});

test('an answer that comes in the background is kept, although Android stops the timers there', async () => {
  const app = await launch();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(setConfirmedSetup({ store }));
  await app.dispatch(addDishToCart({ productId: 'pro-221' }));
  const lineId = app.getState().cartReducer.products[0]?.id ?? 0;
  const increase = changeQuantityBy({ lineId, by: 1 });

  const send = globalThis.fetch;
  // Sends the app to the background at the moment of the request. The flush stores the state from
  // before the answer; after that, timers never fire, so the answer is stored only if the
  // persistor does not wait for one.
  globalThis.fetch = async (...call) => {
    jest.replaceProperty(AppState, 'currentState', 'background');
    await app.flush();
    jest.spyOn(globalThis, 'setTimeout').mockReturnValue(0 as never);
    return send(...call);
  };
  await app.dispatch(increase);
  // Lets writes that are under way finish. setTimeout cannot be used for this, as it is still
  // mocked.
  await new Promise(setImmediate);
  jest.restoreAllMocks();
  // Put back by hand, since fetch was replaced by plain assignment, which restoreAllMocks does not
  // undo.
  globalThis.fetch = send;

  const next = await launch();
  // The dish starts at 1, the increase in the background makes it 2, and this one makes it 3. The
  // second app can only build on the first increase if its answer was kept.
  expect(await next.dispatch(increase)).toMatchObject({ ok: true, value: { products: [{ quantity: 3 }] } });
  expect(next.getState().cartReducer.unreadChange).toBeNull();
});

test.each([
  ['broken text', '{"version":1,"state":{"strawsC'],
  ['something else', '"text"'],
  ["a tester's other brand", '{"version":1,"brand":"pomelin","state":{"strawsCount":2}}'],
  ['another version', '{"version":2,"state":{"strawsCount":2}}'],
  ['no state', '{"version":1}'],
  ['fields of another kind', '{"version":1,"state":{"products":{},"store":null,"strawsCount":"2"}}'],
])('a record with %s is ignored', async (_, text) => {
  await setItem('root/cartReducer', text);
  // Compares the whole state with that of a store that never restored anything, so a bad record
  // must not change any other part either.
  expect((await launch()).getState()).toEqual(createAppStore().getState());
});

test('adds fields that an older record lacks', async () => {
  await setItem('root/cartReducer', '{"version":1,"state":{"strawsCount":2,"gone":true}}');
  const start = createAppStore().getState().cartReducer;
  // toEqual also fails if the unknown field `gone` gets into the state; the fields that the record
  // lacks must have their starting values.
  expect((await launch()).getState().cartReducer).toEqual({ ...start, strawsCount: 2 });

  const store = { vxltId: '20001', locationId: '20001', geoCoordinates: { latitude: 41, longitude: -99 } };
  await setItem('root/cartReducer', JSON.stringify({ version: 1, state: { store: { pickup: { store } } } }));
  const { pickup } = (await launch()).getState().cartReducer.store;
  // The stored restaurant has no opening hours, so the reader must supply empty ones. Code that
  // looks up a weekday then finds a list instead of undefined.
  expect(pickup?.store).toMatchObject({ vxltId: '20001', workingHours: { monday: { openIntervals: [] } } });

  // one's own order during a group order
  await setItem('root/cartReducer', '{"version":1,"state":{"ownOrder":{"store":{},"strawsCount":2}}}');
  const { ownOrder } = (await launch()).getState().cartReducer;
  expect(ownOrder).toMatchObject({ strawsCount: 2, products: [], guestContact: {}, driverNote: null });
});

test('if the app is killed during a sign-out, a guest finds nothing of the member', async () => {
  // Repeats the sign-out with one more write allowed each time, so that the cut falls after every
  // write in turn. If the sign-out takes 3 writes, the round with 3 ends at 0 and the round with 4
  // ends at 1, which stops the loop.
  for (let writes = 0, finished = false; !finished; writes++) {
    mockPower = Number.POSITIVE_INFINITY;
    const app = await launch();
    await writeTokens(tokens);
    app.dispatch(onLogin(member));
    app.dispatch(setRestoredState({ userReducer: { ...app.getState().userReducer, savedAddress: [home] } }));
    // The member must be stored completely before the power is limited, or the allowed writes
    // would go to the sign-in instead of the sign-out.
    await app.flush();

    mockPower = writes;
    await app.dispatch(endSession('signOut'));
    await app.flush();
    finished = mockPower > 0;

    mockPower = Number.POSITIVE_INFINITY;
    const next = await launch();
    // The launch may itself have something to clean up. Storage is read only after those writes
    // are done.
    await next.flush();
    const { cartReducer, userReducer } = next.getState();
    // The cut came so early that the member is still signed in. That is a valid outcome, and their
    // data may then be there.
    if (cartReducer.user.token) continue;
    const written = (await Promise.all((await allKeys()).map(getItem))).join();
    expect([cartReducer.user, userReducer.savedAddress, written.includes('Ada')]).toEqual([{}, [], false]);
  }
  // The last round had power to spare, so its sign-out was complete and the tokens must be gone
  // too.
  expect(await readTokens()).toBeUndefined();
});

test('if the app is killed during a sign-in, a guest finds nothing of the member', async () => {
  for (let writes = 0, finished = false; !finished; writes++) {
    mockPower = Number.POSITIVE_INFINITY;
    // The round before may have stored the member. Each round needs an empty store, or this
    // sign-in would not start from a guest.
    for (const key of await allKeys()) await removeItem(key);
    const app = await launch();
    // Written before the power is limited, so that the allowed writes go to the stored state
    // alone.
    await writeTokens(tokens);
    mockPower = writes;
    app.dispatch(onLogin(member));
    app.dispatch(setRestoredState({ userReducer: { ...app.getState().userReducer, savedAddress: [home] } }));
    await app.flush();
    finished = mockPower > 0;

    mockPower = Number.POSITIVE_INFINITY;
    const { cartReducer, userReducer } = (await launch()).getState();
    // The address may be missing for a member, but it must never be there without one. This holds
    // only if the cart's part, with the user in it, is written before the user's part.
    if (!cartReducer.user.token) expect(userReducer.savedAddress).toEqual([]);
  }
});

test('the plain store contains no secrets', async () => {
  const card: WalletCard = {
    id: '2',
    tokenId: 'secret-account',
    ref: 'secret-ref',
    nickname: 'Ada',
    default: true,
    type: 'credit',
    metadata: { name: 'Ada', month: 5, year: 2030, last4: '1111' },
    token: { value: 'secret-card-token', type: 'Visa', expiration: '' },
    billing: { zip: '68001' },
    createdAt: '',
    updatedAt: '',
  };
  const giftCard = {
    number: 'secret-number',
    pin: 'secret-pin',
    extra: { metadata: { lastfour: '1001', balance: 25 } },
  };
  const app = await launch();
  app.dispatch(
    onLogin({
      token: 'secret-access',
      refresh_token: 'secret-refresh',
      isLoggedIn: true,
      userDetails: {
        first_name: 'Ada',
        access_token: 'secret-access',
        refresh_token: 'secret-refresh',
        audience_token: 'secret-audience',
      },
    }),
  );
  app.dispatch(setGiftCardsList(giftCard));
  const { userReducer } = app.getState();
  // These saved cards are not persisted fields, unlike the gift card, whose number and pin have to
  // come back after a restart without ever being in a plain record.
  app.dispatch(setRestoredState({ userReducer: { ...userReducer, cardsList: [card], profilePaymentList: [card] } }));
  app.dispatch(
    setGuestCardsList({
      cardNumber: 'secret-4111',
      cvv: 'secret-cvv',
      expiryDate: '05 / 30',
      cardName: 'Ada',
      zipCode: '68001',
      isDefault: false,
    }),
  );
  app.dispatch(setSelectedPaymentMethod([{ paymentType: 'storedvalue', amount: 5, giftcardDetails: giftCard }]));
  await app.flush();

  const written = await Promise.all((await allKeys()).map(getItem));
  // Shows that the member was written at all. Without it the next check would also pass on empty
  // storage.
  expect(written.join()).toContain('Ada');
  expect(written.join()).not.toContain('secret');

  await writeTokens({ accessToken: 'secret-access', refreshToken: 'secret-refresh' });
  const restarted = await launch();
  const state = restarted.getState();
  const { user } = app.getState().cartReducer;
  // The audience token is not put back into the state. toEqual treats an undefined field like a
  // missing one, so either form passes.
  expect(state.cartReducer.user).toEqual({ ...user, userDetails: { ...user.userDetails, audience_token: undefined } });
  expect(state.userReducer.giftCardsList).toEqual([giftCard]);
  await restarted.dispatch(endSession('signOut'));
  await restarted.flush();
  expect([await readSecret('audienceToken'), await readSecret('giftCards')]).toEqual([null, null]);
});

test('a member stays signed in, with their gift cards, if each first read of the secure store fails', async () => {
  const app = await launch();
  app.dispatch(onLogin(member));
  const giftCard = { number: '6001', pin: '1', extra: { metadata: { lastfour: '6001', balance: 25 } } };
  app.dispatch(setGiftCardsList(giftCard));
  await app.flush();
  await writeTokens(tokens);
  const failed = new Set<string>();
  const read = jest.spyOn(phone.secrets, 'get').mockImplementation((key) => {
    // Reads through Map's own method, because `phone.secrets.get` is the mock at this point and
    // would call itself without end.
    if (failed.has(key)) return Map.prototype.get.call(phone.secrets, key);
    failed.add(key);
    throw new Error('The secure store is busy');
  });
  const { cartReducer, userReducer } = (await launch()).getState();
  read.mockRestore();
  expect([cartReducer.user, userReducer.giftCardsList]).toEqual([member, [giftCard]]);
});

test('a member without tokens is signed out, and tokens without a member are removed', async () => {
  const app = await launch();
  app.dispatch(onLogin(member));
  await app.flush();
  await removeTokens();
  expect((await launch()).getState().cartReducer).toMatchObject({ user: {}, isLoggedIn: false });

  // The cart's part says who is signed in, so without its record the tokens written next belong to
  // nobody.
  await removeItem('root/cartReducer');
  await writeSecret('token', JSON.stringify(tokens));
  await writeSecret('audienceToken', 'audience-4711');
  expect((await launch()).getState().cartReducer.user).toEqual({});
  expect([await readTokens(), await readSecret('audienceToken')]).toEqual([undefined, null]);
});
