/** Creates accounts and changes profiles, and checks the details. */
import { randomInt } from 'node:crypto';
import type { Profile } from '../../src/types/session.ts';
import { ApiError } from '../apiError.ts';
import { type Body, recordOf, textOf } from '../body.ts';
import type { BrandState } from '../state.ts';
import type { Account } from './accounts.ts';
import { newAccount } from './newAccount.ts';

type Accounts = Pick<BrandState, 'name' | 'accounts'>;

export const findAccount = ({ accounts }: Pick<Accounts, 'accounts'>, email: string) =>
  accounts.find(({ profile }) => profile.email !== '' && profile.email === email.toLowerCase());

/** Until its profile is complete, an account can only be used to complete it. */
export const isComplete = ({ first_name, last_name, email, phone }: Profile) =>
  Boolean(first_name && last_name && email && phone);

export const register = (brand: Accounts, request: Body): Account => {
  const first_name = textOf(request.first);
  const last_name = textOf(request.last);
  if (!first_name || !last_name) throw new ApiError('400', 'Please enter a first and a last name.');
  const email = checkNewEmail(brand, request.email);
  const phone = checkNewPhone(brand, request.phone);
  const password = request.password;
  if (typeof password !== 'string' || password.length < 8) {
    throw new ApiError('400', 'The password needs at least 8 characters.');
  }
  if (password !== request.passwordVerify) throw new ApiError('400', 'The passwords do not match.');

  const { email: byEmail, sms } = recordOf(request.subscriptions);
  const account = newAccount(
    {
      user_id: newUserId(),
      first_name,
      last_name,
      email,
      phone,
      birthday: birthdayOf(request),
      marketing_email_subscription: byEmail === true,
      sms_subscription: sms === true,
    },
    password,
  );
  brand.accounts.push(account);
  return account;
};

/** The profile with the requested changes. The email address and an existing birthday stay the same. */
export const changedProfile = (brand: Accounts, { profile }: Account, request: Body): Profile => {
  const { email, push, sms } = recordOf(request.subscriptions);
  const booleanOr = (value: unknown, current: boolean) => (typeof value === 'boolean' ? value : current);
  const phone = textOf(request.phone);
  return {
    ...profile,
    first_name: textOf(request.firstname) || profile.first_name,
    last_name: textOf(request.lastname) || profile.last_name,
    phone: phone && phone !== profile.phone ? checkNewPhone(brand, phone) : profile.phone,
    birthday: profile.birthday || birthdayOf(request),
    marketing_email_subscription: booleanOr(email, profile.marketing_email_subscription),
    marketing_pn_subscription: booleanOr(push, profile.marketing_pn_subscription),
    sms_subscription: booleanOr(sms, profile.sms_subscription),
  };
};

/** The profile with the missing details, including an email address if it has none. Rejects incomplete details. */
export const completedProfile = (brand: Accounts, account: Account, request: Body): Profile => {
  const email = account.profile.email || checkNewEmail(brand, request.email);
  const profile = { ...changedProfile(brand, account, request), email, communicable_email: email };
  if (!isComplete(profile)) throw new ApiError('400', 'Please enter your name and your phone number.');
  return profile;
};

const newUserId = () => randomInt(10_000, 1_000_000_000);

/** The brands' services have different messages. */
const emailTakenMessages = { pomelin: 'Email has already been taken', doviks: 'Email is already registered' };

/** Rejects an invalid address and that of another account. */
const checkNewEmail = (brand: Accounts, value: unknown) => {
  const email = textOf(value).toLowerCase();
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw new ApiError('400', 'Please enter an email address.');
  if (email === 'deactivated@example.com') throw new ApiError('400', 'This account has been deactivated.');
  if (findAccount(brand, email)) throw new ApiError('400', emailTakenMessages[brand.name]);
  return email;
};

/** Rejects an invalid phone number and that of another account. */
const checkNewPhone = ({ accounts }: Accounts, value: unknown) => {
  // as a number, it has lost its leading zeros
  const phone = typeof value === 'number' ? String(value).padStart(10, '0') : textOf(value);
  if (!/^\d{10}$/.test(phone)) throw new ApiError('400', 'Please enter a phone number with ten digits.');
  if (accounts.some(({ profile }) => profile.phone === phone))
    throw new ApiError('400', 'Phone has already been taken');
  return phone;
};

/** Members only enter day and month. The services store them with the year 1904. */
const birthdayOf = ({ birthday, birthmonth }: Body) => {
  const [day, month] = [textOf(birthday).padStart(2, '0'), textOf(birthmonth).padStart(2, '0')];
  if (day === '00' && month === '00') return '';
  const date = new Date(`1904-${month}-${day}T00:00:00Z`);
  if (Number.isNaN(date.getTime()) || date.getUTCDate() !== Number(day)) {
    throw new ApiError('400', 'Please enter the day and the month of your birthday.');
  }
  return `1904-${month}-${day}`;
};
