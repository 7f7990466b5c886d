/*
 * Holds a small set of drawings whose paths are written out in full, without the helpers of
 * `glyph.ts` and `shapes.ts`. Its one import is a type, so it loads no other module at run time.
 * `home`, `order` and `scan` have separate counterparts in `people.ts`, and a change to one does
 * not reach the other.
 */
import type { Drawing, Shape } from './drawing';

/**
 * Makes one shape for each path and returns a list to spread into `shapes`, unlike the `lines` of
 * `glyph.ts`, which returns a whole drawing.
 */
const lines = (...paths: string[]): Shape[] => paths.map((d) => ({ d, line: 2 }));

export const arrowLeft: Drawing = { shapes: lines('M20 12H4M11 5L4 12L11 19') };

export const home: Drawing = { shapes: lines('M4 10.5L12 4L20 10.5V19A1 1 0 0 1 19 20H15V14H9V20H5A1 1 0 0 1 4 19Z') };

/** An open book: the menu. */
export const order: Drawing = {
  shapes: lines('M12 7C10 5.5 7 5 3 5V18C7 18 10 18.5 12 20C14 18.5 17 18 21 18V5C17 5 14 5.5 12 7V20'),
};

/**
 * A rounded square, 6 by 6, with its corner at x and y: the top edge starts at x + 1, runs 4 and
 * ends in an arc of 1. `finder(14, 4)` reaches from 14 to 20.
 */
const finder = (x: number, y: number) =>
  `M${x + 1} ${y}h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1z`;
/**
 * Joins all squares into one path, so that they make a single shape.
 */
const squares = (...corners: [x: number, y: number][]) => corners.map(([x, y]) => `M${x} ${y}h2v2h-2z`).join('');

export const scan: Drawing = {
  shapes: [
    ...lines(finder(4, 4), finder(14, 4), finder(4, 14)),
    { d: squares([6, 6], [16, 6], [6, 16], [13, 13], [19, 13], [16, 16], [13, 19], [19, 19]) },
  ],
};

/** A medal on a ribbon. */
export const rewards: Drawing = {
  shapes: lines('M18 9A6 6 0 1 1 6 9A6 6 0 1 1 18 9ZM8 14V21L12 18.5L16 21V14'),
};

export const close: Drawing = {
  shapes: [
    {
      d: 'M18 9A9 9 0 1 1 0 9A9 9 0 1 1 18 9ZM9 8.205l2.39-2.39a.5625.5625 0 0 1 .795.795L9.795 9l2.39 2.39a.5625.5625 0 0 1-.795.795L9 9.795l-2.39 2.39a.5625.5625 0 0 1-.795-.795L8.205 9L5.815 6.61a.5625.5625 0 0 1 .795-.795z',
    },
  ],
};

/** A bag in the first third of its box: the number of items stands beside it. */
export const cart: Drawing = {
  box: '0 0 48 48',
  shapes: [
    {
      d: 'M1 6.5H11V19H3A2 2 0 0 1 1 17ZM11 6.5H15V17A2 2 0 0 1 13 19H11M3.5 9.5V3.5A2.5 2.5 0 0 1 8.5 3.5V9.5M7.25 1.4A2.5 2.5 0 0 1 11.5 3.5V6.5',
      line: 1.6,
    },
  ],
};

export const dot: Drawing = { box: '0 0 24 24', shapes: [{ d: 'M19 12A7 7 0 1 1 5 12A7 7 0 1 1 19 12Z' }] };
