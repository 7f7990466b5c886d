/*
 * Draws the notice signs by joining a mark to a disc in one path, and the sign-in and camera icons
 * from outlines of their own. Several names share one drawing object, so a change to `InfoIIcon`
 * also reaches `InfoIconSmall` and `NotificationSmallIcon`. Variants in a fixed colour are copies
 * made by `always`, which leave the drawing they start from unchanged.
 */
import { always, grey, lines, nearBlack, solid } from './glyph';
import { box, ellipse, ring } from './shapes';

/** Icons for notices, for signing in and for the camera. */

const exclamation = box(10.7, 6, 2.6, 8, 1.3) + ellipse(12, 17.2, 1.5);
/**
 * The dot ends at 8.7 and the bar starts at 10.2, so a gap of 1.5 keeps them apart at small sizes.
 */
const info = ellipse(12, 7.2, 1.5) + box(10.7, 10.2, 2.6, 7.8, 1.3);

/**
 * The mark belongs to the disc's own path. As a second shape without a fill it would have the
 * disc's colour and could not be seen.
 */
export const ErrorIcon = solid(ellipse(12, 12, 10) + exclamation);
export const NotificationIcon = ErrorIcon;
export const InfoIIcon = solid(ellipse(12, 12, 10) + info);
export const InfoIconSmall = InfoIIcon;
export const NotificationSmallIcon = InfoIIcon;
export const InfoIcon = always(grey, InfoIIcon);
/**
 * The last stroke, 0.1 long, becomes the dot of the question mark through its round ends.
 */
export const PomelinQuestionIcon = lines(
  `${ellipse(12, 12, 10)}M9.3 9.7A2.8 2.8 0 1 1 13.2 12.3C12.3 12.7 12 13.2 12 14M12 17.2V17.3`,
  1.8,
);

/** A rosette. */
export const BadgeIcon = always(grey, solid(`${ellipse(12, 8, 6.8)}M7 15.2A9 9 0 0 0 17 15.2V22.5L12 19.5L7 22.5Z`));

export const ImageUnavailable = always(
  '#A3A3A3',
  lines(
    'M8 4.5H18.5A2 2 0 0 1 20.5 6.5V16.5M17.5 19.5H5.5A2 2 0 0 1 3.5 17.5V6.5M4 16L8.5 11.5L13 16M15 8.5H15.1M3 3L21 21',
    1.4,
  ),
);

/**
 * Four separate corners, open in the middle of each side, as the frame around the face.
 */
const frame =
  'M8 3.5H5.5A2 2 0 0 0 3.5 5.5V8M16 3.5H18.5A2 2 0 0 1 20.5 5.5V8M20.5 16V18.5A2 2 0 0 1 18.5 20.5H16M8 20.5H5.5A2 2 0 0 1 3.5 18.5V16';

export const FaceIdScan = lines(
  `${frame}M8.5 8.5V10M15.5 8.5V10M12.5 8.5V12.5H11.5M8.7 15.2A4.7 4.7 0 0 0 15.3 15.2`,
  1.8,
);
export const TouchIdScan = lines(
  'M4 9A8.5 8.5 0 0 1 18.5 6M20.3 10C20.7 12.5 20.5 15 20 17M4 13C4 15 3.7 16.5 3 17.5M7.5 18.5C8.3 16.5 8.3 14.5 8.3 12.5A3.8 3.8 0 0 1 15.9 12.5C15.9 15.5 15.7 18 15 20.5M12 12.5C12 16 11.7 18.7 10.8 21.5',
  1.7,
);

export const camera =
  'M9 3.5H15L16.5 6H19.5A2 2 0 0 1 21.5 8V18A2 2 0 0 1 19.5 20H4.5A2 2 0 0 1 2.5 18V8A2 2 0 0 1 4.5 6H7.5Z';

/**
 * Body and lens ring are one path without a colour, which the two icons below supply.
 */
const cameraSolid = solid(camera + ring(12, 12.7, 5, 1.5));
export const CameraIcon = always(grey, cameraSolid);
export const CameraErrorIcon = always('#B91C1C', cameraSolid);

export const FacebookIcon = always(nearBlack, lines('M16 4H14.5A3.5 3.5 0 0 0 11 7.5V20.5M7.5 11.5H15.5', 3));
/** An apple with a leaf. */
export const AppleIcon = solid(
  'M12 7.8C13.5 6.7 15 6.5 16.3 6.8C19 7.4 20.5 9.8 20.3 13C20 17.5 17 21.8 14.5 21.8C13.5 21.8 13 21.3 12 21.3S10.5 21.8 9.5 21.8C7 21.8 4 17.5 3.7 13C3.5 9.8 5 7.4 7.7 6.8C9 6.5 10.5 6.7 12 7.8ZM12 6.3C12 3.8 13.5 2.2 16 2C16 4.5 14.5 6.2 12 6.3Z',
);
