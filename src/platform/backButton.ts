import { BackHandler } from 'react-native';
import type { Unsubscribe } from '@/types/device';

/** Leaves the app, which the phone keeps behind. */
export const exitApp = () => {
  BackHandler.exitApp();
  return true;
};

/** The listener answers whether it has dealt with the press. */
export const onBackButton = (listener: () => boolean): Unsubscribe => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
