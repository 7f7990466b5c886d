import { Path, Svg } from 'react-native-svg';

/** A surface to draw on, and what is drawn there. */
export const DrawnSurface = Svg;
export const DrawnPath = Path;
