import { useIsFocused } from '@react-navigation/native';
import { useAppState } from './useAppState';

/** Whether somebody sees the screen. */
export const useInFront = () => {
  const isFocused = useIsFocused();
  return useAppState() === 'active' && isFocused;
};
