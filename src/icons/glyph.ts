import type { Drawing, Wording } from './drawing';

/** The hand in which all symbols are drawn: lines of two units with round ends, and solid figures. */

export const lines = (d: string, line = 2): Drawing => ({ shapes: [{ d, line }] });

export const solid = (d: string): Drawing => ({ shapes: [{ d }] });

export const together = (...drawings: readonly Drawing[]): Drawing => ({
  shapes: drawings.flatMap(({ shapes }) => shapes),
});

/** Keeps its colour, whatever is asked for. */
export const always = (fill: Drawing['fill'], drawing: Drawing): Drawing => ({ ...drawing, fill });

export const branded = (drawing: Drawing) => always(({ colors }) => colors.brand.background, drawing);

/** Keeps its size, whatever is asked for: the one given here, or else its own. */
export const sized = (drawing: Drawing, ...size: [] | [width: number, height: number]): Drawing => ({
  ...drawing,
  fixed: true,
  size: size.length ? size : drawing.size,
});

/** Looks different on the screens that name themselves, each by one of `screenNames`. */
export const varied = (drawing: Drawing, screens: Drawing['screens']): Drawing => ({ ...drawing, screens });

export const worded = (...words: Wording['words']): Wording => ({ words });

export const nearBlack = '#242021';
export const grey = '#525252';
export const white = '#FFFFFF';
