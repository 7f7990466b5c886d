import { Linking } from 'react-native';
import type { Unsubscribe } from '@/types/device';

/** The deep link that started the app. */
export const initialLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

export const onLink = (listener: (address: string) => void): Unsubscribe => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
