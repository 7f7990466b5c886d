/*
 * Picks mask, length limit, keyboard, autofill and privacy settings by the name of the field, and
 * passes them to the text input. The caller's props are spread last and so win over these presets.
 */
import type { ComponentProps } from 'react';
import { limits } from '@/config/limits';
import { maskName, maskPhone } from '@/utils/masks';
import { QELTextInput } from '../QELTextInput';
import type { ContactFieldName } from './contactForm';

type Props = ComponentProps<typeof QELTextInput>;

/** A field for a name, e-mail address or phone number. */
export const ContactInput = ({ field, ...props }: Props & { field: ContactFieldName }) => (
  <QELTextInput {...inputProps[field]} {...props} />
);

/** Phones add a space after an address that they fill in. */
const removeSpaces = (text: string) => text.replace(/\s/g, '');

const inputProps: Record<ContactFieldName, Partial<Props>> = {
  firstName: {
    mask: maskName,
    maxLength: limits.firstNameMaxLength,
    autoComplete: 'given-name',
    autoCapitalize: 'words',
    privacy: 'mask',
  },
  lastName: {
    mask: maskName,
    maxLength: limits.lastNameMaxLength,
    autoComplete: 'family-name',
    autoCapitalize: 'words',
    privacy: 'mask',
  },
  email: {
    mask: removeSpaces,
    maxLength: limits.emailMaxLength,
    keyboardType: 'email-address',
    autoComplete: 'email',
    privacy: 'encrypt',
  },
  phone: { mask: maskPhone, keyboardType: 'phone-pad', autoComplete: 'tel', privacy: 'mask' },
};
