import type { ComponentProps } from 'react';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { emailValidator } from '@/utils/validators';
import { QELTextInput } from '../QELTextInput';

/** Phones put a blank behind an address that they fill in. */
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

export const emailError = (email: string): TextKey | undefined => {
  if (!email) return 'signIn.emailRequired';
  return emailValidator(email) ? undefined : 'signIn.validEmail';
};

/** The e-mail address of an account. */
export const EmailField = (props: Omit<ComponentProps<typeof QELTextInput>, 'label'>) => {
  const { t } = useTranslation();
  return (
    <QELTextInput
      label={t('signIn.email')}
      mask={withoutBlanks}
      maxLength={128}
      keyboardType="email-address"
      autoComplete="email"
      privacy="mask"
      {...props}
    />
  );
};
