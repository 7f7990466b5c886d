/*
 * Composes a picture for each stage of an order, from the receipt to the open door. `scene` gives
 * them one format, and the bag, cup, fruit and heart come from the pantry, drawn around 0, 0 and
 * then scaled and placed with `put`. List order is depth: the ground shadow comes first, the
 * scooter's wheels come before its body, and the tick's white disc of radius 20 lies under the
 * green one of 17 to leave a ring of 3.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { bag, cup, fruit, heart } from './pantry';
import { area, line, put, scatter, shade, shadow, shine } from './strokes';

/** The smoothie brand's pictures for the status of an order. */

const orange = '#F5592C';
/**
 * The pantry's fruit has this value written out for its leaf, and the smoothie progress bars use
 * it for finished steps, so a change here does not reach them.
 */
const green = '#10725B';
/**
 * The upper layer of the drink, in the jug while it is made and in the cup for pickup. It also
 * colours the lines that suggest movement.
 */
const yellow = '#F7B144';
/**
 * The lower layer of the same drink. Both pictures take it from here, so the smoothie looks the
 * same before and after it is poured.
 */
const pink = '#E0607E';
const ink = '#242021';
const white = '#FFFFFF';

/**
 * Sets no size or default fill, so shapes should bring their own colour. That is why `heart` is
 * called with `orange`: without an argument it would take the icon's colour.
 */
const scene = (...shapes: Shape[]): Drawing => ({ box: '0 0 120 120', shapes });

/** The restaurant has the order. */
export const OrderConfirmationIcon = scene(
  shadow(60, 110, 40),
  area('M28 14h58v92l-7-6l-7.500 6l-7-6l-7.500 6l-7-6l-7.500 6l-7-6l-7 6z', '#FFE9C4'),
  shade('M72 14h14v92l-7-6l-7.500 6l-4-3.400C74 80 78 40 72 14z'),
  shine('M34 46v44', 3.5, 0.7),
  ...put(fruit, 57, 36, 0.5),
  line('M42 62h18M42 72h32M42 82h22', 4, '#D9B88A'),
  ...put(
    [
      area(ellipse(0, 0, 20), white),
      area(ellipse(0, 0, 17), green),
      shade('M7-15.500A17 17 0 0 1 0 17C11 9 13-6 7-15.500z'),
      line('M-7 .5l5 5L7.500-5.500', 4.5, white),
    ],
    88,
    84,
  ),
);

/** It is being made. */
export const ConfirmationAwaitIcon = scene(
  shadow(58, 111, 36),
  line('M85 34h10a5 5 0 0 1 5 5v20a8 8 0 0 1-8 8h-11', 6, green),
  area('M32 24h54l-7 56h-40z', '#FCE3C8'),
  area('M34.500 44c9-8 16 6 25 0s16-5 24-1l-4.500 37h-40z', yellow),
  area('M37.500 66c8-7 13 5 21 0s14-5 22-1l-1.800 15h-39.500z', pink),
  area(scatter(ellipse(0, 0, 2.2), [50, 54], [64, 58], [72, 52], [56, 74]), white, 0.6),
  shade('M75 24h11l-7 56h-9z'),
  shine('M41 32l4.500 38'),
  area(box(28, 16, 62, 10, 5), green),
  area(box(50, 9, 18, 9, 4), green),
  area('M38 80h42l7 24a4 4 0 0 1-4 5h-48a4 4 0 0 1-4-5z', green),
  shade('M70 80h10l7 24a4 4 0 0 1-4 5h-16C72 100 72 90 70 80z'),
  area(ellipse(59, 95, 7), white),
  line('M59 95l3-4', 2.6, orange),
  line('M14 38c-4 4-4 8 0 12M14 62c-4 4-4 8 0 12M106 78c4 4 4 8 0 12', 3.5, yellow),
);

/** It can be picked up. */
export const PomelinConfirmationPickupIcon = scene(
  shadow(60, 111, 44),
  ...put(cup(yellow, pink), 89, 68, 0.78),
  ...put(bag('#EBC995'), 47, 64, 1.02),
  ...put(fruit, 43, 70, 0.62),
);

/** It is on its way. */
export const ConfirmationOnTheWayIcon = scene(
  shadow(62, 109, 48),
  line('M4 62h12M1 74h11M6 86h7', 3.5, yellow),
  area(ellipse(36, 96, 12) + ellipse(98, 96, 12), ink),
  area(ellipse(36, 96, 5) + ellipse(98, 96, 5), '#D9D4CB'),
  line('M82 46L97 94', 6, '#C9D3D6'),
  area(
    'M19 92c0-16 9-24 22-24h17c6 0 8 4 9 9l1.500 8h10L75 50a5 5 0 0 1 9.600-2.500l11 38a5 5 0 0 1-4.600 6.500h-37a18 18 0 0 0-36 0z',
    orange,
  ),
  shade('M58 68c6 0 8 4 9 9l1.500 8h22l5 .5a5 5 0 0 1-4.600 6.500h-37c0-8-4-14-10-17z'),
  line('M80 44l-9-3', 5, ink),
  area(ellipse(88, 56, 5), yellow),
  area(box(42, 61, 26, 8, 4), ink),
  area(box(15, 26, 38, 36, 5), green),
  shade('M44 26h4a5 5 0 0 1 5 5v26a5 5 0 0 1-5 5h-12C46 54 48 38 44 26z'),
  area(box(15, 26, 38, 7, 3.5), white, 0.3),
  area(ellipse(34, 47, 11.5), white),
  ...put(fruit, 34, 48, 0.36),
);

/** It has been delivered. */
export const ConfirmationCompleteIcon = scene(
  shadow(60, 111, 50),
  area(box(26, 8, 58, 102, 6), '#F4DDB4'),
  area('M32 18a5 5 0 0 1 5-5h36a5 5 0 0 1 5 5v92h-46z', green),
  shade('M66 13h7a5 5 0 0 1 5 5v92h-16C72 80 72 40 66 13z'),
  area(box(41, 22, 28, 26, 4), '#FFE3A8'),
  line('M55 23v24M42 35h26', 2.5, green),
  shine('M37 60v34', 3.5, 0.3),
  area(ellipse(40, 66, 3.2), yellow),
  ...put(bag('#EBC995'), 82, 82, 0.64),
  ...put(heart(orange), 80, 88, 0.42),
);
