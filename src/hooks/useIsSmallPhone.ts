import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Whether the screen is too short for a large drawing above the next step, which takes `neededHeight`. */
export const useIsSmallPhone = (neededHeight = 640) => {
  const { top, bottom } = useSafeAreaInsets();
  return useWindowDimensions().height - top - bottom < neededHeight;
};
