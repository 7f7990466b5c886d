/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { serviceConstants } from '@/config/serviceConstants';
import type { DayHours } from '@/types/store';
import { formatTime } from '@/utils/dates';
import {
  addMinutes,
  DAY_MINUTES,
  dateOf,
  timeAtStore,
  timeOf,
  toTimestamp,
  type WithTimeZone,
} from '@/utils/storeClock';
import { roundUpToQuarter, SLOT_MINUTES } from '@/utils/timeSlots';
import { minutesOf } from './storeStatus';

/** A time of day some minutes later or, below 0, earlier. */
export const addMinutesToTime = (time: string, minutes: number) =>
  time && timeOf(addMinutes(`2000-01-01T${time}`, minutes));

export const subtract15Minutes = (time: string) => addMinutesToTime(time, -SLOT_MINUTES);

/** Every quarter hour from the opening to the closing, which can be after midnight. */
export const generateTimeSlots = (opening: string, closing: string) => {
  const openMinutes = minutesOf(closing) - minutesOf(opening);
  const length = Math.floor((openMinutes > 0 ? openMinutes : openMinutes + DAY_MINUTES) / SLOT_MINUTES) + 1;
  return Array.from({ length }, (_, index) => addMinutesToTime(opening, index * SLOT_MINUTES));
};

/** The times that have not passed today. */
export const filterTimesGreaterThanCurrentTime = (times: readonly string[], store: WithTimeZone, now = Date.now()) => {
  const today = dateOf(timeAtStore(store, now));
  // a minute that has begun has passed
  const next = timeAtStore(store, now + 59_999);
  return times.filter((time) => `${today}T${time}` >= next);
};

/** The first time for an order on a day with these hours, `days` from today; empty if there is none. */
export const getOpenFinalTimeValue = (
  opening: string,
  closing: string,
  days: number,
  store: WithTimeZone,
  now?: number,
) => {
  const slots = generateTimeSlots(opening, closing);
  if (days > 0) return slots[1] ?? '';
  const upcoming = filterTimesGreaterThanCurrentTime(slots, store, now);
  const clock = timeAtStore(store, now);
  const whileOpen = clock === roundUpToQuarter(clock) ? 4 : 3;
  return upcoming[upcoming[0] === slots[0] ? 2 : whileOpen] ?? '';
};

/** The same for a day of a restaurant's hours. */
export const getFinalTimeValue = (
  { openIntervals: [interval], isClosed }: DayHours,
  days: number,
  store: WithTimeZone,
  now?: number,
) => (interval && !isClosed ? getOpenFinalTimeValue(interval.start, interval.end, days, store, now) : '');

/** "Thu May 02 2024" for today and the six days after it. */
export const getNext7Days = (store: WithTimeZone, now?: number) =>
  Array.from({ length: 7 }, (_, days) =>
    formatTime(addMinutes(timeAtStore(store, now), days * DAY_MINUTES), 'ddd MMM DD YYYY'),
  );

/** The opening or, once that has passed, the next quarter hour. `notAddMins`: no time to prepare has to be added. */
export const getStartAndEndTimeForToday = (opening: string, store: WithTimeZone, now?: number) => {
  const clock = timeAtStore(store, now);
  const notAddMins = timeOf(clock) > opening;
  return { time: notAddMins ? timeOf(roundUpToQuarter(addMinutes(clock, 1))) : opening, notAddMins };
};

/** This time today on the phone's clock, in ISO 8601. */
export const convertTimeToISOFormat = (time: string, now?: number) =>
  new Date(toTimestamp(`${dateOf(timeAtStore({}, now))}T${time}`, {})).toISOString();

/** The request for an order as soon as possible. */
export const formatAsapData = (locationId: string) => ({ locationId });

export const getDefaultOrderType = (isLater: boolean) =>
  isLater ? serviceConstants.cart.laterOrderTypeId : serviceConstants.cart.defaultOrderTypeId;
