import * as ScreenCapture from 'expo-screen-capture';
import { Platform } from 'react-native';
import type { Unsubscribe } from '@/types/device';

const [cover, uncover] =
  Platform.OS === 'android'
    ? [ScreenCapture.preventScreenCaptureAsync, ScreenCapture.allowScreenCaptureAsync]
    : [() => ScreenCapture.enableAppSwitcherProtectionAsync(1), ScreenCapture.disableAppSwitcherProtectionAsync];

const warn = (error: unknown) => console.warn('The screen cannot be covered', error);

/**
 * Hides the screen in the phone's list of open apps until the returned function is called. On Android this also
 * prevents screenshots.
 */
export const hideInAppSwitcher = (): Unsubscribe => {
  void cover().catch(warn);
  return () => void uncover().catch(warn);
};
