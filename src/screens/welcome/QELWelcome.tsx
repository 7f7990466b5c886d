/*
 * Shows the welcome picture and three buttons: sign in, create an account and continue as a guest.
 * `useWelcomeStart` handles what happens on opening and owns the toast ref, which the screen must
 * attach to its `QELToastMessage` for the session message to appear. `useWelcomeButtons` builds
 * the buttons; the guest button first runs `findGuestStart` and navigates by its result. That
 * search may outlast the visit to this screen, so the result counts only while the screen is
 * focused.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type ButtonProps, QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { usePhonePosition } from '@/hooks/usePhonePosition';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analyticsClient';
import { exitApp, onBackButton } from '@/platform/backButton';
import { analyticsClick, analyticsSignInStart, analyticsSignUp } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { readLegacyEmail } from '@/store/user/legacyProfile';
import { isAppUpdateNotShown, setBiometricInitialPrompt } from '@/store/user/slice';
import { qelwelcome } from '@/styles/welcome';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { findGuestStart } from './findGuestStart';
import { WelcomePicture } from './WelcomePicture';

/** The first screen for users who are not signed in. */
export const QELWelcome = () => {
  const { theme } = useTheme();
  const styles = qelwelcome(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const toast = useWelcomeStart();
  const buttons = useWelcomeButtons();
  return (
    <View style={styles.viewContainer} testID={tID('status-container')}>
      <WelcomePicture />
      <View style={[styles.welcomesubcontainer, { paddingBottom: bottom + 20 }]}>
        <QELText accessibilityRole="header" style={styles.title}>
          {t('onboarding.welcomeBigText')}
        </QELText>
        <QELText style={styles.text}>{t('onboarding.welcomeSmallText')}</QELText>
        {buttons.map((button, index) => (
          <QELButton key={button.testID} kind={kinds[index]} {...button} />
        ))}
      </View>
      <QELToastMessage ref={toast} />
    </View>
  );
};

/** Runs when the screen opens. Returns the ref of its toasts. */
const useWelcomeStart = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigateTo } = useNavigations();
  // The screen can also open without parameters, and then no session message is shown.
  const { isSessionExpired, isOrderUnseen } = useRoute<RouteProp<RouteParams, 'QELWelcome'>>().params ?? {};
  const toast = useRef<ToastHandle>(null);

  // find the phone's position early
  usePhonePosition();
  // The back button closes the app only while this screen is focused. `useCallback` keeps the
  // effect from running again at every render.
  useFocusEffect(useCallback(() => onBackButton(exitApp), []));

  useOnChange([], () => {
    startTrace('Welcome_Screen').stop();
    dispatch(isAppUpdateNotShown(true));
    // the earlier app's address can be read only once
    void dispatch(readLegacyEmail()).then((email) => email && navigateTo('QELSignIn', { email }));
  });

  // Depends on `isSessionExpired`, so a screen that is already open also reacts when the parameter
  // changes.
  useOnChange([isSessionExpired], () => {
    if (!isSessionExpired) return;
    const message = t(`serviceErrorMessages.${isOrderUnseen ? 'unAuthorizedWithOrder' : 'unAuthorizedError'}`);
    // a message about the last press would hide the real reason
    toast.current?.toast({ type: 'error', message, hasPriority: true });
  });
  return toast;
};

/**
 * Matched to the buttons by index: sign in is "main", create an account "second" and the guest
 * button "link". A change in the order of `useWelcomeButtons` also changes the looks.
 */
const kinds = ['main', 'second', 'link'] as const;

/** The buttons, the main one first. */
const useWelcomeButtons = (): ButtonProps[] => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigateTo, navigatePush, navigation } = useNavigations();
  /** Searching for a restaurant can take long on a bad network; the other buttons stay active. */
  const [isSearching, run] = useBusyButton();

  // `title` serves twice, as the key of the translated text and as the key of the click's name in
  // analytics.
  const createButton = (title: ClickKey, testID: string, go: () => void): ButtonProps => ({
    title: t(title),
    testID,
    // `go` is not awaited, so a guest's click is logged when the search starts and not when it
    // ends.
    onPress: () => {
      go();
      analyticsClick(clickName(title), eventsConstants.screenName.welcome);
    },
  });
  // Sends two events: the start of the sign-in here, then the click from `createButton`.
  const signIn = createButton('welcomeScreen.signIn', 'qelwelcome/signin', () => {
    analyticsSignInStart(clickName('screenName.welcome'));
    dispatch(setBiometricInitialPrompt({ isShowBioMetricInitialPrompt: true }));
    navigateTo('QELSignIn');
  });
  const createAccount = createButton('welcomeScreen.creaetAccount', 'qelwelcome/createAnAccount', () => {
    analyticsSignUp(clickName('screenName.welcome'));
    navigateTo('QELSignUp');
  });
  // Gets the destination first and navigates afterwards, so the button stays busy for the whole
  // search.
  const goAsGuest = async () => {
    const destination = await dispatch(findGuestStart());
    // The user may have opened another page during the search; navigating now would take them away
    // from it.
    if (!navigation.isFocused()) return;
    // The search is pushed, so the guest can come back here. The menu replaces the open screens
    // instead, because a restaurant is already selected.
    if (destination.route === 'QELStoreSearch') navigatePush(destination.route, destination.params);
    else replaceOpenScreens(destination);
  };
  const continueAsGuest = createButton('welcomeScreen.continuAsGuest', 'qelwelcome/continueasaguest', () =>
    run(goAsGuest),
  );
  // Only the guest button shows the search as busy. The order here is the order on the screen and
  // must fit `kinds`.
  return [signIn, createAccount, { ...continueAsGuest, busy: isSearching }];
};
