import { AppState as PhoneState } from 'react-native';
import type { AppState, Unsubscribe } from '@/types/device';

/** An app that was started by a push message begins in the background. */
export const appState = (): AppState => (PhoneState.currentState === 'active' ? 'active' : 'background');

export const onAppStateChange = (listener: (state: AppState) => void): Unsubscribe => {
  const subscription = PhoneState.addEventListener('change', (state) => {
    if (state === 'active' || state === 'inactive' || state === 'background') listener(state);
  });
  return () => subscription.remove();
};
