/*
 * Checks the masks for phone numbers, cards, expiry dates and names, together with the validators
 * for phone numbers and e-mail addresses. A mask gets the text after a change and the one before
 * it, so the cases are pairs that stand for typing, deleting or pasting.
 */
import { maskCardNumber, maskExpiry, maskName, maskNameWithDigits, maskPhone } from './masks';
import { emailValidator, phoneValidator } from './validators';

// Deleting the bracket after 555 leaves all digits in place, so the third 5 goes instead:
// 5550100001 becomes 550100001. Before the first bracket there is no digit to remove, and the
// number comes back whole.
test.each([
  ['typed', '(555) 01', '(555) 0', '(555) 01'],
  ['the last digit deleted', '(555) ', '(555) 0', '(555'],
  ['a bracket deleted', '(555 010-0001', '(555) 010-0001', '(550) 100-001'],
  ['the first sign deleted', '555) 010', '(555) 010', '(555) 010'],
  ['pasted', '+1 (555) 010-0001', '', '(555) 010-0001'],
  ['filled in over another', '5550100001', '(555) 010-0002', '(555) 010-0001'],
  ['typed with the 1 in front', '(155) 501-00001', '(155) 501-0000', '(555) 010-0001'],
  ['too long', '(555) 010-00012', '(555) 010-0001', '(555) 010-0001'],
  ['emptied', '', '(5', ''],
])('formats a phone number: %s', (_, text, previous, masked) => {
  expect(maskPhone(text, previous)).toBe(masked);
  // A complete number has 14 characters, so every shorter result must be rejected.
  expect(phoneValidator(masked)).toBe(masked.length === 14);
});

test('accepts a card as phones fill it in', () => {
  expect(maskCardNumber('4111111111111111')).toBe('4111 1111 1111 1111');
  // In "12/2030" the 20 is dropped as the century. "12 / 20" keeps it, because no digit follows.
  expect(['1230', '12/30', '12/2030', '12 / 20'].map((text) => maskExpiry(text))).toEqual([
    '12 / 30',
    '12 / 30',
    '12 / 30',
    '12 / 20',
  ]);
  expect(maskExpiry('12 / ', '12 / 3')).toBe('12');
});

test.each(['0530', '05/30', '5/30', '05/2030', '5/2030'])('formats an expiry date typed as %s', (typed) => {
  let text = '';
  // Feeds each result back in, as a field does. For "05/2030" the text reaches "05 / 20", and the
  // next 3 turns it into "05 / 3".
  for (const sign of typed) text = maskExpiry(text + sign, text);
  expect([text, maskExpiry(typed)]).toEqual(['05 / 30', '05 / 30']);
});

test.each([
  "O'Neil",
  'D’Arcy',
  'Ægir',
  'Jose\u0301',
  'Anne-Marie St. John',
  '李小龙',
  'ジョン・スミス',
  'श्रीमती',
  'علی\u200cرضا',
])('accepts the name %s as typed', (name) => {
  expect([maskName(name), maskNameWithDigits(`${name} 2`)]).toEqual([name, `${name} 2`]);
});

// Signs that were already in the text may stay, such as the "#" here; only new ones are filtered.
// The two characters in the last case share their first UTF-16 unit, so a comparison unit by unit
// would split them.
test.each([
  ['a sign that no name has', 'Mari', 'Mari!', 'Mari'],
  ['a digit', '', 'M4ria', 'Mria'],
  ['a kept name edited', 'Ada #2', 'Ada #', 'Ada #'],
  ['the same letter again', 'Ana', 'Anna', 'Anna'],
  ['all of it', 'Ada #2', '', ''],
  ['a character of two places beside its like', '𠮷', '𠮟𠮷', '𠮟𠮷'],
])("a person's name: %s", (_, previous, text, taken) => {
  expect(maskName(text, previous)).toBe(taken);
});

test.each(['(000) 000-0000', '(155) 501-0000', '(555) 010-000'])('rejects the phone number %s', (phone) => {
  expect(phoneValidator(phone)).toBe(false);
});

test.each([
  ['a@b.cd', true],
  ['a@b.c.d', true],
  [`${'a'.repeat(249)}@b.cd`, true],
  [`${'a'.repeat(250)}@b.cd`, false],
  ['a@b.c', false],
  ['a@.cd', false],
  ['a b@c.de', false],
  ['a@b@c.de', false],
  ['@b.cd', false],
  ['a@b..cd', false],
  ['a..b@c.de', false],
  ['a@b.cd.', false],
])('checks the e-mail address %s: %s', (email, valid) => {
  expect(emailValidator(email)).toBe(valid);
});
