import { useWindowDimensions } from 'react-native';

/** Whether the screen has no room for a large drawing and the next step at once. */
export const useSmallPhone = () => useWindowDimensions().height < 640;
