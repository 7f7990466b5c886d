/*
 * Takes one refusal through `findRefusedValue` and then asks `refusedValueIfUnchanged` for it
 * three times: at the blamed field, at another field, and at the blamed field after an edit.
 */
import { findRefusedValue, refusedValueIfUnchanged } from './refusedValue';

const ada = { email: 'ada@example.com', phone: '(555) 010-7777' };

test.each([
  ['Email has already been taken', 'email', 'Email has already been taken', { email: 'eve@example.com' }],
  [
    'Phone has already been taken',
    'phone',
    'The phone number you entered cannot be used. Please try again.',
    { phone: '(555) 010-8888' },
  ],
  // here the message is about the e-mail address
  ['This account has been deactivated.', 'phone', 'This account has been deactivated.', { email: 'eve@example.com' }],
] as const)('"%s" is shown at the %s until its value changes', (refusal, field, message, change) => {
  // In the third row only the e-mail address is edited, yet the phone's message must go, because
  // the phone compares both values.
  const refused = findRefusedValue({ code: '400', message: refusal }, ada);
  expect(refusedValueIfUnchanged(field, ada, refused)).toMatchObject({ message });
  expect(refusedValueIfUnchanged('firstName', ada, refused)).toBeUndefined();
  expect(refusedValueIfUnchanged(field, { ...ada, ...change }, refused)).toBeUndefined();
});
