import { type ContactField, type ContactForm, contactFault } from '@/components/contact/contactForm';
import type { TextKey } from '@/i18n/translate';
import type { Refusal } from '@/store/operation';
import type { ProfileChange } from '@/store/user/editProfile';
import { signUpFailureKind } from '@/store/user/signIn';
import type { UserDetails } from '@/types/session';
import { maskPhone } from '@/utils/masks';

export const personalFields: readonly ContactField[] = ['firstName', 'lastName', 'phone', 'email'];

export const startPersonal = ({ first_name, last_name, phone, email }: UserDetails): ContactForm => ({
  firstName: first_name ?? '',
  lastName: last_name ?? '',
  phone: maskPhone(phone ?? ''),
  email: email ?? '',
});

/** What the service would not take, and why. */
export interface Refused {
  field: 'email' | 'phone';
  value: string;
  error: TextKey;
}

/** The field that a refusal is about, if it is about one. */
export const refusedOf = (refusal: Refusal, { email, phone }: ContactForm): Refused | undefined => {
  const kind = signUpFailureKind(refusal);
  if (kind === 'phone') return { field: kind, value: phone, error: 'letsGetStarted.phoneCannotBeUsed' };
  if (kind === 'email') return { field: kind, value: email, error: 'signUp.emailAlreadyTaken' };
  return undefined;
};

/** What is wrong with a field. */
export const personalError = (field: ContactField, form: ContactForm, refused?: Refused): TextKey | undefined => {
  if (refused?.field === field && refused.value === form[field]) return refused.error;
  const fault = contactFault(field, form[field]);
  if (!fault) return undefined;
  return fault === 'pleaseEnterEmail' ? 'personalInfoPage.emailInvalid' : `personalInfoPage.${fault}`;
};

/** What is to be saved. The e-mail address is told only where the account has none. */
export const personalChange = (form: ContactForm, details: UserDetails, birthday: string): ProfileChange => ({
  firstName: form.firstName.trim(),
  lastName: form.lastName.trim(),
  phone: form.phone === maskPhone(details.phone ?? '') ? undefined : form.phone,
  ...(!details.email && { email: form.email }),
  ...(birthday && { birthday }),
});
