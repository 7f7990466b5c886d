/*
 * Checks what the request log hides, what it leaves readable and where it cuts off. The tests
 * share one log, with the newest request first, so they look at entry 0 after logging. They need
 * `NETWORKLOG` to be 'true', as nothing is logged otherwise.
 */
import { cart, menumockdata, mockMenuPromotion, mockModules } from '@/testing/samples/platform';
import { clearRequestLog, loggedRequests, logRequest, onRequestLogged } from './requestLog';

test('the log shows requests and answers without secrets', () => {
  const listener = jest.fn();
  const stop = onRequestLogged(listener);
  const logAnswer = logRequest({
    method: 'POST',
    url: 'https://orders.example/auth/token?key=k3y&page=2',
    headers: { Authorization: 'Bearer s3cret', 'x-orvalis-recaptcha': 's3cret', Accept: 'application/json' },
    body: {
      username: 'guest@example.com',
      password: 's3cret',
      code: 's3cret',
      card: { cardNumber: 's3cret', cvv: 's3cret', billingfields: [{ name: 'pin', value: 's3cret' }] },
    },
  });
  logAnswer({
    status: 200,
    headers: {},
    data: {
      code: '200',
      data: { access_token: 's3cret', paymentToken: 's3cret', name: 'Guest' },
      note: 'Card 4111 1111 1111 1111, eyJhbGciOiJI.eyJzdWIi.c2ln',
    },
  });
  logRequest({ method: 'DELETE', url: 'https://pay.example/consumers/tokens/s3cret', headers: {} });
  stop();

  // Two requests and one answer make three changes. Clearing the log comes after `stop`, so it is
  // not counted.
  expect(listener).toHaveBeenCalledTimes(3);
  const text = JSON.stringify(loggedRequests());
  expect(text).not.toMatch(/s3cret|k3y|4111|eyJ/);
  // `code` is hidden in the body of a sign-in, but the "200" in its answer stays.
  expect(text).toMatch(/guest@example.com.*"code":"200".*Guest/);
  clearRequestLog();
  expect(loggedRequests()).toEqual([]);
});

test.each<[string, object]>([
  ['a basket', cart],
  ['a menu', menumockdata],
  ['a promotion', mockMenuPromotion],
  ['a home page', mockModules],
])('%s is not mistaken for a secret', (_, data) => {
  logRequest({ method: 'GET', url: 'https://a.example/', headers: {} })({ status: 200, headers: {}, data });
  // Equality also requires that no list or record in the samples exceeds the log's limit of 50
  // entries.
  expect(loggedRequests()[0]?.answer?.body).toEqual(data);
});

test('keeps only the beginning of a long list', () => {
  const dishes = menumockdata.categories.flatMap(({ products }) => products);
  logRequest({ method: 'GET', url: 'https://a.example/', headers: {} })({ status: 200, headers: {}, data: { dishes } });
  expect(loggedRequests()[0]?.answer?.body).toMatchObject({ dishes: dishes.slice(0, 50) });
});

test('keeps only the latest requests', () => {
  for (let index = 0; index < 150; index++)
    logRequest({ method: 'GET', url: `https://a.example/${index}`, headers: {} });
  // Of 150 requests the first 50, `/0` to `/49`, have been dropped, and `/149` comes first.
  expect(loggedRequests()).toHaveLength(100);
  expect(loggedRequests()[0]?.address).toBe('https://a.example/149');
});
