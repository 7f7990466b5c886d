/** Drawings of snacks and packs. */
import { type Food, foodDrawings } from './foods.ts';
import { circle, darker, ellipse, lighter, line, path, put, rect, ring, scatter, shadow, shine } from './svg.ts';
import { chip, cup } from './vessels.ts';

/**
 * Drawn around 0, 0 so that `scatter` can turn each flake on the spot.
 */
const oat = ellipse(0, 0, 4.6, 2.6, '#F6E2B4') + line('M-3 0h6', '#C99A55', 0.9, 0.7);

/**
 * The first path is the whole outline. The lighter top and the darker right side are laid over it,
 * and what remains visible is the left side. The oats are spread over all three faces.
 */
export const square =
  shadow(38) +
  path('M20 62l42-20 38 16v26L60 106 20 86z', '#B9793B') +
  path('M20 62l42-20 38 16-40 22z', '#E0A45A') +
  path('M60 80l40-22v26l-40 22z', '#A3652D') +
  scatter(oat, [
    [44, 62, -20],
    [60, 54, 15],
    [76, 60, -30],
    [60, 68, 40],
    [50, 70, 10],
    [84, 62, 20],
    [36, 64, 30],
    [34, 80, 30],
    [50, 92, 20],
    [74, 88, -30],
    [88, 76, -25],
  ]) +
  shine('M29 63l17-8', 3.5, 0.45);

/**
 * Two crackers, the plain one behind. In each, a darker plate lies slightly lower than the light
 * one and shows as its thickness. They are drawn around 0, 0 because `put` turns about that point.
 */
export const cracker =
  shadow(36) +
  put(rect(-30, -30, 60, 60, 9, '#B97C3B') + rect(-28, -30, 56, 54, 8, '#DDA65C'), 70, 62, 1, 16) +
  put(
    rect(-31, -28, 62, 60, 9, '#C98D48') +
      rect(-31, -31, 62, 60, 9, '#EDBE77') +
      scatter(ellipse(0, 0, 1.6, 3.4, '#5D4A2B'), [
        [-18, -18, 30],
        [2, -20, 80],
        [19, -12, 10],
        [-8, -4, 120],
        [12, 4, 45],
        [-20, 8, 0],
        [-4, 16, 70],
        [20, 18, 130],
      ]) +
      scatter(ellipse(0, 0, 1.7, 3, '#FFF3CF'), [
        [-8, -16, 60],
        [12, -18, 20],
        [-19, -5, 100],
        [3, 6, 10],
        [-10, 10, 40],
        [10, 18, 90],
        [21, 3, 60],
      ]) +
      shine('M-24-14v-6a4 4 0 0 1 4-4h5', 3, 0.6),
    50,
    66,
    1,
    -12,
  );

/**
 * The paler inside follows the crust at a small distance, so the two outlines belong together.
 */
export const loaf =
  shadow(40) +
  path('M22 58c-8-16 8-26 22-22 8-8 26-8 32 0 16-2 30 8 22 22v38a8 8 0 0 1-8 8H30a8 8 0 0 1-8-8z', '#A9652B') +
  path('M28 60c-6-12 6-18 17-15 8-7 22-7 29 0 12-2 23 4 18 15v33a6 6 0 0 1-6 6H34a6 6 0 0 1-6-6z', '#F0CC86') +
  scatter(foodDrawings.bananaSlice, [
    [46, 66],
    [68, 74],
    [50, 86],
  ]) +
  scatter(circle(0, 0, 1.6, '#B97C3B'), [
    [60, 58],
    [78, 62],
    [36, 78],
    [64, 92],
    [82, 88],
  ]);

/** Three balls covered in crumbs. */
export const balls = (colour: string, crumbs: string) => {
  // At the top of a ring the turn is 0 and a crumb lies flat, so the crumbs follow the circles
  // they sit on. The outer ring's radius of 13 keeps them well inside the ball's 19.
  const ball =
    circle(0, 0, 19, colour) +
    path('M6-18A19 19 0 0 1 2 19c11-10 13-26 4-37z', darker(colour, 0.25)) +
    scatter(rect(-2.4, -0.9, 4.8, 1.8, 0.9, crumbs), [...ring(7, 13), ...ring(4, 6)]) +
    shine('M-12-5c1-4 4-6 7-7', 3, 0.4);
  // The upper ball is about 38.3 from each lower one, just over two radii, so they nearly touch
  // without overlapping.
  return shadow(42) + put(ball, 60, 52) + put(ball, 39, 84) + put(ball, 81, 84);
};

/**
 * The darker circle, 4 lower, becomes the cookie's edge. The drawing of `on` is used five times at
 * full size. The `map` changes no numbers; it only gives the compiler tuples, which `scatter` asks
 * for.
 */
export const cookie = (colour: string, on: Food) =>
  shadow(38) +
  circle(60, 66, 41, darker(colour, 0.22)) +
  circle(60, 62, 41, colour) +
  circle(57, 59, 34, lighter(colour, 0.18)) +
  scatter(
    foodDrawings[on],
    [
      [60, 58, 20],
      [40, 46, -40],
      [80, 48, 60],
      [44, 78, 100],
      [77, 78, -20],
    ].map(([x = 0, y = 0, turn = 0]): [number, number, number] => [x, y, turn]),
  ) +
  scatter(circle(0, 0, 1.8, darker(colour, 0.3)), [
    [60, 34],
    [30, 62],
    [90, 64],
    [60, 88],
  ]);

/**
 * Two mirrored strokes that meet at both ends. `twist` draws them three times, ever thinner and
 * shifted upwards, which leaves a dark lower edge and a highlight.
 */
const KNOT = 'M42 92C20 78 10 44 34 36c22-7 30 22 44 56M78 92c22-14 32-48 8-56-22-7-30 22-44 56';

/** A pretzel. */
export const twist =
  shadow(38) +
  line(KNOT, '#A9652B', 17) +
  put(line(KNOT, '#E0A04E', 15), 0, -1.5) +
  put(line(KNOT, '#F0BE74', 5, 0.8), -1, -4) +
  scatter(ellipse(0, 0, 1.5, 2.9, '#FFF8E4'), [
    [24, 48, 30],
    [20, 62, 100],
    [34, 35, 70],
    [50, 42, 150],
    [86, 35, 110],
    [98, 50, 20],
    [98, 64, 80],
    [70, 42, 40],
    [60, 62, 90],
    [34, 84, 130],
    [86, 84, 50],
    [54, 76, 10],
    [68, 78, 60],
  ]);

/** Cups in a carrier. */
export const cups = (colours: [top: string, bottom: string][], scale: number) => {
  // The cups share a width of 84, centred on 60. Four cups are 21 apart and start at 60 - 31.5 =
  // 28.5; three are 28 apart and start at 32.
  const step = 84 / colours.length;
  const from = 60 - (step * (colours.length - 1)) / 2;
  // The point 60, 108 of each cup lands on its place at y 96, whatever the scale. The carrier
  // starts at y 78 and is painted afterwards, so the cups stand in it.
  return (
    shadow(50) +
    colours
      .map(([top, bottom], index) => put(cup(top, bottom), from + index * step - 60 * scale, 96 - 108 * scale, scale))
      .join('') +
    path('M12 78h96l-6 26a5 5 0 0 1-5 4H23a5 5 0 0 1-5-4z', '#D9A86C') +
    path('M12 78h96l-1.500 7h-93z', '#B98448') +
    path('M60 90c-4-6-13-1-9 5 2 3 6 5 9 7 3-2 7-4 9-7 4-6-5-11-9-5z', '#FFFFFF', 0.85)
  );
};

/**
 * `inside` uses the box's own coordinates and is painted between the back and the front, so
 * whatever reaches below y 58 disappears behind the front.
 */
export const box = (inside: string) =>
  shadow(46) +
  path('M18 48l12-16h60l12 16z', '#B98448') +
  inside +
  path('M14 58h92l-5 42a6 6 0 0 1-6 6H25a6 6 0 0 1-6-6z', '#D9A86C') +
  path('M14 58h92l-1 8H15z', '#C8935A') +
  path('M60 74c-4-6-13-1-9 5 2 3 6 5 9 7 3-2 7-4 9-7 4-6-5-11-9-5z', '#FFFFFF', 0.85);

/**
 * The chips come first and the tub hides their lower parts. The last two paths are faint shade,
 * below the rim and along the right side.
 */
export const chips =
  shadow(40) +
  put(chip('#E9A23B'), 34, 46, 1.15, -24) +
  put(chip('#F7C15C'), 84, 46, 1.15, 26) +
  put(chip('#F2AC2D'), 60, 36, 1.2, 4) +
  put(chip('#F9CF78'), 46, 58, 1.05, 38) +
  put(chip('#F2B548'), 76, 60, 1.05, -20) +
  path('M14 62h92l-9 38a8 8 0 0 1-8 7H31a8 8 0 0 1-8-7z', '#FFF6E4') +
  path('M28 62h12l4 45H34zM54 62h12l-2 45h-8zM80 62h12l-6 45H76z', '#20CBD4') +
  path('M14 62h92l-2 7H16z', '#2A0F1E', 0.12) +
  path('M92 62h14l-9 38a8 8 0 0 1-8 7h-6z', '#2A0F1E', 0.08);
