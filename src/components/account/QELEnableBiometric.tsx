import { useRef } from 'react';
import { View } from 'react-native';
import { useBiometryKind } from '@/hooks/useBiometryKind';
import { useBusyButton } from '@/hooks/useBusyButton';
import { authenticate } from '@/platform/biometrics';
import { platformName } from '@/platform/device';
import { openAppSettings } from '@/platform/phoneApps';
import { enableBiometricStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELSwitch } from '../QELSwitch';
import { QELText } from '../QELText';

interface Props {
  /** Beside the switch. */
  title: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  testIDs?: { title: string; toggle: string };
}

/**
 * Turns sign-in by face or fingerprint on or off. Turning it on first checks that the phone recognises the user. Hidden
 * if the phone has no such sensor set up.
 */
export const QELEnableBiometric = ({ title, isOn, onChange, disabled, testIDs = defaultTestIDs }: Props) => {
  const { theme } = useTheme();
  const styles = enableBiometricStyles(theme);
  const kind = useBiometryKind();
  const [, run] = useBusyButton();
  const wasRefused = useRef(false);

  const turnOn = async () => {
    // Android asks when the password is stored
    const answer = platformName === 'android' ? 'ok' : await authenticate('Touch ID').catch(() => 'failed');
    if (answer === 'ok') return onChange(true);
    // at a further attempt, open the settings where it can be allowed
    const isForbidden = answer === 'denied' || answer === 'locked';
    if (isForbidden && wasRefused.current && kind === 'face') await openAppSettings();
    wasRefused.current = true;
  };

  if (kind === 'none') return null;
  return (
    <View style={styles.row} testID={tID('qelenablebiometric')}>
      <QELText style={styles.title} testID={testIDs.title}>
        {title}
      </QELText>
      <QELSwitch
        state={isOn}
        onSwitchChange={(willBeOn) => (willBeOn ? run(turnOn) : onChange(false))}
        disabled={disabled}
        accessibilityLabel={title}
        testID={testIDs.toggle}
      />
    </View>
  );
};

const defaultTestIDs = { title: tID('qelenablebiometric/title'), toggle: tID('qelenablebiometric/toggle-switch') };
