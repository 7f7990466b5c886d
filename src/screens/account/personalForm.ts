import { type Refused, refusedAt } from '@/components/account/refusal';
import { type ContactField, type ContactForm, contactFault } from '@/components/contact/contactForm';
import type { FieldFault } from '@/hooks/useForm';
import type { UserDetails } from '@/types/session';
import { getBirthdayText } from '@/utils/dates';
import { maskPhone } from '@/utils/masks';

export const personalFields: readonly ContactField[] = ['firstName', 'lastName', 'phone', 'email'];

export const startPersonal = ({ first_name, last_name, phone, email, birthday }: UserDetails) => ({
  firstName: first_name ?? '',
  lastName: last_name ?? '',
  phone: maskPhone(phone ?? ''),
  email: email ?? '',
  birthday: getBirthdayText(birthday ?? ''),
});

/** The error of a field, if any. */
export const personalError = (field: ContactField, form: ContactForm, refused?: Refused): FieldFault | undefined => {
  const wrong = refusedAt(field, form, refused);
  if (wrong) return wrong;
  const fault = contactFault(field, form[field]);
  if (!fault) return undefined;
  return fault === 'pleaseEnterEmail' ? 'personalInfoPage.emailInvalid' : `personalInfoPage.${fault}`;
};
