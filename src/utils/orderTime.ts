import { t } from '@/i18n/translate';
import type { TimeMode } from '@/types/cart';
import type { ScheduleRequest } from '@/types/cartRequests';
import type { OrderDetail } from '@/types/order';
import { dateToAMPMTime, formatTime, getCalculateMinutes } from './dates';
import { checkStoreClosed, isStoreClosingSoon, type OrderableStore } from './hours';
import {
  DAY_MINUTES,
  dateOf,
  type LocalTime,
  parseTime,
  timeAtStore,
  toTimestamp,
  type WithTimeZone,
  weekdayOf,
} from './storeClock';
import { fetchTimeZone, type StoreSelection } from './storeSelection';
import { roundUpToQuarter } from './timeSlots';

/** The chosen time as one text, and as two parts for the banner. A time today is rounded up to the quarter hour. */
export const formatSelectedDate = (
  time: LocalTime,
  store: WithTimeZone,
  now?: number,
  today = t('orderinfooverlay.todayat'),
) => {
  if (!time) return { date: '', bannerDate: '', bannerTime: '' };
  const isToday = dateOf(time) === dateOf(timeAtStore(store, now));
  const bannerTime = dateToAMPMTime(isToday ? roundUpToQuarter(time) : time);
  return {
    date: isToday ? `${today} ${bannerTime}` : `${formatTime(time, 'ddd MMM DD')}, ${bannerTime}`,
    bannerDate: formatTime(time, 'MMM DD'),
    bannerTime,
  };
};

/** Whether a chosen time has passed. */
export const checkScheduledTimeGreaterThanCurrentTime = (time: LocalTime, store: WithTimeZone, now = Date.now()) =>
  now > toTimestamp(time, store);

/**
 * The time mode to send to the cart: "schedule" if the chosen time is in the future, otherwise "asap" if the restaurant
 * offers that, otherwise undefined.
 */
export const updateTimeBasedOnTimeDifference = (
  time: LocalTime,
  store: OrderableStore,
  now?: number,
): TimeMode | undefined => {
  if (time && !checkScheduledTimeGreaterThanCurrentTime(time, store, now)) return 'schedule';
  return checkStoreClosed(store, now) || isStoreClosingSoon(store, now).status ? undefined : 'asap';
};

/**
 * Whether a placed order is still current: until half an hour after it is ready, and for a scheduled order from half an
 * hour before.
 */
export const checkCurrentTimeFrom30Mins = (
  order: Pick<OrderDetail, 'ready' | 'timeMode'>,
  store: WithTimeZone,
  now = Date.now(),
) => {
  const minutes = Math.trunc((now - toTimestamp(parseTime(order.ready), store)) / 60_000);
  return minutes <= 30 && (order.timeMode === 'asap' || minutes >= -30);
};

/** Whether an order was created less than a day ago, in its restaurant's time zone. */
export const checkOrderPlacedWithIn24Hours = (created: string, store: WithTimeZone, now?: number) =>
  getCalculateMinutes(created, store, now) < DAY_MINUTES;

/** The request that sets the cart's time. */
export const formatandSplitDate = (time: LocalTime, locationId: string): ScheduleRequest => {
  const [year = '', month = '', day = '', hour = '', minute = ''] = time.split(/\D/);
  return { year, month, day, hour, minute, locationId };
};

/** The weekday of the order, at its restaurant. */
export const orderWeekday = (selection: StoreSelection, now?: number) =>
  weekdayOf(selection.schedule?.date || timeAtStore(fetchTimeZone(selection), now));
