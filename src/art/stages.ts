import type { Drawing, Shape } from '@/icons/drawing';
import { ellipse, polygon } from '@/icons/shapes';
import { area } from './strokes';

/*
 * The backgrounds of large pictures. Things stand on a table, whose edge is at about 344. The backgrounds are much
 * larger than the box, so that they fill any format.
 */

const everywhere = 'M-900-900h2160v2160h-2160z';

interface Colours {
  sky: string;
  /** The disc in the background. */
  disc: string;
}

const smoothieTable = area(
  'M-900 346C-500 346-200 330 0 344 90 351 130 362 190 362 260 362 300 338 380 338 600 338 900 346 1260 346v900h-2160z',
  '#FAF9F5',
);

/** The table covers the lower parts of what is `behindTable`. */
export const smoothieStage = (
  box: string,
  { sky, disc }: Colours,
  shapes: readonly Shape[],
  behindTable: readonly Shape[] = [],
): Drawing => ({
  box,
  size: ['100%', '100%'],
  atBottom: true,
  shapes: [
    area(everywhere, sky),
    area(ellipse(180, 208, 168), '#FFFFFF', 0.32),
    area(ellipse(180, 208, 132), disc),
    ...behindTable,
    smoothieTable,
    ...shapes,
  ],
});

const rays = Array.from({ length: 16 }, (_, index) => {
  const angle = (index * Math.PI) / 8;
  const at = (turn: number) => [180 + Math.cos(turn) * 1500, 236 + Math.sin(turn) * 1500] as const;
  return polygon([180, 236], at(angle - 0.1), at(angle + 0.1));
}).join('');

export const grillStage = (box: string, { sky, disc }: Colours, shapes: readonly Shape[]): Drawing => ({
  box,
  size: ['100%', '100%'],
  atBottom: true,
  shapes: [
    area(everywhere, sky),
    area(rays, '#FFFFFF', 0.3),
    area(ellipse(180, 236, 132), disc),
    area(
      'M-900 336L-20 336L20 341L66 333L112 338L160 332L206 338L252 333L300 341L344 333L390 337L1260 337v900h-2160z',
      '#F4F1EC',
    ),
    ...shapes,
  ],
});
