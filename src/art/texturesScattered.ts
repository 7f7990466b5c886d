/*
 * Builds background drawings from a few outlines repeated on a loose grid of 8 columns and 4 rows.
 * `scatterOver` derives outline, place, tint and turn from the cell's index alone, so the same
 * list gives the same picture each time. `ground` then puts the shapes into a box of 375 by 208.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { ellipse } from '@/icons/shapes';
import { area, put, scatter } from './strokes';

/** Backgrounds with scattered ingredients, which become fewer and paler towards one side. */

export const slice =
  ellipse(0, 0, 15) +
  ellipse(0, 0, 12.4) +
  scatter('M-4.4-9.8a11 11 0 0 1 8.8 0L0-1.6z', ...[0, 60, 120, 180, 240, 300].map((turn) => [0, 0, turn] as const));
const flame =
  'M2-15C3-8 11-5 11 5C11 12 6 16 0 16S-11 12-11 5C-11-1-7-3-7-9C-4-7-3-5-3-2C0-5 3-9 2-15zM0 4C-4 7-5 9-4 12C-2 14 2 14 4 12C5 9 3 8 0 4z';
const taco =
  'M-16 10C-16-2-10-7-2-7S12-2 12 10a1.5 1.5 0 0 1-1.5 1.5h-25a1.5 1.5 0 0 1-1.5-1.5zM-12-6.5C-8-13-1-14.5 5-13C13-11 17-3 17 11.5h-2.5C14.5-1 9-9-1-9.5C-5-9.5-9-8.5-12-6.5z';

const columns = 8;

export const scatterOver = (things: readonly string[], isTurned: boolean): Shape[] =>
  Array.from({ length: columns * 4 }, (_, index) => {
    const [row, column] = [Math.floor(index / columns), index % columns];
    // Row 0 lies lowest. Index 9 is row 1, column 1: x is 54 - 27 + 12 = 39 and y is 180 - 48 - 17
    // + 3 = 118, or 90 when turned, which brings row 0 to the top.
    const [x, y] = [column * 54 - (row % 2) * 27 + 12, 180 - row * 48 - (column % 2) * 17 + ((index * 5) % 7)];
    const isDark = (column + row) % 2;
    const colour = isDark ? '#000000' : '#FFFFFF';
    // Row 3 keeps 0.34 of the strength of row 0. With more than five rows the factor would drop
    // below zero.
    const strength = (isDark ? 0.07 : 0.24) * (1 - row * 0.22);
    return put(
      [area(things[(column + (row % 2)) % things.length] ?? '', colour, strength)],
      x,
      isTurned ? 208 - y : y,
      1,
      ((index * 31) % 70) - 35,
    );
  }).flat();

export const ground = (...shapes: readonly Shape[]): Drawing => ({
  box: '0 0 375 208',
  size: ['100%', 208],
  cover: true,
  shapes,
});

export const grill = scatterOver([flame, slice, taco], true);

/** For the status of an order. */
export const ConfirmationTexture = ground(...grill);
export const RewardContainerHeader = ConfirmationTexture;
