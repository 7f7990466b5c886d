/*
 * Checks the latest time for choosing against the time of the order, and the end of the
 * invitation's sentence.
 */
import { deadlineText, isTooLate } from './groupTimes';

const central = { timeZone: 'America/Chicago' };
const noon = Date.parse('2025-01-08T18:00:00Z');

// Without an order time only the day counts: 12:30 is fine on the 8th, which is today, and too
// late on the 9th.
test.each([
  ['', '2025-01-08T18:00', false],
  ['2025-01-08T17:45', '2025-01-08T18:00', false],
  ['2025-01-08T18:15', '2025-01-08T18:00', true],
  // as soon as possible
  ['2025-01-08T12:30', '', false],
  ['2025-01-09T12:30', '', true],
])('people who choose until %s for an order at "%s": too late is %s', (orderBy, orderTime, expected) => {
  expect(isTooLate(orderBy, orderTime, central, noon)).toBe(expected);
});

test('an invitation says by when to choose, and on which day', () => {
  expect(deadlineText('20250108 17:30', central, noon)).toMatch(/by 05:30 pm today\.$/);
  expect(deadlineText('20250109 09:00', central, noon)).toMatch(/by 09:00 am Jan 9\.$/);
  expect(deadlineText('', central, noon)).toBe('');
});
