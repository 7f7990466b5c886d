import { contactErrorKey } from '@/components/account/contactForm';
import type { TextKey } from '@/i18n/translate';
import type { SignUpRequest } from '@/types/session';
import { phoneUnmask } from '@/utils/phone';

/** The fields of a new member, in screen order. */
export const newMemberFieldNames = ['firstName', 'lastName', 'phone'] as const;
export const passwordFieldNames = ['password', 'confirmation'] as const;

export type NewMemberFieldName = (typeof newMemberFieldNames)[number];
export type PasswordFieldName = (typeof passwordFieldNames)[number];
export type AccountFormValues = Record<NewMemberFieldName | PasswordFieldName, string>;

/** The password's requirements, by the keys of their texts. */
const requirements = {
  uppercase: /[A-Z]/,
  lowercase: /[a-z]/,
  oneOrMore: /[0-9]/,
  oneSpecialChar: /[@$!%*?&#^]/,
  minimum8Chars: /.{8}/,
} as const;

type Requirement = keyof typeof requirements;
export const passwordRequirements = Object.keys(requirements) as Requirement[];

export const isPasswordRequirementMet = (password: string, requirement: Requirement) =>
  requirements[requirement].test(password);

/** The error of a name or phone number, if any. */
export const newMemberFieldError = (
  field: NewMemberFieldName,
  person: Record<NewMemberFieldName, string>,
): TextKey | undefined => {
  const errorKey = contactErrorKey(field, person[field]);
  return errorKey && `letsGetStarted.${errorKey}`;
};

/** The error of a new password or its repetition, if any. */
export const passwordError = (
  field: PasswordFieldName,
  { password, confirmation }: Record<PasswordFieldName, string>,
): TextKey | undefined => {
  if (field === 'confirmation') {
    if (!confirmation) return 'letsGetStarted.pleaseEnterConfirmPassword';
    return confirmation === password ? undefined : 'letsGetStarted.passwordsDoNotMatch';
  }
  if (!password) return 'letsGetStarted.pleaseEnterPassword';
  return passwordRequirements.every((each) => isPasswordRequirementMet(password, each))
    ? undefined
    : 'letsGetStarted.passwordDoesNotMeetRequirements';
};

/** The error of any field of a new account, if any. */
export const accountFieldError = (
  field: NewMemberFieldName | PasswordFieldName,
  form: AccountFormValues,
): TextKey | undefined =>
  field === 'password' || field === 'confirmation' ? passwordError(field, form) : newMemberFieldError(field, form);

/** The request that creates the account. */
export const buildSignUpRequest = (
  form: AccountFormValues & { email: string },
  subscriptions: SignUpRequest['subscriptions'],
): SignUpRequest => ({
  first: form.firstName.trim(),
  last: form.lastName.trim(),
  email: form.email,
  phone: Number(phoneUnmask(form.phone)),
  password: form.password,
  passwordVerify: form.confirmation,
  subscriptions,
});
