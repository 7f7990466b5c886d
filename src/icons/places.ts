/*
 * Draws pins, vehicles, times and directions from paths in the 24 by 24 box. The pins are built
 * from shared outlines to which each icon adds its own mark, and two faded icons are derived from
 * finished drawings. These constants are computed as the module loads, so an outline or a drawing
 * has to stand above whatever is derived from it.
 */
import { lines, solid, together } from './glyph';
import { box, ellipse } from './shapes';

/** Icons for restaurants, addresses and times. */

const pin = 'M12 21.5C7.5 17.5 5 13.6 5 10A7 7 0 0 1 19 10C19 13.6 16.5 17.5 12 21.5Z';

export const LocationIcon = lines(pin + ellipse(12, 10, 2.2));
export const GetDirections = LocationIcon;
/**
 * The cross has its centre at 12, 10, where `LocationIcon` has its dot. The thinner line keeps it
 * clear of the pin's edge.
 */
export const MapNo = lines(`${pin}M9.8 7.8L14.2 12.2M14.2 7.8L9.8 12.2`, 1.6);

export const LocationSolidIcon = solid(
  `M12 23C6.7 18.5 4 14.3 4 10A8 8 0 0 1 20 10C20 14.3 17.3 18.5 12 23Z${ellipse(12, 10, 3)}`,
);

/**
 * The circle's radius of 6.5 puts its top at 5.5, exactly where the upper stroke ends. The other
 * three meet it in the same way.
 */
export const FindMyLocation = together(
  lines(`${ellipse(12, 12, 6.5)}M12 1.8V5.5M12 18.5V22.2M1.8 12H5.5M18.5 12H22.2`),
  solid(ellipse(12, 12, 2.5)),
);

export const smallPin = 'M12 14.5C9 11.7 7.5 9.3 7.5 6.8A4.5 4.5 0 0 1 16.5 6.8C16.5 9.3 15 11.7 12 14.5Z';
/**
 * The top edge is left open between 6.5 and 17.5, because the pin stands there: its tip at 14.5
 * reaches below the edge at 13.
 */
export const spread = 'M6.5 13H5.5L2.5 21.5H21.5L18.5 13H17.5';
export const MapAddress = lines(`${smallPin + spread}M9.8 6.8L12 5L14.2 6.8M10.5 6.5V8.5H13.5V6.5`, 1.2);

/** A moving bag: pickup. */
export const Delivery = together(
  solid(
    'M9.3 8H20.7A1 1 0 0 1 21.7 8.9L22.6 19.8A1.5 1.5 0 0 1 21.1 21.5H8.9A1.5 1.5 0 0 1 7.4 19.8L8.3 8.9A1 1 0 0 1 9.3 8Z',
  ),
  lines('M12 7V6.5A3 3 0 0 1 18 6.5V7M3 11H5M1.5 15H4.5M3 19H4'),
);

/** A van. */
export const DriveThru = solid(
  `M2.5 5H12.5A1 1 0 0 1 13.5 6V17.5H10.4A3.7 3.7 0 0 0 3 17.5H2.5A1 1 0 0 1 1.5 16.5V6A1 1 0 0 1 2.5 5ZM15 8H18.3A1.5 1.5 0 0 1 19.5 8.6L22.2 12.2A1.5 1.5 0 0 1 22.5 13.1V16.5A1 1 0 0 1 21.5 17.5H21.4A3.7 3.7 0 0 0 15 15.2ZM16.5 9.7V12.3H20.2L18.2 9.7Z${ellipse(6.7, 17.7, 2.4)}${ellipse(17.7, 17.7, 2.4)}`,
);

/**
 * Gives every shape the same black at 65 percent, in place of any fill it had, so the caller's
 * colour has no effect. The result has just the shapes: a box or a size of the given drawing would
 * not be carried over. Opacity applies to each shape separately, so overlapping shapes would look
 * darker where they meet.
 */
const faded = (drawing: typeof Delivery) => ({
  shapes: drawing.shapes.map((shape) => ({ ...shape, fill: '#000000', opacity: 0.65 })),
});
/**
 * The moving bag means pickup, so this icon comes from `Delivery`, and `DeliveryIcon` from the van
 * of `DriveThru`.
 */
export const PickUpIcon = faded(Delivery);
export const DeliveryIcon = faded(DriveThru);

export const TimeIcon = lines(`${ellipse(12, 12, 9.5)}M12 6.5V12H16`);
export const CalenderIcon = lines(`${box(3.5, 5, 17, 16, 3)}M3.5 10H20.5M8 2.5V6M16 2.5V6`);
export const CallingIcon = lines(
  'M5 3.5H8A1 1 0 0 1 8.9 4.1L10.3 7.5A1 1 0 0 1 10 8.7L8.3 10.1A12 12 0 0 0 13.9 15.7L15.3 14A1 1 0 0 1 16.5 13.7L19.9 15.1A1 1 0 0 1 20.5 16V19A1.5 1.5 0 0 1 19 20.5C10.5 20.5 3.5 13.5 3.5 5A1.5 1.5 0 0 1 5 3.5Z',
);

export const BookmarkIcon = lines('M6 20.5V5A1.5 1.5 0 0 1 7.5 3.5H16.5A1.5 1.5 0 0 1 18 5V20.5L12 16Z');
/**
 * The handle starts at 15.5, just where the circle crosses the diagonal: 10.5 + 6.8 × 0.707 is
 * about 15.3.
 */
export const Search = lines(`${ellipse(10.5, 10.5, 6.8)}M15.5 15.5L21 21`);

export const OrdertypeChange = lines('M4 8H20M16 4L20 8L16 12M20 16H4M8 12L4 16L8 20');
/** A dish under its cover. */
export const Catering = lines('M4 16A8 8 0 0 1 20 16ZM2.5 20H21.5M12 8V5.5');

/** A van with crossed-out load: no delivery. */
export const DeliveryTruckUnavailableIcon = lines(
  `M4 17H2.5V5.5H14V17H9M14 9H18.5L21.5 12.8V17H20M14 17H15M6.5 9L10 12.5M10 9L6.5 12.5${ellipse(6.5, 17.5, 2.3)}${ellipse(17.5, 17.5, 2.3)}`,
  1.8,
);
