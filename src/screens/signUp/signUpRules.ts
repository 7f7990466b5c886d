/*
 * Judges the fields of a sign-up draft, translates a refused request into a message at a field,
 * and builds the request itself. A refusal stored in the draft comes back through signUpError as
 * that field's fault.
 */
import { accountError, type NameField, type PasswordField } from '@/components/account/accountForm';
import type { FieldFault } from '@/hooks/useForm';
import { t } from '@/i18n/translate';
import type { Refusal } from '@/store/operation';
import { signUpFailureKind } from '@/store/user/signIn';
import type { SignUpRequest } from '@/types/session';
import { monthStrToIndex } from '@/utils/dates';
import { phoneUnmask } from '@/utils/phone';
import { emailValidator } from '@/utils/validators';
import type { Refused, SignUpDraft } from './draft';

/** What is wrong with a field. What was refused stays so until the address or the number is another. */
export const signUpError = (field: 'email' | NameField | PasswordField, draft: SignUpDraft): FieldFault | undefined => {
  const { refused, email, phone } = draft;
  // Nothing is cleared here, only compared: another address or number silences the refusal, and
  // typing the old pair again brings it back.
  if (refused?.field === field && refused.email === email && refused.phone === phone) return refused;
  if (field !== 'email') return accountError(field, draft);
  if (!email) return 'signUp.emailRequired';
  return emailValidator(email) ? undefined : 'signUp.validEmail';
};

/** What the field has to say that can put a refusal right; nothing if none can. */
export const refusedField = (refusal: Refusal): Pick<Refused, 'field' | 'said'> | undefined => {
  const field = signUpFailureKind(refusal);
  if (field === 'other') return undefined;
  // The refusal's own words are shown for the address, or when they mention "deactivated" in upper
  // or lower case. Any other refusal gets the general text about the phone.
  const isClear = field === 'email' || /deactivated/i.test(refusal.message);
  return { field, said: isClear ? refusal.message : t('letsGetStarted.phoneCannotBeUsed') };
};

export const signUpRequest = (draft: SignUpDraft): SignUpRequest => {
  const { birthday, referralCode, consents } = draft.extras;
  // "March 05" gives day "05" and month "03"; an empty birthday leaves day undefined, and both
  // birth fields are omitted.
  const [month = '', day] = birthday.split(' ');
  return {
    first: draft.firstName.trim(),
    last: draft.lastName.trim(),
    email: draft.email,
    password: draft.password,
    passwordVerify: draft.confirmation,
    phone: Number(phoneUnmask(draft.phone)),
    subscriptions: consents,
    ...(day && { birthday: day, birthmonth: String(monthStrToIndex(month) + 1).padStart(2, '0') }),
    ...(referralCode && { referral_code: referralCode }),
  };
};
