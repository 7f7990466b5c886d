/*
 * Draws small decorations from shapes painted in order. `spark` computes the path for the
 * sparkles, while the others are fixed paths. The present leaves its main parts without a colour,
 * so other modules can reuse it in their own. The coupon is built around 0, 0, so that it can be
 * tilted by 9 degrees about its middle before it is moved into its box.
 */
import type { Drawing } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { dollar } from './marksMoney';
import { area, line, put, scatter, shade, shadow } from './strokes';

/** The grill brand's decorations for points and rewards. */

const teal = '#20CBD4';
/**
 * The sparkles in this colour touch the edges of their box: the one 20 wide is centred at 271 and
 * ends at 281, and the one 32 high is centred at 144 and ends at 160.
 */
const gold = '#F5C65D';
/**
 * The decimal dot has this colour and is painted over two teal discs that lie further to the lower
 * right, so only a rim of them shows.
 */
const ink = '#242021';
/**
 * At 0.6 over the lid of the present, it gives a paler tint of whatever colour the icon has.
 */
const white = '#FFFFFF';

/** A star with four points around 0, 0. */
const spark = (width: number, height: number) => {
  // Half the size, since the star reaches equally far to each side of 0, 0.
  const [x, y] = [width / 2, height / 2];
  // Four curves from tip to tip. The factors 0.12 and 0.3 pull the control points towards the
  // centre, which makes the sides hollow. For 20 by 27, the first curve leads from 0, -13.5 by way
  // of 1.2, -4.05 and 3, -1.62 to 10, 0.
  return `M0 ${-y}C${x * 0.12} ${-y * 0.3} ${x * 0.3} ${-y * 0.12} ${x} 0C${x * 0.3} ${y * 0.12} ${x * 0.12} ${y * 0.3} 0 ${y}C${-x * 0.12} ${y * 0.3} ${-x * 0.3} ${y * 0.12} ${-x} 0C${-x * 0.3} ${-y * 0.12} ${-x * 0.12} ${-y * 0.3} 0 ${-y}z`;
};

/** Sparkles on both sides of the golden medal. */
export const DiamondBG: Drawing = {
  box: '0 0 281 160',
  size: [281, 160],
  shapes: [
    ...put([area(spark(20, 27), gold)], 271, 13.5),
    ...put([area(spark(15, 19), gold)], 7.5, 110.5),
    ...put([area(spark(23, 32), gold)], 18.5, 144),
  ],
};

/** Rays at the end of a text. */
export const RightCrownIcon: Drawing = {
  box: '0 0 22 22',
  size: [22, 22],
  defaultFill: teal,
  shapes: [line('M2 8.5V2M6.5 11L11 3.5M10.5 15L19 9M12 20.2L20.5 19', 2.6)],
};

/** A present. The box has the icon's colour. */
export const GiftBox: Drawing = {
  box: '0 0 24 24',
  size: [24, 24],
  shapes: [
    line('M12 6.5C9.5 1.5 5 1 5 4C5 6 9 6.5 12 6.5C15 6.5 19 6 19 4C19 1 14.5 1.5 12 6.5', 2),
    area('M3 12h18v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z'),
    shade('M15.5 12h5.5v9a2 2 0 0 1-2 2h-5.5C15 20 16 16 15.5 12z'),
    area(box(10.5, 12, 3, 11), white, 0.85),
    area(box(1.5, 6.5, 21, 6, 1.5)),
    area(box(1.5, 6.5, 21, 6, 1.5), white, 0.6),
    area(scatter(ellipse(0, 0, 0.9), [4.5, 9.5], [7.5, 9.5], [10.5, 9.5], [13.5, 9.5], [16.5, 9.5], [19.5, 9.5]), teal),
  ],
};

/** The point between the large digits. */
export const DecimalDot: Drawing = {
  box: '0 0 35 90',
  size: [35, 90],
  shapes: [
    area(scatter(ellipse(0, 0, 11.5), [21.5, 77.5]), teal),
    area(scatter(ellipse(0, 0, 11.5), [19.5, 75.5]), teal),
    area(ellipse(17, 73.5, 11.8), ink),
    line('M11 74a6 6 0 0 1 5-6', 2.6, teal),
  ],
};

/** A coupon, in the smoothie brand's colours. */
export const OfferTicket: Drawing = {
  box: '0 0 120 84',
  size: [120, 84],
  shapes: [
    shadow(60, 78, 40),
    ...put(
      [
        area('M-50-28H50V-9A9 9 0 0 0 50 9V28H-50V9A9 9 0 0 0-50-9z', '#F5592C'),
        shade('M24-28H50V-9A9 9 0 0 0 50 9V28H24z'),
        line('M24-23V23', 2, white, 0.8),
        area(ellipse(-12, 0, 17), gold),
        ...put([line(dollar, 2, '#B53706')], -12, 0, 1.7),
        area(ellipse(37, 0, 5), white),
      ],
      60,
      40,
      1,
      -9,
    ),
  ],
};
