/*
 * Checks that both functions reduce loosely typed message parts to a few known texts, and leave
 * out what is missing or null.
 */
import { pushData, pushNotification } from './pushContent';

test('keeps the known fields of a message, as texts', () => {
  // `aps` is not a known field and a null `title` is neither text nor number, so both drop out.
  const fromApple = { aps: { alert: 'Hi' }, notificationType: 'cart', id: 42, vendorId: '7', title: null };
  expect(pushData(fromApple)).toEqual({ notificationType: 'cart', id: '42', vendorId: '7' });
  expect(pushData(null)).toEqual({});
});

test.each([
  ['Ready', { body: 'Ready' }],
  [
    { title: 'Order', body: 'Ready', sound: 'default' },
    { title: 'Order', body: 'Ready' },
  ],
  [{ title: null, body: null }, undefined],
  [null, undefined],
])('keeps title and text of the part that the system shows, %j', (part, notification) => {
  expect(pushNotification(part)).toEqual(notification);
});
