/*
 * Tests how `configuration` and the services built on it send requests and shape their answers.
 * `start` opens the test app, connects a session with empty callbacks and spies on `fetch`, so
 * that the tests can read the headers that really go out. Answers come either from `control`,
 * which plays the backend, or from the spy, where a raw response is needed. The cases cover which
 * service receives which header, how failures become return values, and the time limits.
 */
import { requestLimits } from '@/config/requests';
import { setIpAddress } from '@/config/sessionValues';
import { startTestApp } from '@/testing/testApp';
import { signInAPI } from './authentication';
import { validateReCAPTCHA } from './botCheck';
import { configuration } from './configuration';
import { locationAllAPI } from './location';
import { orderingPlatformAPI } from './orderingPlatform';
import { cardProcessorAPI } from './payment';
import { connectSession } from './session/session';

/** Starts the app and collects the headers of its requests. */
const start = () => {
  const app = startTestApp();
  connectSession({ onTokens: () => {}, endSession: () => {}, sendProfile: () => {} });
  const network = jest.spyOn(globalThis, 'fetch');
  // `Headers` turns the names into lower case, so the checks below do not depend on how the code
  // spells them.
  const lastHeaders = () => Object.fromEntries(new Headers(network.mock.lastCall?.[1]?.headers));
  return { ...app, network, lastHeaders };
};

const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '5550100009' };
const order = { usertype: 'guest' as const, ...ada, billingaccounts: [] };
const VEHICLES = 'http://gateway.test/v1/user/vehicle';

test('each service gets only the data it needs', async () => {
  const { network, lastHeaders } = start();
  // Without a sign-in there would be no stored token, and the gateway request below would have no
  // `authorization` to show.
  await signInAPI.signInWithEmailPassword('member@example.com', 'Passw0rd!');
  const own = ['authorization', 'x-orvalis-app-deviceid', 'x-orvalis-brand'];
  const sentHeaders = () => Object.keys(lastHeaders()).filter((name) => /^x-|^authorization/.test(name));

  await configuration.getMethod(VEHICLES);
  expect(sentHeaders()).toEqual(expect.arrayContaining(own));
  await orderingPlatformAPI.validateGiftCardPin('2', { cardnumber: '6000100010001001' });
  expect(sentHeaders()).toEqual(['authorization', 'x-device-id']);
  expect(lastHeaders().authorization).toMatch(/^OloSignature dev-client:/);
  // For services other than the gateway no session token is fetched, so the token given with the
  // request is the one that is used.
  await cardProcessorAPI.deleteCard('card', 'processor-token');
  expect(sentHeaders()).toEqual(['authorization']);
  expect(lastHeaders().authorization).toBe('Bearer processor-token');
  await validateReCAPTCHA('dev-bot', 'place_order');
  expect(sentHeaders()).toEqual([]);

  // Forgets the calls made above, so that the last check counts only those of the loop.
  network.mockClear();
  // `backendOf` compares whole origins. The first address merely begins like the gateway's, the
  // second has it in its query, and the empty one cannot be parsed; none finds a backend, so
  // nothing is sent.
  for (const url of ['http://gateway.test.evil.example/v1/user', 'https://evil.example/?http://gateway.test/v1', '']) {
    expect(await configuration.getMethod(url)).toMatchObject({ code: 'ERR_INVALID_URL' });
  }
  expect(network).not.toHaveBeenCalled();
});

test.each([
  ['203.0.113.7\r\n', '203.0.113.7'],
  ['2001:db8::1', '2001:db8::1'],
  ['<p>Bitte melden Sie sich an – 10.0.0.1</p>', '127.0.0.1'],
])('if the address lookup answers %j, the phone’s address is %s', async (answer, address) => {
  const { network, lastHeaders } = start();
  // Only the next `fetch` gets this answer, so the store request after the lookup reaches the test
  // backend again.
  network.mockResolvedValueOnce(new Response(answer));
  await setIpAddress();
  expect(await locationAllAPI.getAllStoreLocation()).toMatchObject({ code: '200' });
  expect(lastHeaders()).toMatchObject({ 'x-orvalis-app-clientip': address });
});

test('each method returns what its callers expect', async () => {
  const { control, network } = start();
  const answer = (method: string, status: number, body?: unknown, delayMs?: number) =>
    control.answer({ method, path: 'user/vehicle', status, body, delayMs });
  const body = { code: '200', message: 'OK' };
  const refusal = { code: '400.13', message: 'No' };

  // The same body with a 201 shows the difference: `getMethod` drops it, because `dataOf` keeps
  // successes only for status 200, while `postMethod` returns it.
  answer('GET', 201, body);
  expect(await configuration.getMethod(VEHICLES)).toBeUndefined();
  answer('POST', 201, body);
  expect(await configuration.postMethod(VEHICLES, {})).toEqual(body);
  answer('POST', 200, body);
  expect(await configuration.postMethodValidate(VEHICLES, {})).toMatchObject({ status: 200, data: body });
  answer('DELETE', 202, body);
  expect(await configuration.deleteMethod(VEHICLES)).toMatchObject({ status: 202, data: body });
  // A refusal is not a success, so `dataOf` passes its body through whatever the status.
  answer('PUT', 400, refusal);
  expect(await configuration.putMethod(VEHICLES, {})).toEqual(refusal);

  // A page that is not JSON counts as no usable answer even with status 200: the caller gets an
  // error that holds the status and empty data.
  network.mockResolvedValueOnce(new Response('<p>Sign in to this network</p>', { status: 200 }));
  expect(await configuration.getMethod(VEHICLES)).toMatchObject({ response: { status: 200, data: '' } });
  network.mockResolvedValueOnce(new Response(null, { status: 502 }));
  expect(await configuration.getMethod(VEHICLES)).toMatchObject({ response: { status: 502, data: '' } });
  control.answer({ method: 'PATCH', path: 'user/vehicle', body, drop: true });
  expect(await configuration.patchMethod(VEHICLES, {})).toEqual({
    code: 'ERR_NETWORK',
    message: 'The connection was lost',
  });
  // The limit drops to 20 ms while the answers take 100 ms, so ordinary requests run out of time.
  Object.assign(requestLimits, { timeout: 20 });
  answer('GET', 200, body, 100);
  expect(await configuration.getMethod(VEHICLES)).toEqual({
    code: 'ECONNABORTED',
    message: 'Sorry the time limit was reached, please try again',
  });
  answer('POST', 200, body, 100);
  expect(await configuration.postMethod(VEHICLES, {})).toMatchObject({ code: 'ECONNABORTED' });
  // only placing an order may take longer
  control.answer({ method: 'POST', path: '/submit', status: 400, body: { num: 106 }, delayMs: 100 });
  // `timeoutOf` finds `/submit` in an ordering-platform path and picks `orderTimeout`, which was
  // not lowered. The refusal therefore still arrives after 100 ms.
  expect(await orderingPlatformAPI.submitSplitOrder('cart', order)).toMatchObject({ num: 106 });
});
