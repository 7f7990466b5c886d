import { t } from '@/i18n/translate';
import type { Refusal } from '@/store/operation';
import { signUpFailureKind } from '@/store/user/signIn';

interface Reached {
  email?: string;
  phone: string;
}

/** What a service would not take of an account's details, and what is said of it at that field. */
export interface Refused extends Reached {
  field: 'email' | 'phone';
  said: string;
}

/** The field that can put a refusal right, if one can. */
export const refusedOf = (refusal: Refusal, { email, phone }: Reached): Refused | undefined => {
  const field = signUpFailureKind(refusal);
  if (field === 'other') return undefined;
  const isClear = field === 'email' || /deactivated/i.test(refusal.message);
  return { field, email, phone, said: isClear ? refusal.message : t('letsGetStarted.phoneCannotBeUsed') };
};

/**
 * What was refused stays so until something else is entered. At the phone number another address counts, too: there it is
 * told when the account of an address is no longer active.
 */
export const refusedAt = (field: string, { email, phone }: Reached, refused?: Refused) => {
  const isSame = refused?.email === email && (field === 'email' || refused?.phone === phone);
  return refused?.field === field && isSame ? refused : undefined;
};
