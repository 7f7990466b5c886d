/*
 * Builds small payment pictures once, on import. `card` supplies the frame and the mark follows as
 * a list of shapes, with lettering from `word`, which turns text into filled outlines, so no font
 * is needed when a picture is shown. The gift card does without `card`: it has no grey edge, and
 * its ground takes the default fill.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { AppleIcon } from '@/icons/notices';
import { box, ellipse } from '@/icons/shapes';
import { area, line, put, shade, shine } from './strokes';

/** The logos of cards and wallets. */

const grey = '#D4D4D4';

/**
 * The ground is inset by 1 on each side with a radius smaller by 1, so the grey below it remains
 * as an even border. Marks are painted last, in the order given.
 */
const card = (ground: string, ...mark: Shape[]): Drawing => ({
  box: '0 0 56 36',
  size: [56, 36],
  shapes: [area(box(0, 0, 56, 36, 4), grey), area(box(1, 1, 54, 34, 3), ground), ...mark],
});

/** For cards without a known logo. */
export const PlainCardSvg = card('#FFFFFF', area(box(1, 8, 54, 7), '#8A8A8A'), area(box(8, 22, 18, 4, 2), grey));

/** Two circles that overlap. */
export const MasterCardSvg = card(
  '#FFFFFF',
  area(ellipse(22, 18, 10), '#EB001B'),
  area(ellipse(34, 18, 10), '#F79E1B'),
  area('M28 10A10 10 0 0 1 28 26A10 10 0 0 1 28 10z', '#FF5F00'),
);

/** A sun at the horizon. */
export const DiscoverSvg = card(
  '#FFFFFF',
  area(ellipse(28, 18, 10), '#FF9100'),
  area('M34.500 10.400A10 10 0 0 1 20.800 25C28 24 33.500 18 34.500 10.400z', '#F73200'),
  shine('M21 17.500c0-3.400 2-5.800 4.800-6.600', 1.8),
);

/**
 * Treats the outline as 100 units high, so a height of 11.3 gives a scale of 0.113. The width
 * follows from the text and is not limited: a longer word needs a smaller height.
 */
const word = (text: string, colour: string, x: number, y: number, height: number) =>
  put([area(outline(text).d, colour)], x, y, height / 100);

export const VisaSvg = card('#FFFFFF', ...word('VISA', '#1B3A8C', 10.2, 12, 11.3));

export const AmericanExpressSvg = card(
  '#FFFFFF',
  area(box(17, 7, 22, 22, 2.5), '#006FCF'),
  line('M20 16.500l2.800-6l2.800 6M21 14.500h3.600M28.500 16.500v-6l3.300 3.500l3.300-3.500v6', 1.7, '#FFFFFF'),
  line('M26 19.500h-5v6h5M21 22.500h4M29.500 19.500l5 6M34.500 19.500l-5 6', 1.7, '#FFFFFF'),
);

const soft = '#F5F5F5';
const nearBlack = '#231F20';

/**
 * Only the path of each imported shape is kept, so its own colour and opacity give way to
 * `nearBlack`. The word has the same place and size as in `GPayIcon`; change both together.
 */
export const ApplePayLargeIcon = card(
  soft,
  ...put(
    AppleIcon.shapes.map(({ d }) => area(d, nearBlack)),
    6,
    8.5,
    0.7,
  ),
  ...word('PAY', nearBlack, 23.5, 12.8, 10.4),
);

/** Four coloured dots and a word. */
export const GPayIcon = card(
  soft,
  area(ellipse(10, 14.6, 3), '#EA4335'),
  area(ellipse(17, 14.6, 3), '#4285F4'),
  area(ellipse(10, 21.6, 3), '#34A853'),
  area(ellipse(17, 21.6, 3), '#FBBC04'),
  ...word('PAY', '#5F6368', 23.5, 12.8, 10.4),
);

/** A present with a bow. */
export const GiftCard: Drawing = {
  box: '0 0 56 36',
  size: [40, 23],
  defaultFill: '#D54107',
  shapes: [
    area(box(0, 0, 56, 36, 4)),
    shade('M40 0h12a4 4 0 0 1 4 4v28a4 4 0 0 1-4 4h-20C42 28 44 10 40 0z'),
    area('M16.500 0h4v36h-4zM0 16h56v4h-56z', '#FFFFFF'),
    line('M18.500 18C12 4 4 13 18.500 18C25 4 33 13 18.500 18zM18.500 18L12.500 26M18.500 18L24.500 26', 3, '#FFFFFF'),
  ],
};
