import { useEffect } from 'react';
import { onBackButton } from '@/platform/backButton';
import { useNavigations } from './useNavigations';

/** Closes the phone's ways back from this screen, while `isClosed`. */
export const useNoWayBack = (isClosed: boolean) => {
  const { navigation } = useNavigations();
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isClosed });
    return isClosed ? onBackButton(() => true) : undefined;
  }, [navigation, isClosed]);
};
