import type { Drawing, Shape } from '@/icons/drawing';
import { box, ellipse, rounded } from '@/icons/shapes';
import { area, darker, lighter, line, scatter, shade, shine } from './strokes';

/** Things that several pictures contain, each drawn around 0, 0. */

const shell = '#F2AE45';

/** A taco, 92 wide. */
export const taco: readonly Shape[] = [
  area('M-42 20C-42-18-16-38 12-38s42 24 41 58c0 7-2 14-8 18h-45z', darker(shell, 0.2)),
  area(
    'M-42 8c-3-7 0-12 6-12-1-8 4-13 11-12 1-8 9-12 15-9 4-7 14-8 18-2 7-4 15 0 16 6 8-1 14 4 13 11 7 1 10 7 8 13 4 6 4 14 3 22h-88z',
    '#6DB36A',
  ),
  area(
    scatter('M-9 5c-2-7 3-12 10-11s10 7 7 12-15 6-17-1z', [-25, -2, -30], [-6, -14, -8], [15, -14, 14], [32, -3, 44]),
    '#8C3B1B',
  ),
  area(scatter(ellipse(0, 0, 4.2), [-16, -14], [5, -24], [25, -16]), '#D54107'),
  area('M-48 36C-50 2-28-12-4-12s46 14 44 48a4 4 0 0 1-4 4h-80a4 4 0 0 1-4-4z', shell),
  area('M6-11c20 3 36 17 34 47a4 4 0 0 1-4 4h-18C26 22 22 2 6-11z', darker(shell, 0.1)),
  area(scatter(ellipse(0, 0, 2.3), [-14, 24], [2, 12], [14, 28], [-24, 10], [26, 14]), darker(shell, 0.22)),
  shine('M-37 26C-35 10-25 0-11-3'),
];

/** A smoothie with lid and straw, 64 wide and 102 high. */
export const cup = (top: string, bottom: string, straw = '#F5592C'): Shape[] => [
  area('M10-50l8 2-8 30h-8z', straw),
  area('M14-49l4 1-8 30h-4z', darker(straw)),
  area('M-27-20h54l-7.500 64a8 8 0 0 1-8 7h-23a8 8 0 0 1-8-7z', lighter(top, 0.62)),
  area('M-25-4c8-7 16 5 26 0s16-5 24-1l-5.500 49a8 8 0 0 1-8 7h-23a8 8 0 0 1-8-7z', top),
  area('M-22 22c8-6 15 4 23 0s14-5 21-1l-2.500 23a8 8 0 0 1-8 7h-23a8 8 0 0 1-8-7z', bottom),
  area('M15-20h12l-7.500 64a8 8 0 0 1-8 7h-4z', '#2A0F1E', 0.07),
  shine('M-18-11l5.500 50'),
  area(box(-32, -28, 64, 10, 5), '#FFFFFF'),
  area('M-32-22.500h64a5 5 0 0 1-5 4.500h-54a5 5 0 0 1-5-4.500z', '#2A0F1E', 0.1),
];

/** A paper bag, 72 wide and 88 high. Its front has room for a logo. */
export const bag = (paper: string): Shape[] => [
  line('M-14-32c0-16 28-16 28 0', 4, darker(paper, 0.3)),
  area('M-36-32h72l-4 72a4 4 0 0 1-4 4h-56a4 4 0 0 1-4-4z', paper),
  area('M14-32h22l-4 72a4 4 0 0 1-4 4h-20z', darker(paper, 0.1)),
  area('M-36-32h72l-.600 10h-70.800z', '#000000', 0.08),
  shine('M-27-14l2.600 44', 4, 0.45),
];

/** A phone, 76 wide and 132 high, with a screen of 64 by 112. */
export const phone = (screen: string): Shape[] => [
  area(box(-38, -66, 76, 132, 13), '#242021'),
  area(box(-32, -56, 64, 112, 7), screen),
  area('M10-56h15a7 7 0 0 1 7 7v98a7 7 0 0 1-7 7h-45z', '#FFFFFF', 0.14),
  area(box(-8, -62.5, 16, 3, 1.5), '#FFFFFF', 0.3),
];

/** A map pin with its tip at 0, 0, 40 wide. */
export const pin = (colour: string): Shape[] => [
  area('M0 0C-3-7-20-21-20-35a20 20 0 0 1 40 0C20-21 3-7 0 0z', colour),
  shade('M0 0C3-7 20-21 20-35A20 20 0 0 0 3-54.800C14-42 10-18 0 0z'),
  area(ellipse(0, -35, 8), '#FFFFFF'),
  shine('M-13.500-34c0-6 3-10 8-12', 3),
];

/** A tomato, 44 wide. */
export const tomato: readonly Shape[] = [
  area(ellipse(0, 2, 22, 20), '#E2472F'),
  area('M6-17.300A22 20 0 0 1 2 22C15 12 17-6 6-17.300z', '#C7351F'),
  area('M0-12c-6 5-13 3-16 0 5-3 8-3 11-5-1-3 0-6 2-9 3 2 6 5 6 9 5 0 8 2 11 5-5 3-10 3-14 0z', '#4E9F4B'),
  shine('M-15 1c0-4 2-7 5-9', 3.5),
];

/** A wrench, 80 long. */
export const wrench = (metal: string): Shape[] => [
  area('M-5-14c-9-3-13-13-8-22l8 9h10l8-9c5 9 1 19-8 22v40a10 10 0 1 1-10 0z', metal),
  area('M1-27h4l8-9c5 9 1 19-8 22v40a10 10 0 0 1-5 18z', darker(metal, 0.16)),
  area(ellipse(0, 35, 4), '#242021', 0.55),
];

/** An orange with a leaf, 40 wide. */
export const fruit: readonly Shape[] = [
  area(ellipse(0, 2, 20), '#F5592C'),
  shade('M8-16.300A20 20 0 0 1 0 22C14 12 15-6 8-16.300z'),
  area('M0-17C2-30 14-34 25-31 23-20 12-13 0-17z', '#10725B'),
  line('M0-15C-1-20-3-23-6-25', 3, '#10725B'),
  shine('M-14 2c0-6 3-10 8-12', 3),
];

/** A mint leaf that points up, 34 high. */
export const leaf: readonly Shape[] = [
  area('M0 17C-15 8-13-9 0-17 13-9 15 8 0 17z', '#4E9F4B'),
  area('M0 17C15 8 13-9 0-17z', '#3C8440'),
  line('M0 13v-22', 2, '#BFE3B4'),
];

/** Half a slice of orange, 52 wide. */
export const slice: readonly Shape[] = [
  area('M-26-8a26 26 0 0 0 52 0z', '#F5873B'),
  area('M-21.500-8a21.500 21.500 0 0 0 43 0z', '#FFE3B0'),
  area('M-18.500-6h16.500v16C-11 9-17.500 3-18.500-6zM18.500-6h-16.500v16C11 9 17.500 3 18.500-6z', '#F9B04A'),
];

/** A red chilli that bends to the right, 60 high. */
export const chilli: readonly Shape[] = [
  area('M-10-18C-13-24 8-26 8-18 12 4 18 20 2 34 4 18-7 4-10-18z', '#D54107'),
  area('M2-22C8-22 8-18 8-18 12 4 18 20 2 34 9 16 6-4 2-22z', '#B53706'),
  area('M-12-17C-12-25-6-25-3-25-3-30-4-33-7-36l6-2c3 4 4 8 3 13 4 0 8 2 9 8-4-2-7-1-9 1-3-3-8-3-14-1z', '#4E9F4B'),
  shine('M-5-12c1 6 2 10 4 14', 2.6),
];

const heartPath = 'M0 20C-14 11-24 1-24-10a12 12 0 0 1 24-5 12 12 0 0 1 24 5C24 1 14 11 0 20z';

/** 48 wide. Without `colour`, it has the icon's. */
export const heart = (colour?: string): Shape[] => [
  area(heartPath, colour),
  shade('M0 20C12 8 17-6 12-22a12 12 0 0 1 12 12C24 1 14 11 0 20z'),
  shine('M-17-9c0-4 2-6 5-7', 3.5),
];

/** A star with five round points. */
export const star = (radius: number) =>
  rounded(
    radius / 9,
    ...Array.from({ length: 10 }, (_, index) => {
      const [reach, angle] = [index % 2 ? radius * 0.52 : radius, (index * Math.PI) / 5];
      return [Math.round(Math.sin(angle) * reach * 10) / 10, Math.round(-Math.cos(angle) * reach * 10) / 10] as const;
    }),
  );

/** A cog around 0, 0. */
export const cog = (radius: number) =>
  rounded(
    2,
    ...Array.from({ length: 32 }, (_, index) => {
      const angle = ((index + 0.5) * Math.PI) / 16;
      const reach = index % 4 < 2 ? radius : radius * 0.78;
      return [Math.round(Math.sin(angle) * reach * 10) / 10, Math.round(-Math.cos(angle) * reach * 10) / 10] as const;
    }),
  );

/** A picture in shades of one colour, on a pale disc. Without `colour`, it has the icon's. */
export const onDisc = (shapes: readonly Shape[], colour?: string): Drawing => ({
  box: '0 0 120 120',
  shapes: [
    area(ellipse(60, 56, 52), colour, 0.13),
    area(ellipse(10, 22, 4) + ellipse(112, 84, 3.5), colour, 0.4),
    area(ellipse(108, 14, 5.5) + ellipse(6, 92, 3), colour, 0.22),
    ...shapes,
  ],
});
