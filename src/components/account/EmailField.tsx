import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/translate';
import { QELTextInput } from '../QELTextInput';

/** Phones put a blank behind an address that they fill in. */
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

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
