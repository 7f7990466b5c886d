import type { Unsubscribe } from '@/types/device';
import { onSimulatedEvent, takeParameter } from './page';

/** `?link=` in the page's address acts as the deep link that started the app, and so does the page's path. */
export const initialLink = async (): Promise<string | null> => {
  const link = takeParameter('link');
  if (link || !globalThis.location || location.pathname === '/') return link;
  const { href } = location;
  history.replaceState(history.state, '', '/');
  return href;
};

/** `initialLink` has already removed it from the page's address. */
export const forgetInitialLink = async (): Promise<void> => {};

export const onLink = (listener: (address: string) => void): Unsubscribe => onSimulatedEvent('qv:link', listener);
