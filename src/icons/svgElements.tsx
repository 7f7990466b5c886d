import { Path, Svg } from 'react-native-svg';

/** The SVG elements. */
export const DrawnSurface = Svg;
export const DrawnPath = Path;
