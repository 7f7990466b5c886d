import { t } from '@/i18n/translate';
import type { Refusal } from '@/store/operation';
import { signUpFailureKind } from '@/store/user/signIn';

interface Contact {
  email?: string;
  phone: string;
}

/** A value that the service has refused, with its message. */
export interface RefusedValue extends Contact {
  field: 'email' | 'phone';
  message: string;
}

/** The field in which the user can correct the refusal, if there is one. */
export const findRefusedValue = (refusal: Refusal, { email, phone }: Contact): RefusedValue | undefined => {
  const field = signUpFailureKind(refusal);
  if (field === 'other') return undefined;
  const isClear = field === 'email' || /deactivated/i.test(refusal.message);
  return { field, email, phone, message: isClear ? refusal.message : t('letsGetStarted.phoneCannotBeUsed') };
};

/**
 * The refused value, if it is still in this field. The phone's message also goes when the e-mail address changes,
 * because it can be about that address's inactive account.
 */
export const refusedValueIfUnchanged = (field: string, { email, phone }: Contact, refused?: RefusedValue) => {
  const isSame = refused?.email === email && (field === 'email' || refused?.phone === phone);
  return refused?.field === field && isSame ? refused : undefined;
};
