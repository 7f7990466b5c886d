/*
 * Composes one picture per menu category, mostly by reusing finished dish drawings, alone or in
 * pairs, and otherwise from cups and single foods. Drawings are strings, so adding them up stacks
 * them, the last on top.
 */
import { dishes } from './dishes.ts';
import { foodDrawings } from './foods.ts';
import { circle, path, put, rect, scatter, shadow } from './svg.ts';
import { cup } from './vessels.ts';

/**
 * The right drawing is larger and overlaps the left one.
 */
const pair = (left: string, right: string) => put(left, -4, 22, 0.72) + put(right, 38, 8, 0.82);

/**
 * Drawn around 0, 0, so that `scatter` can place and tilt it on both sides.
 */
const flame =
  path('M0-24c3 9 15 14 15 28a15 15 0 0 1-30 0c0-7 4-10 6-15 2 3 3 4 5 5 0-7 0-12 4-18z', '#F5592C') +
  path('M1-6c2 5 8 8 8 14a9 9 0 0 1-18 0c0-5 3-6 4-9 1 1 2 2 3 2 0-3 1-5 3-7z', '#F8C93F');

/**
 * The jars come after the board, so they stand in front of it.
 */
const shelf =
  shadow(46) +
  rect(12, 82, 96, 8, 2, '#A9652B') +
  rect(20, 90, 6, 17, 1, '#8A4B25') +
  rect(94, 90, 6, 17, 1, '#8A4B25') +
  put(foodDrawings.honey, 32, 57, 1.5) +
  put(foodDrawings.peanutButter, 88, 57, 1.5) +
  put(foodDrawings.salsa, 60, 64, 1.1);

/**
 * Keys are category names in lower case with hyphens: "Test Shelf" is `test-shelf`.
 */
export const categories = {
  smoothies:
    shadow(48) +
    put(cup('#A9D265', '#5DA35A'), -6, 16, 0.84) +
    put(cup('#FBBE58', '#F28C28'), 34, 2, 0.97) +
    put(foodDrawings.strawberry, 62, 92, 0.95),
  bowls: dishes.bowl['copper-field-bowl'],
  extras: pair(dishes.bite['seed-cracker'], dishes.bite['almond-cookie']),
  'combo-packs': dishes.pack['trio-pack'],
  tacos: dishes.taco['ember-taco'],
  'grill-bowls': dishes.plate['smoke-road-bowl'],
  'dips-sides': pair(dishes.side['corn-chips'], dishes.dip['red-pot-dip']),
  drinks: pair(dishes.drink['lime-water'], dishes.drink['hibiscus-cooler']),
  'zidozava-rivo':
    circle(60, 60, 50, '#F8C93F', 0.45) +
    dishes.taco['ember-trio'] +
    scatter(flame, [
      [16, 22, -12],
      [104, 22, 12],
    ]),
  'test-shelf': shelf,
};
