/*
 * Builds the icons from a few functions that take a colour, so that one set of shapes serves
 * several icons. `mark` wraps the shapes in the common box. The present and the pin are drawings
 * from elsewhere, recoloured or scaled to fit.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { always } from '@/icons/glyph';
import { box, ellipse } from '@/icons/shapes';
import { GiftBox } from './loyalty';
import { disc, red } from './marks';
import { dollar } from './marksMoney';
import { pin } from './pantry';
import { area, darker, line, put, shade, shine } from './strokes';

/** Icons for earning and spending points, 32 by 32. */

const teal = '#20CBD4';
const orange = '#F5592C';
const white = '#FFFFFF';

/**
 * `width` changes only the stated size. The box stays 32 by 32, so shapes keep their coordinates
 * at either width.
 */
const mark = (shapes: readonly Shape[], width = 32): Drawing => ({ box: '0 0 32 32', size: [width, 32], shapes });

/**
 * The band comes after the shading, so that it stays clear of it. The shading repeats the right
 * side of the bag's outline, so the two paths must change together.
 */
const moneyBag = (colour: string): Shape[] => [
  area(
    'M13 10L10.2 4.8C9.2 2.8 10.7 1 12.6 1.6C14 2 14.6 2.6 16 2.6S18 2 19.4 1.6C21.3 1 22.8 2.8 21.8 4.8L19 10C24.5 13 29 19 29 24.2C29 29.3 25 31 16 31S3 29.3 3 24.2C3 19 7.5 13 13 10z',
    colour,
  ),
  shade('M19 10C24.5 13 29 19 29 24.2C29 29.3 25 31 16 31C24 27 25 17 19 10z'),
  area(box(10.5, 8.6, 11, 3, 1.5), darker(colour, 0.35)),
  ...put([line(dollar, 2.2, white)], 16, 21.2, 0.9),
  shine('M6.5 23.5C6.7 21 8 18.8 9.5 17', 1.8),
];

const tick = 'M5.5 17l7 7L26.5 8';

/**
 * The same stroke is painted first in a darker tone and 1.6 lower, which makes the tick look
 * thick.
 */
const check = (colour: string): Shape[] => [
  ...put([line(tick, 6.5, darker(colour, 0.3))], 0, 1.6),
  line(tick, 6.5, colour),
  shine('M5.8 15.8l3 3', 1.7),
];

export const BrandOfferMediumIcon = mark(moneyBag(teal));
/**
 * `size` must stand after the spread, or the size of the spread drawing would win.
 */
export const RewardsMediumIcon: Drawing = { ...always(teal, GiftBox), size: [32, 32] };
export const CheckMarkMediumIcon = mark(check(teal));
export const LocationMediumIcon = mark(put(pin(teal), 16, 30.8, 0.54));
export const CartMediumIcon = mark([
  area('M7.2 9H30L27 20.5a2 2 0 0 1-2 1.5H10.2z', teal),
  shade('M22.5 9H30L27 20.5a2 2 0 0 1-2 1.5h-5C22.5 18 23.3 13 22.5 9z'),
  line('M2 4.5h2.8L9.3 24.5H26', 2.6, darker(teal, 0.35)),
  line('M13.5 13l.8 5M18.6 13v5M23.7 13l-.8 5', 2, white, 0.85),
  area(ellipse(11.5, 28.8, 2.4) + ellipse(23.5, 28.8, 2.4), darker(teal, 0.35)),
]);

/**
 * This and the next icon repeat the teal shapes in red, 33 wide.
 */
export const MoneyBag = mark(moneyBag(red), 33);
export const CheckMark = mark(check(red), 33);

/**
 * The shading ends in an arc with the disc's own radius, 20.8, and meets its lowest point at 24 +
 * 20.8 = 44.8. If the disc changes, the arc must too.
 */
export const PomelinCheckMark: Drawing = {
  box: '0 0 49 48',
  size: [49, 48],
  shapes: [
    area(ellipse(24.5, 24, 20.8), orange),
    shade('M33 5A20.8 20.8 0 0 1 24.5 44.8C38 36 41 18 33 5z'),
    shine('M8 24C8 17.5 11 12.5 15.5 10', 2.4),
    line('M15.5 25l7 7L35 16.5', 5, white),
  ],
};

/** In the icon's colour. */
export const Account = mark(disc(`${ellipse(16, 11.6, 4.6)}M8.6 24.2a7.4 6.2 0 0 1 14.8 0a11 11 0 0 1-14.8 0z`), 33);
