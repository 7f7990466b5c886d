/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { numberAcceptanceValidator } from '@/utils/validators';

export const onlyContainsNumbers = numberAcceptanceValidator;

export const passwordValidator = (password = '') => password.length >= 8 && password.length <= 64;

export const nameValidator = (name = '') => name.trim() !== '' && name.length < 254;

/** "05/30". The year is unknown, so February has 29 days. */
export const birthdayValidator = (birthday: string) => {
  const [, month, day] = /^(\d\d)\/(\d\d)$/.exec(birthday) ?? [];
  return new Date(2024, Number(month) - 1, Number(day)).getMonth() === Number(month) - 1;
};

export const cvvValidator = (code: string) => /^\d{3,4}$/.test(code);

export const zipCodeValidator = (code: string) => /^\d{5}(-\d{4})?$/.test(code);

/** "05/27" or "05/2027", also without the slash. The date can be in the past. */
export const expDateValidator = (date: string) => /^(0[1-9]|1[0-2])\/?(\d\d|\d{4})$/.test(date);
