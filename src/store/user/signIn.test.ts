/*
 * Drives sign-up, sign-in, sign-out and the return by face through the real thunks, and judges
 * them by outcome, store and requests sent. Each test starts an app, scripts the next answers
 * through `control`, then dispatches. A scripted answer serves one request unless `times` says
 * more, so it must be set just before the step it is meant for. The app is new for each test, but
 * `phone`, the bot token and the refused addresses that `signIn.ts` remembers live outside it, so
 * the order of steps and the choice of addresses matter.
 */
import { Platform } from 'react-native';
import { setBotToken } from '@/platform/botCheck';
import { recordedEntries } from '@/platform/recorder';
import { locationAllAPI } from '@/services/location';
import { vehicalInfo } from '@/services/user';
import { phone } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import type { SignUpRequest } from '@/types/session';
import { addDishToCart, getCartData } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { deleteAccountThunk, signOutThunk, userResetPassword } from './account';
import { editUserProfileThunk, pnProfileUpdate } from './editProfile';
import { getLoggedInUserContactInfo } from './profile';
import { handleUserSignUp, signInWithBiometrics, signInWithFacebook, signUpFailureKind } from './signIn';

type App = Awaited<ReturnType<typeof startMemberApp>>;

/**
 * Gives the guest a cart at the first store of the list. The product added here is the "Corn
 * Chips" that later tests look for after a sign-in.
 */
const orderChips = async ({ dispatch }: App) => {
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
};

/**
 * Valid as it stands; tests spread it and override the one detail that should fail. The phone is a
 * number here, while the profile holds it as text.
 */
const ada: SignUpRequest = {
  first: 'Ada',
  last: 'Guest',
  email: 'ada@example.com',
  password: 'Passw0rd!',
  passwordVerify: 'Passw0rd!',
  phone: 5550107777,
  subscriptions: { email: true, sms: false },
};

/** The request bodies sent to a path. */
const sent = ({ control }: App, method: string, path: string) =>
  control
    .requests()
    .filter((request) => request.method === method && request.path.endsWith(path))
    .map(({ body }) => body);

test('a new member is signed in and keeps the guest’s cart', async () => {
  const app = await startMemberApp();
  await orderChips(app);
  const { cartId } = app.cart();
  // A birthday needs both parts: with "05" and no month, `handleUserSignUp` leaves both out of the
  // request.
  const outcome = await app.dispatch(handleUserSignUp({ ...ada, birthday: '05', birthmonth: '' }));
  expect(outcome).toMatchObject({ ok: true, value: { first_name: 'Ada' } });
  expect(app.cart()).toMatchObject({ cartId, isLoggedIn: true, products: [{ name: 'Corn Chips' }] });
  expect(Object.keys(sent(app, 'POST', '/auth/register')[0] ?? {})).not.toContain('birthday');
});

/**
 * For an address that is taken, `register` tries to sign in with the entered password. One that
 * fitted the account would turn the expected refusal into a success.
 */
const another = { password: 'An0ther!', passwordVerify: 'An0ther!' };

// `signUpFailureKind` looks for a taken email first, then for code 422 or a message about a taken
// phone or a deactivated account. What is left, such as the short password, is "other".
test.each([
  ['pomelin', { email: 'member@example.com', ...another }, 'email'],
  ['doviks', { email: 'member@example.com', ...another }, 'email'],
  ['doviks', { phone: 5550100001 }, 'phone'],
  ['doviks', { email: 'deactivated@example.com' }, 'phone'],
  ['doviks', { password: 'short' }, 'other'],
] as const)('a sign-up refused by %s for %j can be corrected at the step of the %s', async (brand, wrong, kind) => {
  const { dispatch, cart } = await startMemberApp({ brand });
  const outcome = await dispatch(handleUserSignUp({ ...ada, ...wrong }));
  // A success would give `false` here, which equals none of the three kinds, so the test fails
  // then too.
  expect(!outcome.ok && signUpFailureKind(outcome)).toBe(kind);
  expect(cart()).toMatchObject({ user: {}, isLoggedIn: false });
});

test('a sign-up whose answer was lost signs in to the account it created', async () => {
  const app = await startMemberApp();
  // Both answers must go missing. With only the first lost, `register` would find the account
  // through its own sign-in and the first attempt would already succeed.
  const fail = (method: string, path: string) => app.control.answer({ method, path, drop: true });
  fail('POST', 'auth/register');
  fail('POST', 'auth/token');
  expect(await app.dispatch(handleUserSignUp(ada))).toMatchObject({ ok: false, code: expect.not.stringMatching(/^4/) });
  // now the address is taken, for every further attempt
  expect(await app.dispatch(handleUserSignUp(ada))).toMatchObject({ ok: true, value: { first_name: 'Ada' } });

  // someone else can try as often as they like without locking it
  await app.dispatch(signOutThunk());
  // Only the first of the six reaches the account with a wrong password. Its 400 puts the address
  // in `refused.known`, and the other five return the answer of the registration without trying to
  // sign in.
  for (let times = 0; times < 6; times++)
    expect(await app.dispatch(handleUserSignUp({ ...ada, ...another }))).toMatchObject({ ok: false, code: '400' });
  expect(await app.signIn(ada.email)).toMatchObject({ ok: true });
});

test('failing sign-ups lock no account', async () => {
  const app = await startMemberApp();
  // A 500 does not tell whether the address is taken, so a refused password is remembered under
  // `refused.unknown` instead. Again one wrong attempt is made for six presses.
  app.control.answer({ method: 'POST', path: 'auth/register', status: 500, times: 6 });
  const known = { ...ada, email: 'gold@example.com', password: 'An0ther!', passwordVerify: 'An0ther!' };
  for (let press = 0; press < 6; press++) await app.dispatch(handleUserSignUp(known));
  expect(await app.signIn('gold@example.com')).toMatchObject({ ok: true });
});

test('repeats a sign-in whose answer was lost, so that the cart finds its member', async () => {
  const app = await startMemberApp();
  await orderChips(app);
  app.control.answer({ method: 'POST', path: 'auth/token', drop: true });
  expect(await app.signIn()).toMatchObject({ ok: true });
  expect(app.cart()).toMatchObject({ isLoggedIn: true, products: [{ name: 'Corn Chips' }] });
});

// The sign-up uses an address of its own because `refused.known` may still hold Ada's from an
// earlier test, and `register` would then skip the sign-in that finds the account.
test.each([
  ['sign-in', ['auth/token'], (app: App) => app.signIn()],
  [
    'sign-up',
    ['auth/register', 'auth/token'],
    (app: App) => app.dispatch(handleUserSignUp({ ...ada, email: 'eve@example.com' })),
  ],
])('after a %s without an answer, a guest whose cart has gone is sent to their account', async (_, paths, enter) => {
  const app = await startMemberApp();
  await orderChips(app);
  // Two requests go unanswered in both cases. A sign-in sends `auth/token` and repeats it once, so
  // that path is dropped twice; a sign-up sends each of its two paths once.
  for (const path of paths) app.control.answer({ method: 'POST', path, drop: true, times: paths.length === 1 ? 2 : 1 });
  expect(await enter(app)).toMatchObject({ ok: false });
  const added = await app.dispatch(addDishToCart({ productId: 'pro-221' }));
  expect(added).toMatchObject({ ok: false, code: '410.1', message: expect.stringContaining('in your account') });

  // The answers arrive again. The sign-up now learns that its address is taken and signs in
  // instead, and `startSession` clears `isSignInAnswerLost`, so the later failure is worded
  // differently. Quantity 1 shows that the refused dish was not added.
  expect(await enter(app)).toMatchObject({ ok: true });
  await app.dispatch(getCartData());
  expect(app.cart().products).toMatchObject([{ name: 'Corn Chips', quantity: 1 }]);
  // a member's cart can only have expired
  app.control.cart({ cartId: app.cart().cartId, expire: true });
  const message = expect.stringContaining('has expired');
  expect(await app.dispatch(addDishToCart({ productId: 'pro-221' }))).toMatchObject({ ok: false, message });
});

test('reports the error of the earliest sign-up step', async () => {
  const { dispatch, control } = await startMemberApp();
  const errors = ['A number is wrong', 'Phone has already been taken', 'Email is already registered'];
  // The errors stand in reverse order of the steps. `withFirstStepFirst` ranks them 2, 1 and 0 and
  // sorts the email to the front.
  const body = { code: '400', message: 'No', errors: errors.map((message) => ({ message })) };
  control.answer({ method: 'POST', path: 'auth/register', body });
  const refused = await dispatch(handleUserSignUp(ada));
  expect(!refused.ok && signUpFailureKind(refused)).toBe('email');
});

test('sends nothing without a bot check', async () => {
  const app = await startMemberApp();
  setBotToken('');
  const unproven = { ok: false, code: 'unproven' };
  expect(await app.signIn()).toMatchObject(unproven);
  expect(await app.dispatch(handleUserSignUp(ada))).toMatchObject(unproven);
  expect(await app.dispatch(userResetPassword('member@example.com'))).toMatchObject(unproven);
  setBotToken();
  // The three refusals arose on the phone: no request to an `/auth/` path was recorded. The token
  // must be back before the last sign-in.
  expect(app.control.requests().filter(({ path }) => path.includes('/auth/'))).toEqual([]);
  expect(await app.signIn()).toMatchObject({ ok: true });
});

test('an account that lacks details asks for them first', async () => {
  const app = await startMemberApp();
  await orderChips(app);
  expect(await app.signIn('incomplete@example.com')).toMatchObject({
    ok: true,
    value: { audience_token: expect.any(String) },
  });
  // Without an access token `startSession` stops right after `onLogin`, so the member has details
  // but no session yet.
  expect(app.cart().user.token).toBeUndefined();

  // the answer with the tokens is lost once
  app.control.answer({ method: 'PATCH', path: 'user/profile', drop: true });
  const change = { firstName: 'Ada', lastName: 'Guest', phone: '(555) 010-7777', birthday: 'March 07' };
  // reads still come from an old copy
  const old = { code: '200', message: 'OK', data: { first_name: 'Old', phone: '' } };
  // Nine stale reads make sure that the name and phone expected below come from the change itself,
  // not from reading the profile again.
  app.control.answer({ method: 'GET', path: 'user/profile', body: old, times: 9 });
  expect(await app.dispatch(editUserProfileThunk(change))).toMatchObject({ ok: true });
  await app.dispatch(getLoggedInUserContactInfo());
  const details = { phone: '5550107777', birthmonth: '03', birthday: '07' };
  // Two equal bodies: the lost request and its repetition. The phone is reduced to digits, and
  // "March 07" is split into "03" and "07".
  expect(sent(app, 'PATCH', '/user/profile')).toMatchObject([details, details]);
  const { user, products } = app.cart();
  expect(user).toMatchObject({ token: expect.any(String), userDetails: { first_name: 'Ada', phone: '5550107777' } });
  expect(app.getState().rewardReducer.contactData.user_code).toBeTruthy();
  expect([user.userDetails?.audience_token, products.length]).toEqual([undefined, 1]);
});

test('sends the profile once after a sign-in, and again if that failed', async () => {
  const app = await startMemberApp();
  await app.signIn();
  app.control.answer({ method: 'PUT', path: 'user/profile', status: 500 });
  for (let time = 0; time < 3; time++) await app.dispatch(pnProfileUpdate());
  // Of three calls the first fails, the second succeeds and the third sends nothing.
  expect(sent(app, 'PUT', '/user/profile')).toHaveLength(2);
  const own = { firstname: 'Member', lastname: 'Test' };
  expect(sent(app, 'PUT', '/user/profile')[1]).toEqual({ ...own, apn_token: expect.any(String) });
});

test('only a member who turned it on can sign in by face, and only with the owner’s', async () => {
  const { control, dispatch, signIn, user } = await startMemberApp();
  const comeBack = () => dispatch(signInWithBiometrics('Sign In'));
  await signIn();
  expect(await comeBack()).toMatchObject({ ok: false });
  await signIn('member@example.com', true);
  // Signing in without an answer to the question keeps the setting, because `biometricsOwner`
  // already matches this member. Storing the credentials again asks for no face here.
  await signIn();
  expect(phone.biometricPrompts).toBe(0);

  phone.biometricsSucceed = false;
  expect(await comeBack()).toMatchObject({ ok: false, code: 'cancelled' });
  phone.biometricsSucceed = true;
  expect(await comeBack()).toMatchObject({ ok: true, value: { first_name: 'Member' } });
  expect(phone.biometricPrompts).toBe(2);

  // repeating a password that no longer works would lock the account
  control.answer({ method: 'POST', path: 'auth/token', body: { code: '400', message: 'Wrong' } });
  expect(await comeBack()).toMatchObject({ ok: false, code: '400' });
  expect([user().isBiometricsEnabled, phone.secrets.has('credentials')]).toEqual([false, false]);

  await signIn('member@example.com', true);
  // Acts like a phone that has dropped the credentials. The setting is still on, and the attempt
  // to use it switches it off.
  phone.secrets.delete('credentials');
  expect(await comeBack()).toMatchObject({ ok: false, code: 'forgotten' });
  expect(user().isBiometricsEnabled).toBe(false);
});

test.each([
  ['says nothing about it', undefined, false, 'Member'],
  ['declines it', false, false, 'Member'],
  ['wants it, but the phone’s owner does not', true, false, 'Member'],
  ['wants it, and the phone’s owner agrees', true, true, 'Gold'],
])('if a friend %s, the owner’s face opens the right account', async (_, wants, agrees, opened) => {
  const { dispatch, signIn } = await startMemberApp();
  await signIn('member@example.com', true);
  await dispatch(signOutThunk());
  // Matters only where the friend wants it: the stored credentials are another member's, so
  // `storeCredentials` has the owner asked before replacing them. In the first two cases it leaves
  // them alone.
  phone.biometricsSucceed = agrees;
  expect(await signIn('gold@example.com', wants)).toMatchObject({ ok: true });
  await dispatch(signOutThunk());
  phone.biometricsSucceed = true;
  expect(await dispatch(signInWithBiometrics('Sign In'))).toMatchObject({ ok: true, value: { first_name: opened } });
});

test.each<[string, (app: App) => Promise<unknown>]>([
  [
    'expires',
    ({ control }) => {
      control.session({ email: 'gold@example.com', revoke: true });
      return vehicalInfo.getVehicle();
    },
  ],
  ['ends with their account', ({ dispatch }) => dispatch(deleteAccountThunk())],
])('the owner’s face still opens their account after a friend’s session on the phone %s', async (_, end) => {
  const app = await startMemberApp();
  await app.signIn('member@example.com', true);
  await app.dispatch(signOutThunk());
  // No wish is passed, so the owner's credentials stay stored while the friend is signed in.
  await app.signIn('gold@example.com');
  await end(app);
  expect(app.cart().isLoggedIn).toBe(false);
  const owner = { first_name: 'Member' };
  expect(await app.dispatch(signInWithBiometrics('Sign In'))).toMatchObject({ ok: true, value: owner });
});

test('on Android, a member who signs in with the password and declines the question keeps sign-in by face', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  const { dispatch, signIn } = await startMemberApp();
  await signIn('member@example.com', true);
  // The write is declined, but the member still wants the setting, so `storeCredentials` neither
  // updates nor removes anything and the earlier credentials remain.
  phone.biometricsSucceed = false;
  await signIn('member@example.com', true);
  await dispatch(signOutThunk());
  phone.biometricsSucceed = true;
  expect(await dispatch(signInWithBiometrics('Sign In'))).toMatchObject({ ok: true });
  system.restore();
});

test('a refused sign-in shows why, and the user stays a guest', async () => {
  const { dispatch, signIn, cart } = await startMemberApp();
  expect(await signIn('locked@example.com')).toMatchObject({ ok: false, code: '401.1' });
  expect(await dispatch(signInWithFacebook('unknown', 'Sign In'))).toMatchObject({ ok: false, code: '400' });
  expect(cart()).toMatchObject({ user: {}, isLoggedIn: false });
  // The event is sent because a screen was passed; `signInWith` reports nothing without one.
  expect(recordedEntries('analytics').at(-1)?.data).toMatchObject({ login_method: 'facebook', login_step: 'failure' });
});

test('of two sign-ins the later one counts, in whatever order they are answered', async () => {
  const app = await startMemberApp();
  app.control.answer({ method: 'POST', path: 'auth/token', delayMs: 1000 });
  const first = app.signIn('gold@example.com');
  // Lets the first request leave and take the delayed answer. Otherwise the second sign-in could
  // be the slow one.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await app.signIn()).toMatchObject({ ok: true });
  // Awaited before the store is checked, so that the late answer has had its chance to replace the
  // member.
  expect(await first).toMatchObject({ ok: false, code: '409' });
  expect(app.cart().user.userDetails).toMatchObject({ email: 'member@example.com' });
});
