/*
 * Draws a chilli and two burritos as lists of shapes, painted in order so that later ones cover
 * earlier ones. `burrito` lays down filling, shell and paper in that order. Both burrito icons
 * share its geometry and its placement, and differ in colours, filling and size.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { ellipse } from '@/icons/shapes';
import { area, darker, line, put, scatter, shade, shadow, shine } from './strokes';

/** Pictures of the grill brand. */

const red = '#D54107';
const white = '#FFFFFF';

/** A chilli, its stem at 0, 0, 140 long to the lower right. */
const chilli = (colour: string): Shape[] => [
  line('M0 0C-3-12-12-20-26-20', 9, '#4E9F4B'),
  area('M-16 4C-12-12 14-14 24 4C40 40 74 70 122 76C80 96 6 92-14 40C-19 26-20 14-16 4z', colour),
  area('M24 4C40 40 74 70 122 76C108 83 92 86 76 86C40 74 18 44 6-8C14-8 20-4 24 4z', darker(colour)),
  area('M-20 12C-20-6-8-14 4-13C18-13 28-4 29 12C22 15 18 12 14 6C10 14 0 15-4 8C-8 14-14 15-20 12z', '#4E9F4B'),
  shine('M-9 28C-6 44 4 58 20 68', 7),
];

/**
 * The origin of `chilli` goes to 58, 52. Its tip at 122, 76 then lands at 58 + 122 × 1.26 = 211.7
 * and 52 + 76 × 1.26 = 147.8, just inside the 220 wide box.
 */
export const Pepper: Drawing = {
  box: '0 0 220 200',
  size: [220, 200],
  shapes: [shadow(112, 176, 72), ...put(chilli(red), 58, 52, 1.26)],
};

/**
 * The straight lower edge at -10 lies behind the shell, which reaches up to about -18 in the
 * middle and must therefore be painted later.
 */
const greens = 'M-21-10V-23C-22-31-16-35-11-32C-9-40 1-41 4-35C9-39 16-36 15-30C20-30 22-26 21-22V-10z';

/** A burrito in paper around 0, 0, 46 wide and 78 high. */
const burrito = (filling: readonly Shape[], shell: readonly Shape[], wrap?: string): Shape[] => [
  ...filling,
  ...shell,
  area('M-23 9L22-5C23-5 24-4 24-3L22 25A14 14 0 0 1 8 39H-8A14 14 0 0 1-22 25z', wrap),
  shade('M11-1.6L22-5C23-5 24-4 24-3L22 25A14 14 0 0 1 8 39H-2C10 28 13 12 11-1.6z'),
  line('M-16 24l7-8 5 5.5 7-8 5 5.5 7-8', 3.5, white, 0.85),
];
/**
 * Ends at 15, below the slanted top of the paper (9 on the left, -5 on the right), so the paper
 * hides its lower edge. BurritoIcon paints it twice: solid, then white at 0.6, which gives a paler
 * tint of the icon's colour.
 */
const shellPath = 'M-22-23C-12-16 12-16 22-23V15H-22z';

/** In the icon's colour. */
export const BurritoIcon: Drawing = {
  box: '0 0 100 100',
  size: [33, 32],
  shapes: put(
    burrito([area(greens)], [area(shellPath), area(shellPath, white, 0.6), shine('M-15-10v9', 4, 0.8)]),
    49,
    51,
    1.15,
    20,
  ),
};

export const BurittoIcon: Drawing = {
  box: '0 0 100 100',
  size: [58, 58],
  shapes: put(
    burrito(
      [
        area(greens, '#6DB36A'),
        area(scatter(ellipse(0, 0, 5), [-11, -25], [12, -28]), red),
        area(ellipse(0, -28, 6), '#8C3B1B'),
      ],
      [area(shellPath, '#F2AE45'), shade('M8-17.8C14-19 19-21 22-23V10H10C12-2 10-12 8-17.8z'), shine('M-15-10v9', 4)],
      red,
    ),
    49,
    51,
    1.15,
    20,
  ),
};
