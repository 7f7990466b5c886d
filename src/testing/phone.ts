import type { Position } from '@/types/device';

/** The state behind the native modules that `nativeModules.ts` replaces. Unit tests read and change it. */
export const phone = {
  /** Undefined while location services are off. */
  location: undefined as PhoneLocation | undefined,
  /** The key-value storage and the secure storage. */
  storage: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** The result of the next checks of the owner's face or finger, and how many there were. */
  biometricsSucceed: true,
  biometricPrompts: 0,
  /** Whether the system's list of open apps hides this app's screen. */
  isCovered: false,
  /** Whether a page on top is still closing. Until it is gone, an iPhone opens no sheet. */
  isClosingPage: false,
  notifications: [] as object[],
};

interface PhoneLocation {
  /** "prompt" until the user was asked. */
  permission?: 'granted' | 'denied' | 'prompt';
  /** Without it, the phone never finds its position. */
  position?: Position;
}

/** Turns location services on, or without `location` off. */
export const setPhoneLocation = (location?: PhoneLocation) => {
  phone.location = location && { permission: 'granted', ...location };
};
