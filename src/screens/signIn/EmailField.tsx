/*
 * Pairs the check of an e-mail address with its input.
 */
import type { ComponentProps } from 'react';
import { ContactInput } from '@/components/account/ContactInput';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { emailValidator } from '@/utils/validators';

/**
 * Returns undefined for an accepted address. The empty case comes first, so that an empty field is
 * called required and not invalid.
 */
export const emailError = (email: string): TextKey | undefined => {
  if (!email) return 'signIn.emailRequired';
  return emailValidator(email) ? undefined : 'signIn.validEmail';
};

/** The e-mail address of an account. */
export const EmailField = (props: Omit<ComponentProps<typeof ContactInput>, 'field' | 'label'>) => {
  const { t } = useTranslation();
  return <ContactInput {...props} field="email" label={t('signIn.email')} />;
};
