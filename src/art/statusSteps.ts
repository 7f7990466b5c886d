/*
 * Generates progress bars for two colour schemes and the ornaments near an order's status. `steps`
 * does the work: it splits the fixed positions into passed, current and later ones and paints
 * lines first, then discs, then signs. `grill` and `smoothies` only bind colours, and the bars are
 * made on import.
 */
import type { Drawing } from '@/icons/drawing';
import { ellipse } from '@/icons/shapes';
import { area, line, put, scatter, shade } from './strokes';

/** The progress bars for the status of an order, and decorations around it. */

const teal = '#20CBD4';
const white = '#FFFFFF';
const ink = '#242021';

/**
 * Centres of the steps, 48 apart. The current disc has a radius of 13.5, so it spans from 0.5 at
 * the first step to 219.5 at the last, within the width of 221.
 */
const stepPositions = [14, 62, 110, 158, 206];

/** Five steps: the finished ones, the current one and the next ones. */
const steps = (running: number, done: string, now: string, later: string, sign = ink): Drawing => {
  // `running` counts from 1 to 5. For 3, `here` is 110, 14 and 62 are passed, and 158 and 206 come
  // later. Step 1 has nothing passed and step 5 nothing later; their empty paths are removed by
  // the filter at the end.
  const [first = 0, here = 0, last = 0] = [stepPositions[0], stepPositions[running - 1], stepPositions.at(-1)];
  const isOver = running === stepPositions.length;
  const tick = (x: number) => `M${x - 4} 14.500l3 3l5.500-6`;
  const passed = stepPositions.slice(0, running - 1);
  return {
    box: '0 0 221 28',
    size: [221, 28],
    shapes: [
      line(`M${first} 14h${last - first}`, 6, later),
      line(`M${first} 14.010h${here - first + 0.1}`, 6, done),
      area(
        stepPositions
          .slice(running)
          .map((x) => ellipse(x, 14, 8))
          .join(''),
        later,
      ),
      area(passed.map((x) => ellipse(x, 14, 9.5)).join(''), done),
      line(passed.map(tick).join(''), 2.6, sign),
      area(ellipse(here, 14, 13.5), now),
      ...put([shade('M5.500-12.300A13.500 13.500 0 0 1 0 13.500C9 7 11-5 5.500-12.300z')], here, 14),
      isOver ? line(tick(here), 3.2, sign) : area(ellipse(here, 14, 5), sign),
    ].filter(({ d }) => d),
  };
};

/** For coloured backgrounds. */
const grill = (running: number) => steps(running, white, '#F5C65D', ink);

export const Progressbar1 = grill(1);
export const Progressbar2 = grill(2);
export const ProgressbarThird = grill(3);
export const Progressbar4 = grill(4);
export const Progressbar5 = grill(5);

const smoothies = (running: number) => steps(running, '#10725B', '#F5592C', '#E3E0D8', white);

export const PomelinProgressBarOne = smoothies(1);
export const PomelinProgressBarTwo = smoothies(2);
export const PomelinProgressBarThree = smoothies(3);
export const PomelinProgressBarFour = smoothies(4);
export const PomelinProgressBarFive = smoothies(5);

/**
 * The order of `places` sets the opacity: 1, 0.75, then 0.5. The right group lists its places in
 * reverse, so in both groups the outermost arrowhead is the strongest. A fifth place would be
 * invisible.
 */
const chevrons = (d: string, ...places: readonly number[]): Drawing => ({
  box: '0 0 70 42',
  size: [63, 42],
  shapes: places.flatMap((x, index) => put([area(d, teal, 1 - index / 4)], x, 0)),
});

/** Three arrowheads on both sides of a title. */
export const GroupLeftIcon = chevrons('M17 0h10L10 21L27 42h-10L0 21z', 0, 21.5, 43);
export const GroupRightIcon = chevrons('M0 0h10L27 21L10 42h-10L17 21z', 43, 21.5, 0);

/** A band with three peaks. */
export const MealToRemember: Drawing = {
  box: '0 0 38 8',
  size: [38, 8],
  fixed: true,
  shapes: [area(scatter('M0 8C3 8 4 0 6.300 0S9.600 8 12.600 8z', [0, 0], [12.6, 0], [25.2, 0]), teal)],
};
