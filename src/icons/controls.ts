/*
 * Draws the controls as path strings in the default 24 by 24 box, partly from outlines that
 * several icons share. `solid` and `lines` turn an outline into a drawing, and `together` stacks
 * drawings, with later shapes painted over earlier ones. Shapes without a fill take the icon's
 * colour, while white parts and drawings passed through `always` keep their own.
 */
import { always, lines, nearBlack, solid, together, white } from './glyph';
import { box, ellipse, moved } from './shapes';

/** Icons of controls: check marks, plus and minus, edit, remove and close. */

export const disc = ellipse(12, 12, 10);
const ring = lines(disc);

/** The outlines of a tick and a plus, to cut them out of a disc. */
const tick =
  'M6.55 13.25L9.75 16.45A1.2 1.2 0 0 0 11.5 16.39L17.5 9.59A1.2 1.2 0 0 0 15.7 8.01L10.55 13.85L8.25 11.55A1.2 1.2 0 0 0 6.55 13.25z';
/**
 * Drawn around the origin, so that it can be scaled and turned about its own centre before it is
 * moved into a disc.
 */
export const plus =
  'M-1.1-1.1v-3.4a1.1 1.1 0 0 1 2.2 0v3.4h3.4a1.1 1.1 0 0 1 0 2.2h-3.4v3.4a1.1 1.1 0 0 1-2.2 0v-3.4h-3.4a1.1 1.1 0 0 1 0-2.2z';

/**
 * Disc and tick form one path, because a second shape in the same colour would vanish into the
 * disc.
 */
export const Check = solid(disc + tick);
export const CheckMarkCircleBlack = always(nearBlack, Check);
export const GreenTick = always('#166533', Check);

export const square = box(2, 2, 20, 20, 5);

export const CheckboxEmpty = { shapes: [{ d: square, fill: white }, ...lines(square).shapes] };
/**
 * The empty box's outline runs from 2 to 22 and its line reaches from 1 to 23. This area covers
 * the same 22 units, so selecting does not change the size.
 */
export const CheckboxSelected = {
  shapes: [{ d: box(1, 1, 22, 22, 6) }, { d: 'M7 12.5L10.5 16L17 8.5', line: 2.5, fill: white }],
};
export const CheckboxSelectedIcon = CheckboxSelected;

export const RadioButtonInactive = { shapes: [{ d: disc, fill: white }, ...ring.shapes] };
export const RadioButtonActive = together(RadioButtonInactive, solid(ellipse(12, 12, 5.5)));

const star = 'M12 3.5L14.64 8.87L20.56 9.73L16.28 13.9L17.29 19.8L12 17.02L6.71 19.8L7.72 13.9L3.44 9.73L9.36 8.87z';

export const starIcon = lines(star);
/**
 * The outline is kept around the area, so that the filled star is as large as `starIcon`.
 */
export const DealIcon = together(solid(star), starIcon);

export const PlusIcon = together(ring, lines('M12 8V16M8 12H16'));
export const AddIcon = PlusIcon;
export const MinusIcon = together(ring, lines('M8 12H16'));

export const AddPlus = lines('M12 4.5V19.5M4.5 12H19.5');

/**
 * Turned by 45 degrees, the plus becomes a cross.
 */
export const Close = solid(disc + moved(plus, 12, 12, 0.9, 45));
export const CloseCircle = Close;
export const CloseWithoutFill = together(ring, lines('M9 9L15 15M15 9L9 15'));
export const CrossIcon = lines('M5.5 5.5L18.5 18.5M18.5 5.5L5.5 18.5');
export const CancelIcon = CrossIcon;
export const Close18x18 = always(white, CrossIcon);

export const EditIcon = always(
  nearBlack,
  solid(
    'M2.5 21.5L4 15.2L13.7 5.5L18.5 10.3L8.8 20zM15.3 3.9L16.6 2.6A2.3 2.3 0 0 1 19.9 2.6L21.4 4.1A2.3 2.3 0 0 1 21.4 7.4L20.1 8.7z',
  ),
);
export const RemoveIcon = lines('M4 6.5H20M9 6.5V4H15V6.5M6 6.5L7 20H17L18 6.5M10.2 10.5V16M13.8 10.5V16');

const lid = 'M2.5 13.5C4.5 9 8 6.5 12 6.5S19.5 9 21.5 13.5';

/** The password is visible. */
export const EyeIconWithoutStroke = lines(lid + ellipse(12, 14, 3.5));
/** The password is hidden. */
export const EyeIcon = lines(
  'M2.5 13.5C3.3 11.6 4.4 10.1 5.7 8.9M11.6 6.5C15.8 6.4 19.6 9.2 21.5 13.5M8.7 12.9A3.5 3.5 0 0 0 13.1 17.3M4.5 4.5L20 20',
);

export const LockOutline = lines(`${box(5, 10.5, 14, 10, 2.5)}M8 10.5V7.5A4 4 0 0 1 16 7.5V10.5M12 14.5V16.5`);
export const DotIcon = solid(ellipse(12, 12, 7));
