import type { Drawing } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { badge, disc, triangle } from './marks';
import { cog, onDisc } from './pantry';
import { area, line, put, shade, shadow, shine } from './strokes';

/** The smoothie brand's pictures for errors, updates and maintenance, in shades of the icon's colour. */

const white = '#FFFFFF';

/** Offline: a cloud and the sign for wireless. */
export const WifiIssue = onDisc([
  shadow(60, 110, 34),
  ...put(
    [
      area('M15 55A14.500 14.500 0 0 1 11 26.600A22 22 0 0 1 52 21.500A17 17 0 0 1 49 55z'),
      line('M15.500 29.500A25 25 0 0 1 49.500 29.500M23 37A14.500 14.500 0 0 1 33 33.500', 4.8, white),
      line('M21 18L46 45', 8.6),
      shade('M52 21.500A17 17 0 0 1 49 55h-17C48 50 54 36 52 21.500z'),
      area(ellipse(32.5, 46, 4), white),
      line('M21.100 18.100L46 45', 4.4, white),
      shine('M5.500 43.500c-.5-4 1-7 4-8.800', 2.8),
    ],
    15,
    12,
    1.38,
  ),
]);

/** Maintenance: a road sign with a wrench. */
export const UnderMaintenance = onDisc([
  shadow(60, 110, 40),
  ...put([area(cog(25) + ellipse(0, 0, 9), undefined, 0.45)], 89, 38, 1, 12),
  ...put(triangle(''), 18, 24, 1.88),
  ...put([line('M-4-10.500A5.800 5.800 0 1 0 4-10.500M0-1v17', 4.8, white)], 60, 73, 1.25, 24),
]);

/** An error. */
export const Failed = onDisc([
  shadow(60, 110, 30),
  ...put([...disc(''), line('M10.500 10.500l11 11M21.500 10.500l-11 11', 3.6, white)], 26.4, 23.4, 2.1),
]);

/** A required update. */
export const ForceUpdate = onDisc([
  shadow(60, 110, 32),
  ...put(
    [
      area(box(-30, -29, 60, 58, 16)),
      shade('M12-29h2a16 16 0 0 1 16 16v26a16 16 0 0 1-16 16h-22C10 18 17-4 12-29z'),
      shine('M-23 6v-17c0-6 3-10 8-11', 3.5),
      line('M0-16v21M-9-4L0 5L9-4M-11 14h22', 5.5, white),
      ...badge('M0-5v5M0 5v.1', 27, -24),
    ],
    59,
    62,
    1.38,
  ),
]);

/** A new feature: for the top of a prompt. */
export const FeatureUpdate: Drawing = {
  box: '0 0 42 42',
  shapes: [
    area(ellipse(20, 20, 19)),
    shade('M27 2.400A19 19 0 0 1 20 39C32 30 34 14 27 2.400z'),
    line('M20 10v10l-7 4', 3.4, white),
    shine('M5.500 19c0-6 3-10 7-12', 2.2),
    ...badge('M-4.500 0h9M0-4.500v9', 32, 31, 0.8),
  ],
};
