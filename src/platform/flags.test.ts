/*
 * Tests the flag client against a mocked `fetch` and fake timers, so that polls and time limits
 * pass without waiting. The client keeps its state in module variables, which is why each test
 * ends with `resetFlags`. The tests cover reads before and after the first answer, polling for
 * listeners, failed requests and a change of user.
 */
import { boolFlag, configureFlags, type FlagContext, identifyFlags, jsonFlag, onFlagChange, resetFlags } from './flags';

const guest: FlagContext = {
  kind: 'multi',
  application: { kind: 'application', key: 'app' },
  device: { kind: 'device', key: 'phone' },
  user: { kind: 'user', key: 'anonymous-phone', anonymous: true },
};
const options = { address: 'http://flags.test', key: 'dev', context: guest, intervalMs: 1000 };
/**
 * Builds a new response for each call, because a response's body can be read only once.
 */
const answerWith = (flags: Record<string, unknown>) => new Response(JSON.stringify({ version: 1, flags }));

const realFetch = globalThis.fetch;
const service = jest.fn<Promise<Response>, Parameters<typeof fetch>>();

beforeEach(() => {
  jest.useFakeTimers();
  service.mockReset();
  globalThis.fetch = service;
});

afterEach(() => {
  // Runs while the timers are still fake, so that it clears the timers the client has set with
  // them.
  resetFlags();
  jest.useRealTimers();
  globalThis.fetch = realFetch;
});

test('reading a flag waits for the first answer, even before the client is configured', async () => {
  service.mockImplementation(async () => answerWith({ wallet: true, rules: ['a'] }));
  // Without a configuration this read sends no request. It stays pending until the request of
  // `configureFlags` settles it.
  const early = boolFlag('wallet', false);
  await configureFlags(options);
  expect(await early).toBe(true);

  const isList = (value: unknown) => Array.isArray(value);
  expect(await jsonFlag('rules', [], isList)).toEqual(['a']);
  // `wallet` is true and `rules` is a list, so each fails the other's type check and gives the
  // fallback.
  expect(await jsonFlag('wallet', ['fallback'], isList)).toEqual(['fallback']);
  expect(await boolFlag('rules', false)).toBe(false);
  // The service has answered, so an unknown flag gives the fallback true and not the third
  // argument.
  expect(await boolFlag('unknown', true, false)).toBe(true);
});

test('gives up on a silent service after five seconds; its first answer then counts as a change', async () => {
  let answer = (_: Response) => {};
  // The mock ignores the abort signal, so only the client's own timer can end the read.
  service.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const listener = jest.fn();
  onFlagChange('maintenance', listener);
  void configureFlags(options);

  const settled = jest.fn();
  void boolFlag('maintenance', false).then(settled);
  await jest.advanceTimersByTimeAsync(4999);
  expect(settled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledWith(false);

  // The read has already returned its fallback, so the change from no value to true must reach the
  // listener.
  answer(answerWith({ maintenance: true }));
  await jest.advanceTimersByTimeAsync(0);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(await boolFlag('maintenance', false)).toBe(true);
});

test('calls listeners once for each change of their flag, and sends no requests without listeners', async () => {
  let flags: Record<string, unknown> = { rules: [{ version: '1' }], other: 1 };
  service.mockImplementation(async () => answerWith(flags));
  const listener = jest.fn();
  const unlisten = onFlagChange('rules', listener);
  await configureFlags(options);
  await jest.advanceTimersByTimeAsync(3000);
  // One request at the start and one after each interval: at 1000, 2000 and 3000 ms.
  expect(service).toHaveBeenCalledTimes(4);
  expect(listener).not.toHaveBeenCalled();

  // Three more polls bring the same new list. Only the first differs from the stored flags, and
  // the change of `other` does not concern this listener.
  flags = { rules: [{ version: '2' }], other: 2 };
  await jest.advanceTimersByTimeAsync(3000);
  expect(listener).toHaveBeenCalledTimes(1);

  unlisten();
  service.mockClear();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(service).not.toHaveBeenCalled();
});

test('keeps the last values after a failed request and continues to poll', async () => {
  const listener = jest.fn();
  onFlagChange('wallet', listener);
  service.mockImplementation(async () => answerWith({ wallet: true }));
  await configureFlags(options);

  // Both kinds of failure are covered: an answer with an error status, then a request that gets no
  // answer.
  service.mockImplementation(async () => new Response('', { status: 503 }));
  await jest.advanceTimersByTimeAsync(1000);
  service.mockRejectedValue(new TypeError('offline'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(await boolFlag('wallet', false)).toBe(true);
  expect(listener).not.toHaveBeenCalled();

  service.mockImplementation(async () => answerWith({ wallet: false }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(listener).toHaveBeenCalledTimes(1);
});

test('returns the fallback at once after a failed start, and tries again with the next flag', async () => {
  // Rejects one request only. The early read sends none, so the rejection meets `configureFlags`.
  service.mockRejectedValueOnce(new TypeError('offline'));
  const early = boolFlag('wallet', false);
  await expect(configureFlags(options)).rejects.toThrow('offline');
  expect(await early).toBe(false);

  service.mockImplementation(async () => answerWith({ wallet: true }));
  // There are no listeners and so no polls; the read itself sends the new request.
  expect(await boolFlag('wallet', false)).toBe(true);
});

test('a late answer for the previous user does not replace the new one', async () => {
  // Holds back the guest's answer until the member's flags are loaded.
  let answerGuest = (_: Response) => {};
  service.mockImplementationOnce(() => new Promise((resolve) => (answerGuest = resolve)));
  void configureFlags(options);
  service.mockImplementation(async () => answerWith({ wallet: true }));
  const member: FlagContext = { ...guest, user: { kind: 'user', key: '7' } };
  // the same user needs no second request
  await Promise.all([identifyFlags(member), identifyFlags(member)]);
  await identifyFlags(member);

  // This answer belongs to request 1 while the latest is 2, so the client drops it.
  answerGuest(answerWith({ wallet: false }));
  await jest.advanceTimersByTimeAsync(0);
  expect(await boolFlag('wallet', false)).toBe(true);
  const requests = service.mock.calls.map(([, request]) => JSON.parse(String(request?.body)));
  expect(requests).toMatchObject([{ key: 'dev', context: guest }, { context: member }]);
});
