import { t } from '@/i18n/translate';
import { formatTime } from './dates';
import { dateOf, type Place, readTime, storeNow, type WallTime } from './storeClock';

/** Whether the deadline is after the order's time. An order for "as soon as possible" is made today. */
export const isTooLate = (orderBy: WallTime, orderTime: WallTime, place: Place, now?: number) =>
  !!orderBy && (orderTime ? orderBy > orderTime : dateOf(orderBy) > dateOf(storeNow(place, now)));

/** "Please add your items to the group order by 05:30pm today." or "by 09:00am Jan 9th."; empty without a time. */
export const deadlineText = (timeLimit: string, place: Place, now?: number) => {
  const time = readTime(timeLimit);
  if (!time) return '';
  const isToday = dateOf(time) === dateOf(storeNow(place, now));
  const clock = formatTime(time, 'hh:mma');
  const day = isToday ? t('orderinfooverlay.today').toLowerCase() : withEnding(formatTime(time, 'MMM D'));
  return `${t('groupOrder.welcomeDesc')} ${clock} ${day}.`;
};

/** "Jan 9th" */
const withEnding = (day: string) => {
  const [, last = ''] = /(?<!1)([123])$/.exec(day) ?? [];
  return day + ({ 1: 'st', 2: 'nd', 3: 'rd' }[last] ?? 'th');
};
