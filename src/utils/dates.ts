import type { OrderHistoryEntry } from '@/types/order';
import { checkAppBrandName } from './brand';
import { momentOf, type Place, readTime, type WallTime, weekdayOf } from './storeClock';
import { capitalizeFirstLetter } from './text';

/*
 * The times that come in here are texts as the services write them, "20230929 07:59", or wall clocks; what is no time
 * gives an empty text.
 */

/** "Friday Sep 29, 2023 at 07:59 am" */
export const getAsapConfirmationDateFormat = (time: string) => formatTime(time, 'dddd MMM DD, YYYY [at] hh:mm a');

/** "Sep 29, 2023 at 07:59 AM" */
export const getMonthDateTime = (time: string) => formatTime(time, 'MMM DD, YYYY [at] hh:mm A');

/** "Friday, September 29, 2023" */
export const getConfirmationStatusDateFormat = (time: string) => formatTime(time, 'dddd, MMMM D, YYYY');

/** "07:59 AM" or "07:59 am", as the brand writes it. */
export const dateToAMPMTime = (time: string) => formatTime(time, checkAppBrandName('doviks') ? 'hh:mm A' : 'hh:mm a');

/** "9/29" */
export const formateDateMMDD = (time: string) => formatTime(time, 'M/D');

/** "9/29/23" */
export const expiryTime = (time: string) => formatTime(time, 'M/DD/YY');

/** "09/29 07:59am" */
export const convertToGOMemberFormat = (time: string) => formatTime(time, 'MM/DD hh:mma');

/** Whole days between two moments, rounded down. */
export const differenceInDays = (later: number, earlier: number) => Math.floor((later - earlier) / 86_400_000);

/** The whole minutes that have passed since a time on the clock of this place. */
export const getCalculateMinutes = (time: string, place: Place, now = Date.now()) =>
  Math.floor((now - momentOf(readTime(time), place)) / 60_000);

/** The place of a month in the year, from 0, by its name or the first three letters; -1 for no month. */
export const monthStrToIndex = (month: string) =>
  month ? MONTHS.findIndex((name) => name.slice(0, 3) === month.slice(0, 3)) : -1;

/** The orders under their day, "September 29, 2023", in the order in which they come. */
export const groupOrdersByMonthYear = (orders: readonly OrderHistoryEntry[]) => {
  const days: Record<string, OrderHistoryEntry[]> = {};
  for (const order of orders) {
    const day = formatTime(order.orderDate, 'MMMM DD, YYYY');
    if (day) days[day] = [...(days[day] ?? []), order];
  }
  return days;
};

/** Newest first. */
export const getSortedOrderHistoryList = (orders: readonly OrderHistoryEntry[]) =>
  orders.filter((order) => order.orderDate).sort((a, b) => (a.orderDate < b.orderDate ? 1 : -1));

/** A birthday, "1990-03-07", without its year: "Mar 07". Another text stays as it is. */
export const getBirthdayText = (birthday: string) => formatTime(`${birthday} 00:00`, 'MMM DD') || birthday;

/** "01/05/2025" as "1/5/25". */
export const formatMaintenanceDateYear = (date: string) => date.replace(/^0?(\d+)\/0?(\d+)\/\d\d/, '$1/$2/');

/** Writes a time by a pattern of the letters below; what stands in square brackets stays as it is. */
export const formatTime = (text: string, pattern: string) => {
  const time = readTime(text);
  return time && pattern.replace(LETTERS, (letters, kept) => kept ?? parts(time)[letters] ?? letters);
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

const parts = (time: WallTime): Record<string, string> => {
  const [year = '', MM = '', DD = '', hour = '', mm = ''] = time.split(/\D/);
  const month = MONTHS[Number(MM) - 1] ?? '';
  const weekday = capitalizeFirstLetter(weekdayOf(time));
  const half = Number(hour) < 12 ? 'am' : 'pm';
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
    A: half.toUpperCase(),
    a: half,
  };
};
