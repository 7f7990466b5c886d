import type { Shape } from '@/icons/drawing';
import { ellipse, moved } from '@/icons/shapes';

/** The parts of all pictures: areas, lines with round ends, highlights and shadows. */

/** Without `fill`, it has the icon's colour. */
export const area = (d: string, fill?: string, opacity?: number): Shape => ({ d, fill, opacity });

export const line = (d: string, width: number, fill?: string, opacity?: number): Shape => ({
  d,
  line: width,
  fill,
  opacity,
});

export const shine = (d: string, width = 5, opacity = 0.5) => line(d, width, '#FFFFFF', opacity);

/** The dark side of something. It is transparent. */
export const shade = (d: string) => area(d, '#000000', 0.13);

export const shadow = (x: number, y: number, width: number) =>
  area(ellipse(x, y, width, Math.round(width * 1.4) / 10), '#000000', 0.13);

/** Moves shapes from 0, 0 to `x`, `y`, scaled and turned. */
export const put = (shapes: readonly Shape[], x: number, y: number, scale = 1, turn = 0): Shape[] => {
  const angle = (turn * Math.PI) / 180;
  const [along, across] = [Math.cos(angle) * scale, Math.sin(angle) * scale];
  return shapes.map((shape) => {
    const [a, b, c, d, dx, dy] = shape.transform ?? [1, 0, 0, 1, 0, 0];
    const turned = (x: number, y: number) => [x * along - y * across, x * across + y * along] as const;
    const [left, top] = turned(dx, dy);
    return { ...shape, transform: [...turned(a, b), ...turned(c, d), left + x, top + y] };
  });
};

/** An outline at several places, as one path. */
export const scatter = (d: string, ...places: readonly (readonly [x: number, y: number, turn?: number])[]) =>
  places.map(([x, y, turn]) => moved(d, x, y, 1, turn)).join('');

const channels = (colour: string) => [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));

/** Mixes two colours, both "#RRGGBB". */
const mix = (colour: string, other: string, share: number) => {
  const second = channels(other);
  const mixed = channels(colour).map((value, index) => Math.round(value + ((second[index] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};

export const lighter = (colour: string, share = 0.35) => mix(colour, '#FFFFFF', share);
export const darker = (colour: string, share = 0.16) => mix(colour, '#2A0F1E', share);
