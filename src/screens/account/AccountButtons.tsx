/*
 * Shows either one sign-out button or an invitation with two buttons for signing up and in,
 * depending on the membership flag it is given. The two entry buttons share one function that sets
 * the biometric flag in the store, navigates with the menu as the way back, and then reports the
 * click. Signing out takes two steps: the button opens a question, and only its continue button
 * starts the sign-out and replaces the open screens.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { navigate, replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignOut } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { setBiometricInitialPrompt } from '@/store/user/slice';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The buttons for signing in and up, or for signing out. */
export const AccountButtons = ({ isMember }: { isMember: boolean }) => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  return <View style={styles.block}>{isMember ? <SignOutButton /> : <SignInButtons />}</View>;
};

const SignInButtons = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The flag is written for both routes, true for QELSignIn and false for QELSignUp, so a value
  // left by an earlier press does not carry over. It is dispatched before the navigation, so the
  // store already holds it when the next screen reads it.
  const open = (route: 'QELSignUp' | 'QELSignIn', text: ClickKey) => {
    // a member with biometric sign-in is asked for their face or fingerprint at once
    dispatch(setBiometricInitialPrompt({ isShowBioMetricInitialPrompt: route === 'QELSignIn' }));
    navigate(route, { returnTo: { route: 'QELHamburgerMenu' } });
    analyticsClick(clickName(text), eventsConstants.screenName.hamberger);
  };
  // Each key serves as the button's title and as the name of the reported click, so the two cannot
  // drift apart. The const assertion keeps the literal types; as plain strings the keys would not
  // fit ClickKey.
  const [signUp, signIn] = ['welcomeScreen.creaetAccount', 'welcomeScreen.signIn'] as const;
  return (
    <>
      <QELText style={styles.invitation} testID={tID('qelhamburger/getaccess')}>
        {t('hamburgerMenu.getAccessText')}
      </QELText>
      <QELButton
        title={t(signUp)}
        onPress={() => open('QELSignUp', signUp)}
        testID={tID('qelhamburger/createaccount')}
      />
      <QELButton
        kind="second"
        title={t(signIn)}
        onPress={() => open('QELSignIn', signIn)}
        testID={tID('qelhamburger/signin')}
      />
    </>
  );
};

/**
 * The question is open exactly while isAsked is true. Going back and closing the modal both end in
 * stay, which changes nothing but this flag.
 */
const SignOutButton = () => {
  const { t } = useTranslation();
  const { signOutThunk: signOut } = useUser();
  const [isAsked, setAsked] = useState(false);
  const stay = () => setAsked(false);
  // The sign-out is started first and its promise dropped, so a slow network cannot hold the
  // member on this screen.
  const leave = () => {
    // do not wait for the service
    void signOut();
    replaceOpenScreens({ route: 'QELWelcome' });
  };
  return (
    <>
      <QELButton
        kind="second"
        title={t('scan.signOut')}
        onPress={() => {
          // The event is sent when the question opens, so it also counts members who then decide
          // to stay.
          setAsked(true);
          analyticsSignOut();
        }}
        testID={tID('qelguestscanlanding/signout')}
      />
      <QELModal
        isVisible={isAsked}
        onClose={stay}
        Content={
          <Prompt
            iconName="warning"
            title={t('accessiblityLabel.leavingConfirmation')}
            message={t('confirmSignoutModal.sadtoseeyou')}
            buttons={[
              {
                ...titleAndClickName('confirmSignoutModal.continue'),
                onPress: leave,
                testID: tID('qelsignoutmodel/continue'),
              },
              {
                ...titleAndClickName('confirmSignoutModal.goBack'),
                onPress: stay,
                testID: tID('qelsignoutmodel/goBack'),
              },
            ]}
            onClose={stay}
            screenName={eventsConstants.screenName.signOut}
            testID={tID('qelsignoutmodel/view')}
            testIDs={{
              title: tID('qelsignoutmodel/leavingConfirmation'),
              message: tID('qelsignoutmodel/sadtoseeyou'),
              close: tID('qelsignoutmodel/test_closed_modal'),
            }}
          />
        }
      />
    </>
  );
};
