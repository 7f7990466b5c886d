/*
 * Composes the pictures from shared pantry shapes, mostly on the disc that `onDisc` adds. `place`
 * holds everything the map pins have in common, so its variants supply just a sign, which is
 * painted last. Two pictures skip the disc and set their own box, and `badge` adds a small plus or
 * minus in a corner.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse, moved } from '@/icons/shapes';
import { badge } from './marks';
import { heart, onDisc, pin, star } from './pantry';
import { area, darker, line, put, shade, shadow, shine } from './strokes';

/** The smoothie brand's pictures for empty lists. */

const orange = '#F5592C';
const white = '#FFFFFF';

/**
 * The sign must be centred on 60, 51.3, the middle of the white disc over the pin's head. That
 * height follows from the pin's foot and scale: 108 - 35 × 1.62 = 51.3. Changing either moves the
 * head away from the disc and from the signs.
 */
const place = (sign: Shape) =>
  onDisc(
    [
      area(ellipse(60, 108, 26, 5), orange, 0.35),
      ...put(pin(orange), 60, 108, 1.62),
      area(ellipse(60, 51.3, 20), white),
      sign,
    ],
    orange,
  );

/** A place with a star. */
export const MapStarIcon = place(area(moved(star(15.5), 60, 51.3), orange));
/**
 * A second name for the same object, so a change to the star picture shows under both names.
 */
export const nosaved = MapStarIcon;

/** A place with a clock. */
export const norecents = place(line('M60 40v11.300l7.500 5', 5, orange));

export const PlaceMark = place(area(ellipse(60, 51.3, 8), orange));
/**
 * The cross runs from 53 to 67 and from 44.3 to 58.3, so its middle is 60, 51.3.
 */
export const NoPlaceMark = place(line('M53 44.300l14 14M67 44.300l-14 14', 5.5, orange));

/** A plate between fork and knife. */
export const PlateMark = onDisc(
  [
    shadow(60, 108, 34),
    area(ellipse(60, 60, 32), darker(orange, 0.25)),
    area(ellipse(60, 57, 32), orange),
    area(ellipse(60, 58, 22.5), darker(orange, 0.2)),
    area(ellipse(60, 59.5, 21.5), white),
    shine('M33 57A27 27 0 0 1 46 34', 4),
    line('M17 52v44M104 56v40', 5.5, orange),
    area('M8 26v19a9 9 0 0 0 18 0v-19h-3.500v16h-3.700v-16h-3.600v16h-3.700v-16zM101 62v-36c9 4 12 20 9 36z', orange),
  ],
  orange,
);

export const FavHeartIcon = onDisc([shadow(60, 110, 28), ...put(heart(orange), 60, 62, 1.62)], orange);

/**
 * The badge has a white rim of radius 13, which ends at 36 + 13 = 49 and 35 + 13 = 48, exactly in
 * the corner of the box. Moving it further out would cut it off.
 */
export const NoFavItemIcon: Drawing = {
  box: '0 0 49 48',
  shapes: [...put(heart(), 22.5, 23, 0.9), ...badge('M-5 0h10', 36, 35)],
};

/** An empty cup. */
export const NoOrderHistory = onDisc([
  shadow(56, 110, 32),
  ...put(
    [
      line('M5-20L8-31h6', 4),
      area('M-18-13h36l-5 40a5 5 0 0 1-5 4.500h-16a5 5 0 0 1-5-4.500z', white),
      area('M-16.500-1c6-5 11 4 18 0s11-2.500 15-.500l-3.500 28.500a5 5 0 0 1-5 4.500h-16a5 5 0 0 1-5-4.500z'),
      shade('M9-13h9l-5 40a5 5 0 0 1-5 4.500h-5C8 18 11 4 9-13z'),
      area(box(-22, -20, 44, 8, 4)),
      shine('M-10-7l3.500 27', 3.4),
    ],
    56,
    60,
    1.55,
  ),
  ...badge('M-4.800 0h9.600M0-4.800v9.600', 89, 88, 1.3),
]);

/** An empty cup with its straw. */
export const PomelinEmptyCartIcon: Drawing = {
  box: '0 0 120 120',
  shapes: [
    shadow(58, 111, 34),
    line('M64 34L70 6h12', 6, orange),
    area('M31 38h54l-7.500 64a8 8 0 0 1-8 7h-23a8 8 0 0 1-8-7z', '#D5E8DF'),
    area('M37.300 92c7-4 14 3 21 0s13-3 20.200-.5l-1 10.500a8 8 0 0 1-8 7h-23a8 8 0 0 1-8-7z', '#F7B144'),
    shade('M73 38h12l-7.500 64a8 8 0 0 1-8 7h-4z'),
    shine('M40 47l5.500 50', 5, 0.75),
    area(box(26, 30, 64, 10, 5), '#10725B'),
    area(ellipse(51, 66, 3) + ellipse(65, 66, 3), '#10725B'),
    line('M53 75c3 3 7 3 10 0', 3, '#10725B'),
  ],
};
