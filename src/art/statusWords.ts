import type { Drawing } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { GroupLeftIcon, GroupRightIcon } from './statusSteps';
import { area, put } from './strokes';

/** Single words of an order's status, in the grill brand's letters with a shadow. */

const ink = '#242021';
const white = '#FFFFFF';
const teal = '#20CBD4';

/** Centred. Without `edge`, the shadow has the icon's colour. */
const word = (text: string, [width, height]: readonly [number, number], letters: string, edge?: string): Drawing => {
  const { width: length, d } = outline(text);
  const scale = Math.min((height - 5) / 101, (width - 4) / length);
  const [left, top] = [(width - length * scale) / 2 - 1, (height - 101 * scale) / 2 - 1];
  const layer = (shift: number, colour?: string) => put([area(d, colour)], left + shift, top + shift, scale);
  return {
    box: `0 0 ${width} ${height}`,
    size: [width, height],
    shapes: [...layer(3.4, edge), ...layer(1.7, edge), ...layer(0, letters)],
  };
};

export const ConfirmationYour = word('YOUR', [171, 48], ink, teal);
export const ConfirmationOrder = word('ORDER', [212, 48], ink, teal);

/** For "Order submitted". The first word is between arrowheads. */
const submittedOrder = word('ORDER', [321, 48], ink, teal);
export const OrderText: Drawing = {
  ...submittedOrder,
  shapes: [
    ...put(GroupRightIcon.shapes, 13, 7, 0.8),
    ...submittedOrder.shapes,
    ...put(GroupLeftIcon.shapes, 257, 7, 0.8),
  ],
};
export const SubmitedText = word('SUBMITTED', [321, 48], ink, teal);

/** For "Bold flavors await", "picking up order" and "on its way", on a coloured background. */
export const Await = word('AWAIT', [201, 42], white, ink);
export const UpOrder = word('UP ORDER', [201, 42], white, ink);
export const WayName = word('WAY', [201, 42], white, ink);

/** For "Order complete". */
export const ConfirmOrdersIcon = word('ORDER', [240, 48], ink, white);
export const ConfirmDeliveryTextIcon = word('COMPLETE', [345, 42], ink, white);
