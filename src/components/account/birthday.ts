import { MONTHS, monthStrToIndex } from '@/utils/dates';

/** Nobody tells the year, so that February has all the days it can have. */
export const daysOf = (month: string) =>
  Array.from({ length: new Date(2024, monthStrToIndex(month) + 1, 0).getDate() }, (_, place) => String(place + 1));

/** "March 05" or "Mar 05" as the month's full name and the day's number; else the first day of the year. */
export const readBirthday = (birthday: string) => {
  const [month = '', day = ''] = birthday.split(' ');
  return { month: MONTHS[monthStrToIndex(month)] ?? MONTHS[0], day: String(Number(day) || 1) };
};

export const writeBirthday = (month: string, day: string) => `${month} ${day.padStart(2, '0')}`;
