import * as LocalAuthentication from 'expo-local-authentication';
import { canUseBiometricAuthentication } from 'expo-secure-store';
import { Platform } from 'react-native';

const { FINGERPRINT } = LocalAuthentication.AuthenticationType;

const failures: Partial<Record<LocalAuthentication.LocalAuthenticationError, 'cancelled' | 'locked' | 'denied'>> = {
  user_cancel: 'cancelled',
  system_cancel: 'cancelled',
  app_cancel: 'cancelled',
  lockout: 'locked',
  // iOS says so when the person has refused Face ID to this app; elsewhere the sensor merely fails.
  ...(Platform.OS === 'ios' && { not_available: 'denied' }),
};

/** A refused Face ID still counts as one, so that the prompt can tell the refusal. */
export const biometryKind = async (): Promise<'face' | 'fingerprint' | 'none'> => {
  const [kinds, working, enrolled] = await Promise.all([
    LocalAuthentication.supportedAuthenticationTypesAsync(),
    LocalAuthentication.hasHardwareAsync(),
    LocalAuthentication.isEnrolledAsync(),
  ]);
  if (!kinds.length || (working && !enrolled)) return 'none';
  // a simple picture of a face opens many phones, but no secret
  if (Platform.OS === 'android' && !canUseBiometricAuthentication()) return 'none';
  return kinds.includes(FINGERPRINT) ? 'fingerprint' : 'face';
};

/** To see whether the sensor works. What only the owner may read asks by itself. */
export const authenticate = async (prompt: string): Promise<'ok' | 'cancelled' | 'locked' | 'denied' | 'failed'> => {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: prompt, disableDeviceFallback: true });
  return answer.success ? 'ok' : (failures[answer.error] ?? 'failed');
};
