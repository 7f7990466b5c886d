import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { isOffered } from '@/config/environment';
import { serviceConstants } from '@/config/serviceConstants';
import type { useBusy } from '@/hooks/useBusy';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { appleSignInAvailable, signInWithApple as askApple } from '@/platform/appleSignIn';
import { signInWithFacebook as askFacebook } from '@/platform/facebookSignIn';
import { analyticsClick, analyticsSignInMethod, analyticsSignUpMethod } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { wayInStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import type { ReturnPlace } from '@/types/routes';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import type { Toast } from '../QELToastMessage';
import { useEntrance } from './useEntrance';

interface Props {
  /** The screen name for analytics. */
  screen: string;
  /** Reports the events of a sign-up. */
  isSignUp?: boolean;
  returnTo?: ReturnPlace;
  /** Shared with the other buttons of the screen. */
  busy: ReturnType<typeof useBusy>;
  tell: (toast: Toast) => void;
  /** In a sheet: closes it and then continues with `next`. */
  leave?: (next: (isHere?: boolean) => void) => void;
}

type Way = 'apple' | 'facebook';

/** The buttons for Apple and Facebook, where they are available, below a divider. */
export const SocialSignIn = ({ screen, isSignUp, busy: [, run, pressed], ...entrance }: Props) => {
  const { theme } = useTheme();
  const styles = wayInStyles(theme);
  const { t } = useTranslation();
  const enterBy = useWaysIn(screen);
  const end = useEntrance(entrance);
  const hasApple = useHasApple();
  const hasFacebook = isOffered('facebook');

  const button = (way: Way, title: ClickKey) => {
    const press = () =>
      run(async () => {
        const { signUp, signIn } = eventsConstants.screenName;
        analyticsClick(clickName(title), isSignUp ? signUp : signIn);
        (isSignUp ? analyticsSignUpMethod : analyticsSignInMethod)(way, screen);
        const entered = await enterBy[way]().catch(() => unproven);
        if (entered) await end(entered, way);
      }, way);
    return (
      <QELButton
        kind="second"
        title={t(title)}
        iconName={`${way}-icon`}
        onPress={press}
        busy={pressed === way}
        containerStyle={styles.button}
        titleStyle={styles.title}
        testID={tID(isSignUp ? `qelsignup/signup-${way}` : `qelsignin/continue-with-${way}`)}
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
const useWaysIn = (screen: string) => {
  const { signInWithApple, signInWithFacebook } = useUser();
  return {
    apple: async () => {
      const account = await askApple();
      return account && (account.code ? signInWithApple(account, screen) : unproven);
    },
    facebook: async () => {
      const login = await askFacebook();
      return login && (login.token ? signInWithFacebook(login.token, screen) : unproven);
    },
  };
};

const useHasApple = () => {
  const [hasApple, setHasApple] = useState(false);
  useEffect(() => void appleSignInAvailable().then(setHasApple), []);
  return hasApple;
};
