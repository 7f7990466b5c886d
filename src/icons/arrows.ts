import { always, lines, nearBlack, solid, together, white } from './glyph';
import { box, ellipse } from './shapes';

/** What leads on, back and out, and what opens and closes. */

export const ArrowLeftIcon = lines('M20 12H4M11 5L4 12L11 19');
export const BackIcon = ArrowLeftIcon;

export const ChevronRight = lines('M8.5 5L15.5 12L8.5 19');
export const ArrowRightIcon = ChevronRight;
export const Chevron = ChevronRight;
export const ChevronLeft = lines('M15.5 5L8.5 12L15.5 19');
export const DropDownIcon = lines('M5 8.5L12 15.5L19 8.5');
export const DropUpIcon = lines('M5 15.5L12 8.5L19 15.5');

/** Bolder, for half the size. */
export const ChevronRightSmall = lines('M8.5 4.5L16 12L8.5 19.5', 3.2);
export const ChevronDown = lines('M4.5 8.5L12 16L19.5 8.5', 3.2);

/** Leaves the app. */
export const LinkOut = lines('M9.5 5H7A3 3 0 0 0 4 8V17A3 3 0 0 0 7 20H16A3 3 0 0 0 19 17V14.5M14 4H20V10M20 4L11 13');

export const MenuIcon = lines('M4 6H20M4 12H20M4 18H14');
export const FilterList = lines('M4 7H20M7 12H17M10.5 17H13.5');
export const ListIcon = together(
  lines('M9 6H20.5M9 12H20.5M9 18H20.5'),
  solid(ellipse(4.5, 6, 1.5) + ellipse(4.5, 12, 1.5) + ellipse(4.5, 18, 1.5)),
);

/** The page of a carousel that is in front. */
export const ActivePageIcon = { ...solid(box(0, 0, 20, 4, 2)), box: '0 0 20 4' };

/** Points from a bubble to what it speaks of. */
export const InvertedTriangleIcon = always(nearBlack, { ...solid('M0 0H12L6 8z'), box: '0 0 12 8' });

export const TriangleIcon = always(white, {
  ...solid('M0 8L7 1Q8.2 0 9.4 1L14.35 5.35L19.3 1Q20.5 0 21.7 1L26.65 5.35L31.6 1Q32.8 0 34 1L41 8z'),
  box: '0 0 41 8',
  size: [41, 8],
});
