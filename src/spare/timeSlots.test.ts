/*
 * Checks the quarter-hour times for an order against fixed moments, passed in as `now`, so the
 * results don't depend on when the tests run.
 */
import { generateTimeSlots, getOpenFinalTimeValue, getStartAndEndTimeForToday } from './timeSlots';

const store = { timeZone: 'America/New_York' };
/**
 * In January New York is five hours behind UTC, so `time` is what the store's clock shows.
 */
const at = (time: string) => Date.parse(`2025-01-08T${time}-05:00`);

test('offers each quarter hour, also after midnight', () => {
  expect(generateTimeSlots('11:00', '11:45')).toEqual(['11:00', '11:15', '11:30', '11:45']);
  expect(generateTimeSlots('23:45', '00:15')).toEqual(['23:45', '00:00', '00:15']);
});

// At 14:07:10 the times left begin at 14:15 and the fourth, 15:00, is taken. At 20:20 only three
// are left, so the result is empty.
test.each([
  ['10:20:00', 0, '11:30'],
  ['14:07:10', 0, '15:00'],
  ['14:15:00', 0, '15:15'],
  ['14:15:20', 0, '15:30'],
  ['20:20:00', 0, ''],
  ['20:20:00', 1, '11:15'],
])('the first time for an order at %s, %i days ahead', (time, days, first) => {
  expect(getOpenFinalTimeValue('11:00', '21:00', days, store, at(time))).toBe(first);
});

test.each([
  ['10:07:00', '11:00', false],
  ['11:07:00', '11:15', true],
  ['11:15:20', '11:30', true],
  ['11:50:00', '12:00', true],
])('the start of the times at %s', (now, time, notAddMins) => {
  expect(getStartAndEndTimeForToday('11:00', store, at(now))).toEqual({ time, notAddMins });
});
