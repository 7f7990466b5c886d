import type { Theme } from '@/theme/theme';

export interface Shape {
  d: string;
  /** Thickness, when `d` is the middle of a line with round ends; without it `d` encloses an area, holes included. */
  line?: number;
  /** A colour that stays, whatever is asked for. */
  fill?: string;
}

/** An icon as data. */
export interface Drawing {
  shapes: readonly Shape[];
  /** The grid that is fitted to the size asked for. Without it one unit is one point at any size. */
  box?: string;
  /** Replaces the colour that is asked for. */
  fill?: (theme: Theme) => string;
  /** What is drawn instead for a caller that names its screen. */
  screens?: Readonly<Record<string, Drawing>>;
}

export type IconTable = Readonly<Record<string, Drawing>>;
