import { BackHandler } from 'react-native';
import type { Unsubscribe } from '@/types/device';

/** The listener answers whether it has dealt with the press. */
export const onBackButton = (listener: () => boolean): Unsubscribe => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
