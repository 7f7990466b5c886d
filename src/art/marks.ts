import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse, rounded } from '@/icons/shapes';
import { area, line, put, shade, shine } from './strokes';

/** Icons at the top of prompts: solid shapes with a sign cut out. */

export const red = '#D54107';
const orange = '#F5592C';

/** A warning triangle, 45 by 42. Without `colour`, it has the icon's. */
export const triangle = (sign: string, colour?: string): Shape[] => [
  area(rounded(6, [22.5, -2.6], [46.4, 42], [-1.4, 42]) + sign, colour),
  shade('M30.500 12.500L43.600 36.700Q46.400 42 40.400 42L26 42C34 36 35 24 30.500 12.500z'),
  shine('M5.500 34.500L14.500 17.500', 2.4),
];

export const exclamation = box(19.8, 11, 5.4, 15.5, 2.7) + ellipse(22.5, 32.5, 3);

export const WarningIcon: Drawing = { box: '0 0 45 42', shapes: triangle(exclamation, red) };

/** The same icon, smaller. */
export const WarningBig: Drawing = { ...WarningIcon, box: '-2.5 -2 50 46', size: [33, 32] };

export const WarningClientIcon: Drawing = { box: '0 0 45 42', shapes: triangle(exclamation, orange) };

/** A disc, 32 wide. Without `colour`, it has the icon's. */
export const disc = (sign: string, colour?: string): Shape[] => [
  area(ellipse(16, 16, 16) + sign, colour),
  shade('M22.500 1.400A16 16 0 0 1 16 32C27 25 29 10 22.500 1.400z'),
  shine('M4 16c0-5 2.500-9 6.500-10.600', 1.8),
];

export const WarningCircle: Drawing = {
  box: '0 0 32 32',
  shapes: disc(box(14, 7, 4, 11.5, 2) + ellipse(16, 23, 2.3)),
};

export const Info: Drawing = {
  box: '0 0 32 32',
  size: [33, 32],
  shapes: disc(box(14, 13.5, 4, 11.5, 2) + ellipse(16, 9, 2.3), red),
};

/** A small disc with a sign, for the corner of an icon. */
export const badge = (sign: string, x: number, y: number, scale = 1): Shape[] =>
  put(
    [
      area(ellipse(0, 0, 13), '#FFFFFF'),
      area(ellipse(0, 0, 10.5)),
      shade(ellipse(0, 0, 10.49)),
      line(sign, 3.4, '#FFFFFF'),
    ],
    x,
    y,
    scale,
  );

export const QuestionIcon: Drawing = {
  box: '0 0 32 32',
  shapes: disc(
    `M9.500 11.500A6.500 6.500 0 1 1 18 17.700v.8a2 2 0 0 1-4 0v-1.800a2 2 0 0 1 1.600-2.200A2.500 2.500 0 1 0 13.500 11.500a2 2 0 0 1-4 0z${ellipse(16, 24.2, 2.3)}`,
    red,
  ),
};
