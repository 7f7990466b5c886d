/*
 * Prefills, checks and remembers the contact form. `initialContact` takes the first non-empty
 * source for each field and masks the last ten characters of the unmasked phone number.
 * `changedContactFields` is its counterpart: it returns what differs from the profile, to be
 * offered first next time. Errors come from one table of rules, as bare keys or with the prefix of
 * this form's texts.
 */
import type { TextKey } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import type { LastOrderContact } from '@/store/checkout/slice';
import { maskPhone } from '@/utils/masks';
import { phoneUnmask } from '@/utils/phone';
import { emailValidator, phoneValidator } from '@/utils/validators';

/** In screen order. */
export const contactFields = ['firstName', 'lastName', 'email', 'phone'] as const;

export type ContactFieldName = (typeof contactFields)[number];
export type ContactFormValues = Record<ContactFieldName, string>;

type KnownContact = Pick<CartState, 'guestContact' | 'user'>;

/** The initial values: from the last visit, the member's profile, or the previous order. */
export const initialContact = ({ guestContact, user }: KnownContact, last?: LastOrderContact): ContactFormValues => ({
  firstName: guestContact.firstName || user.userDetails?.first_name || last?.firstname || '',
  lastName: guestContact.lastName || user.userDetails?.last_name || last?.lastname || '',
  email: guestContact.email || user.userDetails?.email || last?.emailaddress || '',
  phone: maskPhone(phoneUnmask(guestContact.phone || user.userDetails?.phone || last?.contactnumber || '').slice(-10)),
});

/** The part of a form to remember. Values of the profile are left out, because they can change there. */
export const changedContactFields = (
  contact: ContactFormValues,
  user: KnownContact['user'],
): KnownContact['guestContact'] => {
  // Built with the same function, so both phone numbers are masked alike and compare equal. If the
  // profile says Ada and the form Ben, `{ firstName: 'Ben' }` is kept. A cleared name is kept as
  // an empty string, which `initialContact` skips in favour of the profile.
  const profile = initialContact({ guestContact: {}, user });
  return Object.fromEntries(
    contactFields.filter((field) => contact[field] !== profile[field]).map((field) => [field, contact[field]]),
  );
};

/** The error of a field, if any. */
export const contactFieldError = (field: ContactFieldName, contact: ContactFormValues): TextKey | undefined => {
  // An email of spaces gives `pleaseEnterEmail` and thus `contactInfo.pleaseEnterEmail`; a valid
  // field gives undefined.
  const errorKey = contactErrorKey(field, contact[field]);
  return errorKey && `contactInfo.${errorKey}`;
};

/** The form's own text for an error. */
export const contactErrorKey = <Field extends ContactFieldName>(
  field: Field,
  text: string,
): ErrorKey<Field> | undefined => {
  // The annotation ties the rule to `Field`, so callers get the error keys of that field and not
  // of all four.
  const rule: (typeof rules)[Field] = rules[field];
  if (!text.trim()) return rule.missing;
  // The validator sees trimmed text, so spaces around an otherwise valid entry cause no error.
  return rule.isValid(text.trim()) ? undefined : rule.invalid;
};

type ErrorKey<Field extends ContactFieldName> = (typeof rules)[Field]['missing'] | (typeof rules)[Field]['invalid'];

const anything = () => true;

/**
 * `as const` keeps the texts as literal types, from which `ErrorKey` is built. A new contact field
 * needs an entry here.
 */
const rules = {
  firstName: { isValid: anything, missing: 'pleaseEnterFirstName', invalid: undefined },
  lastName: { isValid: anything, missing: 'pleaseEnterLastName', invalid: undefined },
  email: { isValid: emailValidator, missing: 'pleaseEnterEmail', invalid: 'emailInvalid' },
  phone: { isValid: phoneValidator, missing: 'pleaseEnterPhone', invalid: 'phoneInvalid' },
} as const;
