/*
 * Checks what becomes of an order's time at one sample restaurant, open from 11:00 to 21:00: its
 * text, the mode sent to the cart, and whether a placed order is still current. The tests pass the
 * present moment in, so results don't depend on the real clock.
 */
import { setBrand } from '@/config/brand';
import { everyDay, openFrom, storeData } from '@/testing/samples/stores';
import {
  checkCurrentTimeFrom30Mins,
  checkOrderPlacedWithIn24Hours,
  checkScheduledTimeGreaterThanCurrentTime,
  formatSelectedDate,
  updateTimeBasedOnTimeDifference,
} from './orderTime';
import { toTimestamp } from './storeClock';

const store = {
  ...storeData,
  workingHours: everyDay(openFrom('11:00', '21:00')),
  timeZone: 'America/Los_Angeles',
  timeZoneUtcOffset: '-08:00',
};
/**
 * Reads a clock time on January 8 in the store's zone, whatever the machine's own: 12:00 is 20:00
 * UTC.
 */
const at = (time: string) => toTimestamp(`2025-01-08T${time}`, store);

test('formats the chosen time for the brand, today by quarter hours', () => {
  setBrand('doviks');
  expect(formatSelectedDate('2025-01-08T14:07', store, at('12:00'))).toEqual({
    date: 'Today at 02:15 PM',
    bannerDate: 'Jan 08',
    bannerTime: '02:15 PM',
  });
  // The brand is shared state that the formatter reads when called, so it must be set before the
  // next expectation.
  setBrand('pomelin');
  // At 23:00 in the store it is already January 9 in UTC. The store's own date decides, so this
  // time is tomorrow's and stays unrounded.
  expect(formatSelectedDate('2025-01-09T14:50', store, at('23:00')).date).toBe('Thu Jan 09, 02:50 pm');
  expect(formatSelectedDate('', store).date).toBe('');
});

test.each([
  ['ahead, though the store is about to close', '2025-01-09T12:00', '20:45', 'schedule'],
  ['passed while the store is open', '2025-01-08T12:00', '12:01', 'asap'],
  ['passed, and the store about to close', '2025-01-08T12:00', '20:45', undefined],
  ['passed, and the store closed', '2025-01-07T12:00', '09:00', undefined],
])('finds the time mode to send to the cart: %s', (_, time, now, mode) => {
  expect(checkScheduledTimeGreaterThanCurrentTime(time, store, at(now))).toBe(mode !== 'schedule');
  expect(updateTimeBasedOnTimeDifference(time, store, at(now))).toBe(mode);
});

test.each([
  ['asap', '09:00', true],
  ['asap', '12:30', true],
  ['asap', '12:31', false],
  ['schedule', '11:29', false],
  ['schedule', '11:30', true],
  ['schedule', '12:00', true],
  ['schedule', '12:31', false],
] as const)('whether an order (%s) that is ready at noon is current at %s: %s', (timeMode, now, expected) => {
  // At 12:31 the order has been ready for 31 minutes, one too many. Only "schedule" also has a
  // lower limit, -30 minutes.
  expect(checkCurrentTimeFrom30Mins({ timeMode, ready: '20250108 12:00' }, store, at(now))).toBe(expected);
});

test('measures an order’s age in its restaurant’s time zone', () => {
  const isRecent = (now: string) => checkOrderPlacedWithIn24Hours('20250107 12:00', store, at(now));
  expect([isRecent('11:59'), isRecent('12:00')]).toEqual([true, false]);
  expect(checkOrderPlacedWithIn24Hours('', store)).toBe(false);
});
