/*
 * Covers the range flag, a missing maximum, and an empty base, which gives no text at all.
 */
import { getBaseAndMaxCalories } from './calories';

test.each([
  ['120', '560', true, '120 - 560 cal'],
  ['120', '560', false, '120 cal'],
  ['120', undefined, true, '120 cal'],
  ['', '560', false, ''],
])('calories from %j to %j (as a range: %s) read "%s"', (baseCal, maxCal, isRange, text) => {
  expect(getBaseAndMaxCalories(baseCal, maxCal, isRange)).toBe(text);
});
