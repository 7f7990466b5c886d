/*
 * Holds the two rules of the sign-up draft: what is wrong with one field, and how the finished
 * draft becomes a request. Both only read the draft they are given.
 */
import { refusedValueIfUnchanged } from '@/components/account/refusedValue';
import type { FieldProblem } from '@/hooks/useForm';
import type { SignUpRequest } from '@/types/session';
import { monthStrToIndex } from '@/utils/dates';
import { emailValidator } from '@/utils/validators';
import { accountFieldError, buildSignUpRequest, type NewMemberFieldName, type PasswordFieldName } from '../accountForm';
import type { SignUpDraft } from './draft';

/** The error of a field, if any. */
export const signUpError = (
  field: 'email' | NewMemberFieldName | PasswordFieldName,
  draft: SignUpDraft,
): FieldProblem | undefined => {
  // A refused value can be well formed, so this comes before the format checks, which would let it
  // pass.
  const refused = refusedValueIfUnchanged(field, draft, draft.refused);
  if (refused) return refused;
  if (field !== 'email') return accountFieldError(field, draft);
  if (!draft.email) return 'signUp.emailRequired';
  return emailValidator(draft.email) ? undefined : 'signUp.validEmail';
};

export const signUpRequest = (draft: SignUpDraft): SignUpRequest => {
  const { birthday, referralCode, consents } = draft.extras;
  // An empty birthday splits into one empty string, so day is undefined and neither birth field is
  // sent.
  const [month = '', day] = birthday.split(' ');
  return {
    ...buildSignUpRequest(draft, consents),
    ...(day && { birthday: day, birthmonth: String(monthStrToIndex(month) + 1).padStart(2, '0') }),
    ...(referralCode && { referral_code: referralCode }),
  };
};
