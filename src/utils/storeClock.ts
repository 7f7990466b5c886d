import { featuresConstants } from '@/config/featuresConstants';
import type { StoreLocation, Weekday } from '@/types/store';

/** The wall clock of a place, "2025-01-08T12:00". As texts, two of them compare in the order of time. */
export type WallTime = string;

/** Where a clock hangs: a restaurant, or whatever else knows its zone. Without either field it is the phone's own. */
export type Place = Partial<Pick<StoreLocation, 'timeZone' | 'timeZoneUtcOffset'>>;

/** In minutes. */
export const DAY = 24 * 60;

/** What the clock there shows now, or at another moment. */
export const storeNow = (place: Place, now = Date.now()): WallTime => written(now + offsetAt(now, place) * MINUTE);

/**
 * When the clock there shows this time; NaN for a text that is no time. Of an hour that the end of summer time repeats
 * it is the first, and a time that its beginning leaves out counts as an hour later.
 */
export const momentOf = (time: WallTime, place: Place): number => {
  const shown = asUtc(time);
  if (Number.isNaN(shown)) return shown;
  const byOffsetOf = (neighbour: number) => shown - offsetAt(neighbour, place) * MINUTE;
  const first = byOffsetOf(shown - DAY * MINUTE);
  const second = byOffsetOf(shown + DAY * MINUTE);
  return storeNow(place, first) !== time && storeNow(place, second) === time ? second : first;
};

/** Without those that the clock there leaves out on the day on which summer time begins. */
export const realTimes = (times: WallTime[], place: Place) => {
  const isShort = (date: string) =>
    momentOf(`${date}T23:59`, place) - momentOf(`${date}T00:00`, place) < (DAY - 1) * MINUTE;
  const isWeekWhole = ![...new Set(times.map(dateOf))].some(isShort);
  return isWeekWhole ? times : times.filter((time) => storeNow(place, momentOf(time, place)) === time);
};

export const addMinutes = (time: WallTime, minutes: number): WallTime => written(asUtc(time) + minutes * MINUTE);

export const minutesBetween = (from: WallTime, to: WallTime) => (asUtc(to) - asUtc(from)) / MINUTE;

/** "2025-01-08" */
export const dateOf = (time: WallTime) => time.slice(0, 10);

/** "12:00" */
export const timeOf = (time: WallTime) => time.slice(11, 16);

export const weekdayOf = (time: WallTime): Weekday =>
  featuresConstants.weekDays[new Date(asUtc(time)).getUTCDay()] ?? 'sunday';

/** Reads a time as the services write it, "20250108 12:00"; empty when it is none. */
export const readTime = (text: string | undefined): WallTime => {
  const [, year, month, day, time] = /^(\d{4})-?(\d\d)-?(\d\d)[ T](\d\d:\d\d)/.exec(text ?? '') ?? [];
  const read = `${year}-${month}-${day}T${time}`;
  return Number.isNaN(asUtc(read)) ? '' : read;
};

/** Writes it for them. */
export const writeTime = (time: WallTime) => `${dateOf(time).replaceAll('-', '')} ${timeOf(time)}`;

const MINUTE = 60_000;

/** Wall clocks are reckoned with as if they hung in Greenwich, where every day has 24 hours. */
const asUtc = (time: WallTime) => Date.parse(`${time}Z`);

const written = (utc: number): WallTime => new Date(utc).toISOString().slice(0, 16);

/** Minutes ahead of UTC. */
const offsetAt = (moment: number, { timeZone, timeZoneUtcOffset }: Place): number =>
  zoneOffset(moment, timeZone) ?? fixedOffset(timeZoneUtcOffset) ?? -new Date(moment).getTimezoneOffset();

const zoneOffset = (moment: number, timeZone: string | undefined) => {
  const text = timeZone && formatterOf(timeZone)?.format(moment);
  if (!text) return undefined;
  const [month = 1, day, year = 0, hour = 0, minute] = (text.match(/\d+/g) ?? []).map(Number);
  // an iPhone set to twelve hours writes them whatever it is asked for
  const hours = /[AP]M/i.test(text) ? (hour % 12) + (/PM/i.test(text) ? 12 : 0) : hour % 24;
  // the seconds of the moment are not in the text
  return Math.ceil((Date.UTC(year, month - 1, day, hours, minute) - moment) / MINUTE);
};

/** "-06:00" */
const fixedOffset = (text: string | undefined) => {
  const [, sign, hours, minutes] = /^([+-])(\d\d):(\d\d)$/.exec(text ?? '') ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
};

/** One for each zone, for they take long to make; an unknown zone has none. */
const formatters = new Map<string, Intl.DateTimeFormat | undefined>();

const formatterOf = (timeZone: string) => {
  if (!formatters.has(timeZone)) formatters.set(timeZone, createFormatter(timeZone));
  return formatters.get(timeZone);
};

const createFormatter = (timeZone: string) => {
  try {
    return new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
    });
  } catch {
    return undefined;
  }
};
