/*
 * Tests the in-memory recorder through its public functions: masking of secrets, input that JSON
 * cannot hold, and the limit on its length.
 */
import { clearRecordedEntries, record, recordedEntries } from './recorder';

// The entries live in one array for the whole module, so without this a test would also count
// those of the tests before it.
beforeEach(clearRecordedEntries);

test('hides the values of secret fields at any depth, and keeps the others', () => {
  // `giftCardPin` is split into `gift_card_pin`, where "pin" is a whole word; in `shipping` and
  // `pineapple` it is not. A secret name masks its whole value, so the object under
  // `Authorization` becomes one `***`.
  record('analytics', 'purchase', {
    accessToken: 'a',
    items: [{ cardNumber: '4111', card_number: '4111', 'Card-Number': '4111', price: 2.5 }],
    form: { Password: 'b', passwordVerify: 'b', CVV: 123, PIN: '0123', giftCardPin: '0123', gift_card_pin: '0123' },
    headers: { Authorization: { scheme: 'Bearer', value: 'c' } },
    shipping: 'pickup',
    toppings: 'pineapple',
  });
  expect(recordedEntries('analytics')).toEqual([
    {
      channel: 'analytics',
      name: 'purchase',
      data: {
        accessToken: '***',
        items: [{ cardNumber: '***', card_number: '***', 'Card-Number': '***', price: 2.5 }],
        form: {
          Password: '***',
          passwordVerify: '***',
          CVV: '***',
          PIN: '***',
          giftCardPin: '***',
          gift_card_pin: '***',
        },
        headers: { Authorization: '***' },
        shipping: 'pickup',
        toppings: 'pineapple',
      },
    },
  ]);
});

test('data that cannot be copied does not throw', () => {
  const circle: Record<string, unknown> = {};
  circle.self = circle;
  // The circle and the bigint make `JSON.stringify` throw. A function makes it return undefined,
  // which `JSON.parse` then refuses.
  for (const data of [circle, 1n, () => {}]) record('replay', 'event', data);
  expect(recordedEntries('replay')).toHaveLength(3);
});

test('keeps only the last 500 entries', () => {
  for (let index = 0; index < 501; index++) record('surveys', String(index));
  expect(recordedEntries()).toHaveLength(500);
  // Entry 501 pushes out the oldest, named "0".
  expect(recordedEntries()[0]?.name).toBe('1');
});
