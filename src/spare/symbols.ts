/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { ArrowLeftIcon, ChevronRight } from '@/icons/arrows';
import { Check, DealIcon, disc, plus, square } from '@/icons/controls';
import { always, grey, lines, nearBlack, solid, together, white } from '@/icons/glyph';
import { camera } from '@/icons/notices';
import { Cart, Favorite } from '@/icons/people';
import { FindMyLocation, LocationSolidIcon, smallPin, spread } from '@/icons/places';
import { box, ellipse, moved } from '@/icons/shapes';

/**
 * Starts at the left edge and runs clockwise. Only the corner at the top left is square to the
 * axes; the hole of `OfferBrandIcon` at 8,8 sits near it.
 */
const label =
  'M3.5 11.5V5A1.5 1.5 0 0 1 5 3.5H11.5L20.5 12.5A1.5 1.5 0 0 1 20.5 14.5L14.5 20.5A1.5 1.5 0 0 1 12.5 20.5Z';

/**
 * Two leaves that meet on the stem at x = 12. `y` moves the whole pair, which reaches from y - 0.5
 * down to y + 3.5.
 */
const grain = (y: number) =>
  `M12 ${y + 3.5}C9 ${y + 3.5} 7.5 ${y + 2} 7.5 ${y - 0.5}C10.5 ${y - 0.5} 12 ${y + 1} 12 ${y + 3.5}C12 ${y + 1} 13.5 ${y - 0.5} 16.5 ${y - 0.5}C16.5 ${y + 2} 15 ${y + 3.5} 12 ${y + 3.5}`;
/**
 * Symmetric about x = 12, like the head above it in `GroupIcon`. That head ends at 11.4 (7.8 +
 * 3.6) and this begins at 12.7, so a gap separates them.
 */
const shoulders = 'M7.3 19.5C7.3 15 8.8 12.7 12 12.7S16.7 15 16.7 19.5Z';
/**
 * Both edges turn at x = 9 and x = 15. `MapIcon` draws its folds between these turns, so the two
 * have to move together.
 */
const map = 'M3.5 6.5L9 4L15 6.5L20.5 4V17.5L15 20L9 17.5L3.5 20Z';

export const Chevron = ChevronRight;

export const ChevronDown = lines('M4.5 8.5L12 16L19.5 8.5', 3.2);

export const FilterList = lines('M4 7H20M7 12H17M10.5 17H13.5');

/** Marks the current page of a carousel. */
export const ActivePageIcon = { ...solid(box(0, 0, 20, 4, 2)), box: '0 0 20 4' };

/**
 * Three peaks, 12.3 apart, in one outline. The dips between them stop at y = 5.35, above the base
 * at 8, so the peaks stay joined. `size` equals the width and height of `box`, which keeps the
 * path at its own scale.
 */
export const TriangleIcon = always(white, {
  ...solid('M0 8L7 1Q8.2 0 9.4 1L14.35 5.35L19.3 1Q20.5 0 21.7 1L26.65 5.35L31.6 1Q32.8 0 34 1L41 8z'),
  box: '0 0 41 8',
  size: [41, 8],
});

export const CheckMarkMediumBlack = Check;

export const CheckMarkCircleWhite = always(white, Check);

export const CheckBoxUnselected = always('#A3A3A3', lines(square));

export const SwitchTick = always(white, lines('M4.5 12.5L10 18L19.5 7', 4));

export const StarIconFilled = always(grey, DealIcon);

/**
 * Disc and plus are joined into one path, because a plus filled as a shape of its own in the same
 * colour would not show on the disc.
 */
export const AddCircle = solid(disc + moved(plus, 12, 12));

/**
 * The disc comes first, since a later shape is painted over an earlier one. With radius 12 around
 * 12,12 it reaches from 0 to 24.
 */
export const AddProduct = { shapes: [{ d: ellipse(12, 12, 12) }, { d: 'M12 7V17M7 12H17', line: 2, fill: white }] };

export const AlmondIcon = lines(
  'M12 2.5C17.5 7 19 11 19 14.2A7 7 0 0 1 5 14.2C5 11 6.5 7 12 2.5ZM12 8.5V16M9 12V15.5M15 12V15.5',
);

export const CoconutIcon = together(
  lines('M2.5 11A9.5 9.5 0 0 0 21.5 11ZM6 11A6 3 0 0 1 18 11'),
  lines('M8.5 15H8.6M15.5 15H15.6M12 16.5H12.1'),
);

/**
 * The pairs are 4.5 apart and 4 high, so 0.5 stays free between them: 5 to 9, 9.5 to 13.5 and 14
 * to 18.
 */
export const WheatIcon = lines(`M12 2.5V21.5${grain(5.5)}${grain(10)}${grain(14.5)}`, 1.6);

/**
 * The beans lie on the pod's diagonal, where x + y is 24.
 */
export const SoyaIcon = together(
  lines('M3 20.5C2 13 8.5 3.5 20.5 3.5C21.5 14 13 21 3 20.5Z'),
  solid(ellipse(8, 16, 2) + ellipse(12, 12, 2) + ellipse(16, 8, 2)),
);

export const MilkIcon = lines('M7 9L9 5H15L17 9V20.5H7ZM9 5V2.5H15V5M7 9H17M7 14H17');

/**
 * The short arc is a highlight. Its radius is half that of the egg's lower end, around about the
 * same centre, so it runs parallel to the edge.
 */
export const EggIcon = lines('M12 2.5C16 2.5 19 9 19 14A7 7 0 0 1 5 14C5 9 8 2.5 12 2.5ZM8.5 14A3.5 3.5 0 0 0 11 17.3');

/** A price tag. */
export const OfferBrandIcon = together(lines(label), solid(ellipse(8, 8, 1.5)));

export const DollarPay = lines(
  `${ellipse(12, 12, 9.5)}M15 9.3C14.5 8.2 13.4 7.8 12 7.8C10.3 7.8 9 8.6 9 9.9C9 12.8 15 11.2 15 14.1C15 15.4 13.7 16.2 12 16.2C10.6 16.2 9.5 15.8 9 14.7M12 6.2V7.8M12 16.2V17.8`,
  1.8,
);

/**
 * Tips and notches alternate, nine of each: the tips lie about 11 from the middle, the notches
 * about 7 to 8.5.
 */
export const BurstIcon = solid(
  'M12 1.5L14.4 5.2L18.5 3.5L18.8 7.9L23 9.3L20.3 12.8L22.5 16.7L18.2 17.7L17.4 22L13.5 19.9L10 22.7L8.3 18.7L3.9 18.9L4.9 14.6L1.3 12.1L4.8 9.5L3.9 5.2L8.3 5.5Z',
);

export const CameraOutlineIcon = always(nearBlack, lines(camera + ellipse(12, 12.7, 3.8)));

/** Eight rays, for something that loads. */
export const LoadIcon = lines(
  'M12 2.5V6.5M12 17.5V21.5M2.5 12H6.5M17.5 12H21.5M5.3 5.3L8.1 8.1M15.9 15.9L18.7 18.7M18.7 5.3L15.9 8.1M8.1 15.9L5.3 18.7',
);

/**
 * Two pages mirrored about x = 12. The strip from 11 to 13 stays empty and shows as the spine.
 */
export const OrderFillIcon = solid(
  'M11 6.8C9 5.3 6 4.5 2 4.5V19C6 19 9 19.5 11 21ZM13 6.8C15 5.3 18 4.5 22 4.5V19C18 19 15 19.5 13 21Z',
);

export const BagIcon = Cart;

/**
 * The outer figures mirror each other: x on one side is 24 - x on the other. Their inner edges
 * curve away from the shoulders and leave 1.6 free at the base, from 5.7 to 7.3.
 */
export const GroupIcon = always(
  nearBlack,
  solid(
    `${ellipse(12, 7.8, 3.6)}${shoulders}${ellipse(4.6, 9.8, 2.5)}${ellipse(19.4, 9.8, 2.5)}M1 18.5C1 15 2 13.4 4.6 13.4C5.5 13.4 6.2 13.6 6.8 14C6 15.5 5.7 17 5.7 18.5ZM23 18.5C23 15 22 13.4 19.4 13.4C18.5 13.4 17.8 13.6 17.2 14C18 15.5 18.3 17 18.3 18.5Z`,
  ),
);

/**
 * The second arrow is the first after half a turn around 12,12, so 4,11 becomes 20,13. A change to
 * one needs the same change in the other.
 */
export const refreshIcon = always(
  nearBlack,
  lines('M4 11A8.2 8.2 0 0 1 19.3 8M20 3.5V8.5H15M20 13A8.2 8.2 0 0 1 4.7 16M4 20.5V15.5H9'),
);

/**
 * The same object as `MapCurrentLocation`, so the two look alike on a map.
 */
export const LastPickupLocation = LocationSolidIcon;

export const MyLocationIcon = always(nearBlack, FindMyLocation);

export const MapCurrentLocation = LocationSolidIcon;

export const MapIcon = lines(`${map}M9 4V17.5M15 6.5V20`);

/** For half a page. */
export const MapLocationIcon = together(lines(smallPin + spread, 1.2), solid(ellipse(12, 6.8, 1.5)));

/**
 * The hands are a closed outline 2.6 wide with ends of radius 1.3, since a bare line encloses no
 * area to fill.
 */
export const LastPickupTiming = solid(
  `${ellipse(12, 12, 10.5)}M10.7 6.6V12A1.3 1.3 0 0 0 12 13.3H16A1.3 1.3 0 0 0 16 10.7H13.3V6.6A1.3 1.3 0 0 0 10.7 6.6Z`,
);

export const CallIcon = lines(`${box(6.5, 2.5, 11, 19, 2.5)}M11 18H13`);

/** Nothing was found. */
export const SearchNot = lines(
  `${ellipse(10.5, 10.5, 7.8)}M16.3 16.3L21.5 21.5M7.5 8H8.5M12.5 8H13.5M7.8 14A3.4 3.4 0 0 1 13.2 14`,
  1.8,
);
export const BackIcon = ArrowLeftIcon;

/** For the middle of a prompt. */
export const Warning = lines('M12 3.5L22 20.5H2ZM12 9.5V14M12 17V17.1', 1.8);

export const FavIcon = Favorite;

/** A paper bag with a leaf on it. */
export const PomelinBagIcon = lines(
  'M5 8L7.5 3H16.5L19 8V21H5ZM5 8H19M9.5 17.5C9 13.5 11.5 11.5 15 11.5C15 15.5 13 17.8 9.5 17.5L12.5 14.5',
  1.6,
);

/** Large, for the middle of a page with an error. */
export const CloseIcon = {
  shapes: [{ d: ellipse(12, 12, 12), opacity: 0.12 }, ...lines('M8 8L16 16M16 8L8 16').shapes],
};
