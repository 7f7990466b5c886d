import { useEffect, useState } from 'react';
import { appState, onAppState } from '@/platform/appState';

interface Callbacks {
  onForeground?: () => void;
  onBackground?: () => void;
}

/** Whether the app is in front, and when it comes there or leaves. */
export const useAppState = ({ onForeground, onBackground }: Callbacks = {}) => {
  const [state, setState] = useState(appState);
  useEffect(
    () =>
      onAppState((next) => {
        if (state !== 'active' && next === 'active') onForeground?.();
        if (state === 'active' && next !== 'active') onBackground?.();
        setState(next);
      }),
    [state, onForeground, onBackground],
  );
  return state;
};
