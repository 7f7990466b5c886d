import type { Drawing, TextIcon } from './drawing';

/** How all small icons are drawn: with lines two units wide, or as solid shapes. */

export const lines = (d: string, line = 2): Drawing => ({ shapes: [{ d, line }] });

export const solid = (d: string): Drawing => ({ shapes: [{ d }] });

export const together = (...drawings: readonly Drawing[]): Drawing => ({
  shapes: drawings.flatMap(({ shapes }) => shapes),
});

/** Always in this colour, even if the caller gives another. */
export const always = (fill: Drawing['fill'], drawing: Drawing): Drawing => ({ ...drawing, fill });

export const branded = (drawing: Drawing) => always(({ colors }) => colors.brand.background, drawing);

/** Always in this size, or else in the drawing's own, even if the caller gives another. */
export const sized = (drawing: Drawing, ...size: [] | [width: number, height: number]): Drawing => ({
  ...drawing,
  fixed: true,
  size: size.length ? size : drawing.size,
});

/** With other drawings for single screens, by `screenNames`. */
export const varied = (drawing: Drawing, screens: Drawing['screens']): Drawing => ({ ...drawing, screens });

export const textIcon = (...words: TextIcon['words']): TextIcon => ({ words });

export const nearBlack = '#242021';
export const grey = '#525252';
export const white = '#FFFFFF';
