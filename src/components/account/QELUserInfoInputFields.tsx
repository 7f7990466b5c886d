import type { useForm } from '@/hooks/useForm';
import type { NameField } from './accountForm';

interface Props {
  fieldProps: (field: NameField) => ReturnType<ReturnType<typeof useForm>['fieldProps']>;
  /** Shown below them, and not to be changed. */
  email?: string;
}

/** First name, last name and phone of whoever has an account, or gets one. */
export const QELUserInfoInputFields = (_: Props) => null;
