import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Whether whoever pressed something on this screen is still there when the answer comes. */
export const useIsHere = () => {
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
