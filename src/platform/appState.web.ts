import type { AppState, Unsubscribe } from '@/types/device';
import { isHidden, onPageEvent } from './page';

export const onAppState = (listener: (state: AppState) => void): Unsubscribe =>
  onPageEvent('visibilitychange', () => listener(isHidden() ? 'background' : 'active'));
