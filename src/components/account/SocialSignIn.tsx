/*
 * Takes a sign-in with Apple or Facebook from the press to its outcome. A press goes through the
 * shared `run`, reports analytics, asks the provider and then the service, and gives the result to
 * the handler from `useHandleSignInOutcome`. A cancelled request gives no outcome and ends there.
 * A provider answer without proof, or an error on the way, becomes the `unproven` outcome, so
 * failures reach the same handler as successes.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { isServiceAvailable } from '@/config/environment';
import { serviceConstants } from '@/config/serviceConstants';
import type { useBusyButton } from '@/hooks/useBusyButton';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { signInWithApple as askApple, isAppleSignInAvailable } from '@/platform/appleSignIn';
import { signInWithFacebook as askFacebook } from '@/platform/facebookSignIn';
import { analyticsClick, analyticsSignInMethod, analyticsSignUpMethod } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { socialSignInStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import type { ReturnTarget } from '@/types/routes';
import { QELButton } from '../QELButton';
import type { ToastOptions } from '../QELToastMessage';
import { useHandleSignInOutcome } from './useHandleSignInOutcome';

interface Props {
  /** The screen name for analytics. */
  screen: string;
  /** Reports the events of a sign-up. */
  isSignUp?: boolean;
  returnTo?: ReturnTarget;
  /** Shared with the other buttons of the screen. */
  busy: ReturnType<typeof useBusyButton>;
  /**
   * Reaches the outcome handler within `options`, together with `returnTo` and `closeSheet`; this
   * component does not call it.
   */
  showFailure: (toast: ToastOptions) => void;
  /** In a sheet: closes it and then continues with `next`. */
  closeSheet?: (next: (isSheetOpen?: boolean) => void) => void;
  testIDs?: Partial<Record<Provider, string>>;
}

/**
 * Also used to build values: `apple` selects the `apple-icon` image, the sign-in function, the
 * test id and the busy state.
 */
type Provider = 'apple' | 'facebook';

/** The buttons for Apple and Facebook, where they are available, below a divider. */
export const SocialSignIn = ({ screen, isSignUp, busy: [, run, pressed], testIDs, ...options }: Props) => {
  const { theme } = useTheme();
  const styles = socialSignInStyles(theme);
  const { t } = useTranslation();
  const signInBy = useProviders(screen);
  const finishSignIn = useHandleSignInOutcome(options);
  const hasApple = useHasAppleSignIn();
  // Known at render, unlike the Apple check, which is asynchronous and can add its button later.
  const hasFacebook = isServiceAvailable('facebook');

  const button = (provider: Provider, title: ClickKey) => {
    // The provider is passed to `run` as a label. It comes back as `pressed`, so one button shows
    // the busy state although both share it.
    const press = () =>
      run(async () => {
        // Both events are sent before the provider is asked, so they also count attempts that the
        // user cancels.
        const { signUp, signIn } = eventsConstants.screenName;
        analyticsClick(clickName(title), isSignUp ? signUp : signIn);
        (isSignUp ? analyticsSignUpMethod : analyticsSignInMethod)(provider, screen);
        // The catch covers both halves, the provider's dialog and the request to the service,
        // because each runs inside the same async function.
        const outcome = await signInBy[provider]().catch(() => unproven);
        // Awaited so that the action given to `run` does not finish before the outcome has been
        // handled.
        if (outcome) await finishSignIn(outcome, provider);
      }, provider);
    return (
      <QELButton
        kind="second"
        title={t(title)}
        iconName={`${provider}-icon`}
        onPress={press}
        busy={pressed === provider}
        containerStyle={styles.button}
        titleStyle={styles.title}
        testID={testIDs?.[provider]}
      />
    );
  };
  return (
    <>
      {(hasApple || hasFacebook) && <View style={styles.divider} />}
      {hasApple && button('apple', 'signUp.appleSignUpTitle')}
      {hasFacebook && button('facebook', 'signUp.fbSignUpTitle')}
    </>
  );
};

/** Apple or Facebook has not confirmed who the user is. */
const unproven = { ok: false, code: serviceConstants.response.unprovenCode, message: '' } as const;

/** Asks the user, then the service. Undefined if the user cancels. */
const useProviders = (screen: string) => {
  const { signInWithApple, signInWithFacebook } = useUser();
  return {
    apple: async () => {
      // Three results: no account means cancelled and is returned as it is, an account without a
      // code is `unproven`, and one with a code goes to the service.
      const account = await askApple();
      return account && (account.code ? signInWithApple(account, screen) : unproven);
    },
    facebook: async () => {
      // Follows the same three cases, but the service gets just the token and not the whole login.
      const login = await askFacebook();
      return login && (login.token ? signInWithFacebook(login.token, screen) : unproven);
    },
  };
};

const useHasAppleSignIn = () => {
  // Starts as false, so the Apple button stays hidden until the check has answered.
  const [hasApple, setHasApple] = useState(false);
  // `void` discards the promise, because React would take a returned value for a cleanup function.
  useEffect(() => void isAppleSignInAvailable().then(setHasApple), []);
  return hasApple;
};
