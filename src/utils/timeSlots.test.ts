/*
 * Runs the slot calculations against made-up opening hours and a fixed clock, passed in as `now`,
 * so results don't depend on the day of the run. Most cases play on Wednesday, 8 January 2025, in
 * the sample restaurant's time zone; the last one uses the night when summer time starts.
 */
import { everyDay, openFrom, storeData } from '@/testing/samples/stores';
import type { DayHours, WorkingHours } from '@/types/store';
import { toTimestamp } from './storeClock';
import { canOrderAt, getNextSlot, orderAheadBounds, orderTimes } from './timeSlots';

const closedDay: DayHours = { openIntervals: [], isClosed: true };

/**
 * An end before the start means closing on the next day; `others` replaces the hours of single
 * weekdays.
 */
const store = (start: string, end: string, others: Partial<WorkingHours> = {}) => ({
  ...storeData,
  workingHours: everyDay(openFrom(start, end), others),
});

/** A time on Wednesday, the 8th, optionally with seconds. */
const at = (time: string) =>
  toTimestamp(`2025-01-08T${time.slice(0, 5)}`, store('', '')) + Number(time.slice(6)) * 1000;

// At 14:07:10 the clock counts as 14:08, 188 minutes after opening. That rounds up to 195, and 45
// more give 15:00. On a quarter hour the lead is 60, so 14:15:00 gives 15:15.
test.each([
  ['before the opening', '10:20', store('11:00', '21:00'), '2025-01-08T11:30'],
  ['within a quarter hour', '14:07:10', store('11:00', '21:00'), '2025-01-08T15:00'],
  ['on a quarter hour', '14:15:00', store('11:00', '21:00'), '2025-01-08T15:15'],
  ['just after it', '14:15:20', store('11:00', '21:00'), '2025-01-08T15:30'],
  ['too near the closing', '20:20', store('11:00', '21:00'), '2025-01-09T11:15'],
  ['before a closed tomorrow', '22:00', store('11:00', '21:00', { thursday: closedDay }), '2025-01-10T11:15'],
  ['never closed', '23:20', store('00:00', '23:59'), '2025-01-09T00:15'],
  ['open past midnight', '23:40', store('11:00', '01:00'), '2025-01-09T00:30'],
  ['after midnight', '00:40', store('11:00', '01:00'), '2025-01-08T11:15'],
])('finds the next time to order for: %s', (_, time, restaurant, slot) => {
  expect(getNextSlot(restaurant, at(time))).toBe(slot);
});

test('a restaurant that never opens has no next time', () => {
  expect(getNextSlot(store('', ''), at('12:00'))).toBeUndefined();
});

// At 20:50 the next quarter plus 30 minutes is 21:30, past closing. Tomorrow's opening then gets
// 15 + 30 minutes, as the restaurant is still open: 07:45.
test.each([
  ['open', '10:07', store('07:00', '21:00'), '2025-01-08T10:45', '14'],
  ['not open yet', '09:00', store('11:00', '21:00'), '2025-01-08T11:15', '14'],
  ['past its closing', '21:30', store('07:00', '21:00'), '2025-01-09T07:15', '15'],
  ['about to close', '20:50', store('07:00', '21:00'), '2025-01-09T07:45', '15'],
  ['before a closed tomorrow', '21:30', store('07:00', '21:00', { thursday: closedDay }), '2025-01-10T07:15', '15'],
])('finds the times on offer for an order ahead: %s', (_, time, restaurant, earliest, lastDay) => {
  expect(orderAheadBounds(restaurant, 15, at(time))).toEqual({ earliest, latest: `2025-01-${lastDay}T23:59` });
});

// Both limits are exclusive: noon is not after the clock, and 01:00 is the closing itself.
// Thursday 00:45 still belongs to Wednesday's hours.
test.each([
  ['2025-01-08T10:00', false],
  ['2025-01-08T12:00', false],
  ['2025-01-08T12:15', true],
  ['2025-01-09T10:15', true],
  ['2025-01-09T00:45', true],
  ['2025-01-09T01:00', false],
  ['2025-01-10T12:00', false],
  ['2025-01-15T11:00', true],
])('whether an order can be made at noon for %s: %s', (time, possible) => {
  expect(canOrderAt(store('10:00', '01:00', { friday: closedDay }), time, at('12:00'))).toBe(possible);
});

test('leaves out times that do not exist when summer time starts', () => {
  const night = toTimestamp('2025-03-08T22:00', storeData);
  // Keeps the hours after midnight, so index 0 is 00:00 and index 6 is 01:30. Clocks jump from
  // 02:00 to 03:00.
  const times = orderTimes(store('18:00', '05:00'), 15, night).filter((time) => time.startsWith('2025-03-09T0'));
  expect(times.slice(6, 9)).toEqual(['2025-03-09T01:30', '2025-03-09T01:45', '2025-03-09T03:00']);
});
