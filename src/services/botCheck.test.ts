/*
 * Tests the bot check and the bot-defence headers against a simulated backend. `control` sets the
 * remote configuration and the answers, and it records the requests whose headers are examined.
 * The code under test keeps its state in modules, such as `sessionValues` and the client's start,
 * so the tests set what they need and put back what could disturb a later one.
 */
import { sessionValues } from '@/config/sessionValues';
import { failBotCheck, setBotToken } from '@/platform/botCheck';
import { clearConfigCache } from '@/platform/remoteConfig';
import { startTestApp } from '@/testing/testApp';
import { signInAPI } from './authentication';
import { isSecureScore, passesBotCheck, startBotCheck } from './botCheck';
import { loadBotDefenceRules } from './botDefence';
import { storeListAPI } from './location';
import { qelMenuAPI } from './menu';
import { connectSession } from './session/session';
import { vehicalInfo } from './user';

// `defenceHeaders` caches its first result until the app ends, so one fixed answer serves the
// whole file.
jest.mock('@/platform/botDefence', () => ({ botDefenceHeaders: async () => ({ 'X-Defence': 'yes' }) }));

afterEach(() => setBotToken());

test('an app that started without a network passes the check once there is one', async () => {
  startTestApp();
  jest.spyOn(console, 'warn').mockImplementation();
  // The first start fails, and its `catch` clears `clientStart`. That lets `passesBotCheck` start
  // the client again instead of waiting on the failed attempt.
  failBotCheck(1);
  await startBotCheck();
  expect(await passesBotCheck('place_order')).toBe(true);
});

test.each([
  ['dev-bot', true],
  ['dev-bot-low', false],
  ['dev-bot-zero', false],
  ['dev-bot-invalid', false],
  ['', false],
])('the token %j passes: %s', async (token, passes) => {
  // With a minimum of 0 the comparison 0 >= 0 holds, so only the separate test for a zero score
  // can reject this token.
  const { control } = startTestApp();
  // a score of 0 fails even if the configured minimum is 0
  if (token === 'dev-bot-zero') control.config({ reCaptchaScore: '0' });
  setBotToken(token);
  expect(await passesBotCheck('place_order')).toBe(passes);
});

test('the configuration sets the minimum score, and the last one counts while it cannot be loaded', async () => {
  const { control } = startTestApp();
  expect([await isSecureScore(0.5), await isSecureScore(0.49)]).toEqual([true, false]);

  clearConfigCache();
  // The cache has to be emptied first, or the failing answer would not be requested.
  // `isSecureScore` then keeps the earlier minimum of 0.5, which 0.49 misses and 0.5 just reaches.
  control.answer({ method: 'GET', path: '/config', status: 500, times: 2 });
  expect(await isSecureScore(0.49)).toBe(false);
  expect(await isSecureScore(0.5)).toBe(true);

  // The minimum becomes NaN, and no number is >= NaN, so even a score of 1 fails.
  control.config({ reCaptchaScore: null });
  expect(await isSecureScore(1)).toBe(false);
});

test('the configuration names the requests that need bot-defence headers', async () => {
  const { control } = startTestApp();
  // The unreadable first value leaves `humanCheckAllUrls` as it was, while the list beside it is
  // still taken over.
  control.config({ humanCheckAllUrls: 'not JSON', humanCheckUrls: '{"urls":["/menu/"]}' });
  await loadBotDefenceRules();
  const defended = () => control.requests().map(({ path, headers }) => [path.split('/')[2], headers['x-defence']]);

  sessionValues.enableHumanCheck = true;
  await qelMenuAPI.getMenuCategories('20001');
  await storeListAPI.getStoreListBasedOnLatLong(41, -99, 'PickUp', 0, 50, 10);
  sessionValues.enableHumanCheck = false;
  await qelMenuAPI.getMenuCategories('20001');
  expect(defended().slice(-3)).toEqual([
    ['menu', 'yes'],
    ['location', undefined],
    ['menu', undefined],
  ]);
});

test('a token renewal and the bot check’s own request carry bot-defence headers too', async () => {
  const { control, setClock } = startTestApp();
  control.config({ humanCheckAllUrls: 'true' });
  await loadBotDefenceRules();
  connectSession({ onTokens: () => {}, endSession: () => {}, sendProfile: () => {} });
  await signInAPI.signInWithEmailPassword('member@example.com', 'Passw0rd!');
  sessionValues.enableHumanCheck = true;
  // The clock moves on so that the stored token needs renewal: `getVehicle` then sends a token
  // request before its own.
  setClock('2025-01-08T18:59:00.000Z');
  await vehicalInfo.getVehicle();
  await passesBotCheck('place_order');
  // `sessionValues` outlives the test. The recorded requests keep their headers, so resetting it
  // here does not affect the checks below.
  Object.assign(sessionValues, { enableHumanCheck: false, humanCheckAllUrls: false });
  const defended = control.requests().filter(({ headers }) => headers['x-defence']);
  expect(defended.map(({ path }) => path.split('?')[0])).toEqual([
    expect.stringMatching(/auth\/token$/),
    expect.stringMatching(/vehicle$/),
    expect.stringMatching(/assessments$/),
  ]);
});
