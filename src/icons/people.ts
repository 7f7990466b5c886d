/*
 * Draws the icons of the tabs, the cart and the account, with outlines from `box` and `ellipse`
 * where a plain form will do. `lines` gives the strokes and `solid` the filled details, and
 * `together` joins the two where an icon needs both. Apart from `User`, these icons have no colour
 * of their own, so the brand tables can wrap them in `branded` or leave the colour to the caller.
 */
import { always, lines, nearBlack, solid, together } from './glyph';
import { box, ellipse } from './shapes';

/** Icons for the tabs, the cart and the account. */

export const HomeIcon = lines('M4 10.5L12 4L20 10.5V19A1 1 0 0 1 19 20H15V14H9V20H5A1 1 0 0 1 4 19Z');

/** An open book: the menu. */
export const OrderIcon = lines('M12 7C10 5.5 7 5 3 5V18C7 18 10 18.5 12 20C14 18.5 17 18 21 18V5C17 5 14 5.5 12 7V20');

const finder = (x: number, y: number) => box(x, y, 6, 6, 1);
/**
 * Returns one path for all squares, so that `solid` can fill them as a single shape.
 */
const squares = (...corners: [x: number, y: number][]) => corners.map(([x, y]) => box(x, y, 2, 2)).join('');

/**
 * The first three squares sit inside the finders. A finder from 4 to 10 with a line of 2 leaves 5
 * to 9 free, and its square from 6 to 8 keeps a gap of 1 on each side.
 */
export const ScanIcon = together(
  lines(finder(4, 4) + finder(14, 4) + finder(4, 14)),
  solid(squares([6, 6], [16, 6], [6, 16], [13, 13], [19, 13], [16, 16], [13, 19], [19, 19])),
);

/** A medal on a ribbon. */
export const RewardsIcon = lines(`${ellipse(12, 9, 6)}M8 14V21L12 18.5L16 21V14`);

export const Cart = lines('M5 8H19L18 21H6ZM9 8A3 4 0 0 1 15 8');

export const AccountIcon = lines(`${ellipse(12, 8, 4)}M4 20.5A8.2 7.5 0 0 1 20 20.5`);
/**
 * A copy in a fixed colour: `AccountIcon` itself still follows the caller.
 */
export const User = always(nearBlack, AccountIcon);
export const SmileyIcon = together(
  lines(`${ellipse(12, 12, 9.5)}M8 14.5A4.8 4.8 0 0 0 16 14.5`),
  solid(ellipse(9, 9.5, 1.3) + ellipse(15, 9.5, 1.3)),
);
/** A purse with a card in it. */
export const PaymentIcon = lines(
  'M5 8.5H19A1.5 1.5 0 0 1 20.5 10V19A1.5 1.5 0 0 1 19 20.5H5A1.5 1.5 0 0 1 3.5 19V10A1.5 1.5 0 0 1 5 8.5ZM6 8.5L15.5 3.5L18 8.5M15.5 14.5H16.5',
);
/** A doorway in a wall. */
export const AddressIcon = lines(
  'M3 4H21M3 20H21M8.5 20V12A3.5 3.5 0 0 1 15.5 12V20M3 9.3H5M3 14.7H5M19 9.3H21M19 14.7H21',
);
/**
 * The short strokes at 14.3 are the lamps, and those at 8.5 are the mirrors.
 */
export const VehicleIcon = lines(
  'M5 11L6.7 6.3A2 2 0 0 1 8.6 5H15.4A2 2 0 0 1 17.3 6.3L19 11M5 11H19A1.5 1.5 0 0 1 20.5 12.5V17.5H3.5V12.5A1.5 1.5 0 0 1 5 11ZM5 17.5V20M19 17.5V20M7 14.3H7.5M16.5 14.3H17M2 8.5H3M21 8.5H22',
);
export const BellIcon = lines('M6 10A6 6 0 0 1 18 10C18 14 19 15.5 20.5 17.5H3.5C5 15.5 6 14 6 10ZM10 20.8H14');

/**
 * Shared by both states, so that the heart keeps its place when it is selected.
 */
const heart = 'M12 20.5C7 16.7 3 13 3 9A4.8 4.8 0 0 1 12 6.8A4.8 4.8 0 0 1 21 9C21 13 17 16.7 12 20.5Z';

export const Favorite = lines(heart);
/**
 * The area alone would be one unit smaller on each side than `Favorite`, whose line of 2 is
 * centred on the edge. Adding the outline makes both states equally large.
 */
export const FavoriteSelected = together(solid(heart), Favorite);

/**
 * The second person is drawn just as far as it shows from behind the first, so no shapes need to
 * cover each other.
 */
export const GroupOrderIcon = lines(
  `${ellipse(9, 8, 3.5)}M2.5 19.5A6.6 6.6 0 0 1 15.5 19.5M15.5 4.8A3.5 3.5 0 0 1 15.5 11.2M18 14.2A6.5 6.5 0 0 1 21.5 19.5`,
);

const bubble =
  'M5.5 4.5H18.5A2 2 0 0 1 20.5 6.5V15A2 2 0 0 1 18.5 17H12L7.5 21V17H5.5A2 2 0 0 1 3.5 15V6.5A2 2 0 0 1 5.5 4.5Z';

export const GiveFeedback = lines(`${bubble}M8 9H16M8 12.7H13`);
/**
 * The dot is a filled circle 2.6 wide, a little heavier than the line of 2 above it.
 */
export const FaqIcon = together(
  lines(`${ellipse(12, 12, 9.5)}M9.3 9.7A2.8 2.8 0 1 1 13.2 12.3C12.3 12.7 12 13.2 12 14`),
  solid(ellipse(12, 17.3, 1.3)),
);
