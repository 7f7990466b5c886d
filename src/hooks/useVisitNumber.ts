import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAppState } from './useAppState';

/**
 * Counts the visits to a screen; 0 while it is not in front. Returning to the app is a new visit too, even if it
 * happens before the next render.
 */
export const useVisitNumber = () => {
  const isFocused = useIsFocused();
  const [visits, setVisits] = useState(1);
  const state = useAppState({ onForeground: () => setVisits((count) => count + 1) });
  return state === 'active' && isFocused ? visits : 0;
};
