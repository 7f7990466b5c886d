/*
 * Asks for an e-mail address, requests a reset message for it and reports the outcome in a toast
 * on the page. After a success the field is emptied and the link below the button changes from
 * leading to sign-in to sending again. Two states carry this: the address last sent to, which
 * stays, and a sent mark, which ends when the field gets the focus. The button and the link share
 * one busy state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelresetpassword } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { EmailField, emailError } from './EmailField';
import { passwordResetRefusal } from './passwordResetRefusal';

const { resetPassword: screenName } = eventsConstants.screenName;

/** Sends an e-mail for changing the password, and again on request. */
export const QELResetPassword = () => {
  // The page can be opened without any params, hence the empty object; the address then starts as
  // an empty string.
  const { returnTo, email = '', isFromSheet } = useRoute<RouteProp<RouteParams, 'QELResetPassword'>>().params ?? {};
  const { theme } = useTheme();
  const styles = qelresetpassword(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo, navigation } = useNavigations();
  const { userResetPassword } = useUser();
  const [isBusy, run] = useBusyButton();
  const toast = useRef<ToastHandle>(null);
  // Stays empty until the first success. It outlives the emptied field, because sending again
  // needs the address and the helper text depends on it.
  const [sentTo, setSentTo] = useState('');
  /** The e-mail was sent, and the empty field has not been changed since. */
  const [isSent, setSent] = useState(false);
  // While the sent mark is set, the empty field is no error; otherwise clearing it after a success
  // would leave it marked as required.
  const { values, change, fieldProps, validate } = useForm(['email'], { email }, (_, typed) =>
    isSent ? undefined : emailError(typed.email),
  );

  const send = async (address: string) => {
    Keyboard.dismiss();
    const outcome = await userResetPassword(address);
    // A refusal returns before any state changes, so the typed address stays in the field for
    // another try.
    if (!outcome.ok)
      return showToastInArea(toast, {
        type: 'error',
        message: passwordResetRefusal(outcome),
        timeout: 6000,
        testID: tID('qelresetpassword/toastMessageFailed'),
      });
    setSentTo(address);
    setSent(true);
    // The address was saved in sentTo above, so nothing is lost by clearing the field.
    change({ email: '' });
    showToastInArea(toast, {
      message: t('resetPassword.emailSent', { email: address }),
      timeout: 6000,
      testID: tID('qelresetpassword/toastMessage'),
    });
  };
  const press = () => {
    analyticsClick(clickName('resetPassword.resetPassword'), screenName);
    // The keyboard's submit key also calls this, and it is not stopped by the disabled button; the
    // check of isSent keeps it from sending an empty address.
    if (!isSent && validate()) run(() => send(values.email));
  };

  /** Whether the sign-in page is still below. */
  const isSignInBelow = () => navigation.getState()?.routes.at(-2)?.name === 'QELSignIn';
  // Focusing the field ends the sent mark, so the link then offers sign-in again although the
  // helper text still says to check the e-mail.
  const linkText = isSent ? 'resetPassword.resendEmail' : 'resetPassword.knowYourPassword';
  const follow = () => {
    analyticsClick(clickName(linkText), screenName);
    if (isSent) run(() => send(sentTo));
    else if (isFromSheet || isSignInBelow()) backHandler();
    else navigateTo('QELSignIn', { returnTo, email: values.email || undefined });
  };

  return (
    <View style={styles.container} testID="qelresetpassword">
      <QELTopNavigation
        title={t('signUp.resetPassword')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelresetpassword/back'), title: tID('qelresetpassword/resetPassword') }}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.textContainer}>
        <QELText style={styles.text} testID="qelresetpassword/helperText">
          {t(sentTo ? 'resetPassword.checkEmail' : 'resetPassword.enterEmail')}
        </QELText>
        <EmailField
          {...fieldProps('email')}
          onFocus={() => setSent(false)}
          onSubmitEditing={press}
          testID={tID('qelresetpassword/email')}
        />
        <QELButton
          title={t('signUp.resetPassword')}
          onPress={press}
          disabled={isSent && !isBusy}
          busy={isBusy}
          testID={tID('qelresetpassword/resetPasswordButton')}
        />
        <Pressable
          role="link"
          onPress={follow}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          testID={tID('qelresetpassword/signin')}
        >
          <QELText style={styles.signinButtonText}>{t(linkText)}</QELText>
          <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
        </Pressable>
      </ScrollView>
    </View>
  );
};
