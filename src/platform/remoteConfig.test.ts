/*
 * Tests how calls share a request, with a fake clock and a fake `fetch` whose answers carry a
 * rising number, so that an equal `count` proves a shared answer.
 */
import { clearConfigCache, fetchConfig } from './remoteConfig';

const address = 'http://config.test';
const realFetch = globalThis.fetch;
const service = jest.fn<Promise<Response>, []>();

beforeEach(() => {
  jest.useFakeTimers();
  // The last request outlives a test, and would otherwise answer the first call of the next one.
  clearConfigCache();
  let count = 0;
  service.mockReset().mockImplementation(async () => new Response(JSON.stringify({ count: String(++count) })));
  globalThis.fetch = service;
});

afterEach(() => {
  jest.useRealTimers();
  globalThis.fetch = realFetch;
});

test('calls at the same time or within three seconds share one request', async () => {
  expect(await Promise.all([fetchConfig(address), fetchConfig(address)])).toEqual([{ count: '1' }, { count: '1' }]);
  jest.advanceTimersByTime(2999);
  expect(await fetchConfig(address)).toEqual({ count: '1' });
  // At exactly 3000 ms the answer is no longer fresh, because the time must be below `freshUntil`.
  jest.advanceTimersByTime(1);
  expect(await fetchConfig(address)).toEqual({ count: '2' });
});

test('a failure reaches every caller and is not cached', async () => {
  service.mockImplementationOnce(async () => new Response('{}', { status: 500 }));
  const both = await Promise.allSettled([fetchConfig(address), fetchConfig(address)]);
  expect(both.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  // The failed request never reached the counter, so this second request gets "1".
  expect(await fetchConfig(address)).toEqual({ count: '1' });
});
