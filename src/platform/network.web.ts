/*
 * Reads the connection from `navigator.onLine` and reports the page's `online` and `offline`
 * events. Without a `navigator` it counts as connected.
 */
import type { Unsubscribe } from '@/types/device';
import { onPageEvent } from './page';

export const isConnected = async (): Promise<boolean> => typeof navigator === 'undefined' || navigator.onLine !== false;

export const onConnectionChange = (listener: (connected: boolean) => void): Unsubscribe => {
  const stops = [onPageEvent('online', () => listener(true)), onPageEvent('offline', () => listener(false))];
  return () => {
    for (const stop of stops) stop();
  };
};
