/*
 * Composes two large drawings, one of smoothies and one of tacos, from shared shapes on a coloured
 * stage. Both use the same `viewBox`, which runs from -200 to 380 in height, and place their
 * shapes at 92 or lower down, so the space above stays free.
 */
import { chilli, cup, fruit, leaf, slice, star, taco, tomato } from '@/art/pantry';
import { grillStage, smoothieStage } from '@/art/stages';
import { area, put, shadow } from '@/art/strokes';
import { moved } from '@/icons/shapes';

/** The brand's best dish, large. The upper half is free for the brand's name. */

const viewBox = '0 -200 360 580';

/**
 * Each cup directly follows its own shadow in the list. `put` gives several parts and is spread,
 * while `shadow` gives one.
 */
export const smoothies = () =>
  smoothieStage(viewBox, { sky: '#CFE9DB', disc: '#FBCB6B' }, [
    ...put(leaf, 52, 92, 1.1, -34),
    ...put(slice, 312, 112, 1.1, -24),
    ...put(fruit, 40, 168, 0.72, -12),
    ...put(leaf, 328, 196, 0.9, 40),
    shadow(90, 338, 46),
    ...put(cup('#EF9DBB', '#D65C8C'), 90, 252, 1.66, -4),
    shadow(274, 336, 46),
    ...put(cup('#A6D489', '#6DB36A'), 272, 250, 1.66, 4),
    shadow(182, 356, 62),
    ...put(cup('#F9B04A', '#F5873B', '#10725B'), 182, 236, 2.3),
    ...put(slice, 132, 158, 1.35, 62),
    ...put(fruit, 316, 340, 0.9, 8),
  ]);

/**
 * The outlines of the three stars are joined into one string, so a single `area` fills them with
 * one colour.
 */
export const tacos = () =>
  grillStage(viewBox, { sky: '#F5C65D', disc: '#D54107' }, [
    area(
      moved(star(17), 46, 128, 1, -14) + moved(star(12), 318, 104, 1, 12) + moved(star(9), 336, 178, 1, -8),
      '#20CBD4',
    ),
    ...put(chilli, 42, 262, 1.2, -24),
    ...put(chilli, 330, 262, 1.2, 30),
    shadow(184, 342, 132),
    ...put(taco, 184, 240, 2.5),
    ...put(tomato, 52, 328, 1.2, -10),
    ...put(tomato, 322, 334, 0.94, 14),
  ]);
