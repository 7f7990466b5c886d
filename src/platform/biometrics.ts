import * as LocalAuthentication from 'expo-local-authentication';
import { canUseBiometricAuthentication } from 'expo-secure-store';
import { Platform } from 'react-native';

const { FINGERPRINT } = LocalAuthentication.AuthenticationType;

const failures: Partial<Record<LocalAuthentication.LocalAuthenticationError, 'cancelled' | 'locked' | 'denied'>> = {
  user_cancel: 'cancelled',
  system_cancel: 'cancelled',
  app_cancel: 'cancelled',
  lockout: 'locked',
  // iOS reports this if the user has denied Face ID to the app; elsewhere the sensor just fails
  ...(Platform.OS === 'ios' && { not_available: 'denied' }),
};

/** A denied Face ID still counts, so that the prompt can say that it was denied. */
export const biometryKind = async (): Promise<'face' | 'fingerprint' | 'none'> => {
  const [kinds, hasSensor, isEnrolled] = await Promise.all([
    LocalAuthentication.supportedAuthenticationTypesAsync(),
    LocalAuthentication.hasHardwareAsync(),
    LocalAuthentication.isEnrolledAsync(),
  ]);
  if (!kinds.length || (hasSensor && !isEnrolled)) return 'none';
  // many phones accept a plain picture of a face, which is not safe enough for secrets
  if (Platform.OS === 'android' && !canUseBiometricAuthentication()) return 'none';
  return kinds.includes(FINGERPRINT) ? 'fingerprint' : 'face';
};

/** Only checks the sensor. Reading a secret asks for the face or fingerprint by itself. */
export const authenticate = async (prompt: string): Promise<'ok' | 'cancelled' | 'locked' | 'denied' | 'failed'> => {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: prompt, disableDeviceFallback: true });
  return answer.success ? 'ok' : (failures[answer.error] ?? 'failed');
};
