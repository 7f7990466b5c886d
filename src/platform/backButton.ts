import { BackHandler } from 'react-native';
import type { Unsubscribe } from '@/types/device';

/** Sends the app to the background. */
export const exitApp = () => {
  BackHandler.exitApp();
  return true;
};

/** The listener returns whether it has handled the press. */
export const onBackButton = (listener: () => boolean): Unsubscribe => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
