import type { Drawing, Shape } from '@/icons/drawing';
import { ellipse, moved } from '@/icons/shapes';
import { chilli, fruit, leaf, star, taco, tomato } from './pantry';
import { area, line, put, scatter, shade, shine } from './strokes';

/** A picture for the top or the bottom of the splash, as wide as the screen. The sides can be cut off. */
const edge = (...shapes: readonly Shape[]): Drawing => ({ box: '0 0 375 160', cover: true, shapes });

const segments = [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => [0, 0, turn] as const);

/** A slice of orange, 80 wide. */
const wheel: readonly Shape[] = [
  area(ellipse(0, 0, 40), '#F5873B'),
  area(ellipse(0, 0, 34), '#FFE3B0'),
  area(
    scatter(
      'M-9.500-27a29 29 0 0 1 19 0a2 2 0 0 1 1 2.700L1.800-5a2 2 0 0 1-3.600 0L-10.500-24.300a2 2 0 0 1 1-2.700z',
      ...segments,
    ),
    '#F9B04A',
  ),
  shine('M-36.500-6a37 37 0 0 1 13-23', 3.5, 0.6),
];

/** A blueberry, 26 wide. */
const berry: readonly Shape[] = [
  area(ellipse(0, 0, 13), '#5A6FB5'),
  shade('M5-12A13 13 0 0 1 0 13C9 7 11-4 5-12z'),
  area(star(5.5), '#33427D'),
  shine('M-9 1c0-4 2-6 4-7', 2.4),
];

/** These are functions, so that only the brand's own pictures are made when the app starts. */
export const smoothieTop = () =>
  edge(
    ...put(leaf, 66, 74, 1.5, 160),
    ...put(wheel, 30, 26, 1.3, 12),
    ...put(fruit, 128, 20, 1.5, 20),
    ...put(berry, 100, 66, 1, 10),
    ...put(leaf, 186, 26, 1.3, -150),
    ...put(berry, 216, 12, 1.2, 40),
    ...put(wheel, 262, 6, 1, 30),
    ...put(leaf, 300, 62, 1.2, 130),
    ...put(fruit, 344, 48, 1.9, -30),
    ...put(berry, 318, 100, 0.9),
  );

export const smoothieFoot = () =>
  edge(
    ...put(leaf, 92, 112, 1.4, 30),
    ...put(fruit, 44, 118, 2.1, -12),
    ...put(berry, 112, 146, 1.2, 10),
    ...put(wheel, 166, 162, 1, 20),
    ...put(leaf, 214, 138, 1.2, -30),
    ...put(berry, 236, 152, 1, 40),
    ...put(leaf, 286, 86, 1.3, -20),
    ...put(wheel, 324, 134, 1.4, 8),
    ...put(fruit, 262, 142, 1.2, 14),
  );

/** A paper flag with cut-out holes, 54 wide. */
const flag = (colour: string) =>
  area(
    'M-27 0h54v44a9 9 0 0 1-18 0a9 9 0 0 1-18 0a9 9 0 0 1-18 0z' +
      moved(star(11), 0, 21) +
      scatter(ellipse(0, 0, 2.6), [-18, 10], [18, 10], [-18, 32], [18, 32], [0, 43]),
    colour,
  );

const [red, teal, gold, olive, ink] = ['#D54107', '#20CBD4', '#F5C65D', '#9CA023', '#242021'] as const;

const SAG = 28;

/** Four flags on a string that begins at `left`. */
export const bunting = (left: number, colours: readonly string[]): Shape[] => [
  ...colours.flatMap((colour, index) => {
    const fromMiddle = (index - 1.5) * 53;
    const turn = (Math.atan((-2 * SAG * fromMiddle) / 116 ** 2) * 180) / Math.PI;
    return put([flag(colour)], left + 116 + fromMiddle, 40 + SAG * (1 - (fromMiddle / 116) ** 2), 0.88, turn);
  }),
  line(`M${left} 40q116 ${2 * SAG} 232 0`, 2.5, ink),
  area(ellipse(left, 40, 5), ink),
];

export const grillTop = () =>
  edge(...bunting(-44.5, [gold, teal, red, olive]), ...bunting(187.5, [teal, gold, red, olive]));

export const grillFoot = () =>
  edge(
    ...put(chilli, 136, 96, 1.7, -24),
    ...put(chilli, 232, 100, 1.7, 28),
    ...put(taco, 60, 120, 1.5, -8),
    ...put(taco, 312, 122, 1.5, 10),
    ...put(tomato, 158, 142, 1.3, -10),
    ...put(tomato, 206, 146, 1.1, 12),
  );
