import type { Unsubscribe } from '@/types/device';
import { onFed, takeParameter } from './page';

/** `?link=` in the page's address stands for the deep link that started the app. */
export const initialLink = async (): Promise<string | null> => takeParameter('link');

/** The page's address has lost it already. */
export const leaveInitialLink = async (): Promise<void> => {};

export const onLink = (listener: (address: string) => void): Unsubscribe => onFed('qv:link', listener);
