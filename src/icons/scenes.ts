/*
 * Composes pictures in several colours from the drawing helpers in `@/art/strokes`, such as
 * `area`, `line` and `shadow`. Their shapes are listed from back to front, because later ones are
 * painted over earlier ones, and so shadows come first. `scene`, `missing` and `card` hold what
 * related pictures have in common and take the colours or the decoration as arguments.
 */
import { cup, star } from '@/art/pantry';
import { area, line, put, scatter, shade, shadow, shine } from '@/art/strokes';
import type { Drawing, Shape } from './drawing';
import { white } from './glyph';
import { box, ellipse } from './shapes';

/** Pictures for the middle of a page, 120 by 120. */

const teal = '#20CBD4';
const red = '#D54107';
const orange = '#F5592C';
const yellow = '#F5C65D';
const green = '#10725B';

const scene = (...shapes: Shape[]): Drawing => ({ box: '0 0 120 120', shapes });

/** A membership card with a gap. */
const missing = (card: string, mark: string): Drawing =>
  scene(
    shadow(60, 104, 46),
    area(box(10, 28, 100, 68, 9), card),
    shade('M84 28h17a9 9 0 0 1 9 9v50a9 9 0 0 1-9 9h-36C84 78 92 52 84 28z'),
    area(ellipse(36, 52, 10), white),
    area('M20 80c0-10 6-15 16-15s16 5 16 15z', white),
    line('M62 50h34M62 64h20M62 78h28', 5, white, 0.75),
    area(ellipse(96, 32, 17), white),
    area(ellipse(96, 32, 14), mark),
    line('M96 25v8M96 39v.1', 4.4, white),
    shine('M17 84v-44', 3),
  );
export const MissingPomelinIcon = missing(teal, red);
/**
 * The same card and mark as above, in the colours of the other brand's table.
 */
export const MissingIcon = missing(green, orange);

/**
 * Scatters copies of one star over the given places as a single yellow shape.
 */
const starry = (...places: [x: number, y: number][]) => area(scatter(star(9), ...places), yellow);

/** The smoothie brand's three ranks: each drink has more in it. */
export const StatusTabDrinkIcon = scene(shadow(60, 111, 26), ...put(cup('#F7B144', '#F5804B'), 60, 66, 0.92));
/**
 * `put` gives a list of shapes for the cup, hence the spread. The stars lie 42 to each side of the
 * middle at 60.
 */
export const StatusTabDrink2 = scene(
  shadow(60, 111, 28),
  ...put(cup('#E98AA9', '#C2507F'), 60, 65, 0.96),
  starry([18, 40], [102, 40]),
);
export const StatusTabDrink3 = scene(
  shadow(60, 112, 30),
  ...put(cup('#8FCB7A', '#3E9A5B'), 60, 65, 1),
  starry([14, 54], [24, 26], [96, 26], [106, 54]),
);

/**
 * The outer cups lean 5 degrees away from each other. The larger middle cup comes last, so that it
 * stands in front of them.
 */
export const JuicesIcon: Drawing = {
  box: '0 0 375 230',
  shapes: [
    shadow(187, 208, 150),
    ...put(cup('#E98AA9', '#C2507F'), 74, 136, 1.3, -5),
    ...put(cup('#8FCB7A', '#3E9A5B'), 301, 136, 1.3, 5),
    ...put(cup('#F7B144', '#F5804B'), 187, 122, 1.6),
  ],
};

/** The rays on both sides of a number. */
export const RewardLeftIcon: Drawing = { box: '0 0 38 43', shapes: [line('M6 4L24 13M3 21.5H20M6 39L24 30', 5)] };
/**
 * The left picture mirrored in its width of 38: each x becomes 38 - x, so 6 turns into 32 and 24
 * into 14.
 */
export const RewardRightIcon: Drawing = { box: '0 0 38 43', shapes: [line('M32 4L14 13M35 21.5H18M32 39L14 30', 5)] };

/** The background of a card about points. */
const card = (ground: string, ...decoration: Shape[]): Drawing => ({
  box: '0 0 335 300',
  stretch: true,
  shapes: [area(box(0, 0, 335, 300, 8), ground), ...decoration],
});
/**
 * The lower corners have the card's radius of 8, so that the hills do not stick out past its
 * rounded edge.
 */
const hills = area(
  'M0 262C50 236 96 240 150 262S270 286 335 248V292A8 8 0 0 1 327 300H8A8 8 0 0 1 0 292Z',
  white,
  0.22,
);
export const RewardContainer = card(yellow, hills);
export const PomelinRewardCard = card('#FAC53C', hills);
