/*
 * Draws a heart, a tick and a cross. The last two go through `thick`, whose layers must keep their
 * order: the stroke set 1.8 lower, black over it at 0.25, then the stroke itself.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { heart } from './pantry';
import { line, put, shine } from './strokes';

/** Icons for both brands. */

export const HeartIcon: Drawing = { box: '-25 -27 50 48', shapes: heart() };

/** A thick line with a shadow. */
const thick = (d: string): Shape[] => [...put([line(d, 6), line(d, 6, '#000000', 0.25)], 0, 1.8), line(d, 6)];

export const CorrectIcon: Drawing = {
  box: '0 0 33 32',
  shapes: [...thick('M6 16l7.500 7.500L27.500 8'), shine('M6.500 15l3 3', 1.6, 0.55)],
};

export const CrossColorIcon: Drawing = {
  box: '0 0 33 32',
  shapes: [...thick('M7 6l19 19M26 6L7 25'), shine('M7.500 5.200l3.500 3.500', 1.6, 0.55)],
};
