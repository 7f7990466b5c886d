/*
 * Builds the sign-in page from its route parameters and holds what its parts share: one toast and
 * one busy state. The parameters that tell how the person got here choose the first message, the
 * prefilled email address and where the back arrow leads. The form reports failures through the
 * same toast that shows this first message. returnTo is not read here, only handed on to the form,
 * the password reset and the sign-up page, so the destination survives a detour.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSignInFailureToast } from '@/components/account/useSignInFailureToast';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analyticsClient';
import { eventsConstants } from '@/services/eventsConstants';
import { qelsignin } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { SignInAndSignUpFooter } from './SignInFooter';
import { SignInForm } from './SignInForm';
import { signInHelpTestIDs } from './signInHelpTestIDs';

/** The sign-in page. */
export const QELSignIn = () => {
  // The empty object lets the page open without parameters; each flag is then undefined and counts
  // as false.
  const { returnTo, email, ...origin } = useRoute<RouteProp<RouteParams, 'QELSignIn'>>().params ?? {};
  const { fromResetPassword, accountDelete, isSessionExpired } = origin;
  const { theme } = useTheme();
  const styles = qelsignin(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo, navigation } = useNavigations();
  const toast = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toast);
  const busy = useBusyButton();
  // The link below needs only run. The form gets the whole value, because it also reads which
  // button was pressed.
  const [, run] = busy;
  useEffect(() => startTrace('Sign_In_Screen').stop(), []);

  // One message at most per run: a password reset wins over a deleted account, and that over an
  // expired session. An effect is needed because the toast's ref is set only after the first
  // render.
  useEffect(() => {
    const testID = tID('qelsignin/resetmailtoast');
    if (fromResetPassword) {
      // The email address is part of the sentence, so whoever sets fromResetPassword must pass
      // email as well.
      const message = `${t('emailPopup.passwordText')}${email}${t('emailPopup.period')}`;
      toast.current?.toast({ message, timeout: 6000, testID });
    } else if (accountDelete) toast.current?.toast({ message: t('emailPopup.accountDelete'), timeout: 6000, testID });
    else if (isSessionExpired)
      toast.current?.toast({ type: 'error', message: t('serviceErrorMessages.unAuthorizedError') });
  }, [fromResetPassword, accountDelete, isSessionExpired, email, t]);

  const goBack = () => {
    // the pages below belong to a member who is signed out now
    if (accountDelete || isSessionExpired || !navigation.canGoBack()) replaceOpenScreens({ route: 'QELWelcome' });
    else backHandler();
  };
  const signUp = {
    text: 'footer.noAccount',
    onPress: () => run(async () => navigateTo('QELSignUp', { returnTo })),
  } as const;
  // After a reset the email address appears in the toast only, and the field starts empty. The
  // value is also the form's key, so a different one remounts the form and drops a typed password
  // and a remembered refusal.
  const initialEmail = fromResetPassword ? undefined : email;
  return (
    <View style={styles.mainContainer} testID="qelsignin/sign-in-container">
      <QELTopNavigation
        title={t('signIn.signInTitle')}
        leftIcon="arrow-left"
        onIconClick={goBack}
        testIDs={{ back: tID('qelsignin/back'), title: tID('qelsignin/sign-in') }}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.container}>
        <View style={styles.formContent}>
          <SignInForm
            key={initialEmail}
            email={initialEmail}
            withBiometrics
            busy={busy}
            returnTo={returnTo}
            showFailure={showFailure}
            onForgotPassword={(typed) => navigateTo('QELResetPassword', { returnTo, email: typed })}
          />
        </View>
        <SignInAndSignUpFooter
          link={signUp}
          help="footer.contactUsDesc"
          screenName={eventsConstants.screenName.signIn}
          testID={tID('qelsiginfooter/maincontainer')}
          testIDs={{ link: tID('qelsiginfooter/signupbtn'), ...signInHelpTestIDs }}
        />
      </ScrollView>
    </View>
  );
};
