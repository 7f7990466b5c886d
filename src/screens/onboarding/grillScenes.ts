/*
 * Composes the four onboarding drawings that QELMessageOverlay shows for the doviks brand. Shared
 * art is placed on a stage with its own sky and disc colours, by position, scale and sometimes a
 * turn. The lists run from back to front, so the order of the entries decides what covers what.
 * Everything is built once, when the module loads.
 */
import { BurittoIcon } from '@/art/brand';
import { NotificationBellPepper } from '@/art/onboarding';
import { bag, chilli, phone, pin, star, taco, tomato } from '@/art/pantry';
import { bunting } from '@/art/splash';
import { grillStage } from '@/art/stages';
import { area, line, put, scatter, shade, shadow, shine } from '@/art/strokes';
import type { Shape } from '@/icons/drawing';
import { box, ellipse, moved } from '@/icons/shapes';

/**
 * The visible area runs from 0 to 360 across and from 30 to 370 down, so y = 30 is its top edge.
 */
const viewBox = '0 30 360 340';
const [red, teal, gold, olive, ink] = ['#D54107', '#20CBD4', '#F5C65D', '#9CA023', '#242021'] as const;

/**
 * The four strings of bunting start 232 apart. Those at -284 and 412 start outside the 360 wide
 * area, so they can matter only beyond its edges or where they reach into it.
 */
const welcome = grillStage(viewBox, { sky: teal, disc: gold }, [
  ...[-284, -52, 180, 412].flatMap((left) => bunting(left, [red, gold, olive, gold])),
  shadow(184, 344, 130),
  ...put(BurittoIcon.shapes, 196, 186, 1.6),
  ...put(taco, 138, 262, 2),
  ...put(tomato, 300, 330, 1.2, 14),
]);

/** A corner of a tortilla, pointing up, 60 wide. */
const chip: readonly Shape[] = [
  area('M-4-34a5 5 0 0 1 8 0L31 22a6 6 0 0 1-5 9C8 36-8 36-26 31a6 6 0 0 1-5-9z', '#F2AE45'),
  shade('M4-34L31 22a6 6 0 0 1-5 9C20 33 14 34 8 34.500 14 12 12-12 2-35z'),
  area(scatter(ellipse(0, 0, 2), [-8, 4], [2, -10], [-14, 20], [6, 18]), '#B97A22'),
];

/** A bowl with melted cheese, centred at 0, 0, 170 wide. */
const queso: readonly Shape[] = [
  area('M-85-20h170c0 50-24 84-54 92h-62c-30-8-54-42-54-92z', ink),
  shade('M30-20h55c0 50-24 84-54 92h-20C30 56 40 20 30-20z'),
  area(ellipse(0, -20, 85, 19), '#FFD968'),
  area(
    'M-85-20c0 16 8 15 10 30s14 14 15 0 10-8 12 6 3 32 12 32 10-14 11-28 12-12 13 0 10 12 12-2 10-8 12 4 14 14 16-2 10-18 15-18c20-4 42-6 42-22z',
    '#FFD968',
  ),
  area(ellipse(0, -21, 72, 13), '#FAC23C'),
  area(scatter(ellipse(0, 0, 4.5, 3), [-34, -24], [10, -18], [42, -25]), red),
  area(scatter(ellipse(0, 0, 4.5, 2.6), [-12, -27], [28, -27], [-50, -18], [-6, -14]), '#4E9F4B'),
  shine('M-66 18c4 18 12 30 22 38', 6, 0.3),
];

/**
 * Two chips come before the bowl and so stick out from behind it; the third chip and the chilli
 * lie in front. At scale 1.15 the 170 wide bowl covers about 82 to 278 across.
 */
const rewards = grillStage(viewBox, { sky: gold, disc: red }, [
  area(moved(star(17), 48, 150, 1, -14) + moved(star(12), 322, 130, 1, 12) + moved(star(10), 300, 78, 1, -8), teal),
  ...put(chip, 128, 190, 1.5, -24),
  ...put(chip, 226, 182, 1.6, 20),
  shadow(180, 348, 92),
  ...put(queso, 180, 262, 1.15),
  ...put(chip, 300, 324, 1.1, 70),
  ...put(chilli, 56, 318, 1.2, 60),
]);

/**
 * The phone and what is on its screen are grouped first and then placed together, so they tilt as
 * one. Scales multiply: the taco ends up at 0.56 × 1.95, about 1.09.
 */
const ordering = grillStage(viewBox, { sky: red, disc: gold }, [
  shadow(180, 348, 80),
  ...put(
    [
      ...phone('#FFF3D6'),
      ...put(taco, -2, -12, 0.56),
      area(box(-22, 28, 44, 11, 5.5), teal),
      line('M-20 18h24M14 18h6', 4, ink, 0.7),
      area(box(-26, -50, 52, 6, 3), ink, 0.2),
    ],
    158,
    214,
    1.95,
    -6,
  ),
  ...put([...bag('#E9C48F'), ...put(chilli, -4, 6, 0.8, -10)], 266, 290, 1.35, 4),
  ...put(pin(teal), 300, 150, 1.5, 6),
]);

const messages = grillStage(viewBox, { sky: olive, disc: '#FFF3D6' }, put(NotificationBellPepper.shapes, 47, 98, 1.45));

export const grillScenes = { welcome, rewards, ordering, messages };
