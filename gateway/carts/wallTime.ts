/** Reckoning with times of a store's clock, "YYYYMMDD HH:mm": as texts they compare in the order of time. */

export const addMinutes = (time: string, minutes: number) => {
  const moment = new Date(momentOf(time) + minutes * 60_000).toISOString();
  return `${moment.slice(0, 10).replaceAll('-', '')} ${moment.slice(11, 16)}`;
};

/** Whether the text is a time that the calendar has. */
export const isTime = (time: string) => !Number.isNaN(momentOf(time)) && addMinutes(time, 0) === time;

/** "monday" */
export const weekdayOf = (time: string) =>
  new Date(momentOf(time)).toLocaleDateString('en-US', { weekday: 'long', timeZone: 'UTC' }).toLowerCase();

/** The wall clock as if it hung in Greenwich, where every day has 24 hours. */
const momentOf = (time: string) => Date.parse(time.replace(/^(\d{4})(\d\d)(\d\d) (\d\d:\d\d)$/, '$1-$2-$3T$4Z'));
