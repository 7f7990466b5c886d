import type { TextKey } from '@/i18n/translate';
import type { Theme } from '@/theme/theme';

export interface Shape {
  d: string;
  /** The width of the line `d`, which has round ends. Without it, `d` is the outline of an area. */
  line?: number;
  /** Always this colour. Without it, the shape has the icon's colour. */
  fill?: string;
  opacity?: number;
  /** Moves, scales or turns the shape. */
  transform?: Transform;
}

/** The six numbers of an SVG matrix. */
export type Transform = [a: number, b: number, c: number, d: number, x: number, y: number];

/** An icon or a picture as data. */
export interface Drawing {
  shapes: readonly Shape[];
  /** The SVG view box: 24 by 24 by default. */
  box?: string;
  /** Used if the caller gives no size. */
  size?: readonly [width: number | `${number}%`, height: number | `${number}%`];
  /** Always has `size`, even if the caller gives another. */
  fixed?: true;
  /** Stretched to its size, for strips and edges. */
  stretch?: true;
  /** Covers its size. Its sides and its bottom can be cut off. */
  cover?: true;
  atBottom?: true;
  /** Always this colour, even if the caller gives another. */
  fill?: string | ((theme: Theme) => string);
  /** Black by default. */
  defaultFill?: string;
  /** Other drawings for single screens, by `screenNames`. */
  screens?: Readonly<Record<string, Drawing>>;
}

/** An icon that is not drawn but written: lines of text, each in a style of the theme. */
export interface TextIcon {
  words: readonly (readonly [text: TextKey, style: keyof Theme['text']])[];
}

export type IconTable = Readonly<Record<string, Drawing | TextIcon>>;
