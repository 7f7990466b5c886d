import type { Unsubscribe } from '@/types/device';
import { onFed, takeParameter } from './page';

/** `?link=` in the page's address stands for the deep link that started the app; a page's own path is one, too. */
export const initialLink = async (): Promise<string | null> => {
  const link = takeParameter('link');
  if (link || !globalThis.location || location.pathname === '/') return link;
  const { href } = location;
  history.replaceState(history.state, '', '/');
  return href;
};

/** The page's address has lost it already. */
export const leaveInitialLink = async (): Promise<void> => {};

export const onLink = (listener: (address: string) => void): Unsubscribe => onFed('qv:link', listener);
