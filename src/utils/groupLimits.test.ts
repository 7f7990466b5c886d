/*
 * Checks whether a group's deadline fits the time of its order, and how the invitation words that
 * deadline.
 */
import { deadlineText, isDeadlineTooLate } from './groupLimits';

const central = { timeZone: 'America/Chicago' };
/**
 * Chicago is six hours behind UTC in January, so this is 12:00 on January 8 there.
 */
const noon = Date.parse('2025-01-08T18:00:00Z');

test.each([
  ['', '2025-01-08T18:00', false],
  ['2025-01-08T17:45', '2025-01-08T18:00', false],
  ['2025-01-08T18:15', '2025-01-08T18:00', true],
  // as soon as possible
  ['2025-01-08T12:30', '', false],
  ['2025-01-09T12:30', '', true],
])('a deadline at %s for an order at "%s" is too late: %s', (orderBy, orderTime, expected) => {
  expect(isDeadlineTooLate(orderBy, orderTime, central, noon)).toBe(expected);
});

test('an invitation names the deadline with its day', () => {
  // 11 takes "th" although it ends in 1, unlike 21.
  const days = { '08': 'today', '09': 'Jan 9th', '11': 'Jan 11th', '21': 'Jan 21st', '23': 'Jan 23rd' };
  for (const [day, text] of Object.entries(days))
    expect(deadlineText(`202501${day} 17:30`, central, noon)).toMatch(new RegExp(`by 05:30pm ${text}\\.$`));
  expect(deadlineText('', central, noon)).toBe('');
});
