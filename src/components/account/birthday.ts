import { MONTHS, monthStrToIndex } from '@/utils/dates';

/** The year is unknown, so February has 29 days. */
export const daysOfMonth = (month: string) =>
  Array.from({ length: new Date(2024, monthStrToIndex(month) + 1, 0).getDate() }, (_, index) => String(index + 1));

/** Parses "March 05" or "Mar 05" into the full month and the day; otherwise returns January 1. */
export const parseBirthday = (birthday: string) => {
  const [month = '', day = ''] = birthday.split(' ');
  return { month: MONTHS[monthStrToIndex(month)] ?? MONTHS[0], day: String(Number(day) || 1) };
};

export const formatBirthday = (month: string, day: string) => `${month} ${day.padStart(2, '0')}`;
