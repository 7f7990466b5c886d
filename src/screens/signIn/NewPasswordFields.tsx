/*
 * Places a password input, its list of requirements and a second input for repeating it. All
 * values, errors and changes go through the parent's form by way of fieldProps; nothing is stored
 * here, and the two entries are not compared here.
 */
import { View } from 'react-native';
import { QELTextInput } from '@/components/QELTextInput';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import type { PasswordFieldName } from './accountForm';
import { QELPasswordRequirements } from './QELPasswordRequirements';

interface Props {
  /**
   * The form behind this has to know the fields "password" and "confirmation", which are asked for
   * by name below.
   */
  fieldProps: GetFieldProps<PasswordFieldName>;
  testIDs?: { password?: string; passwordEye?: string; confirmation?: string; confirmationEye?: string };
}

/** A new password with its requirements, and a field to repeat it. */
export const NewPasswordFields = ({ fieldProps, testIDs }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Kept in a variable because the requirements list needs the same value and error as the input:
  // it follows the typing, and shows crosses once the field has an error.
  const password = fieldProps('password');
  return (
    <View style={accountStyles(theme).fields}>
      <QELTextInput
        {...password}
        label={t('letsGetStarted.password')}
        isPassword
        autoComplete="new-password"
        privacy="mask"
        testID={testIDs?.password}
        testIDs={{ right: testIDs?.passwordEye }}
      />
      <QELPasswordRequirements password={password.value} hasError={!!password.error} />
      <QELTextInput
        {...fieldProps('confirmation')}
        label={t('letsGetStarted.confirmPassword')}
        isPassword
        autoComplete="new-password"
        privacy="mask"
        testID={testIDs?.confirmation}
        testIDs={{ right: testIDs?.confirmationEye }}
      />
    </View>
  );
};
