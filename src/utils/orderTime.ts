import { t } from '@/i18n/translate';
import type { TimeMode } from '@/types/cart';
import type { ScheduleRequest } from '@/types/cartRequests';
import type { OrderDetail } from '@/types/order';
import { dateToAMPMTime, formatTime, getCalculateMinutes } from './dates';
import { checkStoreClosed, isStoreClosingSoon, type OrderableStore } from './hours';
import { DAY, dateOf, momentOf, readTime, storeNow, type TimeZoned, type WallTime, weekdayOf } from './storeClock';
import { fetchTimeZone, type StoreSelection } from './storeSelection';
import { quarterFrom } from './timeSlots';

/** The chosen time as one text, and as two parts for the banner. A time today is rounded up to the quarter hour. */
export const formatSelectedDate = (
  time: WallTime,
  place: TimeZoned,
  now?: number,
  today = t('orderinfooverlay.todayat'),
) => {
  if (!time) return { date: '', bannerDate: '', bannerTime: '' };
  const isToday = dateOf(time) === dateOf(storeNow(place, now));
  const bannerTime = dateToAMPMTime(isToday ? quarterFrom(time) : time);
  return {
    date: isToday ? `${today} ${bannerTime}` : `${formatTime(time, 'ddd MMM DD')}, ${bannerTime}`,
    bannerDate: formatTime(time, 'MMM DD'),
    bannerTime,
  };
};

/** Whether a chosen time has passed. */
export const checkScheduledTimeGreaterThanCurrentTime = (time: WallTime, place: TimeZoned, now = Date.now()) =>
  now > momentOf(time, place);

/**
 * The time to send to the cart: the chosen one if it is in the future, otherwise "as soon as possible" if the
 * restaurant offers that, otherwise undefined.
 */
export const updateTimeBasedOnTimeDifference = (
  time: WallTime,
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
  place: TimeZoned,
  now = Date.now(),
) => {
  const minutes = Math.trunc((now - momentOf(readTime(order.ready), place)) / 60_000);
  return minutes <= 30 && (order.timeMode === 'asap' || minutes >= -30);
};

/** Whether an order was created less than a day ago, in its restaurant's time zone. */
export const checkOrderPlacedWithIn24Hours = (created: string, place: TimeZoned, now?: number) =>
  getCalculateMinutes(created, place, now) < DAY;

/** The request that sets the cart's time. */
export const formatandSplitDate = (time: WallTime, locationId: string): ScheduleRequest => {
  const [year = '', month = '', day = '', hour = '', minute = ''] = time.split(/\D/);
  return { year, month, day, hour, minute, locationId };
};

/** The weekday of the order, at its restaurant. */
export const orderDay = (selection: StoreSelection, now?: number) =>
  weekdayOf(selection.schedule?.date || storeNow(fetchTimeZone(selection), now));
