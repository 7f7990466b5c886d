/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { featuresConstants } from '@/config/featuresConstants';
import { formatMaintenanceDateYear, formatTime, MONTHS, monthStrToIndex } from '@/utils/dates';
import { DAY_MINUTES, timeAtStore, type WithTimeZone, weekdayOf } from '@/utils/storeClock';

type Moment = string | number | Date;

/** "Friday Sep 29, 2023  07:59 am" */
export const getWeekDayMonthDate = (time: string) => formatTime(time, 'dddd MMM DD, YYYY  hh:mm a');

/** "Friday September 29, 2023" */
export const getConfirmationDateFormat = (time: string) => formatTime(time, 'dddd MMMM D, YYYY');

/** "09/29/2023" */
export const modifyTime = (time: string) => formatTime(time, 'MM/DD/YYYY');

/** "09/29/23" */
export const modifyTimeYear = (time: string) => formatTime(time, 'MM/DD/YY');

/** The day of a moment in UTC: "Sep 29". */
export const getMonthDate = (moment: Moment) => formatTime(new Date(moment).toJSON() ?? '', 'MMM DD');

/** Turns "01/05/2025" into "1/5". */
export const formatMaintenanceDate = (date: string) => formatMaintenanceDateYear(date).replace(/\/\d+$/, '');

/** "Sep" for "9" or "09". */
export const monthIndexToString = (month: string) => MONTHS[Number(month) - 1]?.slice(0, 3);

/** Whether today is this weekday; Sunday is 0. */
export const isItWeekDay = (day: number, store: WithTimeZone = {}, now?: number) =>
  featuresConstants.weekDays[day] === weekdayOf(timeAtStore(store, now));

/** Whether both are the same moment. An invalid one equals none. */
export const isDateAndTimeSame = (one: Moment, other: Moment) => new Date(one).getTime() === new Date(other).getTime();

/** The days between two moments, with their fraction. */
export const calculateDayDifference = (one: Moment, other: Moment) =>
  Math.abs(new Date(one).getTime() - new Date(other).getTime()) / (DAY_MINUTES * MINUTE);

/** A date and "HH:mm" on the phone's clock, as the system writes them. Months count from 0. */
export const replaceTimeInDateString = (day: number, month: number, year: number, time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return new Date(year, month, day, hours, minutes).toString();
};

/** Turns "May 02 11:15 AM" into "2024-05-02T11:15:00-04:00", with the phone's year and offset. */
export const getEmptyTimeFormatedExtractedDate = (text: string, now = Date.now()) => {
  const [month = '', day, time = '', half = ''] = text.split(' ');
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const hours = (hour % 12) + (half.toUpperCase() === 'PM' ? 12 : 0);
  const date = new Date(new Date(now).getFullYear(), monthStrToIndex(month), Number(day), hours, minute);
  const offset = -date.getTimezoneOffset();
  const size = Math.abs(offset);
  const zone = [Math.floor(size / 60), size % 60].map((part) => String(part).padStart(2, '0')).join(':');
  return `${timeAtStore({}, date.getTime())}:00${offset < 0 ? '-' : '+'}${zone}`;
};

/** Whether the time in a text such as "Thu May 02 at 11:15 am" has passed; undefined if it has none. */
export const dateTimeCompare = (text: string, now = Date.now()) => {
  const [, day, time] = /\b(\w{3} \d\d?) at (\d\d:\d\d [AP]M)/i.exec(text) ?? [];
  return day && time ? Date.parse(getEmptyTimeFormatedExtractedDate(`${day} ${time}`, now)) < now : undefined;
};

/** Counts down by minutes and reports the milliseconds left. At the end it stops `running` and calls `onEnd`. */
export const timer = (
  left: number,
  onEnd: () => void,
  running: ReturnType<typeof setInterval> | undefined,
  setLeft: (left: number) => void,
) => {
  if (left <= 0) {
    clearInterval(running);
    onEnd();
    return undefined;
  }
  let rest = left;
  const steps = setInterval(() => {
    rest -= MINUTE;
    if (rest <= 1) clearInterval(steps);
    setLeft(rest);
  }, MINUTE);
  return steps;
};

const MINUTE = 60_000;
