import type { TextKey } from '@/i18n/translate';
import type { Theme } from '@/theme/theme';

export interface Shape {
  d: string;
  /** Thickness, when `d` is the middle of a line with round ends; without it `d` encloses an area, holes included. */
  line?: number;
  /** A colour that stays, whatever is asked for. */
  fill?: string;
  opacity?: number;
  /** Where it lies if not where it is drawn. */
  place?: Place;
}

/** The six numbers of an SVG matrix. */
export type Place = [a: number, b: number, c: number, d: number, x: number, y: number];

/** An icon, mark or scene as data. */
export interface Drawing {
  shapes: readonly Shape[];
  /** The grid that is fitted to the size asked for: 24 by 24 if none is given. */
  box?: string;
  /** Width and height where none are asked for. */
  size?: readonly [width: number | `${number}%`, height: number | `${number}%`];
  /** Keeps `size`, whatever is asked for. */
  fixed?: true;
  /** Fills its place in both directions, whatever that does to the proportions: for strips and edges. */
  stretch?: true;
  /** Covers its place, whatever that cuts off at the sides and below. */
  cover?: true;
  /** Stands at the lower edge of its place. */
  foot?: true;
  /** Replaces the colour that is asked for. */
  fill?: string | ((theme: Theme) => string);
  /** The colour where none is asked for: black if none is given. */
  ink?: string;
  /** What is drawn instead for a caller that names its screen. */
  screens?: Readonly<Record<string, Drawing>>;
}

/** What is said in words where others draw: texts under one another, each in a style of the theme. */
export interface Wording {
  words: readonly (readonly [text: TextKey, style: keyof Theme['text']])[];
}

export type IconTable = Readonly<Record<string, Drawing | Wording>>;
