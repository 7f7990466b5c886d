/** Finds the account of the member who signs in. */

import { ApiError } from '../apiError.ts';
import { recordOf, textOf } from '../body.ts';
import type { Account } from './accounts.ts';

const MAX_ATTEMPTS = 5;
const LOCK_TIME = 60 * 60_000;

/**
 * An unknown account and a wrong password give the same error, so the answer doesn't tell whether
 * an address is registered.
 */
export const checkPassword = (account: Account | undefined, password: unknown, now: number): Account => {
  if (!account) throw wrongPassword();
  // During a lock, even the right password is refused. An infinite `lockedUntil` never ends.
  if (account.lockedUntil <= now && password !== '' && account.password === password) {
    account.wrongPasswords = 0;
    return account;
  }
  // Attempts during a lock don't count, so they don't prolong it.
  if (account.lockedUntil <= now) account.wrongPasswords += 1;
  if (account.wrongPasswords >= MAX_ATTEMPTS) {
    // Starting again at 0 gives the member five new attempts after the lock.
    account.wrongPasswords = 0;
    account.lockedUntil = now + LOCK_TIME;
  }
  // The fifth wrong attempt already gets this message, since the lock was set just above.
  if (account.lockedUntil > now) throw new ApiError('401.1', 'Account locked. Try again after 1 hour.');
  throw wrongPassword();
};

/** The account of a member who signs in through another service. Its profile fills in a missing name. */
export const socialAccount = (
  accounts: Account[],
  service: 'facebook' | 'apple',
  token: string,
  userProfile?: unknown,
) => {
  const account = accounts.find(({ socialIds }) => socialIds.includes(`${service} ${token}`));
  if (!account) throw new ApiError('400', 'The sign-in could not be completed.');
  const { first_name, last_name } = recordOf(userProfile);
  account.profile.first_name ||= textOf(first_name);
  account.profile.last_name ||= textOf(last_name);
  return account;
};

const wrongPassword = () => new ApiError('400', 'The email or password entered is incorrect.');
