/*
 * Draws a pepper, a phone, two bells' worth of sound waves, a tick and a sun as plain data, built
 * once on import. Shapes are painted in list order, so shadows and parts that lie behind come
 * first, like the pepper's clapper, which shows only below the body. Parts that belong together
 * are drawn around 0, 0 and placed as one group by `put`. The frame and scan line of the phone
 * stay outside its group, in the coordinates of the box.
 */
import type { Drawing } from '@/icons/drawing';
import { box, ellipse } from '@/icons/shapes';
import { phone } from './pantry';
import { area, line, put, scatter, shade, shadow, shine } from './strokes';

const white = '#FFFFFF';
const red = '#D54107';

/**
 * Two arcs on the left and their mirror image on the right of x 0. The pepper is turned by -10,
 * but this path is placed separately, so the arcs stay level. Their outer ends lie 75 from the
 * middle; at scale 1.08 that is 81, so around x 92 they reach 11 and 173 in a box 185 wide.
 */
const waves = 'M-66-34C-74-26-77-14-75-3M-54-26C-59-20-61-12-60-4M66-34C74-26 77-14 75-3M54-26C59-20 61-12 60-4';

/** A bell pepper as a ringing bell. */
export const NotificationBellPepper: Drawing = {
  box: '0 0 185 182',
  size: [185, 182],
  shapes: [
    shadow(92, 172, 50),
    ...put(
      [
        area(ellipse(4, 59, 14), '#F5C65D'),
        area(
          'M-24-42C-50-44-50-12-45 14-41 38-32 56-18 56-6 56-4 50 0 50s6 6 18 6c14 0 23-18 27-42C50-12 50-44 24-42 14-41 10-36 0-36s-14-5-24-6z',
          red,
        ),
        area('M0-36C-18-30-22 30 0 50 22 30 18-30 0-36z', '#EE6A3C'),
        shade('M24-42C50-44 50-12 45 14 41 38 32 56 18 56 12 56 8 54 5 52 28 30 34-14 24-42z'),
        area(
          'M-22-41C-14-50-6-50-5-50c0-9-3-13-8-17l9-6c8 6 10 14 10 23 2 0 10 0 17 9-8 6-14 3-23 7-9-4-16-1-22-7z',
          '#4E9F4B',
        ),
        shine('M-37-6c-2-11 0-19 7-23', 6),
      ],
      92,
      98,
      1.05,
      -10,
    ),
    ...put([line(waves, 6, '#20CBD4')], 92, 84, 1.08),
  ],
};

/** The corner square of a QR code. */
const finder = (x: number, y: number) => box(x, y, 15, 15, 3) + box(x + 4, y + 4, 7, 7, 1);

/** A phone with a QR code. */
export const GuestScanImage: Drawing = {
  box: '0 0 167 166',
  size: [167, 166],
  shapes: [
    shadow(83, 156, 52),
    ...put(
      [
        ...phone('#F5C65D'),
        area(box(-25, -30, 50, 50, 5), white),
        area(
          finder(-20, -25) +
            finder(5, -25) +
            finder(-20, 0) +
            scatter(
              box(-2.5, -2.5, 5, 5, 1),
              [7.5, 2.5],
              [17.5, 2.5],
              [12.5, 7.5],
              [7.5, 12.5],
              [17.5, 12.5],
              [0, -17.5],
              [0, -7.5],
            ),
          '#242021',
        ),
        area(box(-18, 34, 36, 9, 4.5), red),
      ],
      83,
      80,
      1.08,
    ),
    line(
      'M24 58v-14a8 8 0 0 1 8-8h6M143 58v-14a8 8 0 0 0-8-8h-6M24 96v14a8 8 0 0 0 8 8h6M143 96v14a8 8 0 0 1-8 8h-6',
      7,
      '#20CBD4',
    ),
    line('M18 77h131', 4.5, red),
  ],
};

/** A ringing bell, in the icon's colour. */
export const BigBell: Drawing = {
  box: '0 0 115 157',
  size: [114, 156],
  shapes: [
    shadow(57.5, 149, 34),
    area(ellipse(57.5, 122, 14)),
    shade(ellipse(57.5, 122, 13.9)),
    line('M57.500 22v8', 11),
    area(
      'M57.500 26C36 26 27 42 27 62c0 26-4 36-13 45a6 6 0 0 0 4 10h79a6 6 0 0 0 4-10c-9-9-13-19-13-45C88 42 79 26 57.500 26z',
    ),
    shade('M68 27.500C82 31 88 45 88 62c0 26 4 36 13 45a6 6 0 0 1-4 10h-30C76 92 78 52 68 27.500z'),
    line('M19 105h77', 3, '#FAF9F5', 0.65),
    shine('M37 72c0-14 2-22 9-28', 6),
    line('M16 56C16 40 21 28 30 20M99 56C99 40 94 28 85 20', 6),
    line('M3.500 54C4 34 11 18 23 8M111.500 54C111 34 104 18 92 8', 6, undefined, 0.45),
  ],
};

/**
 * The box fits the disc exactly: centre 11, 11.5 and radius 9 span 2 to 20 and 2.5 to 20.5. A
 * larger disc needs a new box.
 */
export const OnboardingTick: Drawing = {
  box: '2 2.500 18 18',
  size: [22, 22],
  shapes: [area(ellipse(11, 11.5, 9)), line('M7 12l3 3L15.500 8.700', 2.2, white)],
};

/**
 * Shared by the segments and the rays, so that each ray stands over a segment. Both paths point up
 * from 0, 0 and are turned about that point. A ray ends at 73, and half its width of 8.5 brings
 * that to 77.25, just inside the 78.5 from the middle to the edge.
 */
const turns = Array.from({ length: 8 }, (_, index) => index * 45);

/** A slice of orange as a sun, in the icon's colour. */
export const OnboardingSun: Drawing = {
  box: '0 0 157 157',
  size: [180, 180],
  shapes: put(
    [
      area(ellipse(0, 0, 42)),
      area(ellipse(0, 0, 35.5), white),
      area(
        scatter(
          'M-10.500-29a31.500 31.500 0 0 1 21 0a2 2 0 0 1 1 2.700L1.800-6a2 2 0 0 1-3.600 0L-11.500-26.300a2 2 0 0 1 1-2.700z',
          ...turns.map((turn) => [0, 0, turn] as const),
        ),
        undefined,
        0.85,
      ),
      shine('M-38.500 0a38.500 38.500 0 0 1 14-29.700', 3.4, 0.6),
      line(scatter('M0-56v-17', ...turns.map((turn) => [0, 0, turn] as const)), 8.5),
    ],
    78.5,
    78.5,
  ),
};
