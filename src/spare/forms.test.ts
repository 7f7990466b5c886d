/*
 * Checks the masks by their exact output and the validators by whether they return anything: a
 * falsy result means that the text is accepted.
 */
import { maskCardNumbers, maskCurrency, maskMonthDay } from './masks';
import { birthdayValidator, expDateValidator, nameValidator, passwordValidator, zipCodeValidator } from './validators';

// The grouping depends on the card number: these 15 digits split 4-6-5, the 16 split 4-4-4-4 and
// the 19 split 6-13. The currency mask cuts the fraction and does not round it.
test.each([
  [maskMonthDay, '053', '05/3'],
  [maskCardNumbers, '4111', '4111'],
  [maskCardNumbers, '378282246310005', '3782 822463 10005'],
  [maskCardNumbers, '4111-1111-1111-1111', '4111 1111 1111 1111'],
  [maskCardNumbers, '6304000000000000123', '630400 0000000000123'],
  [maskCurrency, '1234567.8', '$1234567.00'],
  [maskCurrency, '', ''],
])('%p formats "%s"', (mask, text, masked) => {
  expect(mask(text)).toBe(masked);
});

// Lengths are tried on both sides of each limit: 8 to 64 for passwords, up to 253 for names.
// February 29 passes because a birthday has no year.
test.each([
  [passwordValidator, ['a'.repeat(8), 'a'.repeat(64)], ['a'.repeat(7), 'a'.repeat(65), undefined]],
  [nameValidator, ['a'.repeat(253)], [' \t', 'a'.repeat(254), undefined]],
  [birthdayValidator, ['12/31', '02/29'], ['2/5', '02/30', '04/31', '13/01', '00/10', '01/00', '02/29/2000']],
  [zipCodeValidator, ['68001', '68001-1234'], ['6800', '680011', '68001-123', '68001 1234']],
  [expDateValidator, ['01/25', '0125', '01/2025', '012025'], ['1/25', '13/25', '00/25', '01/025']],
])('%p accepts %j and rejects %j', (validator, good, bad) => {
  // Both filters keep the texts that were judged wrongly, so a failure names them. The cast is
  // there for `undefined`, which some rows expect to be rejected.
  expect([good.filter((text) => !validator(text)), bad.filter((text) => validator(text as string))]).toEqual([[], []]);
});
