import type { useForm } from '@/hooks/useForm';
import type { PasswordField } from './accountForm';

interface Props {
  fieldProps: (field: PasswordField) => ReturnType<ReturnType<typeof useForm>['fieldProps']>;
  /** Before the identifiers of both fields. */
  testID: 'letsgetstarted' | 'qelprefilledsignup';
}

/** A password to be, what it must hold, and the same once more. */
export const NewPassword = (_: Props) => null;
