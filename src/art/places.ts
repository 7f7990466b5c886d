/*
 * Draws a house, a van and a group of people from layers that are painted in list order. The roof
 * line therefore covers the tops of the walls and the foot of the chimney, and the wheels cover
 * the van's lower edge. The house and the van have fixed colours, while the people take the
 * icon's.
 */
import type { Drawing } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { red } from './marks';
import { area, line, shade, shine } from './strokes';

/** Icons for delivery, addresses and invitations. */

const white = '#FFFFFF';

/** A house with a chimney. */
export const HomeArt: Drawing = {
  box: '0 0 33 32',
  size: [33, 32],
  shapes: [
    area(box(22, 4, 4.5, 9, 1), red),
    area('M6 14L16.500 6L27 14v14a2.500 2.500 0 0 1-2.500 2.500h-16A2.500 2.500 0 0 1 6 28z', '#EE6A3C'),
    shade('M21 9.500l6 4.500v14a2.500 2.500 0 0 1-2.500 2.500h-5C23 25 23 16 21 9.500z'),
    line('M3.500 15.500L16.500 4.500L29.500 15.500', 4, red),
    area('M12.500 30.500v-8a4 4 0 0 1 8 0v8z', white),
  ],
};

/** A moving van. */
export const DeliveryTruck: Drawing = {
  box: '0 0 33 32',
  size: [33, 32],
  shapes: [
    line('M1.500 9h5M3 13h3', 2, red),
    area('M6 9a3 3 0 0 1 3-3h11v18H8a2 2 0 0 1-2-2z', red),
    area('M20 11h5.500a3 3 0 0 1 2.600 1.500L31.500 18v4a2 2 0 0 1-2 2H20z', '#EE6A3C'),
    area('M22.500 13.500h2.700a1 1 0 0 1 .9.500L28.500 18h-6z', white),
    area(ellipse(11.5, 24, 4) + ellipse(25, 24, 4), '#242021'),
    area(ellipse(11.5, 24, 1.5) + ellipse(25, 24, 1.5), white),
  ],
};

/**
 * Two heads and two bodies, the right person being the left one moved by 29. `Invite` paints this
 * path in the icon's colour and again in white at 0.25, which makes both paler than the person in
 * front, whatever the colour.
 */
const beside = `${ellipse(10, 17, 6)}${ellipse(39, 17, 6)}M0 39v-4a10 10 0 0 1 20 0v4zM29 39v-4a10 10 0 0 1 20 0v4z`;

/** Three people, in the icon's colour. */
export const Invite: Drawing = {
  box: '0 0 49 48',
  shapes: [
    area(beside),
    area(beside, white, 0.25),
    area(ellipse(24.5, 13, 8)),
    area('M10.500 42v-4a14 14 0 0 1 28 0v4a2 2 0 0 1-2 2h-24a2 2 0 0 1-2-2z'),
    shade('M31 25.600a14 14 0 0 1 7.500 12.400v4a2 2 0 0 1-2 2h-8C33 38 33 31 31 25.600z'),
    shine('M19.500 13c0-2.500 1-4 3-4.600M15 38c0-4 2-6.500 4.500-7.500', 2),
  ],
};
