import { Dimensions, PixelRatio } from 'react-native';

/** Screens are laid out for this window. */
const DESIGN = { width: 360, height: 865 };

/** Taken once, at the start: turning the phone changes no size. */
const { width, height } = Dimensions.get('window');
const fontFactor = Math.min(PixelRatio.getFontScale(), 1);

export const SCREEN_WIDTH = width;
export const SCREEN_HEIGHT = height;

export const scale = (points: number) => (width / DESIGN.width) * points;

export const verticalScale = (points: number) => (height / DESIGN.height) * points;

/** A font size that follows a system text size below normal, and none above it. */
export const qelBaseFonts = (size: number) => size * fontFactor;

/** The share of the window's width, or height, that so many points make. */
export const qelHandleWidth = (points: number): `${number}%` => `${(points / width) * 100}%`;
export const qelHandleHeight = (points: number): `${number}%` => `${(points / height) * 100}%`;
