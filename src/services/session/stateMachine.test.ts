/*
 * Drives the state machine with fake dependencies that write to a log instead of using the network
 * or the secure store. A renewal stays open until a step answers it, so a test can place other
 * events before the answer. Each table row names its steps and the exact log they must produce,
 * which also proves that nothing else was called. The last test moves a fake clock to check the
 * time limit for waiting.
 */
import { createSession, type Renewal } from './stateMachine';
import type { Tokens } from './storedTokens';

/**
 * Only the middle part matters to the session, which reads `exp` from it in seconds. The first
 * part is a name that makes the log readable.
 */
const accessToken = (name: string, minutes: number) =>
  `${name}.${btoa(JSON.stringify({ exp: Math.floor(Date.now() / 1000) + minutes * 60 }))}.`;
/**
 * One minute lies within the two-minute margin, so this token must be renewed at once. The one
 * with 60 minutes need not be.
 */
const OLD = accessToken('old', 1);
const FRESH = accessToken('fresh', 60);
/** A new token on a phone whose clock is an hour fast. */
const PAST = accessToken('past', 0);
/**
 * A request without a token is logged as "guest".
 */
const nameOf = (token = 'guest') => token.split('.')[0];

/** Runs everything that needs no time. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** A session with an old access token. `log` records what it does. */
const start = () => {
  const log: string[] = [];
  let stored: Tokens | undefined = { accessToken: OLD, refreshToken: 'r1' };
  // Answers the latest renewal. Each new attempt replaces it, and before the first one it does
  // nothing.
  let answer: (renewal: Renewal) => void = () => {};
  const session = createSession({
    readTokens: async () => stored,
    saveTokens: async (tokens) => {
      stored = tokens;
      log.push(`keep ${nameOf(tokens.accessToken)} ${tokens.refreshToken}`);
    },
    renewTokens: (refreshToken) => {
      log.push(`renew ${refreshToken}`);
      return new Promise((resolve) => {
        answer = resolve;
      });
    },
    endSession: () => {
      stored = undefined;
      log.push('END');
    },
    // Returns at once, so the log shows the length of a pause without the test waiting for it.
    pause: async (milliseconds) => void log.push(`pause ${milliseconds}`),
  });
  /** Logs the token with which the request is repeated. */
  const refuse = async (token: string, isRetry?: boolean) => {
    // Nothing is logged if there is no token for a second try, as when the refused token belongs
    // to an earlier sign-in.
    const next = await session.handleRefusal(token, isRetry);
    if (next.failure === undefined && next.token) log.push(`again with ${nameOf(next.token)}`);
  };
  // No step waits for its result, because a request may stay open until a later step answers the
  // renewal.
  const steps = {
    ask: () =>
      void session
        .ensureToken()
        .then(({ failure, token }: { failure?: string; token?: string }) => log.push(failure ?? nameOf(token) ?? '')),
    renewed: () => answer({ accessToken: FRESH, refreshToken: 'r2' }),
    'renewed without refresh token': () => answer({ accessToken: FRESH }),
    refused: () => answer('refused'),
    unreachable: () => answer('unreachable'),
    'renewed on a fast clock': () => answer({ accessToken: PAST, refreshToken: 'r2' }),
    '401 to old': () => void refuse(OLD),
    '401 to the retry': () => void refuse(FRESH, true),
    'sign in': () => void session.start({ accessToken: FRESH, refreshToken: 'r9' }),
    'sign out': () => {
      // `signOut` changes only the state. Removing the stored tokens is the caller's task, so the
      // step does it here.
      stored = undefined;
      session.signOut();
    },
  };
  return { log, steps };
};

type Step = keyof ReturnType<typeof start>['steps'];

// Each row holds a title, the steps and the expected log. With a lost connection, the pauses are
// 1000 * 2 ** 0 = 1000 and 1000 * 2 ** 1 = 2000, and none follows the third attempt. When a
// sign-in comes during a renewal, the waiting request gets the new token, and the late refusal is
// ignored because the state is no longer that renewal's.
test.each<[string, Step[], string[]]>([
  [
    'many requests wait for one refresh',
    ['ask', 'ask', 'ask', 'renewed', 'ask'],
    ['renew r1', 'keep fresh r2', 'fresh', 'fresh', 'fresh', 'fresh'],
  ],
  [
    'an answer without a refresh token leaves the old one',
    ['ask', 'renewed without refresh token'],
    ['renew r1', 'keep fresh r1', 'fresh'],
  ],
  [
    'a lost connection keeps the session',
    ['ask', 'unreachable', 'unreachable', 'unreachable', 'ask', 'renewed'],
    [
      ...['renew r1', 'pause 1000', 'renew r1', 'pause 2000', 'renew r1', 'Maximum retries exceeded'],
      ...['renew r1', 'keep fresh r2', 'fresh'],
    ],
  ],
  [
    'a refusal ends it once, and the next requests are a guest’s',
    ['ask', 'ask', 'refused', '401 to old', '401 to old', 'ask'],
    ['renew r1', 'END', 'Authentication failed', 'Authentication failed', 'guest'],
  ],
  [
    'refused requests wait for one refresh and go again, also one that is answered later; a second refusal ends it',
    ['401 to old', '401 to old', 'renewed', '401 to old', '401 to the retry'],
    ['renew r1', 'keep fresh r2', 'again with fresh', 'again with fresh', 'again with fresh', 'END'],
  ],
  [
    'a request of an earlier sign-in is not sent again for the next member',
    ['ask', 'renewed', 'sign out', 'sign in', '401 to old'],
    ['renew r1', 'keep fresh r2', 'fresh', 'keep fresh r9'],
  ],
  [
    'on a fast clock a token that is expired from the start is used until a service refuses it',
    ['ask', 'renewed on a fast clock', 'ask', 'ask'],
    ['renew r1', 'keep past r2', 'past', 'past', 'past'],
  ],
  [
    'tokens that come after a sign-out are dropped',
    ['ask', 'sign out', 'renewed', '401 to old', 'ask'],
    ['renew r1', 'Authentication failed', 'guest'],
  ],
  [
    'a sign-in wins over a refresh',
    ['ask', 'sign in', 'refused', 'ask'],
    ['renew r1', 'keep fresh r9', 'fresh', 'fresh'],
  ],
])('%s', async (_, events, expected) => {
  const { log, steps } = start();
  for (const event of events) {
    steps[event]();
    // Lets all promises of one step finish before the next begins; otherwise the order of the log
    // would be open.
    await settle();
  }
  expect(log).toEqual(expected);
});

test('a request gives up after 15 seconds, while the renewal continues', async () => {
  // `settle` relies on `setImmediate`, and with a fake one it would never return.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const { log, steps } = start();
  steps.ask();
  await settle();
  await jest.advanceTimersByTimeAsync(15_000);
  // The renewal is still running, so this request joins it with a new time limit. That is why
  // "renew r1" appears only once in the log.
  steps.ask();
  await settle();
  steps.renewed();
  await settle();
  expect(log).toEqual(['renew r1', 'Token refresh timeout', 'keep fresh r2', 'fresh']);
  jest.useRealTimers();
});
