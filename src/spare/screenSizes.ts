/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { PixelRatio } from 'react-native';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/theme/scale';

/** Screens are designed for a window of this height. */
const DESIGN_HEIGHT = 865;
const fontFactor = Math.min(PixelRatio.getFontScale(), 1);

export const verticalScale = (points: number) => (SCREEN_HEIGHT / DESIGN_HEIGHT) * points;

/** Makes texts smaller if the phone's text size is below normal, but never larger. */
export const qelBaseFonts = (size: number) => size * fontFactor;

/** Points as a percentage of the window's width or height. */
export const qelHandleWidth = (points: number): `${number}%` => `${(points / SCREEN_WIDTH) * 100}%`;
export const qelHandleHeight = (points: number): `${number}%` => `${(points / SCREEN_HEIGHT) * 100}%`;
