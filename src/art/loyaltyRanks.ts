/*
 * Assembles a medal for each rank from ribbons, a scalloped disc, a taco and one to three stars.
 * `medal` draws it around 0, 0, painting the ribbons first so that the disc hides their upper
 * ends, and `rank` puts the result into a box 184 high. The highest rank also gets a crown.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { ellipse, moved } from '@/icons/shapes';
import { star, taco } from './pantry';
import { area, darker, lighter, put, scatter, shade, shine } from './strokes';

/** The grill brand's medals, one for each rank. */

const teal = '#20CBD4';
const red = '#D54107';
/**
 * Also decides the colour of the stars: `medal` compares its colour with this one and uses red
 * stars on gold.
 */
const gold = '#F5C65D';

/**
 * Angle 0 points up and angles grow clockwise, because y runs downwards.
 */
const point = (radius: number, angle: number) =>
  `${(Math.sin(angle) * radius).toFixed(1)} ${(-Math.cos(angle) * radius).toFixed(1)}`;

/** The outline of a rosette around 0, 0. */
const rosette = (radius: number, leaves: number) => {
  const leaf = (Math.PI * 2) / leaves;
  // Half the distance between neighbouring points, plus 5 percent, so each arc is a little flatter
  // than a half circle. For radius 65 and 20 leaves: 65 × sin 9° × 1.05 = 10.7.
  const round = (Math.sin(leaf / 2) * radius * 1.05).toFixed(1);
  // Each arc ends at the next point, and the last one, after a full turn, at the start.
  const arcs = Array.from(
    { length: leaves },
    (_, index) => `A${round} ${round} 0 0 1 ${point(radius, (index + 1) * leaf)}`,
  );
  return `M${point(radius, 0)}${arcs.join('')}z`;
};

const tail = (colour: string, turn: number) =>
  put([area('M-17 40h34v62l-17-11l-17 11z', colour), shade('M-17 40h34v18h-34z')], 0, 0, 1, turn);

/** A rosette with a taco and this many stars, 140 wide, around 0, 0. */
const medal = (colour: string, ribbon: string, stars: number): Shape[] => [
  ...tail(ribbon, 24),
  ...tail(ribbon, -24),
  area(moved(rosette(65, 20), 0, 4), darker(colour, 0.3)),
  area(rosette(65, 20), colour),
  area(ellipse(0, 0, 54), darker(colour)),
  area(ellipse(0, 2, 52), lighter(colour, 0.78)),
  ...put(taco, 1, 17, 0.84),
  area(
    Array.from({ length: stars }, (_, index) => {
      // Spreads the stars evenly about the middle: one stands at 0, two at ±0.28, three at -0.56,
      // 0 and 0.56.
      const angle = (index - (stars - 1) / 2) * 0.56;
      // Stars lie on a circle of radius 39 around 0, 5 and stay upright. The middle one of three
      // is at 0, -34, the outer ones at ±20.7, -28.
      return moved(star(10), Math.sin(angle) * 39, 5 - Math.cos(angle) * 39);
    }).join(''),
    colour === gold ? red : '#F2AE45',
  ),
  shine('M-59-6A59 59 0 0 1-36-47', 5),
];

/** 52 wide, standing on 0, 0. */
const crown: readonly Shape[] = [
  area('M-20 0L-26-21L-12-11L0-28L12-11L26-21L20 0C8 4-8 4-20 0z', red),
  area(scatter(ellipse(0, 0, 3.5), [-26, -22], [0, -28], [26, -22]), red),
  shade('M6 2.8C10 2 16 1.5 20 0L26-21L12-11z'),
  area(scatter(ellipse(0, 0, 2.6), [-12, -4], [0, -3], [12, -4]), gold),
];

const rank = (width: number, ...shapes: Shape[]): Drawing => ({ box: `0 0 ${width} 184`, size: [width, 184], shapes });

export const LoyaltyLevel1 = rank(167, ...put(medal(teal, red, 1), 83.5, 75));
export const LoyaltyLevel2 = rank(167, ...put(medal(red, teal, 2), 83.5, 75));
/**
 * The medal is smaller and lower here to make room for the crown, whose top ball reaches up to 33
 * - 28 - 3.5 = 1.5.
 */
export const LoyaltyLevel3 = rank(176, ...put(medal(gold, red, 3), 88, 90, 0.9), ...put(crown, 88, 33));
