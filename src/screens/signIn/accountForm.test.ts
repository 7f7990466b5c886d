/*
 * Tests the password requirements, the errors of the account fields and the birthday helpers. The
 * field cases start from one valid form and override at most one value, so an expected error can
 * only come from that override.
 */
import { daysOfMonth, formatBirthday, parseBirthday } from '@/components/account/birthday';
import {
  type AccountFormValues,
  accountFieldError,
  isPasswordRequirementMet,
  passwordRequirements,
} from './accountForm';

test('lists what a password lacks', () => {
  const lacking = (password: string) =>
    passwordRequirements.filter((each) => !isPasswordRequirementMet(password, each));
  expect(lacking('Passw0rd!')).toEqual([]);
  // A hyphen is not among the accepted special characters.
  expect(lacking('Passw0rd-')).toEqual(['oneSpecialChar']);
  expect(lacking('aB1!')).toEqual(['minimum8Chars']);
  // Only A to Z and a to z count as letters, so umlauts meet neither case rule, and six characters
  // are too few.
  expect(lacking('ÄÖÜäöü')).toEqual(['uppercase', 'lowercase', 'oneOrMore', 'oneSpecialChar', 'minimum8Chars']);
});

// An empty object leaves the valid form as it is, hence undefined. A name of one space counts as
// missing.
test.each<[keyof AccountFormValues, Partial<AccountFormValues>, string | undefined]>([
  ['password', { password: '' }, 'letsGetStarted.pleaseEnterPassword'],
  ['password', { password: 'password' }, 'letsGetStarted.passwordDoesNotMeetRequirements'],
  ['password', {}, undefined],
  ['confirmation', { confirmation: '' }, 'letsGetStarted.pleaseEnterConfirmPassword'],
  ['confirmation', { confirmation: 'Passw0rd' }, 'letsGetStarted.passwordsDoNotMatch'],
  ['confirmation', {}, undefined],
  ['firstName', { firstName: ' ' }, 'letsGetStarted.pleaseEnterFirstName'],
  ['phone', { phone: '(555) 010' }, 'letsGetStarted.phoneInvalid'],
])('%s of %j: %s', (field, changes, error) => {
  const form = {
    firstName: 'Ada',
    lastName: 'Guest',
    phone: '(555) 010-0009',
    password: 'Passw0rd!',
    confirmation: 'Passw0rd!',
  };
  expect(accountFieldError(field, { ...form, ...changes })).toBe(error);
});

test('a birthday can only be a day that its month has', () => {
  // A birthday has no year, so February offers 29 days.
  expect(['February', 'April', 'December'].map((month) => daysOfMonth(month).length)).toEqual([29, 30, 31]);
  expect(parseBirthday('')).toEqual({ month: 'January', day: '1' });
  expect(parseBirthday('Mar 05')).toEqual({ month: 'March', day: '5' });
  // The day is padded to two digits, while parsing above removes the zero.
  expect(formatBirthday('March', '5')).toBe('March 05');
});
