import { checkAppBrandName } from '@/config/brand';
import type { OrderHistoryEntry } from '@/types/order';
import { type LocalTime, parseTime, toTimestamp, type WithTimeZone, weekdayOf } from './storeClock';
import { capitalizeFirstLetter } from './text';

/*
 * Formats times: texts from the services, "20230929 07:59", or wall times. Invalid times give an empty text.
 */

/** "Friday Sep 29, 2023 at 07:59 am" */
export const getAsapConfirmationDateFormat = (time: string) => formatTime(time, 'dddd MMM DD, YYYY [at] hh:mm a');

/** "Sep 29, 2023 at 07:59 AM" */
export const getMonthDateTime = (time: string) => formatTime(time, 'MMM DD, YYYY [at] hh:mm A');

/** "Friday, September 29, 2023" */
export const getConfirmationStatusDateFormat = (time: string) => formatTime(time, 'dddd, MMMM D, YYYY');

/** "07:59 AM" or "07:59 am", depending on the brand. */
export const dateToAMPMTime = (time: string) => formatTime(time, checkAppBrandName('doviks') ? 'hh:mm A' : 'hh:mm a');

/** "9/29" */
export const formateDateMMDD = (time: string) => formatTime(time, 'M/D');

/** "9/29/23" */
export const expiryTime = (time: string) => formatTime(time, 'M/DD/YY');

/** "09/29 07:59am" */
export const convertToGOMemberFormat = (time: string) => formatTime(time, 'MM/DD hh:mma');

/** Whole days between two moments, rounded down. */
export const differenceInDays = (later: number, earlier: number) => Math.floor((later - earlier) / 86_400_000);

/** The whole minutes since a time in the restaurant's time zone. */
export const getCalculateMinutes = (time: string, store: WithTimeZone, now = Date.now()) =>
  Math.floor((now - toTimestamp(parseTime(time), store)) / 60_000);

/** The index of a month, from 0, by its name or its first three letters; -1 if it is none. */
export const monthStrToIndex = (month: string) =>
  month ? MONTHS.findIndex((name) => name.slice(0, 3) === month.slice(0, 3)) : -1;

/** Groups orders by their day, "September 29, 2023", and keeps their order. */
export const groupOrdersByMonthYear = (orders: readonly OrderHistoryEntry[]) => {
  const days: Record<string, OrderHistoryEntry[]> = {};
  for (const order of orders) {
    const day = formatTime(order.orderDate, 'MMMM DD, YYYY');
    if (day) days[day] = [...(days[day] ?? []), order];
  }
  return days;
};

/** The newest first. */
export const getSortedOrderHistoryList = (orders: readonly OrderHistoryEntry[]) =>
  orders.filter((order) => order.orderDate).sort((a, b) => (a.orderDate < b.orderDate ? 1 : -1));

/** The day of a birthday such as "1990-03-07": "Mar 07". Other texts stay as they are. */
export const getBirthdayText = (birthday: string) => formatTime(`${birthday} 00:00`, 'MMM DD') || birthday;

/** Turns "01/05/2025" into "1/5/25", also if it is a part of the text. Without a date, the result is empty. */
export const formatMaintenanceDateYear = (text: string) => {
  const [, month, day, year] = /0?(\d+)\/0?(\d+)\/\d\d(\d\d)/.exec(text) ?? [];
  return month ? `${month}/${day}/${year}` : '';
};

/** Formats a time by a pattern of the letters below. Text in square brackets is copied. */
export const formatTime = (text: string, pattern: string) => {
  const time = parseTime(text);
  return time && pattern.replace(LETTERS, (letters, literal) => literal ?? timeParts(time)[letters] ?? letters);
};

const LETTERS = /\[(.*?)\]|YYYY|YY|MMMM|MMM|MM|M|DD|D|dddd|ddd|hh|mm|A|a/g;

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

const timeParts = (time: LocalTime): Record<string, string> => {
  const [year = '', MM = '', DD = '', hour = '', mm = ''] = time.split(/\D/);
  const month = MONTHS[Number(MM) - 1] ?? '';
  const weekday = capitalizeFirstLetter(weekdayOf(time));
  const period = Number(hour) < 12 ? 'am' : 'pm';
  return {
    YYYY: year,
    YY: year.slice(2),
    MMMM: month,
    MMM: month.slice(0, 3),
    MM,
    M: String(Number(MM)),
    DD,
    D: String(Number(DD)),
    dddd: weekday,
    ddd: weekday.slice(0, 3),
    hh: String(Number(hour) % 12 || 12).padStart(2, '0'),
    mm,
    A: period.toUpperCase(),
    a: period,
  };
};
