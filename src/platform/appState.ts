import { AppState as PhoneState } from 'react-native';
import type { AppState, Unsubscribe } from '@/types/device';

/** Started by a push message, the app begins in the background. */
export const appState = (): AppState => (PhoneState.currentState === 'active' ? 'active' : 'background');

export const onAppState = (listener: (state: AppState) => void): Unsubscribe => {
  const subscription = PhoneState.addEventListener('change', (state) => {
    if (state === 'active' || state === 'inactive' || state === 'background') listener(state);
  });
  return () => subscription.remove();
};
