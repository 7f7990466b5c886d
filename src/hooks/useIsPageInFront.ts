import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { isScreenOpen } from './rootNavigation';

/**
 * Whether the page around a component is in front; always true outside of pages. The offline page above it does not
 * count: it closes by itself, and the user goes on where they were.
 */
export const useIsPageInFront = () => {
  const page = use(NavigationContext);
  const [isInFront, setInFront] = useState(() => page?.isFocused() ?? true);
  useEffect(() => {
    if (!page) return;
    const update = () => {
      if (!isScreenOpen('QELNetworkOffline')) setInFront(page.isFocused());
    };
    update();
    const stops = [page.addListener('focus', update), page.addListener('blur', update)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [page]);
  return isInFront;
};
