/*
 * Runs the session together with real service calls against the test app, whose clock and answers
 * each test controls. `startMember` connects the callbacks and signs in; the tests then make
 * ordinary requests, and renewals happen only as a consequence of these. The results show in the
 * stored tokens, the number of token calls and the callbacks.
 */
import { startTestApp } from '@/testing/testApp';
import { signInAPI } from '../authentication';
import { userAPI, vehicalInfo } from '../user';
import { clearSession, connectSession } from './session';
import { readTokens } from './storedTokens';

/** The member's token is valid until one o'clock. */
const ONE_MINUTE_LEFT = '2025-01-08T18:59:00.000Z';

const startMember = async () => {
  const app = startTestApp();
  const callbacks = { onTokens: jest.fn(), endSession: jest.fn(), sendProfile: jest.fn() };
  // Must precede the sign-in, or `onTokens` would miss the first tokens.
  connectSession(callbacks);
  await signInAPI.signInWithEmailPassword('member@example.com', 'Passw0rd!');
  const first = await readTokens();
  const tokenCalls = () => app.control.requests().filter(({ path }) => path.endsWith('/auth/token')).length;
  return { ...app, callbacks, first, tokenCalls };
};

test('five requests with an old token wait for one renewal', async () => {
  const { callbacks, first, setClock, tokenCalls } = await startMember();
  expect(callbacks.onTokens).toHaveBeenLastCalledWith(first);

  // One minute is less than the two-minute margin of `isTokenExpired`, so the token counts as
  // expired although it is still valid.
  setClock(ONE_MINUTE_LEFT);
  const answers = await Promise.all(Array.from({ length: 5 }, () => vehicalInfo.getVehicle()));

  expect(answers.map((answer) => answer?.data?.length)).toEqual([1, 1, 1, 1, 1]);
  // One call was made during `startMember`, the other is the renewal that all five requests share.
  expect(tokenCalls()).toBe(2);
  const second = await readTokens();
  expect(second?.refreshToken).not.toBe(first?.refreshToken);
  expect(callbacks.onTokens).toHaveBeenLastCalledWith(second);
  // A renewal also sends the profile as long as the store does not say that this has been done.
  expect(callbacks.sendProfile).toHaveBeenCalledWith(second?.accessToken);
});

test('a lost connection delays a request, and a refusal ends the session once', async () => {
  const { callbacks, control, setClock } = await startMember();
  setClock(ONE_MINUTE_LEFT);
  // The dropped call counts as "unreachable", so the renewal pauses and tries again, and the
  // vehicle request waits for that.
  control.answer({ method: 'POST', path: 'auth/token', body: {}, drop: true });
  expect((await vehicalInfo.getVehicle())?.code).toBe('200');
  expect(callbacks.endSession).not.toHaveBeenCalled();

  // Two hours later the token from the first renewal is old too.
  setClock('2025-01-08T20:59:00.000Z');
  // One prepared answer is enough, because both requests wait for the same renewal. The code in
  // the body alone marks it as refused.
  control.answer({ method: 'POST', path: 'auth/token', body: { code: '401', message: 'Used' } });
  const answers = await Promise.all([vehicalInfo.getVehicle(), vehicalInfo.getVehicle()]);
  expect(answers.map((answer) => answer?.message)).toEqual(['Authentication failed', 'Authentication failed']);
  expect(callbacks.endSession).toHaveBeenCalledTimes(1);
});

test('only a refusal of the member’s current token ends the session', async () => {
  const { callbacks, control } = await startMember();
  const refused = { code: '401', message: 'No' };

  control.answer({ method: 'POST', path: 'auth/password/forgot', body: refused });
  await clearSession();
  // This request carries no member's token, so its 401 goes back to the caller and says nothing
  // about a session.
  expect(await signInAPI.getPasswordChangeReset('member@example.com')).toEqual(refused);
  expect(callbacks.endSession).not.toHaveBeenCalled();

  await signInAPI.signInWithEmailPassword('member@example.com', 'Passw0rd!');
  // a refused request is repeated with a new token
  control.answer({ method: 'GET', path: 'user/vehicle', body: refused });
  expect((await vehicalInfo.getVehicle())?.code).toBe('200');
  expect(callbacks.endSession).not.toHaveBeenCalled();
  // Two requests are each sent twice, first with the current token and then with the renewed one,
  // which makes four refusals. Only the refusal of a retry ends the session.
  control.answer({ method: 'GET', path: 'user/vehicle', body: refused, times: 4 });
  expect(await Promise.all([vehicalInfo.getVehicle(), vehicalInfo.getVehicle()])).toEqual([undefined, undefined]);
  expect(callbacks.endSession).toHaveBeenCalledTimes(1);

  await clearSession();
  // After a sign-out `ensureToken` gives no token and no failure, so the request is sent as a
  // guest's.
  expect((await userAPI.getPrefernences())?.code).toBe('200');
});
