/*
 * Checks how opening hours become a status, a message and the obstacles to an order. Most times
 * come from `at`, which turns a clock time on one Wednesday into a timestamp in the store's time
 * zone. Each check hands its time over as `now`, so no result depends on the day the tests run.
 * The cases sit on the edges, where a minute more or less changes the answer.
 */
import { everyDay, markedClosed, openFrom, savedListMockData, storeData } from '@/testing/samples/stores';
import type { WorkingHours } from '@/types/store';
import {
  checkStoreClosed,
  currentlyOpenedPickupStoreIn50Miles,
  getStoreOpenTimeWithinAHour,
  getWeekDays,
  isStoreClosingSoon,
  willStoreAvailble,
} from './hours';
import { toTimestamp } from './storeClock';

/**
 * The ten whole hours matter: in the minute of closing, a day of 600 minutes still counts as open,
 * since 600 % 60 is 0.
 */
const store = { ...storeData, workingHours: everyDay(openFrom('11:00', '21:00')) };

/** A Wednesday in the restaurant's time zone. */
const at = (time: string) => toTimestamp(`2025-01-08T${time}`, store);

// At 20:01, 59 minutes are left, which is below 60 and so closing. The day from 06:30 to 22:15 has
// 945 minutes, not whole hours, so its last minute reads "Closing in 0 min". At 06:50 the short
// day ends in 55 minutes, and closing is decided before the check for not being open yet. At 00:30
// the hours of the day before still apply. With 00:00 to 23:59 the next day starts a minute later,
// so the restaurant does not close in between.
test.each([
  ['10:59', '11:00', '21:00', 'Closed', 'Opens at 11:00 am'],
  ['11:00', '11:00', '21:00', 'Open', 'Open 11:00 am to 9:00 pm'],
  ['20:00', '11:00', '21:00', 'Open', 'Open 11:00 am to 9:00 pm'],
  ['20:01', '11:00', '21:00', 'Closing', 'Closing in 59 min '],
  ['21:00', '11:00', '21:00', 'Open', 'Open 11:00 am to 9:00 pm'],
  ['21:01', '11:00', '21:00', 'Closed', 'Opens Tomorrow at 11:00 am'],
  ['22:15', '06:30', '22:15', 'Closing', 'Closing in 0 min '],
  ['06:50', '07:00', '07:45', 'Closing', 'Closing in 55 min '],
  ['23:30', '11:00', '00:00', 'Closing', 'Closing in 30 min '],
  ['12:00', '11:00', '01:00', 'Open', 'Open 11:00 am to 1:00 am'],
  ['00:30', '11:00', '01:00', 'Closing', 'Closing in 30 min '],
  ['01:01', '11:00', '01:00', 'Closed', 'Opens at 11:00 am'],
  ['23:40', '00:00', '23:59', 'Open', 'Open 12:00 am to 11:59 pm'],
  ['23:40', '00:00', '00:00', 'Open', 'Open 12:00 am to 12:00 am'],
])('at %s a restaurant with the hours %s to %s is %s', (time, start, end, storeStatus, message) => {
  const status = getWeekDays({ ...store, workingHours: everyDay(openFrom(start, end)) }, at(time));
  expect(status).toEqual({ storeStatus, message, startTime: start, endTime: end });
});

// Wednesday at 22:00 is past closing, so the message must come from the search for the next
// opening. With Thursday closed, that search goes on to Friday and names the weekday instead of
// "Tomorrow".
test.each<[string, Partial<WorkingHours>, string, string]>([
  ['no hours today', { wednesday: { openIntervals: [], isClosed: false } }, 'Closed', 'Opens Tomorrow at 11:00 am'],
  ['a closed day', { wednesday: markedClosed }, 'Closed', 'Opens Tomorrow at 11:00 am'],
  ['a closed tomorrow', { thursday: markedClosed }, 'Closed', 'Opens Friday at 11:00 am'],
])('promises only a day on which the restaurant opens: %s', (_, days, storeStatus, message) => {
  const workingHours = everyDay(openFrom('11:00', '21:00'), days);
  expect(getWeekDays({ ...store, workingHours }, at('22:00'))).toMatchObject({ storeStatus, message });
  // A restaurant that is closed for good has no next opening to promise, whatever its hours say.
  expect(getWeekDays({ ...store, workingHours, closed: true }, at('22:00')).message).toBe('');
});

// At 20:29 there are 31 minutes left, at 20:30 only 30, which is already too late. At 00:10 the
// new day's hours are found, but the first hour before opening counts as closed.
test.each([
  ['09:00', false, 'Closing'],
  ['20:29', false, 'Closing'],
  ['20:30', true, 'Closing'],
  ['21:00', true, 'Closed'],
  ['00:10', true, 'Closed'],
])('orders for now end half an hour before closing: at %s', (time, status, isClose) => {
  expect(isStoreClosingSoon(store, at(time))).toEqual({ status, isClose });
  // This day opens at 00:00, so at 00:10 the rule for the first hour does not apply.
  const always = { ...store, workingHours: everyDay(openFrom('00:00', '23:59')) };
  expect(isStoreClosingSoon(always, at(time)).status).toBe(false);
});

test.each([
  ['none', {}, '12:00', []],
  ['not open yet', {}, '10:00', ['isStoreAvailableLater']],
  ['over for today', {}, '21:01', ['isStoreClosed']],
  ['the day', { workingHours: everyDay(markedClosed) }, '12:00', ['isStoreClosed']],
  ['some days', { isAvailable: false }, '12:00', ['isTemporarilyClosed']],
  ['for good', { closed: true }, '12:00', ['isPermanentlyClosed']],
  ['online', { onlineAvailable: false }, '12:00', ['isOnlineOrderingUnavailable']],
])('finds what keeps a restaurant from taking an order: %s', (_, change, time, obstacles) => {
  const changedStore = { ...store, ...change };
  // Keeps the names of the obstacles that hold, so a second, unexpected one fails the case too.
  const foundObstacles = Object.entries(willStoreAvailble(changedStore, at(time))).filter(([, holds]) => holds);
  expect(foundObstacles.map(([name]) => name)).toEqual(obstacles);
  expect(checkStoreClosed(changedStore, at(time))).toBe(obstacles.length > 0);
});

test('judges each restaurant of a list by itself', () => {
  expect(savedListMockData.map((saved) => checkStoreClosed(saved, at('12:00')))).toEqual([
    false,
    true,
    false,
    true,
    false,
  ]);
});

test('picks the first restaurant that still takes orders today, each in its own time zone', () => {
  // 13:00 UTC is 22:00 in Tokyo, an hour after closing there.
  const tokyo = { ...store, timeZone: 'Asia/Tokyo' };
  const seven = Date.parse('2025-01-08T13:00:00Z');
  expect(currentlyOpenedPickupStoreIn50Miles([{ ...store, closed: true }, tokyo, store], seven)).toBe(store);
  expect(currentlyOpenedPickupStoreIn50Miles([tokyo], seven)).toBeUndefined();
  // An opening exactly 60 minutes away is already too far and gives 0, the same as 75.
  expect([75, 60].map((early) => getStoreOpenTimeWithinAHour(store, at('11:00') - early * 60_000))).toEqual([0, 0]);
  expect(getStoreOpenTimeWithinAHour(store, at('10:15'))).toBe(45);
});
