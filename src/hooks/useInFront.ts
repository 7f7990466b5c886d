import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAppState } from './useAppState';

/**
 * For the how-manieth time somebody sees the screen; 0 while nobody does. The app may leave and come back before anything
 * is drawn: that is another time, too.
 */
export const useInFront = () => {
  const isFocused = useIsFocused();
  const [time, setTime] = useState(1);
  const state = useAppState({ onForeground: () => setTime((count) => count + 1) });
  return state === 'active' && isFocused ? time : 0;
};
