/** Times on a restaurant's own clock, as texts "YYYYMMDD HH:mm". Earlier times compare as smaller. */
import type { StoreLocation, Weekday } from '../../src/types/store.ts';

/** The time at a restaurant at a moment, which is given in milliseconds. */
export const storeTime = ({ timeZone }: Pick<StoreLocation, 'timeZone'>, moment: number) =>
  formatTime(moment + offsetMinutes(offsetAt(timeZone, moment)) * 60_000);

export const addMinutes = (time: string, minutes: number) => formatTime(parseTime(time) + minutes * 60_000);

/** Whether the text is a valid time: "20250230 12:00" is not. */
export const isTime = (time: string) => !Number.isNaN(parseTime(time)) && addMinutes(time, 0) === time;

export const weekdayOf = (time: string): Weekday => WEEKDAYS[new Date(parseTime(time)).getUTCDay()] ?? 'sunday';

/** Whether a restaurant is open at a time. Hours whose end is before their start last until after midnight. */
export const isOpenAt = ({ workingHours }: Pick<StoreLocation, 'workingHours'>, time: string) => {
  const hour = time.slice(9);
  const hoursOn = (day: Weekday) => {
    const { isClosed, openIntervals } = workingHours[day];
    const { start = '', end = '' } = openIntervals[0] ?? {};
    return { start, end, isClosed: isClosed || !start, endsNextDay: end <= start };
  };
  const [today, yesterday] = [hoursOn(weekdayOf(time)), hoursOn(weekdayOf(addMinutes(time, -24 * 60)))];
  return (
    (!today.isClosed && today.start <= hour && (today.endsNextDay || hour <= today.end)) ||
    (!yesterday.isClosed && yesterday.endsNextDay && hour <= yesterday.end)
  );
};

/** A time zone's offset from UTC at a moment, with daylight saving time: "-06:00". */
export const offsetAt = (timeZone: string, moment: number) => {
  const name = timeZoneFormat(timeZone)
    .formatToParts(moment)
    .find(({ type }) => type === 'timeZoneName');
  return name?.value.replace('GMT', '') || '+00:00';
};

const WEEKDAYS: Weekday[] = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** For calculations, times are read and written as if they were in UTC. */
const parseTime = (time: string) => Date.parse(time.replace(/^(\d{4})(\d\d)(\d\d) (\d\d:\d\d)$/, '$1-$2-$3T$4Z'));
const formatTime = (moment: number) => {
  const text = new Date(moment).toISOString();
  return `${text.slice(0, 10).replaceAll('-', '')} ${text.slice(11, 16)}`;
};

const formats = new Map<string, Intl.DateTimeFormat>();

/** Creating a format is slow, so each is created once. */
const timeZoneFormat = (timeZone: string) => {
  const format = formats.get(timeZone) ?? new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' });
  formats.set(timeZone, format);
  return format;
};

const offsetMinutes = (offset: string) => {
  const [hours = 0, minutes = 0] = offset.slice(1).split(':').map(Number);
  return (offset.startsWith('-') ? -1 : 1) * (hours * 60 + minutes);
};
