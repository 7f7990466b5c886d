import type { Drawing, Shape } from '@/icons/drawing';
import { area } from './strokes';

/** Edges of torn paper and other strips, as wide as their parent. */

const white = '#FFFFFF';

/** A number between 0 and 1 that looks random, but is always the same for an index. */
const chance = (index: number) => {
  const mixed = Math.imul(index + 1, 0x9e3779b1);
  return (Math.imul(mixed ^ (mixed >>> 15), 0x85ebca77) >>> 8) / 2 ** 24;
};

/** A band with a torn lower edge between `from` and `to`. */
const torn = (length: number, from: number, to: number, seed: number) => {
  const steps = Math.round(length / 3.4);
  const points = Array.from({ length: steps + 1 }, (_, index) => {
    const x = length * (1 - (index + (index % steps ? chance(index + seed) - 0.5 : 0)) / steps);
    const slow = (Math.sin(index / 4 + seed) + 1) / 2;
    return `L${x.toFixed(1)} ${(from + (to - from) * (slow * 0.35 + chance(index * 3 + seed) * 0.65)).toFixed(1)}`;
  });
  return `M0 0L${length} 0${points.join('')}z`;
};

/** The torn edge of paper. Without `colour`, it has the icon's. */
export const tear = (length: number, height: number, colour?: string): Shape[] => [
  area(torn(length, height * 0.66, height, 5), colour, 0.5),
  area(torn(length, height * 0.4, height * 0.8, 40), colour),
];

export const strip = (box: string, size: Drawing['size'], shapes: readonly Shape[]): Drawing => ({
  box,
  size,
  stretch: true,
  shapes,
});
export const LightGrayTopTexture = strip('0 0 375 8', ['100%', 8], tear(375, 8));
/** Above the text of a card. */
export const GrayHorizontalTexture = strip('0 0 375 12', ['100%', 12], tear(375, 12, white));

const transposed = (shape: Shape): Shape => ({ ...shape, transform: [0, 1, 1, 0, 0, 0] });
/** At the left of a card's picture. */
export const GrayVerticalTexture = strip('0 0 8 100', [8, '100%'], tear(100, 7, white).map(transposed));

/** Round teeth above a straight edge, 500 long and 6 high. */
const teeth = () => {
  const notches = Array.from({ length: 23 }, (_, index) => 11.3 + index * 21.37 + Math.floor(index / 3) * 1.3);
  const crests = notches.map((x, index) => {
    const notch = `L${x.toFixed(1)} ${index % 3 ? 4.3 : 4.7}`;
    const next = notches[index + 1];
    if (!next) return `${notch}L500 .5`;
    const middle = (x + next) / 2;
    return `${notch}L${(middle - 1.2).toFixed(1)} .3Q${middle.toFixed(1)} 0 ${(middle + 1.2).toFixed(1)} .3`;
  });
  return `M0 6L0 .5${crests.join('')}L500 6z`;
};

/** Around the suggestions in the cart. */
export const CartWavePatternTop = strip('0 0 500 6', ['100%', 6], [area(teeth(), '#F5C65D')]);
export const CartWavePatternBottom = strip(
  '0 0 500 6',
  ['100%', 6],
  [{ ...area(teeth(), '#F5C65D'), transform: [-1, 0, 0, -1, 500, 6] }],
);
/** At the bottom of a banner. White by default. */
export const ConfirmationRectangleTexture: Drawing = {
  ...strip('0 0 375 6', ['100%', 6], [{ ...area(teeth()), transform: [0.75, 0, 0, 1, 0, 0] }]),
  defaultFill: white,
};
