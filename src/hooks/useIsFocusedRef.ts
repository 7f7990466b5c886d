import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Whether the user is still on this screen, for answers that arrive later. */
export const useIsFocusedRef = () => {
  const isFocused = useIsFocused();
  const isHere = useRef(isFocused);
  useEffect(() => {
    isHere.current = isFocused;
    return () => {
      isHere.current = false;
    };
  }, [isFocused]);
  return isHere;
};
