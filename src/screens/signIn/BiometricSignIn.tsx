/*
 * Offers either a switch for turning biometric sign-in on or a button that signs in with it,
 * depending on the stored setting and on whether credentials have been typed. The parent holds the
 * switch's value and does the signing in; this component only reports changes and presses. When
 * the page opens it can also start the sign-in itself, guided by a flag in the user store that it
 * then clears.
 */
import { QELEnableBiometric } from '@/components/account/QELEnableBiometric';
import { QELButton } from '@/components/QELButton';
import { textConstants } from '@/config/appConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBiometryKind } from '@/hooks/useBiometryKind';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { platformName } from '@/platform/device';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { setBiometricInitialPrompt } from '@/store/user/slice';
import { socialSignInStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /** The user has typed credentials that can be stored. */
  hasCredentials: boolean;
  wantsBiometrics: boolean;
  onChange: (wantsBiometrics: boolean) => void;
  signIn: () => void;
  isBusy: boolean;
}

/** Signs in by face or fingerprint if the member has turned that on, at once when the page opens. */
export const BiometricSignIn = ({ hasCredentials, wantsBiometrics, onChange, signIn, isBusy }: Props) => {
  const { theme } = useTheme();
  const styles = socialSignInStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isBiometricsEnabled, isShowBioMetricInitialPrompt } = useAppSelector(({ userReducer }) => userReducer);
  const kind = useBiometryKind();

  useOnChange([], () => {
    // The flag is cleared whether or not a sign-in was started, so opening the page again does not
    // prompt until something sets the flag anew.
    if (isBiometricsEnabled && isShowBioMetricInitialPrompt) signIn();
    dispatch(setBiometricInitialPrompt({ isShowBioMetricInitialPrompt: false }));
  });

  // This return has to stay below the hooks, because React needs the same hooks on each render.
  // The sign-in at opening therefore does not depend on the kind found here.
  if (kind === 'none') return null;
  // Typed credentials bring the switch back even for a member who has biometrics on. Enabled with
  // nothing typed gives the button; enabled with credentials typed, or not enabled, gives the
  // switch.
  if (!isBiometricsEnabled || hasCredentials)
    return (
      <QELEnableBiometric
        title={platformName === 'android' ? textConstants.enableBiometrics : t('signUp.enableBiometrics')}
        isOn={wantsBiometrics}
        onChange={onChange}
      />
    );
  const hasFace = kind === 'face';
  const title = hasFace ? 'signIn.useFaceId' : 'signIn.useTouchId';
  const press = () => {
    analyticsClick(clickName(title), eventsConstants.screenName.signIn);
    signIn();
  };
  return (
    <QELButton
      kind="second"
      title={t(title)}
      iconName={hasFace ? 'face-id-scan' : 'touch-id-scan'}
      onPress={press}
      busy={isBusy}
      containerStyle={styles.button}
      titleStyle={styles.title}
      testID={tID(hasFace ? 'qelenablebiometric/use-face-id-button' : 'qelenablebiometric/use-touch-id-button')}
    />
  );
};
