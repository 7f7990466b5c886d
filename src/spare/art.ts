/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { exclamation, triangle, WarningIcon } from '@/art/marks';
import { bag, cup, star, taco, tomato } from '@/art/pantry';
import { ApplePayLargeIcon, GPayIcon } from '@/art/payment';
import { FeatureUpdate, ForceUpdate } from '@/art/statusMarks';
import { WayName } from '@/art/statusWords';
import { area, line, put, scatter, shade } from '@/art/strokes';
import { strip, tear } from '@/art/textures';
import { grill, ground, scatterOver, slice } from '@/art/texturesScattered';
import type { Drawing, Shape } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { box, ellipse, moved } from '@/icons/shapes';

/**
 * Starts and ends on y 0, so a point given to scatter is where its base stands: y 154 is also the
 * foot of the walls, 62 + 92.
 */
const bush = 'M0 0C-8 0-9-9-3-10C-3-17 8-19 11-13C18-16 24-9 20-4C21-1 19 0 17 0z';
/**
 * BlueLineRewards writes this value out itself, so a change here does not reach it.
 */
const teal = '#20CBD4';
const ink = '#242021';
const red = '#D54107';
/**
 * The stars of WelcomeIcon repeat this value as a literal and have to be changed separately.
 */
const gold = '#F5C65D';
const paper = '#F4F1EC';
/**
 * Maps y to 8 - y, so 0 becomes 8 and 8 becomes 0. That fits only shapes in a strip 8 high; the 10
 * high edge of tabbuttonbg has its own matrix. A transform the shape already had is replaced.
 */
const upsideDown = (shape: Shape): Shape => ({ ...shape, transform: [1, 0, 0, -1, 0, 8] });
const white = '#FFFFFF';
/**
 * Drawn around the origin, so it can be turned and moved without drifting. The last two lines run
 * in to (3, -2) and back, which leaves a narrow slit.
 */
const leaf = 'M-13 11C-16-6-2-15 14-14C16 3 5 15-10 12.4L3-2L-12.2 11.4z';
/**
 * The arc of radius 9 around (0, 5) reaches y 14 and the tip is at -14, so the shape is centred on
 * the origin.
 */
const drop = 'M0-14C3-7 9-2 9 5A9 9 0 0 1-9 5C-9-2-3-7 0-14z';

/** A button with its text. */
export const ExploreMenu: Drawing = {
  box: '0 0 187 48',
  size: [187, 48],
  // The rounded box has no colour of its own and takes this one from the theme, while the
  // lettering is set to white. The box's radius of 24 is half its height, which makes the ends
  // semicircles.
  fill: ({ colors }) => colors.neutrals.offBlack,
  shapes: [area(box(0, 0, 187, 48, 24)), ...put([area(outline('EXPLORE MENU').d, white)], 31, 17.8, 0.125)],
};

/** A restaurant in the evening sun. */
export const StoreBuildingImage: Drawing = {
  box: '0 0 362 188',
  size: [362, 188],
  shapes: [
    area(box(0, 0, 362, 188), '#FBE3B0'),
    area(ellipse(286, 62, 38), gold),
    area('M0 128C50 92 104 104 150 122S280 92 362 116V188H0z', '#F0BE78'),
    area('M0 152h362v36h-362z', '#D9955A'),
    area('M0 164h362v8h-362z', white, 0.35),
    area(box(96, 62, 170, 92), paper),
    shade(box(236, 62, 30, 92)),
    area(box(90, 50, 182, 14, 2), ink),
    area(box(140, 16, 82, 34, 4), red),
    ...put([area(outline('DOVIK').d, white)], 149, 25, 0.15),
    area(box(112, 92, 56, 40, 2) + box(220, 92, 34, 40, 2), teal),
    area('M120 132l18-40h12l-18 40zM226 132l12-40h8l-12 40z', white, 0.4),
    area(box(178, 92, 32, 62, 2), ink),
    area(box(183, 97, 22, 38, 1), teal),
    line('M200 142v4', 3, gold),
    area('M98 66h166l8 24h-182z', red),
    area(scatter('M0 66h20l-2 24h-24z', [115, 0], [155, 0], [196, 0], [238, 0]), paper),
    area(scatter(bush, [62, 154], [272, 154]), '#7E8420'),
  ],
};

/**
 * Painted from back to front: the whole shape in gold, a shade on the right half, then a light
 * triangle at the upper left. The lower left stays plain gold.
 */
export const Diamond: Drawing = {
  box: '0 0 8 11',
  size: [8, 11],
  shapes: [area('M4 0L8 5.5L4 11L0 5.5z', gold), shade('M4 0L8 5.5L4 11z'), area('M4 0L4 5.5L0 5.5z', white, 0.45)],
};

/**
 * Reuses the shapes of WarningIcon in another box. The negative origin leaves 2.5 units free to
 * the left of x 0 and 2 above y 0. The spread must come first, or it would undo the new box and
 * size.
 */
export const AlertCancelMember: Drawing = { ...WarningIcon, box: '-2.5 -2 50 48', size: [49, 48] };

/** Food around a title. The edges cut some of it off. */
export const WelcomeIcon: Drawing = {
  box: '0 0 375 158',
  size: ['100%', 158],
  shapes: [
    ...put(cup('#F7B144', '#E0607E'), 28, 34, 0.95, -14),
    ...put(tomato, 104, 30, 1.15, 12),
    ...put(taco, 44, 128, 0.86, -10),
    ...put(tomato, 128, 120, 0.7, -18),
    ...put(bag('#EBC995'), 226, 30, 0.8, 8),
    area(
      moved(star(13), 172, 70, 1, 10) + moved(star(9), 282, 92, 1, -12) + moved(star(10), 300, 22, 1, 20),
      '#F5C65D',
    ),
    ...put(taco, 336, 112, 1.05, 12),
  ],
};

/**
 * Only the size differs from the large icon. It matches GooglePayLogo, so change both together if
 * they are to stay equal.
 */
export const ApplePayIcon: Drawing = { ...ApplePayLargeIcon, size: [40, 23] };

export const GooglePayLogo: Drawing = { ...GPayIcon, size: [40, 23] };

/** A warning triangle in the icon's colour. */
export const UnderConstruction: Drawing = { box: '0 0 45 42', shapes: triangle(exclamation) };

/**
 * A second name for the same object, not a copy, as are the two below: a change to the original
 * drawing shows here too.
 */
export const AppUpdate = ForceUpdate;

export const TimeUpdate = FeatureUpdate;

export const WayIcon = WayName;

/** Below a header. */
export const Texture = strip('0 0 375 8', ['100%', 8], tear(375, 8, paper));

/** Below a card's picture. */
export const ProductFotter = strip('0 0 164 8', ['100%', 8], tear(164, 8, white).map(upsideDown));

/** Above and below a title. */
export const BlueLineRewards: Drawing = {
  box: '0 0 281 11',
  size: [281, 11],
  shapes: [
    area(
      'M0 5C40 2.5 80 2 130 2.2S240 2.6 281 4.2C240 5.6 190 6 140 6S40 6 0 5zM70 8C110 6.9 150 6.8 190 7S230 7.6 244 8C220 8.9 190 9.2 160 9.2S100 8.8 70 8z',
      '#20CBD4',
    ),
  ],
};

/** For the bottom of a page. */
export const TextureBottom = ground(...scatterOver([slice, leaf, drop], false));

/** The background below the end of a page, with a torn edge. */
export const tabbuttonbg: Drawing = {
  ...ground(
    ...tear(375, 10).map((shape): Shape => ({ ...shape, transform: [1, 0, 0, -1, 0, 10] })),
    area(box(0, 9.9, 375, 198.1)),
    ...put(grill, 0, 8),
  ),
  // Colours the torn edge and the box, which are given no colour themselves, and follows the
  // spread so that it overrides a fill from `ground`. The edge is flipped within a height of 10
  // and the box starts at 9.9, so they overlap by 0.1 and leave no gap. The box ends at 9.9 +
  // 198.1 = 208.
  fill: ({ footer }) => footer.bgColor,
};
