/*
 * Composes the onboarding drawings that QELMessageOverlay shows for brands other than doviks,
 * under the same four names as the grill set. Each scene starts with the same falling leaves and
 * fruit, then adds its own objects from back to front. The sun and the present are drawn here
 * around 0, 0, so that placing them sets their centre; the rest comes from shared art.
 */
import { PomelinLogo } from '@/art/brandLogos';
import { BigBell } from '@/art/onboarding';
import { bag, cup, fruit, heart, leaf, pin, slice, star } from '@/art/pantry';
import { smoothieStage } from '@/art/stages';
import { area, line, put, scatter, shade, shadow, shine } from '@/art/strokes';
import type { Shape } from '@/icons/drawing';
import { box, ellipse, moved } from '@/icons/shapes';

const viewBox = '0 30 360 340';
const green = '#10725B';
const yellow = '#FAC53C';

/** Extends above the drawing, where tall phones have room. */
const falling: readonly Shape[] = [
  ...put(leaf, 62, -2, 1.2, -40),
  ...put(slice, 296, -14, 1.1, -24),
  ...put(fruit, 168, -58, 0.9, 14),
  ...put(leaf, 300, -104, 1.1, 48),
  ...put(slice, 52, -96, 0.9, 28),
  ...put(leaf, 186, -156, 0.9, -12),
];

/**
 * Seven turns, 25 degrees apart, fan one ray over the upper half of the sun. The ray starts 114
 * above the centre, clear of the disc with its radius of 94.
 */
const beams = [-75, -50, -25, 0, 25, 50, 75].map((turn) => [0, 0, turn] as const);

/** A smiling slice of orange, centred at 0, 0. */
const sun: readonly Shape[] = [
  line(scatter('M0-114v-22', ...beams), 11, '#F5873B'),
  area(ellipse(0, 0, 94), '#F5873B'),
  area(ellipse(0, 0, 81), '#FFE3B0'),
  area(ellipse(0, 0, 74), '#F9B04A'),
  area(ellipse(-27, -32, 6) + ellipse(27, -32, 6), '#7A3413'),
  line('M-17-18c8 12 26 12 34 0', 5.5, '#7A3413'),
  area(ellipse(-46, -16, 9, 6) + ellipse(46, -16, 9, 6), '#F2765A', 0.7),
  shine('M-87-10c2-24 12-44 28-58', 6, 0.6),
];

/**
 * The sun goes in as a separate last argument, which the other scenes leave out. Its centre at y =
 * 334 and its radius of 94 × 1.25 = 117.5 put its lower edge at 451.5, below the area that ends at
 * 370, so it seems to rise from the bottom.
 */
const welcome = smoothieStage(
  viewBox,
  { sky: '#FFE9C2', disc: '#FFF4DC' },
  [
    ...falling,
    ...put(PomelinLogo.shapes, 98, 44, 1.6),
    ...put(leaf, 34, 150, 1.2, -34),
    ...put(leaf, 330, 132, 1, 40),
    ...put(fruit, 36, 346, 1.1, -10),
  ],
  put(sun, 180, 334, 1.25),
);

/** An open present, centred at 0, 0. */
const present: readonly Shape[] = [
  area(box(-72, -36, 144, 100, 8), '#E0607E'),
  shade('M36-36h28a8 8 0 0 1 8 8v84a8 8 0 0 1-8 8h-46C34 40 40 0 36-36z'),
  area(box(-13, -36, 26, 100), yellow),
  shine('M-60-10v54', 5, 0.4),
  area(box(-80, -50, 160, 28, 7), '#EF7D97'),
  area(box(-14, -50, 28, 28), '#FFD968'),
  shade('M-72-22h144v6h-144z'),
];

/**
 * The cup, fruit and slice come before the present, which covers their lower parts so that they
 * seem to come out of it. The stars share one colour and are therefore joined into a single path.
 */
const rewards = smoothieStage(viewBox, { sky: '#FBDDE4', disc: '#FBCB6B' }, [
  ...falling,
  ...put(cup('#F9B04A', '#F5873B', green), 180, 176, 1.5),
  ...put(fruit, 122, 196, 1.2, -18),
  ...put(slice, 238, 190, 1.1, 150),
  shadow(180, 352, 96),
  ...put(present, 180, 284, 1.1),
  area(
    moved(star(16), 70, 150, 1, -14) +
      moved(star(22), 180, 72, 1, 8) +
      moved(star(15), 292, 142, 1, 14) +
      moved(star(9), 116, 92) +
      moved(star(10), 250, 86, 1, 20),
    '#F5873B',
  ),
]);

/**
 * Each shadow comes just before the object that stands on it. The large fruit follows the bag and
 * so lies on its front.
 */
const ordering = smoothieStage(viewBox, { sky: '#CFE9DB', disc: '#FBCB6B' }, [
  ...falling,
  shadow(262, 344, 44),
  ...put(cup('#EF9DBB', '#D65C8C'), 262, 262, 1.6, 3),
  shadow(150, 354, 84),
  ...put(leaf, 112, 180, 1.5, -30),
  ...put(bag('#F4DDB4'), 150, 262, 2.05),
  ...put(fruit, 142, 280, 1.7),
  ...put(pin('#F5592C'), 308, 148, 1.5, 6),
]);

/**
 * Shapes of the bell without a fill get the orange one; others keep theirs. The spread makes
 * copies, so the shared BigBell art isn't changed. The heart at x = 308 sits midway across the
 * white bubble, which spans 270 to 346.
 */
const messages = smoothieStage(viewBox, { sky: '#DDE6F7', disc: '#FBCB6B' }, [
  ...falling,
  ...put(BigBell.shapes, 79, 98, 1.7).map((shape) => ({ ...shape, fill: shape.fill ?? '#F5592C' })),
  area(
    'M286 66h44a16 16 0 0 1 16 16v30a16 16 0 0 1-16 16h-34l-22 16 2-20a16 16 0 0 1-6-12v-30a16 16 0 0 1 16-16z',
    '#FFFFFF',
  ),
  ...put(heart('#E0607E'), 308, 99, 0.8),
]);

/**
 * QELMessageOverlay accepts only names that both sets have, so renaming a scene here means
 * renaming it in grillScenes too.
 */
export const smoothieScenes = { welcome, rewards, ordering, messages };
