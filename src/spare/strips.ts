/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { Drawing } from '@/icons/drawing';
import { white } from '@/icons/glyph';
import { box } from '@/icons/shapes';

/** The bar below a title that is still loading. */
export const StatusBar: Drawing = {
  box: '0 0 431 38',
  shapes: [
    { d: 'M4 24C90 10 340 8 427 16C340 18 120 22 4 24z' },
    { d: 'M110 31C190 24 300 24 360 26C300 28 200 30 110 31z' },
  ],
};

/** The line below the selected tab. */
export const tabunderline: Drawing = {
  box: '0 0 100 6',
  size: ['100%', 6],
  stretch: true,
  shapes: [{ d: box(0, 0, 100, 6, 3) }],
};

/** Highlights on a coloured background. */
export const OrderOverlayImage: Drawing = {
  box: '0 0 365 400',
  shapes: [
    {
      d: 'M40 130L150 20M20 230L80 170M215 385L345 255M250 250L330 170M120 350L160 310',
      line: 10,
      fill: white,
      opacity: 0.25,
    },
  ],
};
