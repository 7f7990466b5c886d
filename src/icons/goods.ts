import { lines, solid, together } from './glyph';
import { box, ellipse } from './shapes';

/** What dishes are made of, and what a guest gets for points. */

export const AlmondIcon = lines(
  'M12 2.5C17.5 7 19 11 19 14.2A7 7 0 0 1 5 14.2C5 11 6.5 7 12 2.5ZM12 8.5V16M9 12V15.5M15 12V15.5',
);
export const PeanutIcon = together(
  lines('M13.3 5.2A4.7 4.7 0 1 1 18.8 10.7C16.5 11.7 15 12.5 14.5 14.5A6 6 0 1 1 9.5 9.5C11.5 9 12.3 7.5 13.3 5.2Z'),
  lines('M16.5 7.5H16.6M8.5 13.5H8.6M10 17H10.1M6.5 16.5H6.6'),
);
export const CoconutIcon = together(
  lines('M2.5 11A9.5 9.5 0 0 0 21.5 11ZM6 11A6 3 0 0 1 18 11'),
  lines('M8.5 15H8.6M15.5 15H15.6M12 16.5H12.1'),
);
const grain = (y: number) =>
  `M12 ${y + 3.5}C9 ${y + 3.5} 7.5 ${y + 2} 7.5 ${y - 0.5}C10.5 ${y - 0.5} 12 ${y + 1} 12 ${y + 3.5}C12 ${y + 1} 13.5 ${y - 0.5} 16.5 ${y - 0.5}C16.5 ${y + 2} 15 ${y + 3.5} 12 ${y + 3.5}`;
export const WheatIcon = lines(`M12 2.5V21.5${grain(5.5)}${grain(10)}${grain(14.5)}`, 1.6);
export const SoyaIcon = together(
  lines('M3 20.5C2 13 8.5 3.5 20.5 3.5C21.5 14 13 21 3 20.5Z'),
  solid(ellipse(8, 16, 2) + ellipse(12, 12, 2) + ellipse(16, 8, 2)),
);
export const MilkIcon = lines('M7 9L9 5H15L17 9V20.5H7ZM9 5V2.5H15V5M7 9H17M7 14H17');
export const EggIcon = lines('M12 2.5C16 2.5 19 9 19 14A7 7 0 0 1 5 14C5 9 8 2.5 12 2.5ZM8.5 14A3.5 3.5 0 0 0 11 17.3');
/** Grain that a guest leaves out. */
export const AllergenIcon = lines(`M12 6V18${grain(7)}${grain(11.5)}${ellipse(12, 12, 10)}`, 1.6);

export const Eco = solid(
  'M3 21.5C3 9.5 9 3 21.5 2.5C22 14.5 16.5 20.5 7 19.2C9.5 14.5 12.5 11 16 8.5C11 11 7 15.5 5 21.5Z',
);
/** Stands before what a dish is: vegetarian, gluten free. */
export const Stop = lines('M4 12.5L10 18L20 7', 4);

export const GiftIcon = lines(
  'M5 11V20.5H19V11M3 7.5H21V11H3ZM12 7.5V20.5M12 7.5C9 7.5 7 6.5 7 4.8C7 3 10.5 2 12 7.5C13.5 2 17 3 17 4.8C17 6.5 15 7.5 12 7.5',
);
export const BirthdayIcon = lines(
  'M4 20.5V13A2 2 0 0 1 6 11H18A2 2 0 0 1 20 13V20.5ZM4 15.5C6 17.5 7.3 17.5 9.3 15.5C11.3 17.5 12.7 17.5 14.7 15.5C16.7 17.5 18 17.5 20 15.5M12 11V7.5M12 3.5V3.6',
);
export const UnLockIcon = lines(`${box(5, 10.5, 14, 10, 2.5)}M8 10.5V7.5A4 4 0 0 1 15.5 5.5M12 14.5V16.5`);

const label =
  'M3.5 11.5V5A1.5 1.5 0 0 1 5 3.5H11.5L20.5 12.5A1.5 1.5 0 0 1 20.5 14.5L14.5 20.5A1.5 1.5 0 0 1 12.5 20.5Z';

/** A price tag. */
export const OfferBrandIcon = together(lines(label), solid(ellipse(8, 8, 1.5)));
export const PomelinFeesIcon = lines('M5.5 3H18.5V21L15.3 19L12 21L8.7 19L5.5 21ZM9 8H15M9 12H15');
export const MoneyIcon = lines(`${box(2.5, 5.5, 19, 13, 2)}${ellipse(12, 12, 2.8)}M6 12H6.1M18 12H18.1`);
export const DollarPay = lines(
  `${ellipse(12, 12, 9.5)}M15 9.3C14.5 8.2 13.4 7.8 12 7.8C10.3 7.8 9 8.6 9 9.9C9 12.8 15 11.2 15 14.1C15 15.4 13.7 16.2 12 16.2C10.6 16.2 9.5 15.8 9 14.7M12 6.2V7.8M12 16.2V17.8`,
  1.8,
);
export const BurstIcon = solid(
  'M12 1.5L14.4 5.2L18.5 3.5L18.8 7.9L23 9.3L20.3 12.8L22.5 16.7L18.2 17.7L17.4 22L13.5 19.9L10 22.7L8.3 18.7L3.9 18.9L4.9 14.6L1.3 12.1L4.8 9.5L3.9 5.2L8.3 5.5Z',
);
