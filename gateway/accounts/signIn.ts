/** Who it is that signs in. */

import { ApiError } from '../apiError.ts';
import { recordOf, textOf } from '../body.ts';
import type { Account } from './accounts.ts';

const MOST_WRONG = 5;
const LOCK = 60 * 60_000;

export const checkPassword = (account: Account | undefined, password: unknown, now: number): Account => {
  if (!account) throw wrongPassword();
  if (account.lockedUntil <= now && password !== '' && account.password === password) {
    account.wrongPasswords = 0;
    return account;
  }
  if (account.lockedUntil <= now) account.wrongPasswords += 1;
  if (account.wrongPasswords >= MOST_WRONG) {
    account.wrongPasswords = 0;
    account.lockedUntil = now + LOCK;
  }
  if (account.lockedUntil > now) throw new ApiError('401.1', 'Account locked. Try again after 1 hour.');
  throw wrongPassword();
};

/** The account of somebody whom another service knows. */
export const accountOfSocial = (accounts: Account[], service: 'facebook' | 'apple', token: string, told?: unknown) => {
  const account = accounts.find(({ socialIds }) => socialIds.includes(`${service} ${token}`));
  if (!account) throw new ApiError('400', 'The sign-in could not be completed.');
  const { first_name, last_name } = recordOf(told);
  account.profile.first_name ||= textOf(first_name);
  account.profile.last_name ||= textOf(last_name);
  return account;
};

const wrongPassword = () => new ApiError('400', 'The email or password entered is incorrect.');
