import { Linking } from 'react-native';
import type { Unsubscribe } from '@/types/device';
import { getItem, removeItem, setItem } from './keyValueStore';

const SKIP_KEY = 'startLinkFollowed';

/** The deep link that started the app. */
export const initialLink = async (): Promise<string | null> => {
  if (!(await getItem(SKIP_KEY))) return (await Linking.getInitialURL()) ?? null;
  await removeItem(SKIP_KEY);
  return null;
};

/** Call this before the app restarts its code, because the phone keeps returning the link that started it. */
export const forgetInitialLink = () =>
  setItem(SKIP_KEY, 'yes').catch((error) => console.warn('The first link will be followed again', error));

export const onLink = (listener: (address: string) => void): Unsubscribe => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
