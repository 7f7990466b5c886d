import { useEffect } from 'react';
import { onBackButton } from '@/platform/backButton';
import { useNavigations } from './useNavigations';

/** How many pages must not be left now. */
let busyPageCount = 0;

/** Whether a page is finishing something, such as an order, and must not be left. */
export const mustStayOnPage = () => busyPageCount > 0;

/** Disables the back button and back gesture while `isDisabled`. Pressed messages do not lead away either. */
export const useDisableBack = (isDisabled: boolean) => {
  const { navigation } = useNavigations();
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isDisabled });
    if (!isDisabled) return;
    busyPageCount += 1;
    const stop = onBackButton(() => true);
    return () => {
      busyPageCount -= 1;
      stop();
    };
  }, [navigation, isDisabled]);
};
