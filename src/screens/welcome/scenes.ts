import { chilli, cup, fruit, leaf, slice, star, taco, tomato } from '@/art/pantry';
import { area, put, shadow } from '@/art/strokes';
import type { Drawing } from '@/icons/drawing';
import { ellipse, moved, polygon } from '@/icons/shapes';

/*
 * What a newcomer sees first: the brand's best dish, large, on a table that is the page below. The upper half is left to
 * the brand's name. Grounds reach far beyond the box, so that a phone of any shape is filled.
 */

const box = '0 -200 360 580';

export const smoothies: Drawing = {
  box,
  size: ['100%', '100%'],
  shapes: [
    area('M-900-900h2160v2160h-2160z', '#CFE9DB'),
    area(ellipse(180, 208, 168), '#FFFFFF', 0.32),
    area(ellipse(180, 208, 132), '#FBCB6B'),
    area(
      'M-900 346C-500 346-200 330 0 344 90 351 130 362 190 362 260 362 300 338 380 338 600 338 900 346 1260 346v900h-2160z',
      '#FAF9F5',
    ),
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
  ],
};

const rays = Array.from({ length: 16 }, (_, index) => {
  const angle = (index * Math.PI) / 8;
  const at = (turn: number) => [180 + Math.cos(turn) * 1500, 236 + Math.sin(turn) * 1500] as const;
  return polygon([180, 236], at(angle - 0.1), at(angle + 0.1));
}).join('');

export const tacos: Drawing = {
  box,
  size: ['100%', '100%'],
  shapes: [
    area('M-900-900h2160v2160h-2160z', '#F5C65D'),
    area(rays, '#F9D888'),
    area(ellipse(180, 236, 132), '#D54107'),
    area(
      'M-900 336L-20 336L20 341L66 333L112 338L160 332L206 338L252 333L300 341L344 333L390 337L1260 337v900h-2160z',
      '#F4F1EC',
    ),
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
  ],
};
