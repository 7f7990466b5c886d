import type { Drawing, Shape } from '@/icons/drawing';
import { heart } from './pantry';
import { area, darker, line, put, shine } from './strokes';

const red = '#E04307';

/** The side that the light falls on is in the caller's colour. */
export const HeartIcon: Drawing = {
  box: '-25 -27 50 48',
  shapes: [
    ...heart('#D54107').slice(0, 2),
    area('M0 20C-14 11-24 1-24-10A12 12 0 0 1-11-22C-19-9-14 6 0 20z'),
    shine('M-17-9c0-4 2-6 5-7', 3.5),
  ],
};

/** A thick line with an edge below it. */
const thick = (d: string): Shape[] => [...put([line(d, 6, darker(red, 0.25))], 0, 1.8), line(d, 6, red)];

export const CorrectIcon: Drawing = {
  box: '0 0 33 32',
  shapes: [...thick('M6 16l7.500 7.500L27.500 8'), shine('M6.500 15l3 3', 1.6, 0.55)],
};

export const CrossColorIcon: Drawing = {
  box: '0 0 33 32',
  shapes: [...thick('M7 6l19 19M26 6L7 25'), shine('M7.500 5.200l3.500 3.500', 1.6, 0.55)],
};
