import type { Unsubscribe } from '@/types/device';
import { onFed } from './page';

/** `?link=` in the page's address stands for the deep link that started the app. */
export const initialLink = async (): Promise<string | null> =>
  new URLSearchParams(globalThis.location?.search).get('link');

export const onLink = (listener: (address: string) => void): Unsubscribe => onFed('qv:link', listener);
