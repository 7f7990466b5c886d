/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { Drawing } from '@/icons/drawing';

/** The depth of the edge at each step, from the left. The twelve steps repeat. */
const teeth = [5.4, 6.6, 5.8, 7.4, 6.2, 7.8, 5.6, 6.9, 6, 7.6, 5.2, 6.4];
const step = 275 / 48;

/** A torn paper edge below the tabs of a sheet. */
export const OrderOverlayTabMenuTexture: Drawing = {
  box: '0 0 275 8',
  size: ['100%', 8],
  stretch: true,
  shapes: [
    {
      d: `M0 0h275V${teeth[0]}${Array.from({ length: 48 }, (_, index) => `L${(275 - (index + 1) * step).toFixed(1)} ${teeth[(index + 1) % 12]}`).join('')}z`,
      fill: '#F4F1EC',
    },
  ],
};
