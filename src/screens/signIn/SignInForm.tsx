import { useState } from 'react';
import { Keyboard, Pressable, View } from 'react-native';
import { EmailField } from '@/components/account/EmailField';
import { SocialSignIn } from '@/components/account/SocialSignIn';
import { type Entrance, useEntrance } from '@/components/account/useEntrance';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { useBusy } from '@/hooks/useBusy';
import { useForm } from '@/hooks/useForm';
import { useUser } from '@/hooks/useUser';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignInMethod } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { signInFormStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { emailValidator } from '@/utils/validators';

interface Props extends Entrance {
  onForgotPassword: () => void;
  /** The address to begin with. */
  email?: string;
}

/** Every way for a member to sign in, on a page or in a sheet. */
export const SignInForm = ({ onForgotPassword, email = '', ...entrance }: Props) => {
  const { theme } = useTheme();
  const styles = signInFormStyles(theme);
  const { t } = useTranslation();
  const { signInUserWithMailPassword } = useUser();
  const busy = useBusy();
  const [, run, pressed] = busy;
  const end = useEntrance(entrance);
  const { values, fieldProps, isReady } = useForm(['email', 'password'], { email, password: '' }, signInError);
  /** What was refused: to send it again, unchanged, could only lock the account. */
  const [refused, setRefused] = useState<typeof values>();
  const title = t('signIn.signInTitle');

  const signIn = async () => {
    Keyboard.dismiss();
    const isFinal = await end(await signInUserWithMailPassword(values, title));
    if (isFinal) setRefused(values);
  };
  const press = () => {
    if (refused === values) return;
    analyticsClick(title, eventsConstants.screenName.signIn);
    analyticsSignInMethod('email', title);
    if (isReady()) run(signIn, 'email');
  };
  const forgotPassword = () => {
    analyticsClick(t('signIn.forgotPassword'), eventsConstants.screenName.signIn);
    onForgotPassword();
  };

  return (
    <View style={styles.form}>
      <EmailField {...fieldProps('email')} testID={tID('qelsignin/email')} />
      <QELTextInput
        {...fieldProps('password')}
        label={t('signIn.password')}
        isPassword
        autoComplete="current-password"
        privacy="mask"
        onSubmitEditing={press}
        testID={tID('qelsignin/password')}
        rightButtonTestID={tID('qelsignin/eye-icon-button')}
      />
      <Pressable
        role="link"
        onPress={forgotPassword}
        style={({ pressed }) => [styles.forgotPassword, pressed && styles.pressed]}
        testID={tID('qelsignin/forgot-password')}
      >
        <QELText style={styles.link}>{t('signIn.forgotPassword')}</QELText>
      </Pressable>
      <QELButton
        title={title}
        onPress={press}
        disabled={refused === values}
        busy={pressed === 'email'}
        testID={tID('qelsignin/sign-in-button')}
      />
      <View style={styles.divider} />
      <SocialSignIn {...entrance} screen={title} busy={busy} />
    </View>
  );
};

const signInError = (
  field: 'email' | 'password',
  values: Record<'email' | 'password', string>,
): TextKey | undefined => {
  if (!values[field]) return field === 'email' ? 'signIn.emailRequired' : 'signIn.passwordRequired';
  return field === 'email' && !emailValidator(values.email) ? 'signIn.validEmail' : undefined;
};
