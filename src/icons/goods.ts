/*
 * Draws the icons for dishes, rewards and money as single-colour paths, which take their colour
 * from the caller or from the brand's table.
 */
import { lines, solid, together } from './glyph';
import { box, ellipse } from './shapes';
/**
 * The strokes of 0.1 in the second path show up as dots, because lines have round ends.
 */
export const PeanutIcon = together(
  lines('M13.3 5.2A4.7 4.7 0 1 1 18.8 10.7C16.5 11.7 15 12.5 14.5 14.5A6 6 0 1 1 9.5 9.5C11.5 9 12.3 7.5 13.3 5.2Z'),
  lines('M16.5 7.5H16.6M8.5 13.5H8.6M10 17H10.1M6.5 16.5H6.6'),
);
/**
 * Two leaves that meet on the stem at y + 3.5, with their tips 4.5 to each side at y - 0.5.
 * `grain(7)` joins at 10.5 and has its tips at 6.5.
 */
const grain = (y: number) =>
  `M12 ${y + 3.5}C9 ${y + 3.5} 7.5 ${y + 2} 7.5 ${y - 0.5}C10.5 ${y - 0.5} 12 ${y + 1} 12 ${y + 3.5}C12 ${y + 1} 13.5 ${y - 0.5} 16.5 ${y - 0.5}C16.5 ${y + 2} 15 ${y + 3.5} 12 ${y + 3.5}`;
/** An ear of wheat. */
export const AllergenIcon = lines(`M12 6V18${grain(7)}${grain(11.5)}${ellipse(12, 12, 10)}`, 1.6);

export const Eco = solid(
  'M3 21.5C3 9.5 9 3 21.5 2.5C22 14.5 16.5 20.5 7 19.2C9.5 14.5 12.5 11 16 8.5C11 11 7 15.5 5 21.5Z',
);
/** A tick before the properties of a dish, such as vegetarian. */
export const Stop = lines('M4 12.5L10 18L20 7', 4);

export const GiftIcon = lines(
  'M5 11V20.5H19V11M3 7.5H21V11H3ZM12 7.5V20.5M12 7.5C9 7.5 7 6.5 7 4.8C7 3 10.5 2 12 7.5C13.5 2 17 3 17 4.8C17 6.5 15 7.5 12 7.5',
);
export const BirthdayIcon = lines(
  'M4 20.5V13A2 2 0 0 1 6 11H18A2 2 0 0 1 20 13V20.5ZM4 15.5C6 17.5 7.3 17.5 9.3 15.5C11.3 17.5 12.7 17.5 14.7 15.5C16.7 17.5 18 17.5 20 15.5M12 11V7.5M12 3.5V3.6',
);
/**
 * The same body as `LockOutline`, but the shackle stops at 5.5, well above the body's top edge at
 * 10.5.
 */
export const UnLockIcon = lines(`${box(5, 10.5, 14, 10, 2.5)}M8 10.5V7.5A4 4 0 0 1 15.5 5.5M12 14.5V16.5`);

export const PomelinFeesIcon = lines('M5.5 3H18.5V21L15.3 19L12 21L8.7 19L5.5 21ZM9 8H15M9 12H15');
export const MoneyIcon = lines(`${box(2.5, 5.5, 19, 13, 2)}${ellipse(12, 12, 2.8)}M6 12H6.1M18 12H18.1`);
