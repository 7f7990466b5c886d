/** Times on a store's own clock, as texts "YYYYMMDD HH:mm". */
import type { StoreLocation, Weekday } from '../../src/types/store.ts';

const formats = new Map<string, Intl.DateTimeFormat>();

const formatOf = (timeZone: string) => {
  const known = formats.get(timeZone);
  if (known) return known;
  const format = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' });
  formats.set(timeZone, format);
  return format;
};

/** How far a time zone is from UTC at a moment, summer time included: "-06:00". */
export const offsetAt = (timeZone: string, moment: number) => {
  const name = formatOf(timeZone)
    .formatToParts(moment)
    .find(({ type }) => type === 'timeZoneName');
  return name?.value.replace('GMT', '') || '+00:00';
};

const minutesOf = (offset: string) => {
  const [hours = 0, minutes = 0] = offset.slice(1).split(':').map(Number);
  return (offset.startsWith('-') ? -1 : 1) * (hours * 60 + minutes);
};

/** What the store's clock shows at a moment. */
export const storeTime = ({ timeZone }: Pick<StoreLocation, 'timeZone'>, moment: number) => {
  const shown = new Date(moment + minutesOf(offsetAt(timeZone, moment)) * 60_000).toISOString();
  return `${shown.slice(0, 10).replaceAll('-', '')} ${shown.slice(11, 16)}`;
};

const WEEKDAYS: Weekday[] = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** Whether the store's hours hold this time of its clock. Those that end before they begin go on after midnight. */
export const isOpenAt = ({ workingHours }: Pick<StoreLocation, 'workingHours'>, time: string) => {
  const [day = '', hour = ''] = time.split(' ');
  const weekday = new Date(`${day.slice(0, 4)}-${day.slice(4, 6)}-${day.slice(6, 8)}`).getUTCDay();
  const hoursOn = (place: number) => {
    const { isClosed, openIntervals } = workingHours[WEEKDAYS[place] ?? 'saturday'];
    const { start = '', end = '' } = openIntervals[0] ?? {};
    return { start, end, isClosed: isClosed || !start, isLate: end <= start };
  };
  const [today, yesterday] = [hoursOn(weekday), hoursOn(weekday - 1)];
  return (
    (!today.isClosed && today.start <= hour && (today.isLate || hour <= today.end)) ||
    (!yesterday.isClosed && yesterday.isLate && hour <= yesterday.end)
  );
};
