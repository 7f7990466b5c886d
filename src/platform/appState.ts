import { AppState as PhoneState } from 'react-native';
import type { AppState, Unsubscribe } from '@/types/device';

export const onAppState = (listener: (state: AppState) => void): Unsubscribe => {
  const subscription = PhoneState.addEventListener('change', (state) => {
    if (state === 'active' || state === 'inactive' || state === 'background') listener(state);
  });
  return () => subscription.remove();
};
