import type { TextKey } from '@/i18n/translate';
import { contactError } from '../contact/contactForm';

/** What a new member tells of themselves, in the order in which it is asked. */
export const nameFields = ['firstName', 'lastName', 'phone'] as const;
export const passwordFields = ['password', 'confirmation'] as const;

export type NameField = (typeof nameFields)[number];
export type PasswordField = (typeof passwordFields)[number];
export type AccountForm = Record<NameField | PasswordField, string>;

/** What is wrong with a field. */
export const accountError = (field: NameField | PasswordField, values: AccountForm): TextKey | undefined =>
  field === 'password' || field === 'confirmation' ? undefined : contactError(field, { ...values, email: '' });
