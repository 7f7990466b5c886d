/*
 * Composes the pictures from shapes painted in order: the shadow comes first, and later shapes
 * cover earlier ones. Taco, hearts, pins and bag are shared drawings that `put` moves, scales and
 * turns into place, and `map` serves two pictures at the same spot. Most shapes have fixed
 * colours, but the body of the car has none and so takes the icon's.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { bag, heart, pin, taco } from './pantry';
import { area, darker, line, put, scatter, shade, shadow, shine } from './strokes';

/** The grill brand's pictures for empty lists. */

const ink = '#242021';
/**
 * The plates get their depth from offset discs. In the clock, the darker disc behind lies 5 lower
 * than this one and shows as a lower edge. Inside, a dark disc from 24 to 136 is covered by a
 * white one from 28 to 136, which leaves a crescent 4 wide at the top.
 */
const teal = '#20CBD4';
/**
 * A dot of this colour is painted after the clock's hands and hides the point 91.5, 82, where both
 * start and around which they are turned.
 */
const red = '#D54107';
/**
 * In the crossed-out place, a disc of this colour covers the head of the pin as the ground for the
 * cross. Its centre depends on the pin's foot and scale: 114 - 35 × 1.75 = 52.75, written as 52.7.
 * If the pin moves or grows, disc and cross must follow.
 */
const white = '#FFFFFF';

/** A plate as a clock, with a fork and a knife as its hands. */
export const EmptyRecent: Drawing = {
  box: '0 0 183 175',
  size: [183, 175],
  shapes: [
    shadow(91, 165, 62),
    area(ellipse(91.5, 84, 74), darker(teal, 0.3)),
    area(ellipse(91.5, 79, 74), teal),
    area(ellipse(91.5, 80, 56), darker(teal, 0.2)),
    area(ellipse(91.5, 82, 54), white),
    area(scatter(box(-2.5, -5, 5, 10, 2.5), [91.5, 37], [91.5, 127], [46.5, 82, 90], [136.5, 82, 90]), '#F5C65D'),
    ...put(
      [line('M0 0v-22', 5, ink), area('M-7-40v10a7 7 0 0 0 14 0v-10h-3v9h-2.500v-9h-3v9h-2.500v-9z', ink)],
      91.5,
      82,
      1,
      -52,
    ),
    ...put([line('M0 0v-26', 5, ink), area('M-2.500-24v-24c6 2 9 10 8 24z', ink)], 91.5, 82, 0.95, 38),
    area(ellipse(91.5, 82, 5.5), red),
    shine('M25 80A66 66 0 0 1 50 28', 6),
  ],
};

/** A taco with hearts. */
export const EmptyFavorites: Drawing = {
  box: '0 0 203 174',
  size: [203, 174],
  shapes: [
    shadow(101, 163, 70),
    ...put(taco, 103, 114, 1.22),
    ...put(heart(red), 102, 34, 1.2),
    ...put(heart('#F0683A'), 44, 54, 0.72, -16),
    ...put(heart('#F0683A'), 163, 46, 0.6, 16),
  ],
};

/** A folded map, 150 wide. */
const map: Shape[] = [
  area('M-75-34L-25-50v84L-75 50z', '#BFD98A'),
  area('M-25-50L25-34v84L-25 34z', '#A3C66B'),
  area('M25-34L75-50v84L25 50z', '#BFD98A'),
  area('M-75 8L-25-8v16L-75 24zM-25-8L25 8v16L-25 8zM25 8L75-8v16L25 24z', white),
  area('M-6-44l12 4v84l-12-4z', white),
  area('M40-39l20-6v20l-20 6z', teal, 0.8),
  area('M-64 30l26-8v12l-26 8z', '#8DB356'),
];

/**
 * Each pin stands on its own small shadow, so the points 50, 98 and 130, 114 appear twice and must
 * change together. The larger red pin is painted last and so lies in front. The map is 150 × 1.16
 * = 174 wide around 94, from 7 to 181 in a box of 188.
 */
export const LocationsMap: Drawing = {
  box: '0 0 188 173',
  size: [188, 173],
  shapes: [
    shadow(94, 161, 80),
    ...put(map, 94, 101, 1.16),
    area(scatter(ellipse(0, 0, 9, 3), [50, 98], [130, 114]), '#000000', 0.18),
    ...put(pin(teal), 50, 98, 1),
    ...put(pin(red), 130, 114, 1.6),
  ],
};

/** A bag with an empty receipt. */
export const NoOrderIcon: Drawing = {
  box: '0 0 183 184',
  size: [183, 184],
  shapes: [
    shadow(92, 172, 66),
    ...put(bag('#E3BE86'), 79, 94, 1.72),
    area(ellipse(68, 104, 30), teal),
    ...put(taco, 68, 99, 0.46),
    area('M104 82h52v84l-6.500-6l-6.500 6l-6.500-6l-6.500 6l-6.500-6l-6.500 6l-6.500-6l-6.500 6z', white),
    area('M140 82h16v84l-6.500-6l-6.500 6l-3-2.800z', '#000000', 0.06),
    line('M113 96h20M113 108h34M113 118h34M113 128h22', 4, '#D8D2C6'),
    line('M113 143h12M139 143h8', 4.5, red),
  ],
};

/** A crossed-out place. */
export const LocationNotAvailableIcon: Drawing = {
  box: '0 0 188 173',
  size: [188, 173],
  shapes: [
    shadow(94, 161, 80),
    ...put(map, 94, 101, 1.16),
    area(scatter(ellipse(0, 0, 3.4), [30, 118], [40, 112], [51, 108], [62, 106], [73, 107]), ink, 0.55),
    area(ellipse(98, 114, 14, 4.6), '#000000', 0.18),
    ...put(pin(red), 98, 114, 1.75).slice(0, 2),
    area(ellipse(98, 52.7, 21), white),
    line('M90 44.700l16 16M106 44.700l-16 16', 7, red),
    shine('M72 54c0-9 4-16 12-20', 4.5),
  ],
};

/**
 * Colours for a pale copy of `taco`, matched by position: its first five shapes take these at full
 * opacity, and any from index 5 on become white at 0.45. Reordering the shapes of `taco` therefore
 * changes which part gets which tone. The copy is made with a spread, so the shared taco keeps its
 * own colours.
 */
const ghosts = ['#CFC6B5', '#DDD5C6', '#D2CABA', '#DDD5C6', '#E7E0D3'];

/** An empty basket. */
export const EmptyCart: Drawing = {
  box: '0 0 180 170',
  size: [180, 170],
  shapes: [
    shadow(90, 160, 62),
    ...put(
      taco.map((shape, index) => ({ ...shape, fill: ghosts[index] ?? white, opacity: ghosts[index] ? 1 : 0.45 })),
      92,
      42,
    ),
    area('M24 106L42 94L58 106L76 96L92 108L110 96L126 106L142 94L158 106L150 116h-118z', '#FFE9C4'),
    area('M22 108h136l-13 44a8 8 0 0 1-7.700 6h-94.600a8 8 0 0 1-7.700-6z', red),
    area('M48 108h18l4 50h-14zM82 108h17l-2 50h-13zM115 108h18l-8 50h-14z', '#F5C65D'),
    shade('M137 108h21l-13 44a8 8 0 0 1-7.700 6h-20C130 144 136 126 137 108z'),
    area('M16 107a5 5 0 0 1 5-5h138a5 5 0 0 1 0 10h-138a5 5 0 0 1-5-5z', '#EE6A3C'),
    shine('M34 121l6 20', 4.5, 0.45),
  ],
};

/**
 * The same layers as in the clock, on a smaller scale: the dark inner disc starts at 27 and the
 * white one at 30.5, which leaves a crescent 3.5 wide at the top. The handles at 22 and 178 are
 * painted before the heads of fork and knife, which cover their upper ends.
 */
export const EmptyPlate: Drawing = {
  box: '0 0 200 140',
  size: [200, 140],
  shapes: [
    shadow(100, 130, 62),
    area(ellipse(100, 70, 56), darker(teal, 0.3)),
    area(ellipse(100, 66, 56), teal),
    area(ellipse(100, 67, 40), darker(teal, 0.2)),
    area(ellipse(100, 69, 38.5), white),
    shine('M50 66A50 50 0 0 1 70 26', 5),
    line('M22 54v64M178 62v56', 7, ink),
    area('M10 16v28a12 12 0 0 0 24 0v-28h-4.500v24h-5v-24h-5v24h-5v-24zM174 70v-54c13 6 18 28 14 54z', ink),
  ],
};

/** A car, in the icon's colour. */
export const EmptyVehicles: Drawing = {
  box: '0 0 200 150',
  size: [200, 150],
  shapes: [
    shadow(100, 138, 78),
    area(box(38, 108, 26, 30, 8) + box(136, 108, 26, 30, 8), ink),
    area(ellipse(33, 62, 11, 7) + ellipse(167, 62, 11, 7)),
    shade(ellipse(33, 62, 11, 7) + ellipse(167, 62, 11, 7)),
    area('M63 22a12 12 0 0 1 11-8h52a12 12 0 0 1 11 8l20 46h-114z'),
    area('M71 28a6 6 0 0 1 5.500-4h47a6 6 0 0 1 5.500 4l15 36h-88z', '#D2F1F3'),
    area('M84 24h18L82 64h-18z', white, 0.6),
    area(box(26, 62, 148, 58, 18)),
    shade('M150 62h6a18 18 0 0 1 18 18v22a18 18 0 0 1-18 18h-26C146 108 154 84 150 62z'),
    area(ellipse(50, 84, 11) + ellipse(150, 84, 11), '#FFE9C4'),
    line('M80 80h40M80 89h40', 5, ink, 0.55),
    area(box(22, 102, 156, 14, 7), ink),
    area(box(84, 98, 32, 14, 3), white),
    shine('M36 76a12 12 0 0 1 10-7', 4),
  ],
};
