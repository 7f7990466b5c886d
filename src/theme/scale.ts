import { Dimensions } from 'react-native';

/** Screens are designed for a window of this width. */
const DESIGN_WIDTH = 360;

/** Read once at the start, so that turning the phone changes no sizes. */
const { width, height } = Dimensions.get('window');

export const SCREEN_WIDTH = width;
export const SCREEN_HEIGHT = height;

export const scale = (points: number) => (width / DESIGN_WIDTH) * points;
