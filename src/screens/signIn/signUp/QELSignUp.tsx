/*
 * Asks for the e-mail address that begins a sign-up and offers the social ways beside it. The
 * address lives in the shared draft, which useSignUpForm reads and writes, so a later step finds
 * it without getting it as a route parameter. The button and the keyboard's submit key both run
 * openNextStep, which validates and then either navigates on or explains a refusal. A refusal
 * recorded in the draft arrives here as isRefused, and the toast follows it. Leaving this screen
 * for good wipes the draft.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { SocialSignIn } from '@/components/account/SocialSignIn';
import { useSignInFailureToast } from '@/components/account/useSignInFailureToast';
import { QELButton } from '@/components/QELButton';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignUpMethod } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { signUpStyles } from '@/styles/signUp';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { EmailField } from '../EmailField';
import { SignInAndSignUpFooter } from '../SignInFooter';
import { clearDraft } from './draft';
import { useSignUpForm } from './useSignUpForm';

/** The first step of the sign-up: an e-mail address, or Facebook or Apple. */
export const QELSignUp = () => {
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELSignUp'>>().params ?? {};
  const { theme } = useTheme();
  const styles = signUpStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo, popTo } = useNavigations();
  const { values, fieldProps, validate, isRefused } = useSignUpForm(['email']);
  const busy = useBusyButton();
  // The same busy state goes to SocialSignIn below, so whatever marks it busy there also stops
  // openNextStep here.
  const [isBusy] = busy;
  const toast = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toast);
  const screen = clickName('signUp.signUpTitle');
  // clearDraft is returned as the cleanup, not called here: it runs when the screen unmounts.
  // Without the empty dependency list it would run after each render and wipe what was just typed.
  useEffect(() => clearDraft, []);

  /** Offers to sign in, because the address already has an account. */
  const showTakenEmail = () =>
    toast.current?.toast({
      type: 'error',
      message: t('signUp.signupEmailError'),
      staysOpen: true,
      links: [
        { text: t('signUp.signInTitle'), onPress: () => popTo('QELSignIn', { returnTo, email: values.email }) },
        {
          text: t('signUp.resetPassword'),
          onPress: () => popTo('QELResetPassword', { returnTo, email: values.email }),
        },
      ],
    });
  // Covers a refusal that appears or lapses without a press of the button, for example because the
  // address was edited.
  useOnChange([isRefused], () => {
    if (isRefused) showTakenEmail();
    else toast.current?.hide();
  });

  // Both analytics calls come before the validation, so attempts with an invalid address are
  // reported too.
  const openNextStep = () => {
    if (isBusy) return;
    toast.current?.hide();
    analyticsClick(clickName('signUp.continueButton'), eventsConstants.screenName.signUp);
    analyticsSignUpMethod('email', screen);
    // If the same refused address is submitted again, isRefused does not change and useOnChange
    // stays silent. The toast was hidden a moment ago, so it has to be shown again here.
    if (validate()) navigateTo('QELLetsGetStarted', { returnTo });
    else if (isRefused) showTakenEmail();
  };

  // With "handled", a tap on a button works while the keyboard is open instead of only closing it.
  // In showFailure, staysOpen comes after the spread and so wins over the message's own value.
  return (
    <View style={styles.page} testID={tID('qelsignup/sign-up-container')}>
      <QELTopNavigation
        title={t('signUp.signUpTitle')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelsignup/back'), title: tID('qelsignup/sign-up') }}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.form}>
          <EmailField {...fieldProps('email')} onSubmitEditing={openNextStep} testID={tID('qelsignup/email')} />
          <QELButton
            title={t('signUp.continueButton')}
            onPress={openNextStep}
            testID={tID('qelsignup/sign-up-button')}
          />
          <SocialSignIn
            screen={screen}
            isSignUp
            returnTo={returnTo}
            busy={busy}
            showFailure={(message) => showFailure({ ...message, staysOpen: true })}
            testIDs={{ apple: tID('qelsignup/signup-apple-button'), facebook: tID('qelsignup/signup-fb-button') }}
          />
        </View>
        <SignInAndSignUpFooter
          link={{ text: 'signUp.alreadyAccount', onPress: () => navigateTo('QELSignIn', { returnTo }) }}
          help="footer.alreadyAccountDesc"
          screenName={eventsConstants.screenName.signUp}
          testID={tID('qelsignupfooter/maincontainer')}
          testIDs={{
            link: tID('qelsignupfooter/signupbtn'),
            help: tID('QELSignupFooter/recaptchaDesc'),
            phone: tID('QELSignupFooter/contactNumber'),
            botCheck: tID('QELSignupFooter/recaptchaDesc'),
            privacy: tID('qelsignupfooter/privacy-url'),
            terms: tID('qelsignupfooter/terms-url'),
          }}
        />
      </ScrollView>
    </View>
  );
};
