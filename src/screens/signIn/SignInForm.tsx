/*
 * Collects an email address and a password, and offers social accounts and, on request, biometrics
 * beside them. Email and biometric attempts hand their outcome to finishSignIn, with two
 * exceptions: a final refusal is shown at the password field while the page has focus, and some
 * biometric results end silently. One busy state, the page's or the form's own, covers the
 * buttons. A final refusal is remembered together with the exact values object that caused it and
 * blocks sending until useForm holds another one.
 */
import { useState } from 'react';
import { Keyboard, Pressable, View } from 'react-native';
import { describeSignInRefusal } from '@/components/account/describeSignInRefusal';
import { SocialSignIn } from '@/components/account/SocialSignIn';
import { type SignInOutcomeOptions, useHandleSignInOutcome } from '@/components/account/useHandleSignInOutcome';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignInMethod } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { hashEmail } from '@/store/user/credentials';
import { signInFormStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { BiometricSignIn } from './BiometricSignIn';
import { EmailField, emailError } from './EmailField';

interface Props extends SignInOutcomeOptions {
  /** Receives the address typed so far. */
  onForgotPassword: (email: string) => void;
  /** The initial address. */
  email?: string;
  /** Also offers to sign in by face or fingerprint, and to turn that on. */
  withBiometrics?: boolean;
  /** Shared with the other buttons of the page. */
  busy?: ReturnType<typeof useBusyButton>;
}

/** All ways to sign in, for a page or a sheet. */
export const SignInForm = ({ onForgotPassword, email = '', withBiometrics = false, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = signInFormStyles(theme);
  const { t } = useTranslation();
  const { signInUserWithMailPassword, signInWithBiometrics, turnBiometricsOff } = useUser();
  const { navigation } = useNavigations();
  // Hooks must run on every render, so this one exists even if the page passes its own busy state,
  // which then takes precedence.
  const ownBusy = useBusyButton();
  const { busy = ownBusy, ...options } = props;
  const [, run, pressed] = busy;
  const finishSignIn = useHandleSignInOutcome(options);
  /** The refused values and the reason. They are not sent again unchanged, because that could lock the account. */
  const [refused, setRefused] = useState<{ values: object; reason: TextKey }>();
  // The password gets a second check after the one for emptiness: the remembered refusal. It
  // compares objects by identity, so it relies on useForm keeping the same object until a value
  // changes.
  const { values, change, fieldProps, validate } = useForm(
    fields,
    { email, password: '' },
    (field, typed) =>
      signInError(field, typed) ?? (field === 'password' && typed === refused?.values ? refused.reason : undefined),
  );
  const biometricsOwner = useAppSelector(({ userReducer }) => userReducer.biometricsOwner);
  // The store holds the owner's email address as a hash, so the typed one is hashed too before
  // comparing.
  const isOwner = biometricsOwner === hashEmail(values.email);
  /** Undefined until the switch is pressed. */
  const [wantsBiometrics, setWantsBiometrics] = useState<boolean>();
  const isRefused = values === refused?.values;
  const screen = clickName('signIn.signInTitle');

  const signIn = async () => {
    Keyboard.dismiss();
    // wantsBiometrics stays undefined if the switch was not touched, which differs from false, a
    // deliberate no.
    const outcome = await signInUserWithMailPassword(values, screen, wantsBiometrics);
    const refusal = outcome.ok ? undefined : describeSignInRefusal(outcome.code, true);
    // shown until the values change
    if (refusal?.isFinal) setRefused({ values, reason: refusal.text });
    // A success or a refusal that is not final goes on to finishSignIn. A final refusal stops here
    // while the page has focus, since the field already shows it. If the person has moved on
    // meanwhile, finishSignIn gets it after all, because the field is out of sight.
    if (!refusal?.isFinal || !navigation.isFocused()) await finishSignIn(outcome);
  };
  const press = () => {
    // The keyboard's submit key also calls press and is not stopped by the disabled button, so the
    // refusal is checked again here.
    if (isRefused) return;
    analyticsClick(screen, eventsConstants.screenName.signIn);
    analyticsSignInMethod('email', screen);
    if (validate()) run(signIn, 'email');
  };
  const signInByBiometrics = async () => {
    // The callback puts the stored email address into the form, so the field shows whose account
    // is being used.
    const outcome = await signInWithBiometrics(screen, (storedEmail) => change({ email: storedEmail }));
    if (outcome.ok || !codesWithoutMessage.includes(outcome.code)) await finishSignIn(outcome);
  };
  const forgotPassword = async () => {
    analyticsClick(clickName('signIn.forgotPassword'), eventsConstants.screenName.signIn);
    // Passed as typed, without validation, so it can be empty or incomplete.
    onForgotPassword(values.email);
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
        testIDs={{ right: tID('qelsignin/eye-icon-button') }}
      />
      <Pressable
        role="link"
        onPress={() => run(forgotPassword)}
        style={({ pressed }) => [styles.forgotPassword, pressed && styles.pressed]}
        testID={tID('qelsignin/forgot-password')}
      >
        <QELText style={styles.link}>{t('signIn.forgotPassword')}</QELText>
      </Pressable>
      <QELButton
        title={t('signIn.signInTitle')}
        onPress={press}
        disabled={isRefused}
        busy={pressed === 'email'}
        testID={tID('qelsignin/sign-in-button')}
      />
      <SocialSignIn
        {...options}
        screen={screen}
        busy={busy}
        testIDs={{ apple: tID('qelsignin/continue-with-apple'), facebook: tID('qelsignin/continue-with-facebook') }}
      />
      {withBiometrics && (
        <BiometricSignIn
          hasCredentials={!fields.some((field) => signInError(field, values))}
          wantsBiometrics={wantsBiometrics ?? isOwner}
          onChange={(wants) => {
            // Switching on only records the wish, which goes along with the next email sign-in.
            // Switching off acts at once, but only if the typed email address belongs to the
            // owner; with another one typed, the owner's setting stays.
            setWantsBiometrics(wants);
            if (!wants && isOwner) void turnBiometricsOff();
          }}
          signIn={() => run(signInByBiometrics, 'biometrics')}
          isBusy={pressed === 'biometrics'}
        />
      )}
    </View>
  );
};

const fields = ['email', 'password'] as const;

/**
 * Gives a text key, or undefined if the field can be sent. A password only has to be non-empty:
 * "a" passes here, and the sign-in itself decides. BiometricSignIn's hasCredentials rests on the
 * same check.
 */
const signInError = (field: (typeof fields)[number], { email, password }: Record<(typeof fields)[number], string>) => {
  if (field === 'email') return emailError(email);
  return password ? undefined : ('signIn.passwordRequired' satisfies TextKey);
};

/** Results of the recognition that need no message. */
const codesWithoutMessage = ['cancelled', 'refused', 'forgotten'];
