import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the page around a component is in front; always true outside of pages. */
export const useIsPageInFront = () => {
  const page = use(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const stops = [page?.addListener('focus', onChange), page?.addListener('blur', onChange)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  return useSyncExternalStore(subscribe, () => page?.isFocused() ?? true);
};
