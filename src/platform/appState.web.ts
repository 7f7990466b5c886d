/*
 * Treats a hidden page as an app in the background, and reports each change of visibility.
 */
import type { AppState, Unsubscribe } from '@/types/device';
import { isHidden, onPageEvent } from './page';

export const appState = (): AppState => (isHidden() ? 'background' : 'active');

export const onAppStateChange = (listener: (state: AppState) => void): Unsubscribe =>
  onPageEvent('visibilitychange', () => listener(appState()));
