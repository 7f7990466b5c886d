import { useEffect } from 'react';
import { onBackButton } from '@/platform/backButton';
import { useNavigations } from './useNavigations';

/** Disables the back button and back gesture while `isClosed`. */
export const useNoWayBack = (isClosed: boolean) => {
  const { navigation } = useNavigations();
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isClosed });
    return isClosed ? onBackButton(() => true) : undefined;
  }, [navigation, isClosed]);
};
