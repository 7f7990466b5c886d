import { useEffect, useState } from 'react';
import { appState, onAppStateChange } from '@/platform/appState';

interface Callbacks {
  onForeground?: () => void;
  onBackground?: () => void;
}

/** Whether the app is in front, with callbacks for when that changes. */
export const useAppState = ({ onForeground, onBackground }: Callbacks = {}) => {
  const [state, setState] = useState(appState);
  useEffect(() => {
    // the app can leave and return before the next render
    let last = appState();
    return onAppStateChange((next) => {
      if (last !== 'active' && next === 'active') onForeground?.();
      if (last === 'active' && next !== 'active') onBackground?.();
      last = next;
      setState(next);
    });
  }, [onForeground, onBackground]);
  return state;
};
