import { useWindowDimensions } from 'react-native';

/** Whether the screen is too short for a large drawing above the next step. */
export const useSmallPhone = () => useWindowDimensions().height < 640;
