/*
 * Describes arrows, chevrons and list signs as path data, which the `glyph` helpers turn into
 * drawings. Most are strokes; the speech bubble's tip is a filled shape with a box of its own, 12
 * by 8.
 */
import { always, lines, nearBlack, solid, together } from './glyph';
import { ellipse } from './shapes';

/** Arrows and chevrons. */

export const ArrowLeftIcon = lines('M20 12H4M11 5L4 12L11 19');

export const ChevronRight = lines('M8.5 5L15.5 12L8.5 19');
/**
 * The same object under a second name, so a change to the chevron changes both.
 */
export const ArrowRightIcon = ChevronRight;
export const ChevronLeft = lines('M15.5 5L8.5 12L15.5 19');
export const DropDownIcon = lines('M5 8.5L12 15.5L19 8.5');
export const DropUpIcon = lines('M5 15.5L12 8.5L19 15.5');

/** Bolder, for small sizes. */
export const ChevronRightSmall = lines('M8.5 4.5L16 12L8.5 19.5', 3.2);

/** For links that leave the app. */
export const LinkOut = lines('M9.5 5H7A3 3 0 0 0 4 8V17A3 3 0 0 0 7 20H16A3 3 0 0 0 19 17V14.5M14 4H20V10M20 4L11 13');

export const MenuIcon = lines('M4 6H20M4 12H20M4 18H14');
/**
 * The dots share the heights 6, 12 and 18 with the lines beside them; move them together.
 */
export const ListIcon = together(
  lines('M9 6H20.5M9 12H20.5M9 18H20.5'),
  solid(ellipse(4.5, 6, 1.5) + ellipse(4.5, 12, 1.5) + ellipse(4.5, 18, 1.5)),
);

/** The tip of a speech bubble. */
export const InvertedTriangleIcon = always(nearBlack, { ...solid('M0 0H12L6 8z'), box: '0 0 12 8' });
