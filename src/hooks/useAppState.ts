import { useEffect, useState } from 'react';
import { appState, onAppState } from '@/platform/appState';

interface Callbacks {
  onForeground?: () => void;
  onBackground?: () => void;
}

/** Whether the app is in front, and when it comes there or leaves. */
export const useAppState = ({ onForeground, onBackground }: Callbacks = {}) => {
  const [state, setState] = useState(appState);
  useEffect(() => {
    // the app may leave and come back before anything is drawn
    let last = appState();
    return onAppState((next) => {
      if (last !== 'active' && next === 'active') onForeground?.();
      if (last === 'active' && next !== 'active') onBackground?.();
      last = next;
      setState(next);
    });
  }, [onForeground, onBackground]);
  return state;
};
