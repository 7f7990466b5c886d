/*
 * Prepares the values with which the contact form starts, and names the error of a field as a
 * translation key. Both work on the same four text fields, and a table of rules per field decides
 * which text is missing or invalid.
 */
import type { TextKey } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import { maskPhone } from '@/utils/masks';
import { phoneUnmask } from '@/utils/phone';
import { emailValidator, phoneValidator } from '@/utils/validators';

/** In the order in which they stand. */
export const contactFields = ['firstName', 'lastName', 'email', 'phone'] as const;

export type ContactField = (typeof contactFields)[number];
export type ContactForm = Record<ContactField, string>;

/** What is known already: from the last visit, else from the member's profile. */
export const startContact = ({ guestContact, user }: Pick<CartState, 'guestContact' | 'user'>): ContactForm => ({
  firstName: guestContact.firstName || user.userDetails?.first_name || '',
  lastName: guestContact.lastName || user.userDetails?.last_name || '',
  email: guestContact.email || user.userDetails?.email || '',
  phone: maskPhone(phoneUnmask(guestContact.phone || user.userDetails?.phone || '').slice(-10)),
});

/** What is wrong with a field. */
export const contactError = (field: ContactField, contact: ContactForm): TextKey | undefined => {
  const text = contact[field].trim();
  // The rules stand further down, which works because this runs only after the module has loaded.
  const [missing, isValid, invalid] = rules[field];
  // Emptiness comes first, so that an empty email is reported as missing and not as invalid.
  if (!text) return missing;
  return isValid(text) ? undefined : invalid;
};

/**
 * Names have no format to check, so their rules need no third entry.
 */
const anything = () => true;

const rules: Record<ContactField, readonly [missing: TextKey, isValid: (text: string) => boolean, invalid?: TextKey]> =
  {
    firstName: ['contactInfo.pleaseEnterFirstName', anything],
    lastName: ['contactInfo.pleaseEnterLastName', anything],
    email: ['contactInfo.pleaseEnterEmail', emailValidator, 'contactInfo.emailInvalid'],
    phone: ['contactInfo.pleaseEnterPhone', phoneValidator, 'contactInfo.phoneInvalid'],
  };
