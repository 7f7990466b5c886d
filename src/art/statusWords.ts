import type { Drawing } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { GroupLeftIcon, GroupRightIcon } from './statusSteps';
import { area, put } from './strokes';

/** Words that complete the title of an order's state, in the grill brand's letters with a hard shadow. */

const ink = '#242021';
const white = '#FFFFFF';
const teal = '#20CBD4';

/** In the middle of its place. Without `edge` the shadow is in the caller's colour. */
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

/** "Order submitted", the first word between arrowheads. */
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

/** "Bold flavors await", "picking up order", "on its way": after a text, on a ground of any strong colour. */
export const Await = word('AWAIT', [201, 42], white, ink);
export const UpOrder = word('UP ORDER', [201, 42], white, ink);
export const WayName = word('WAY', [201, 42], white, ink);

/** "Order complete". */
export const ConfirmOrdersIcon = word('ORDER', [240, 48], ink, white);
export const ConfirmDeliveryTextIcon = word('COMPLETE', [345, 42], ink, white);
