/*
 * Draws two word logos in different ways. The first takes its letters from `outline` and stacks
 * them: three bright copies from the largest shift to the smallest, then the flame, then the dark
 * letters, which therefore cover part of the flame. The second draws its letters as thick lines
 * and puts a slice of fruit in the gap left for the o.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { ellipse } from '@/icons/shapes';
import { area, line, put, scatter } from './strokes';

/** The logos. */

const word = outline('DOVIK');
/**
 * Fits the word to a width of 71.5, while `letters` scales the height by a fixed 0.25. At the
 * largest shift, 1.5, the word ends at 71.5 + 1.5 = 73, the full width of the box.
 */
const wide = 71.5 / word.width;

/** The letters, stretched upwards and moved by `shift`. */
const letters = (shift: number, colour: string): Shape => ({
  ...area(word.d, colour),
  transform: [wide, 0, 0, 0.25, shift, 21.2 + shift],
});

/** With a flame in the V. */
export const DoviksLogo: Drawing = {
  box: '0 0 73 48',
  size: [73, 48],
  shapes: [
    letters(1.5, '#20CBD4'),
    letters(1, '#20CBD4'),
    letters(0.5, '#20CBD4'),
    ...put(
      [
        area(
          'M1.8 0C2.2 5 7.8 7.5 7.8 14.5C7.8 20 4 25 0 30C-4 25-7.8 20.5-7.8 15C-7.8 11-5.2 9.5-5 5.5C-3.2 6.8-2.4 8.5-2.2 10.5C0 8 2 4.5 1.8 0z',
          '#D54107',
        ),
        area(
          'M.6 10.5C1 14 3.8 15 3.8 18.5C3.8 21 1.6 24 0 30C-1.6 24-3.8 21-3.8 18.6C-3.8 15.5-.4 14.5.6 10.5z',
          '#FFC9A8',
        ),
      ],
      38.9,
      1.6,
      1.28,
    ),
    letters(0, '#242021'),
  ],
};

/**
 * The last stroke ends at 100.6, and half its thickness of 4.5 brings it to 102.85, just within
 * the box of 103.
 */
const green = '#117058';
/**
 * Fills the rim of the slice and the dot at 85.4, 7 as one shape. The six segments are one wedge
 * turned in steps of 60 degrees around 0, 0, so they are moved to the rim's centre, 25.6, 20.2,
 * only afterwards.
 */
const orange = '#F5804B';

/** With a slice of orange as the o. */
export const PomelinLogo: Drawing = {
  box: '0 0 103 36',
  size: [101, 36],
  shapes: [
    line(
      'M2.6 14.4V33.4M2.6 20.2a5.8 5.8 0 1 0 11.6 0a5.8 5.8 0 1 0-11.6 0M38 26V18.5a4.1 4.1 0 0 1 8.2 0V26M46.2 18.5a4.1 4.1 0 0 1 8.2 0V26M72.4 20.2a5.8 5.8 0 1 0-4.3 5.6M78.8 5V26M85.4 14.4V26M92 26V19a4.3 4.3 0 0 1 8.6 0V26',
      4.5,
      green,
    ),
    line('M62 20.9h10.5', 3, green),
    area(ellipse(25.6, 20.2, 8.3) + ellipse(85.4, 7, 2.7), orange),
    area(ellipse(25.6, 20.2, 6.4), '#FFF3D0'),
    ...put(
      [
        area(
          scatter(
            'M-2.1-5.9a6.3 6.3 0 0 1 4.2 0L0-1.2z',
            ...[0, 60, 120, 180, 240, 300].map((turn) => [0, 0, turn] as const),
          ),
          '#FAC53C',
        ),
      ],
      25.6,
      20.2,
    ),
    ...put(
      [
        area('M0 0C-1.5-6 3-9 10-8.5C10-2.5 6 1 0 0z', '#74C04C'),
        area('M0 0C3-4.5 6-7 10-8.5C10-2.5 6 1 0 0z', '#B1D461'),
      ],
      26,
      11.5,
    ),
  ],
};
