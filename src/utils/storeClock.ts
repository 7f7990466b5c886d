import { featuresConstants } from '@/config/featuresConstants';
import type { StoreLocation, Weekday } from '@/types/store';

/** A local time without a zone, "2025-01-08T12:00". Two of them can be compared as texts. */
export type WallTime = string;

/** Anything with a time zone, usually a restaurant. Without a zone the phone's is used. */
export type TimeZoned = Partial<Pick<StoreLocation, 'timeZone' | 'timeZoneUtcOffset'>>;

/** In minutes. */
export const DAY = 24 * 60;

/** The local time at a place, now or at another moment. */
export const storeNow = (place: TimeZoned, now = Date.now()): WallTime => written(now + offsetAt(now, place) * MINUTE);

/**
 * The moment of a local time; NaN for an invalid text. Of an hour that is repeated at the end of summer time, this is
 * the first. A time that is skipped at its start counts as an hour later.
 */
export const momentOf = (time: WallTime, place: TimeZoned): number => {
  const shown = asUtc(time);
  if (Number.isNaN(shown)) return shown;
  const byOffsetOf = (neighbour: number) => shown - offsetAt(neighbour, place) * MINUTE;
  const first = byOffsetOf(shown - DAY * MINUTE);
  const second = byOffsetOf(shown + DAY * MINUTE);
  return storeNow(place, first) !== time && storeNow(place, second) === time ? second : first;
};

/** Removes times that do not exist because summer time starts. */
export const realTimes = (times: WallTime[], place: TimeZoned) => {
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

/** Parses a time from a service, "20250108 12:00"; empty if it is invalid. */
export const readTime = (text: string | undefined): WallTime => {
  const [, year, month, day, time] = /^(\d{4})-?(\d\d)-?(\d\d)[ T](\d\d:\d\d)/.exec(text ?? '') ?? [];
  const read = `${year}-${month}-${day}T${time}`;
  return Number.isNaN(asUtc(read)) ? '' : read;
};

/** Formats a time for the services. */
export const writeTime = (time: WallTime) => `${dateOf(time).replaceAll('-', '')} ${timeOf(time)}`;

const MINUTE = 60_000;

/** Calculates with local times as if they were UTC, where every day has 24 hours. */
const asUtc = (time: WallTime) => Date.parse(`${time}Z`);

const written = (utc: number): WallTime => new Date(utc).toISOString().slice(0, 16);

/** Minutes ahead of UTC. */
const offsetAt = (moment: number, { timeZone, timeZoneUtcOffset }: TimeZoned): number =>
  zoneOffset(moment, timeZone) ?? fixedOffset(timeZoneUtcOffset) ?? -new Date(moment).getTimezoneOffset();

const zoneOffset = (moment: number, timeZone: string | undefined) => {
  const text = timeZone && formatterOf(timeZone)?.format(moment);
  if (!text) return undefined;
  const [month = 1, day, year = 0, hour = 0, minute] = (text.match(/\d+/g) ?? []).map(Number);
  // an iPhone set to 12-hour time ignores the requested format
  const hours = /[AP]M/i.test(text) ? (hour % 12) + (/PM/i.test(text) ? 12 : 0) : hour % 24;
  // the text has no seconds, so round up
  return Math.ceil((Date.UTC(year, month - 1, day, hours, minute) - moment) / MINUTE);
};

/** "-06:00" */
const fixedOffset = (text: string | undefined) => {
  const [, sign, hours, minutes] = /^([+-])(\d\d):(\d\d)$/.exec(text ?? '') ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
};

/** Cached for each zone, because creating one is slow. Undefined for unknown zones. */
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
