import type { Drawing, Shape } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { box, ellipse } from '@/icons/shapes';
import { area, darker, line, put, scatter, shade, shadow, shine } from './strokes';

/** The grill brand's pictures. */

const red = '#D54107';
const teal = '#20CBD4';
const gold = '#F5C65D';
const paper = '#F4F1EC';
const ink = '#242021';
const white = '#FFFFFF';

/** A chilli, its stem at 0, 0, 140 long to the lower right. */
const chilli = (colour: string): Shape[] => [
  line('M0 0C-3-12-12-20-26-20', 9, '#4E9F4B'),
  area('M-16 4C-12-12 14-14 24 4C40 40 74 70 122 76C80 96 6 92-14 40C-19 26-20 14-16 4z', colour),
  area('M24 4C40 40 74 70 122 76C108 83 92 86 76 86C40 74 18 44 6-8C14-8 20-4 24 4z', darker(colour)),
  area('M-20 12C-20-6-8-14 4-13C18-13 28-4 29 12C22 15 18 12 14 6C10 14 0 15-4 8C-8 14-14 15-20 12z', '#4E9F4B'),
  shine('M-9 28C-6 44 4 58 20 68', 7),
];

export const Pepper: Drawing = {
  box: '0 0 220 200',
  size: [220, 200],
  shapes: [shadow(112, 176, 72), ...put(chilli(red), 58, 52, 1.26)],
};

const greens = 'M-21-10V-23C-22-31-16-35-11-32C-9-40 1-41 4-35C9-39 16-36 15-30C20-30 22-26 21-22V-10z';

/** A rolled tortilla in paper around 0, 0, 46 wide and 78 high. */
const burrito = (filling: readonly Shape[], shell: readonly Shape[], wrap?: string): Shape[] => [
  ...filling,
  ...shell,
  area('M-23 9L22-5C23-5 24-4 24-3L22 25A14 14 0 0 1 8 39H-8A14 14 0 0 1-22 25z', wrap),
  shade('M11-1.6L22-5C23-5 24-4 24-3L22 25A14 14 0 0 1 8 39H-2C10 28 13 12 11-1.6z'),
  line('M-16 24l7-8 5 5.5 7-8 5 5.5 7-8', 3.5, white, 0.85),
];
const shellPath = 'M-22-23C-12-16 12-16 22-23V15H-22z';

/** In the caller's colour. */
export const BurritoIcon: Drawing = {
  box: '0 0 100 100',
  size: [33, 32],
  shapes: put(
    burrito([area(greens)], [area(shellPath), area(shellPath, white, 0.6), shine('M-15-10v9', 4, 0.8)]),
    49,
    51,
    1.15,
    20,
  ),
};

export const BurittoIcon: Drawing = {
  box: '0 0 100 100',
  size: [58, 58],
  shapes: put(
    burrito(
      [
        area(greens, '#6DB36A'),
        area(scatter(ellipse(0, 0, 5), [-11, -25], [12, -28]), red),
        area(ellipse(0, -28, 6), '#8C3B1B'),
      ],
      [area(shellPath, '#F2AE45'), shade('M8-17.8C14-19 19-21 22-23V10H10C12-2 10-12 8-17.8z'), shine('M-15-10v9', 4)],
      red,
    ),
    49,
    51,
    1.15,
    20,
  ),
};

/** A button: its name in white on a bar with round ends. */
export const ExploreMenu: Drawing = {
  box: '0 0 187 48',
  size: [187, 48],
  fill: ({ colors }) => colors.neutrals.offBlack,
  shapes: [area(box(0, 0, 187, 48, 24)), ...put([area(outline('EXPLORE MENU').d, white)], 31, 17.8, 0.125)],
};

const bush = 'M0 0C-8 0-9-9-3-10C-3-17 8-19 11-13C18-16 24-9 20-4C21-1 19 0 17 0z';

/** A restaurant in the evening sun. */
export const StoreBuildingImage: Drawing = {
  box: '0 0 362 188',
  size: [362, 188],
  shapes: [
    area(box(0, 0, 362, 188), '#FBE3B0'),
    area(ellipse(286, 62, 38), gold),
    area('M0 128C50 92 104 104 150 122S280 92 362 116V188H0z', '#F0BE78'),
    area('M0 152h362v36h-362z', '#D9955A'),
    area('M0 164h362v8h-362z', white, 0.35),
    area(box(96, 62, 170, 92), paper),
    shade(box(236, 62, 30, 92)),
    area(box(90, 50, 182, 14, 2), ink),
    area(box(140, 16, 82, 34, 4), red),
    ...put([area(outline('DOVIK').d, white)], 149, 25, 0.15),
    area(box(112, 92, 56, 40, 2) + box(220, 92, 34, 40, 2), teal),
    area('M120 132l18-40h12l-18 40zM226 132l12-40h8l-12 40z', white, 0.4),
    area(box(178, 92, 32, 62, 2), ink),
    area(box(183, 97, 22, 38, 1), teal),
    line('M200 142v4', 3, gold),
    area('M98 66h166l8 24h-182z', red),
    area(scatter('M0 66h20l-2 24h-24z', [115, 0], [155, 0], [196, 0], [238, 0]), paper),
    area(scatter(bush, [62, 154], [272, 154]), '#7E8420'),
  ],
};
