/*
 * Connects two password inputs and the requirements list to a form held by the caller. Values,
 * errors and change handling come from `fieldProps` under the names "password" and "confirmation";
 * whether the two match is not compared here.
 */
import { View } from 'react-native';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELTextInput } from '../QELTextInput';
import type { PasswordFieldName } from './accountForm';
import { QELPasswordRequirements } from './QELPasswordRequirements';

interface Props {
  fieldProps: GetFieldProps<PasswordFieldName>;
  /** The start of both fields' test ids. */
  testID: 'letsgetstarted' | 'qelprefilledsignup';
}

/** A new password with its requirements, and a field to repeat it. */
export const NewPasswordFields = ({ fieldProps, testID }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Fetched once and used twice, so the input and the requirements show the same value and error.
  const password = fieldProps('password');
  // The form's props are spread first, so the label, privacy setting and test ids written after
  // them take precedence.
  return (
    <View style={accountStyles(theme).fields}>
      <QELTextInput
        {...password}
        label={t('letsGetStarted.password')}
        isPassword
        autoComplete="new-password"
        privacy="mask"
        testID={tID(`${testID}/password`)}
        rightButtonTestID={tID(`${testID}/password-eye-button`)}
      />
      <QELPasswordRequirements password={password.value} hasError={!!password.error} />
      <QELTextInput
        {...fieldProps('confirmation')}
        label={t('letsGetStarted.confirmPassword')}
        isPassword
        autoComplete="new-password"
        privacy="mask"
        testID={tID(`${testID}/confirm-password`)}
        rightButtonTestID={tID(`${testID}/confirm-password-eye-button`)}
      />
    </View>
  );
};
