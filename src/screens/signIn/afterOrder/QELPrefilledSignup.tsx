/*
 * Arranges the offer, the personal details, the new password and the consents around
 * usePrefilledSignup, which supplies the form's state and actions. The details are plain text
 * until isEditing turns true, then input fields bound to the same form. A failure message from the
 * hook becomes an error toast, and an email address that is already taken leads to askToSignIn,
 * whose sheet is rendered last. That sheet's hook and the link to the sign-in page get the same
 * return target.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { ContactInput } from '@/components/account/ContactInput';
import { useSignInFailureToast } from '@/components/account/useSignInFailureToast';
import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelprefilledsignupstyle } from '@/styles/prefilledSignup';
import { useTheme } from '@/theme/ThemeProvider';
import type { ReturnTarget, RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { ConsentRows } from '../ConsentRows';
import { NewPasswordFields } from '../NewPasswordFields';
import { QELPrefilledSignupFooter } from '../QELPrefilledSignupFooter';
import { QELUserInfoInputFields } from '../QELUserInfoInputFields';
import { SignInFooterFrame } from '../SignInFooter';
import { QELCollapsedAccountInfo } from './QELCollapsedAccountInfo';
import { QELPrefilledSignupOffer } from './QELPrefilledSignupOffer';
import { usePrefilledSignup } from './usePrefilledSignup';
import { useSignInInstead } from './useSignInInstead';

/**
 * The sign-up click, the consent rows and the band report under this name. The edit button in
 * QELCollapsedAccountInfo uses the account screen's name instead.
 */
const { signUp: screenName } = eventsConstants.screenName;

/** The confirmation is still open below. */
const returnTo: ReturnTarget = { route: 'QELConfirmation' };

/** A guest becomes a member after an order. Everything but the password is already filled in. */
export const QELPrefilledSignup = () => {
  // Points are 0 if the route has no parameters or leaves them out, and the offer then shows 0.
  const { earnedPoints = 0 } = useRoute<RouteProp<RouteParams, 'QELPrefilledSignup'>>().params ?? {};
  const { theme } = useTheme();
  const styles = qelprefilledsignupstyle(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  const toasts = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toasts);
  // Must come before usePrefilledSignup, which takes askToSignIn as its callback.
  const { sheet, askToSignIn } = useSignInInstead(returnTo);
  // email is kept apart from values because it decides which email field appears while editing. If
  // it is set, QELUserInfoInputFields shows it disabled; if it is empty, that row is missing and
  // the page adds an editable one bound to the form. So there is one email field in either case.
  const { email, values, fieldProps, isEditing, ...signup } = usePrefilledSignup({
    returnTo,
    onTakenEmail: askToSignIn,
    // The hook supplies only the text; the toast's type is added here.
    onFailure: (message) => showFailure({ type: 'error', message }),
  });

  // One key for both the button's title and the name of its click.
  const createAccount = 'qelprefilledsignup.createAccount';
  // The click is reported before the attempt, so it counts whatever the result.
  const signUp = () => {
    analyticsClick(clickName(createAccount), screenName);
    signup.signUp();
  };
  // The footer with the button lies outside the scroll view and so does not scroll away with the
  // form. With taps set to "handled", a press on a button works while the keyboard is open instead
  // of only closing it.
  return (
    <View style={styles.mainContainer} testID="qelprefilledsignup/payment-details">
      <QELTopNavigation logo leftIcon="arrow-left" onIconClick={backHandler} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <QELPrefilledSignupOffer earnedPoints={earnedPoints} />
        <View style={styles.form}>
          <QELText accessibilityRole="header" style={styles.accountInfoText}>
            {t('qelprefilledsignup.accountInfo')}
          </QELText>
          {isEditing ? (
            <>
              <QELUserInfoInputFields fieldProps={fieldProps} email={email} />
              {!email && (
                <ContactInput
                  {...fieldProps('email')}
                  field="email"
                  label={t('contactInfo.email')}
                  testID={tID('qelprefilledsignup/email')}
                />
              )}
            </>
          ) : (
            <QELCollapsedAccountInfo {...values} onEditClick={signup.edit} />
          )}
          <NewPasswordFields
            fieldProps={fieldProps}
            testIDs={{
              password: tID('qelprefilledsignup/password'),
              passwordEye: tID('qelprefilledsignup/password-eye-button'),
              confirmation: tID('qelprefilledsignup/confirm-password'),
              confirmationEye: tID('qelprefilledsignup/confirm-password-eye-button'),
            }}
          />
          <View style={styles.line} />
          <ConsentRows
            consents={signup.consents}
            onChange={signup.setConsents}
            screenName={screenName}
            testIDs={{
              checkbox: tID('qelprefilledsignup/checkbox'),
              checked: tID('qelprefilledsignup/checked'),
              unchecked: tID('qelprefilledsignup/un-checked'),
              email: tID('qelprefilledsignup/emailNotifPharagraph'),
              sms: tID('qelprefilledsignup/noAccount'),
            }}
          />
        </View>
        <SignInFooterFrame
          link={{
            text: 'qelprefilledsignup.alreadyHaveAccount',
            // The sign-in page prefills this email address, because fromResetPassword is not set
            // on this way there.
            onPress: () => navigateTo('QELSignIn', { returnTo, email }),
          }}
          screenName={screenName}
          testIDs={{ link: 'qelprefilledsignup/alreadyHaveAccount' }}
        >
          <QELPrefilledSignupFooter />
        </SignInFooterFrame>
      </ScrollView>
      <Footer>
        <QELButton
          title={t(createAccount)}
          onPress={signUp}
          busy={signup.isBusy}
          testID={tID('qelprefilledsignup/createAccount')}
        />
      </Footer>
      <QELToastMessage ref={toasts} />
      {sheet}
    </View>
  );
};
