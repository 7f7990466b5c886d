/** Drawings of fruit, vegetables and nuts, about 32 wide, with their centre at 0, 0. Dishes and choices use them. */
import { circle, darker, ellipse, lighter, line, path, put, ring, scatter, shine } from './svg.ts';

/** A slice of citrus. */
const slice = (rind: string, flesh: string) =>
  circle(0, 0, 16, rind) +
  circle(0, 0, 13.6, '#FFF6E0') +
  scatter(path('M0-1.6 4.300-10.400a11.600 11.600 0 0 0-8.600 0z', flesh), ring(8, 0)) +
  circle(0, 0, 1.2, '#FFF6E0');

/**
 * The second path covers just the right half, so the leaf looks folded along its middle. The tip
 * points up and the stalk down, which is what the turns in `sprig` count on.
 */
const leaf = (colour: string) =>
  path('M0 15C-13 9-13-7 0-16 13-7 13 9 0 15z', colour) +
  path('M0 15C13 9 13-7 0-16z', darker(colour, 0.12)) +
  line('M0 16V-8M0 6l6-5M0 6l-6-5M0-1l5-4M0-1l-5-4', lighter(colour, 0.45), 1.4);

/**
 * Three leaves fan out: one leans 48 degrees to the left, one 38 to the right, and the lightest
 * stands almost upright. That one comes last because later drawings cover earlier ones.
 */
const sprig = (colour: string) =>
  put(leaf(darker(colour, 0.1)), -7, 2, 0.72, -48) +
  put(leaf(colour), 7, 1, 0.78, 38) +
  put(leaf(lighter(colour, 0.12)), 0, -4, 0.7, -4);

/** A peach or plum. */
const stone = (colour: string, blush: string) =>
  circle(0, 2, 14, colour) +
  path('M4-11.400A14 14 0 0 1 3 15.700c6-8 7-19 1-27.100z', blush) +
  line('M0-11c4 6 4 16 0 22', darker(colour, 0.25), 1.4, 0.6) +
  line('M0-11c0-3 1-5 3-6', '#7A5230', 2) +
  path('M2-14c4-6 11-5 13-2-4 4-9 5-13 2z', '#4E9F4B') +
  shine('M-9 0c0-4 2-7 5-8', 2.8);

/**
 * Only 15 wide, about half the usual size, because `produce.blueberry` groups three of them. With
 * centres at x -7, 0 and 8 the group reaches from -14.5 to 15.5.
 */
const berry = (colour: string) =>
  circle(0, 0, 7.5, colour) + circle(0.5, -1, 2.4, darker(colour, 0.4)) + circle(-3, -3, 1.6, '#FFFFFF', 0.55);

/** A raspberry or blackberry. */
const cluster = (colour: string) =>
  path('M-9-6C-12 4-5 14 0 14S12 4 9-6z', darker(colour, 0.12)) +
  scatter(circle(0, 0, 4.3, colour) + circle(-1.2, -1.4, 1.3, '#FFFFFF', 0.5), [
    [0, 11],
    [-4.5, 6],
    [4.5, 6],
    [-8, -0.5],
    [8, -0.5],
    [0, 1],
    [-5, -6.5],
    [5, -6.5],
  ]) +
  path('M0-6c-3 0-7-1-8-5 3 0 5 0 6 1 0-3 1-5 2-6 1 1 2 3 2 6 1-1 3-1 6-1-1 4-5 5-8 5z', '#4E9F4B');

/**
 * The leaves come last so that they lie over the top edge of the fruit. The seeds have no turn, so
 * `put` falls back to 0 and writes no rotation.
 */
const strawberry =
  path('M0 17C-9 12-16 2-14-6c2-7 9-8 14-4 5-4 12-3 14 4C16 2 9 12 0 17z', '#E5383B') +
  path('M0 17C9 12 16 2 14-6c-1-5-5-7-9-6 6 9 3 20-5 29z', '#C92A34') +
  scatter(ellipse(0, 0, 1, 1.5, '#FFD9A0'), [
    [-8, -2],
    [-2, -3],
    [5, -3],
    [-5, 4],
    [2, 4],
    [9, -1],
    [-1, 10],
    [6, 7],
  ]) +
  path('M0-7c-4 2-9 1-11-3 3-1 6-1 8-1-1-3 0-6 3-7 3 1 4 4 3 7 2 0 5 0 8 1-2 4-7 5-11 3z', '#4E9F4B');

/**
 * The stalks are painted before the fruit, which hides their lower ends: the left one stops at y
 * 4, inside a circle that begins at y 0.5.
 */
const cherry =
  line('M-7 4C-6-6 0-13 8-15M8 6C8-4 8-10 8-15', '#6B8E3A', 2) +
  path('M8-15c-3-4-10-4-14-1 4 4 11 5 14 1z', '#4E9F4B') +
  circle(-7, 8, 7.5, '#B3202F') +
  circle(8, 9, 7.5, '#D12E3B') +
  shine('M-11 7c0-2 1-3 2-4M4 8c0-2 1-3 2-4', 1.8);

/**
 * The shade starts with the same curves as the right side of the body and returns through the
 * inside. Change both paths together, or the shade will no longer follow the edge. Stalk and leaf
 * keep their colours whatever `colour` is.
 */
const apple = (colour: string) =>
  path('M0-8c5-5 15-3 15 6 0 10-7 18-11 18-2 0-2-1-4-1s-2 1-4 1c-4 0-11-8-11-18 0-9 10-11 15-6z', colour) +
  path('M0-8c5-5 15-3 15 6 0 10-7 18-11 18 5-8 5-18-4-24z', darker(colour, 0.14)) +
  line('M0-8c0-3 1-6 3-8', '#7A5230', 2.2) +
  path('M2-11c3-5 9-6 12-4-2 5-8 7-12 4z', '#3F8F4F') +
  shine('M-10 1c0-3 2-6 4-6', 2.8);

/**
 * The bottom is half an ellipse: its arc spans 26, twice the radius of 13, and reaches y 7 + 11 =
 * 18. The shade uses the right quarter of the same arc.
 */
const pear =
  path('M0-14c5 0 6 5 7 9 2 5 6 7 6 12a13 11 0 0 1-26 0c0-5 4-7 6-12 1-4 2-9 7-9z', '#C6D24A') +
  path('M0-14c5 0 6 5 7 9 2 5 6 7 6 12a13 11 0 0 1-13 11c8-8 6-22 0-32z', '#A9B93A') +
  line('M0-13c0-2 1-4 2-5', '#7A5230', 2.2) +
  shine('M-8 8c0-4 2-6 3-8', 2.8);

/**
 * The second path repeats the long outer curve in a darker tone, and the third adds the two brown
 * ends.
 */
const banana =
  path('M-15-9c3 14 14 21 28 15l3-3c-13 1-22-5-26-16z', '#F6CF46') +
  path('M-15-9c3 14 14 21 28 15-14 2-23-4-26-15z', '#E3B12F') +
  path('M-15-9l-1-5 4-1 2 2zM13 6l4 0 1-4-2-1z', '#7A5230');

/**
 * 18 wide, smaller than most drawings here. `ring` turns the three seeds by 0, 120 and 240
 * degrees, so they point away from the middle.
 */
const bananaSlice =
  circle(0, 0, 9, '#F3DC8C') + circle(0, 0, 7.4, '#FFF3C4') + scatter(ellipse(0, 0, 0.8, 1.5, '#B98C4A'), ring(3, 2.4));

const mango =
  path('M-13 6c-4-9 4-20 15-19 10 1 15 10 11 18-4 9-21 14-26 1z', '#F8A92F') +
  path('M3-13c9 1 14 10 10 18-3 6-12 10-18 8 11-4 15-16 8-26z', '#EB6A3A', 0.8) +
  path('M0-12c-1-5-8-7-12-5 1 5 8 8 12 5z', '#4E9F4B') +
  shine('M-10 2c0-5 3-9 7-10', 2.8);

/**
 * The body's top, 6 - 12 = -6, meets the foot of the crown. The crossing lines must end inside the
 * ellipse: at y 16 it is about 5.5 wide on either side, and they stop at x 5 and -5.
 */
const pineapple =
  path('M0-6c-2-4-9-4-11-9 4 0 7 1 9 3-1-3-1-6 2-9 3 3 3 6 2 9 2-2 5-3 9-3-2 5-9 5-11 9z', '#3F8F4F') +
  ellipse(0, 6, 10, 12, '#F5B62E') +
  path('M3-5.400a10 12 0 0 1-3 23.400c6-6 7-16 3-23.400z', '#E2972A') +
  line('M-8 0L5 16M-4-4L9 9M8 0L-5 16M4-4L-9 9', '#C97A1E', 1.2, 0.8);

/**
 * The seeds must fit between the pale core and the edge of the lighter green. They sit 7.2 from
 * the centre and are 1.6 long each way, so they cover 5.6 to 8.8, between the radii 4.4 and 9.5.
 */
const kiwi =
  circle(0, 0, 16, '#8A6A3C') +
  circle(0, 0, 14.4, '#8CC63F') +
  circle(0, 0, 9.5, '#A5D65B') +
  circle(0, 0, 4.4, '#F3F8DC') +
  scatter(ellipse(0, 0, 0.9, 1.6, '#2F3B1D'), ring(12, 7.2));

const cucumber =
  circle(0, 0, 16, '#2F7D3B') +
  circle(0, 0, 13.8, '#D6ECA9') +
  circle(0, 0, 9, '#BFE08B') +
  scatter(ellipse(0, 0, 1.1, 2.2, '#EEF7D3'), ring(7, 5.4));

/**
 * The crescent of shade lies between two arcs with the same ends: the one with radius 9 bulges
 * more than the one with radius 12.
 */
const coconut =
  circle(0, 0, 16, '#7B4F2E') +
  circle(0, 0, 13.8, '#FFFFFF') +
  circle(0, 1, 10, '#E9EDE6') +
  path('M-8-4a9 9 0 0 1 16 0 12 12 0 0 0-16 0z', '#D5DCD2');

/**
 * The flesh is a smaller copy of the skin's outline, so a change of shape has to be made in both
 * paths.
 */
const avocado =
  path('M0-17c6 0 8 6 9 11 2 5 5 7 5 12a14 12 0 0 1-28 0c0-5 3-7 5-12 1-5 3-11 9-11z', '#35662E') +
  path(
    'M0-14.500c4 0 6 5 7 9.500 2 5 4.500 7 4.500 11a11.500 10 0 0 1-23 0c0-4 2.500-6 4.500-11 1-4.500 3-9.500 7-9.500z',
    '#C9DD7B',
  ) +
  circle(0, 6, 6, '#8A5A33') +
  circle(-2, 4, 1.8, '#FFFFFF', 0.4);

/**
 * Three half discs share the flat edge at y -5. Each arc spans exactly twice its radius, such as
 * 34 for 17; keep that relation when resizing, as SVG enlarges a radius that is too small for its
 * span.
 */
const watermelon =
  path('M-17-5a17 17 0 0 0 34 0z', '#2F8F4B') +
  path('M-14.500-5a14.500 14.500 0 0 0 29 0z', '#DDF0C8') +
  path('M-12.800-5a12.800 12.800 0 0 0 25.600 0z', '#EF4A55') +
  scatter(ellipse(0, 0, 1, 1.7, '#40202A'), [
    [-7, -1, 10],
    [0, 2],
    [7, -1, -10],
    [-3, -2],
    [4, -2],
  ]);

const melon =
  path('M-16-8C-14 12 14 12 16-8c-8 9-24 9-32 0z', '#8DBB5A') +
  path('M-14.500-8C-12 8 12 8 14.500-8c-8 7-21 7-29 0z', '#DDEB9E') +
  shine('M-9-3c3 4 6 5 9 5', 1.8);

/**
 * Two rings of seeds fill the pulp. The outer ones reach 6.6 + 2.4 = 9 from the centre, which
 * keeps them within its radius of 10.8.
 */
const passionFruit =
  circle(0, 0, 16, '#6B2D5C') +
  circle(0, 0, 13, '#F4E3E8') +
  circle(0, 0, 10.8, '#F5B62E') +
  scatter(ellipse(0, 0, 1.6, 2.4, '#3B2417'), [...ring(7, 6.6), ...ring(3, 2.4)]);

/**
 * Shade and creases are derived from `colour`, so one shape serves both ginger and turmeric.
 */
const root = (colour: string) =>
  path(
    'M-15 6c-2-6 4-9 8-8 0-6 4-11 9-9 4 1 3 6 1 9 4-3 11-3 12 2 1 4-3 6-8 5 1 4-2 9-7 8-3 0-4-3-4-5-3 3-9 3-11-2z',
    colour,
  ) +
  path('M-6 8c4 3 9 2 13-3 1 4-2 9-7 8-3 0-5-3-6-5z', darker(colour, 0.14)) +
  line('M-9 3l3 3M0-5l4 1', darker(colour, 0.3), 1.4, 0.6);

const almond =
  path('M0-13C9-5 10 6 0 13-10 6-9-5 0-13z', '#B97A45') +
  line('M-3-5c-2 5-1 9 1 12M3-5c2 5 1 9-1 12M0-8V9', '#8E5A2E', 1.1, 0.7);

const peanut =
  path('M-3-15c7-3 12 3 10 9-1 4-1 5 1 9 3 8-4 14-10 12-7-2-8-9-6-14 1-3 0-4-1-7-2-5 1-8 6-9z', '#D9A55B') +
  line('M-1-10c3 1 4 3 3 6M-1 4c4 1 5 4 3 8M-5-6c2 1 3 2 3 4M-5 5c2 1 3 3 2 6', '#B17E3A', 1.3, 0.8);

/**
 * The husk leaves are painted last, because they have to cover the lower part of the cob and its
 * grid of kernels.
 */
const corn =
  path('M0-17c7 3 9 14 7 23-1 5-4 9-7 10-3-1-6-5-7-10-2-9 0-20 7-23z', '#F8CB45') +
  line('M-3-12c-2 8-2 16 0 24M3-12c2 8 2 16 0 24M-6-6h12M-7 0h14M-7 6h14', '#DFA52B', 1.1) +
  path('M0 17C-10 15-13 5-10-4c4 4 8 11 10 21zM0 17c10-2 13-12 10-21-4 4-8 11-10 21z', '#5FA04A');

/**
 * `colour` changes only the pod; the stalk stays green, also on the green one.
 */
const chile = (colour: string) =>
  path('M-12-9c6-3 11 1 14 7 3 7 7 11 13 12-9 5-19 1-23-7-2-4-3-8-4-12z', colour) +
  path('M-12-9c-4-1-4-4-5-6 4 0 7 1 8 3 2 0 4 2 3 4-2 0-4 0-6-1z', '#3F8F4F') +
  shine('M-6-4c3 5 6 9 11 12', 1.8);

/**
 * The outer edge of the shade runs along the fruit's own circle, centred at 0, 1: the point 4,
 * -12.4 is about 14 from there, the same as the radius.
 */
const tomato =
  circle(0, 1, 14, '#E2472F') +
  path('M4-12.400A14 14 0 0 1 2 15c7-8 8-19 2-27.400z', '#C7351F') +
  path('M0-8c-4 3-8 2-10 0 3-2 5-2 7-3-1-2 0-4 1-6 2 1 4 3 4 6 3 0 5 1 7 3-3 2-6 2-9 0z', '#4E9F4B') +
  shine('M-10 0c0-3 1-5 3-6', 2.6);

/**
 * The values are finished strings, built once on loading, and can be placed any number of times.
 * Spinach is a single leaf, enlarged and turned, whereas the other leafy entries are sprigs of
 * three.
 */
export const produce = {
  orange: slice('#F39A2B', '#F7B144'),
  lemon: slice('#F2C230', '#F8DC5E'),
  lime: slice('#5FA63A', '#A6D260'),
  grapefruit: slice('#F08A4B', '#F2786B'),
  strawberry,
  raspberry: cluster('#E0476B'),
  blackberry: cluster('#4A2C58'),
  blueberry: scatter(berry('#4E63B6'), [
    [-7, 4],
    [8, 5],
    [0, -6],
  ]),
  cherry,
  peach: stone('#F9B26A', '#EE7A5A'),
  plum: stone('#8E4585', '#6A2F6B'),
  apple: apple('#D9413A'),
  greenApple: apple('#9CC84B'),
  pear,
  banana,
  bananaSlice,
  mango,
  pineapple,
  kiwi,
  cucumber,
  coconut,
  avocado,
  watermelon,
  melon,
  passionFruit,
  mint: sprig('#3FA66B'),
  basil: sprig('#4E9F4B'),
  spinach: put(leaf('#2F7D4F'), 0, 0, 1.1, 25),
  kale: sprig('#2E6B4A'),
  tea: sprig('#7FA650'),
  ginger: root('#D9B27C'),
  turmeric: root('#E08A2E'),
  almond,
  peanut,
  corn,
  redChile: chile('#D9372C'),
  greenChile: chile('#5E9F3A'),
  tomato,
};
