import { featuresConstants } from '@/config/featuresConstants';
import type { StoreLocation, Weekday } from '@/types/store';

/** A local time without a zone, "2025-01-08T12:00". Two of them can be compared as texts. */
export type LocalTime = string;

/** Anything with a time zone, usually a restaurant. Without a zone the phone's is used. */
export type WithTimeZone = Partial<Pick<StoreLocation, 'timeZone' | 'timeZoneUtcOffset'>>;

export const DAY_MINUTES = 24 * 60;

/** The local time at a place, now or at another moment. */
export const timeAtStore = (store: WithTimeZone, now = Date.now()): LocalTime =>
  formatUtc(now + offsetAt(now, store) * MINUTE);

/**
 * The moment of a local time; NaN for an invalid text. Of an hour that is repeated at the end of summer time, this is
 * the first. A time that is skipped at its start counts as an hour later.
 */
export const toTimestamp = (time: LocalTime, store: WithTimeZone): number => {
  const utc = asUtc(time);
  if (Number.isNaN(utc)) return utc;
  const byOffsetOf = (neighbour: number) => utc - offsetAt(neighbour, store) * MINUTE;
  const first = byOffsetOf(utc - DAY_MINUTES * MINUTE);
  const second = byOffsetOf(utc + DAY_MINUTES * MINUTE);
  return timeAtStore(store, first) !== time && timeAtStore(store, second) === time ? second : first;
};

/** Removes times that do not exist because summer time starts. */
export const existingTimes = (times: LocalTime[], store: WithTimeZone) => {
  const isShort = (date: string) =>
    toTimestamp(`${date}T23:59`, store) - toTimestamp(`${date}T00:00`, store) < (DAY_MINUTES - 1) * MINUTE;
  const isWeekWhole = ![...new Set(times.map(dateOf))].some(isShort);
  return isWeekWhole ? times : times.filter((time) => timeAtStore(store, toTimestamp(time, store)) === time);
};

export const addMinutes = (time: LocalTime, minutes: number): LocalTime => formatUtc(asUtc(time) + minutes * MINUTE);

export const minutesBetween = (from: LocalTime, to: LocalTime) => (asUtc(to) - asUtc(from)) / MINUTE;

/** "2025-01-08" */
export const dateOf = (time: LocalTime) => time.slice(0, 10);

/** "12:00" */
export const timeOf = (time: LocalTime) => time.slice(11, 16);

export const weekdayOf = (time: LocalTime): Weekday =>
  featuresConstants.weekDays[new Date(asUtc(time)).getUTCDay()] ?? 'sunday';

/** Parses a time from a service, "20250108 12:00"; empty if it is invalid. */
export const parseTime = (text: string | undefined): LocalTime => {
  const [, year, month, day, time] = /^(\d{4})-?(\d\d)-?(\d\d)[ T](\d\d:\d\d)/.exec(text ?? '') ?? [];
  const parsed = `${year}-${month}-${day}T${time}`;
  return Number.isNaN(asUtc(parsed)) ? '' : parsed;
};

/** Formats a time for the services. */
export const toServiceTime = (time: LocalTime) => `${dateOf(time).replaceAll('-', '')} ${timeOf(time)}`;

const MINUTE = 60_000;

/** Calculates with local times as if they were UTC, where every day has 24 hours. */
const asUtc = (time: LocalTime) => Date.parse(`${time}Z`);

const formatUtc = (utc: number): LocalTime => new Date(utc).toISOString().slice(0, 16);

/** Minutes ahead of UTC. */
const offsetAt = (moment: number, { timeZone, timeZoneUtcOffset }: WithTimeZone): number =>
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
