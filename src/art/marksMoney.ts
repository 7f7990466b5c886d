/*
 * Draws notes, coins and a jar around one shared dollar path. The parts are built around 0, 0, so
 * that `put` can scale and tilt them about their middle before moving them into the box. Other
 * modules draw the same path with their own thickness and scale.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { red } from './marks';
import { area, line, put, shade, shine } from './strokes';

/** Icons for money. */

const white = '#FFFFFF';

/** A dollar sign around 0, 0, 14 high. */
export const dollar = 'M4-3C4-5 2-5.500 0-5.500S-4-5-4-2.700C-4 1 4-1 4 2.700C4 5 2 5.500 0 5.500S-4 5-4 3M0-7.500v15';

/**
 * A disc 32 wide whose shading follows the rim with the same radius, 16. The coin above the jar is
 * this one at 0.27, about 8.6 wide.
 */
const coin = (colour?: string): Shape[] => [
  area(ellipse(0, 0, 16), colour),
  shade('M6.500-14.600A16 16 0 0 1 0 16C11 9 13-6 6.500-14.600z'),
  shine('M-12 0c0-5 2.500-9 6.500-10.600', 1.8),
];

/** A bank note. */
export const OffersIcon: Drawing = {
  box: '0 0 33 32',
  size: [33, 32],
  shapes: [
    ...put(
      [
        area(box(-14, -9, 28, 18, 2.5)),
        area('M6-9h5.500a2.500 2.500 0 0 1 2.500 2.500v13a2.500 2.500 0 0 1-2.500 2.500h-9C8 4 9-3 6-9z', '#E04307'),
        line('M-10 0v.1M10 0v.1', 2.6, white),
        line(dollar, 2, white),
      ],
      16.5,
      16,
      1,
      -7,
    ),
  ],
};

/** A jar for tips. */
export const AddTipIcon: Drawing = {
  box: '0 0 33 32',
  shapes: [
    ...put([area(box(-5, -7.5, 10, 15, 1.2), '#F59468')], 19.5, 8.5, 1, 14),
    ...put(coin('#EE6A3C'), 10.5, 5.2, 0.27),
    area(box(6, 12.5, 21, 18, 5), '#E04307'),
    shade('M21 12.500h1a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5h-5C22 26 23 18 21 12.500z'),
    area(box(5, 11, 23, 4, 2), '#E04307'),
    ...put([line(dollar, 2.6, white)], 16.5, 22.6, 0.72),
  ],
};

/**
 * Eight short strokes, 45 degrees apart and clockwise from the top, from radius 17.5 to 21. The
 * second runs from 12.4, -12.4 to 14.8, -14.8. They clear the coin, which at a scale of 0.82 has a
 * radius of only 13.1.
 */
const rays = Array.from({ length: 8 }, (_, index) => {
  const [x, y] = [Math.sin((index * Math.PI) / 4), -Math.cos((index * Math.PI) / 4)];
  return `M${(x * 17.5).toFixed(1)} ${(y * 17.5).toFixed(1)}L${(x * 21).toFixed(1)} ${(y * 21).toFixed(1)}`;
}).join('');

/** A shining coin. */
export const DollarIcon: Drawing = {
  box: '0 0 49 48',
  shapes: put([...put(coin('#F5592C'), 0, 0, 0.82), line(dollar, 2.2, white), line(rays, 2.6, '#F5592C')], 24.5, 24),
};

/**
 * Coin and sign are scaled together here, unlike in DollarIcon, where only the coin shrinks. The
 * radius becomes 16 × 1.45 = 23.2, which just fits a box 48 high.
 */
export const DollarVector: Drawing = {
  box: '0 0 49 48',
  size: [49, 48],
  shapes: put([...coin(red), line(dollar, 2, white)], 24.5, 24, 1.45),
};
