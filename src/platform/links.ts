import { Linking } from 'react-native';
import type { Unsubscribe } from '@/types/device';
import { getItem, removeItem, setItem } from './keyValueStore';

const FOLLOWED = 'startLinkFollowed';

/** The deep link that started the app. */
export const initialLink = async (): Promise<string | null> => {
  if (!(await getItem(FOLLOWED))) return (await Linking.getInitialURL()) ?? null;
  await removeItem(FOLLOWED);
  return null;
};

/** Call this before the app restarts its code, because the phone keeps returning the link that started it. */
export const leaveInitialLink = () =>
  setItem(FOLLOWED, 'yes').catch((error) => console.warn('The first link will be followed again', error));

export const onLink = (listener: (address: string) => void): Unsubscribe => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
