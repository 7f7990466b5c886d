/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { serviceConstants } from '@/config/serviceConstants';
import type { DayHours } from '@/types/store';
import { getWeekDays, hoursOfDay, timeConvert } from '@/utils/hours';
import {
  addMinutes,
  DAY_MINUTES,
  type LocalTime,
  timeAtStore,
  timeOf,
  type WithTimeZone,
  weekdayOf,
} from '@/utils/storeClock';
import { getFormattedStore, type StoreSelection } from '@/utils/storeSelection';
import { capitalizeFirstLetter } from '@/utils/text';

const words = serviceConstants.listItem;

/** The minutes since midnight of "HH:mm"; NaN for an empty text. */
export const minutesOf = (time: string) => {
  const [hours = Number.NaN, minutes = Number.NaN] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

/** Whether the first time of day is earlier. */
export const compareTimes = (first: string, second: string) => minutesOf(first) < minutesOf(second);

/** The time from one time of day to another, "2:30"; "0:0" if that is earlier. */
export const getTimeDiff = (from: string, to: string) => {
  const minutes = Math.max(0, minutesOf(to) - minutesOf(from));
  return `${Math.floor(minutes / 60)}:${minutes % 60}`;
};

/** The phone's time of day. */
export const getCurrentTimeInHHMMFormat = (now?: number) => timeOf(timeAtStore({}, now));

/** Whether this closing time has passed today. True without one. */
export const isStoreClosedForToday = (closing: string, store: WithTimeZone, now?: number) =>
  !closing || compareTimes(closing, timeOf(timeAtStore(store, now)));

/** Whether this opening time is still to come today. */
export const willStoreOpenLater = (opening: string, store: WithTimeZone = {}, now?: number) =>
  compareTimes(timeOf(timeAtStore(store, now)), opening);

export const checkOpenIntervalsAvailable = ({ openIntervals }: DayHours) => openIntervals.length > 0;

/** The time until and since a day's opening and closing, as hours and remaining minutes. None is below 0. */
type Distances = Record<
  | 'beforeStartTime'
  | 'beforeStartTimeMin'
  | 'afterStartTimeMin'
  | 'beforeClosingTime'
  | 'beforeClosingTimeMin'
  | 'afterCloseTime'
  | 'afterCloseTimeMin',
  number
>;

/** The status of a restaurant with hours today. */
export const getOpenStatus = (distances: Distances) => {
  const { beforeStartTime, beforeStartTimeMin, afterStartTimeMin, beforeClosingTime, beforeClosingTimeMin } = distances;
  if ((beforeClosingTime === 0 && beforeClosingTimeMin > 0) || afterStartTimeMin > 0)
    return getAfterClosedTimeStatus(distances);
  return beforeStartTime > 0 || beforeStartTimeMin > 0 ? words.opening : getBeforeClosingTime(distances);
};

/** The status within an hour of closing, and at any time that is not a whole number of hours after the opening. */
export const getAfterClosedTimeStatus = (distances: Distances) => {
  if (distances.afterCloseTime > 0) return words.closed;
  if (distances.beforeClosingTime > 0) return distances.beforeStartTime > 0 ? words.opening : words.open;
  return distances.afterCloseTimeMin > 0 ? words.closed : words.closing;
};

/** The status at a whole number of hours after the opening. */
export const getBeforeClosingTime = ({ beforeClosingTime, afterCloseTime, afterCloseTimeMin }: Distances) =>
  beforeClosingTime > 0 || (afterCloseTime === 0 && afterCloseTimeMin === 0) ? words.open : words.closed;

/** What the status at `date` is and what to say about it, from today's hours and the next openings. */
export const getStoreIndicator = (day: {
  date: LocalTime;
  /** "HH:mm"; empty on a day without hours. */
  startTime: string;
  endTime: string;
  /** Whether the restaurant is closed for good. */
  storeStatus: boolean;
  /** Whether it is closed today. */
  isclosed: boolean;
  tomorrowStartTime: string;
  dayAfterTomorrowName: string;
  dayAfterTomorrowStartTime: string;
}) => {
  const { startTime, endTime, tomorrowStartTime, dayAfterTomorrowName, dayAfterTomorrowStartTime } = day;
  if (day.storeStatus) return { storeIndicator: words.closed, message: '' };
  if (day.isclosed) return { storeIndicator: words.temporarilyClosed, message: '' };

  const now = timeOf(day.date);
  // a closing time after midnight belongs to the next day
  const closing = compareTimes(startTime, endTime) ? endTime : `${Number(endTime.slice(0, 2)) + 24}${endTime.slice(2)}`;
  const [beforeStartTime, beforeStartTimeMin] = hoursAndMinutes(now, startTime);
  const [, afterStartTimeMin] = hoursAndMinutes(startTime, now);
  const [beforeClosingTime, beforeClosingTimeMin] = hoursAndMinutes(now, closing);
  const [afterCloseTime, afterCloseTimeMin] = hoursAndMinutes(closing, now);
  const status = getOpenStatus({
    beforeStartTime,
    beforeStartTimeMin,
    afterStartTimeMin,
    beforeClosingTime,
    beforeClosingTimeMin,
    afterCloseTime,
    afterCloseTimeMin,
  });

  if (status === words.opening)
    return { storeIndicator: words.closed, message: `${words.openAt} ${timeConvert(startTime)}` };
  const later = dayAfterTomorrowStartTime
    ? `${words.opens} ${capitalizeFirstLetter(dayAfterTomorrowName)} at ${timeConvert(dayAfterTomorrowStartTime)}`
    : '';
  const message =
    status === words.closed && !tomorrowStartTime
      ? later
      : messageFor(
          status,
          timeConvert(startTime),
          timeConvert(endTime),
          timeConvert(tomorrowStartTime),
          beforeClosingTimeMin,
        );
  return { storeIndicator: status, message };
};

/** The text for a status. The closing time is "HH:mm". */
export const getStoreStatus = (
  status: string,
  opening: string,
  closing: string,
  tomorrowOpening: string,
  now?: number,
) => {
  const [, minutes] = hoursAndMinutes(getCurrentTimeInHHMMFormat(now), closing);
  return messageFor(status, opening, closing, tomorrowOpening, minutes);
};

const messageFor = (status: string, opening: string, closing: string, tomorrowOpening: string, minutes: number) => {
  const messages: Record<string, string> = {
    [words.closing]: `${words.closingIn} ${minutes} ${words.min} `,
    [words.open]: `${words.open} ${opening} ${words.to} ${closing}`,
    [words.closed]: `${words.openTomorrowAt} ${tomorrowOpening}`,
  };
  return messages[status] ?? '';
};

const hoursAndMinutes = (from: string, to: string) => {
  const [hours = 0, minutes = 0] = getTimeDiff(from, to).split(':').map(Number);
  return [hours, minutes] as const;
};

/** The hours of the restaurant chosen for delivery or for pickup. */
export const getWorkingHoursDetails = (isDelivery: boolean, selection: StoreSelection) =>
  getFormattedStore(isDelivery, selection)?.workingHours;

/** Whether that restaurant is closed for good. */
export const getStoreClosedDetails = (isDelivery: boolean, selection: StoreSelection) =>
  getFormattedStore(isDelivery, selection)?.closed;

/** Today's status of the restaurant that is chosen but not confirmed, with today's hours and tomorrow's opening. */
export const getStoreHourStatus = (isDelivery: boolean, cart: { store: StoreSelection }, now?: number) => {
  const store = (isDelivery ? cart.store.delivery : cart.store.pickup)?.newlySelectedStore;
  if (!store) return undefined;
  const day = getWeekDays(store, now);
  const clock = timeAtStore(store, now);
  const tomorrow = hoursOfDay(store, addMinutes(clock, DAY_MINUTES));
  return {
    ...day,
    selectedDayStartTime: day.startTime,
    selectedDayEndTime: day.endTime,
    tomorrowStartTime: tomorrow ? timeOf(tomorrow.opens) : '',
    isclosed: store.workingHours[weekdayOf(clock)].isClosed,
  };
};
