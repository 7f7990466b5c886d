import { t } from '@/i18n/translate';
import { formatTime } from './dates';
import { dateOf, type Place, readTime, storeNow, type WallTime } from './storeClock';

/** Whether people could choose when the order is made already. One for as soon as possible is made today. */
export const isTooLate = (orderBy: WallTime, orderTime: WallTime, place: Place, now?: number) =>
  !!orderBy && (orderTime ? orderBy > orderTime : dateOf(orderBy) > dateOf(storeNow(place, now)));

/** "Please add your items to the group order by 05:30 pm today."; empty where the host has named no time. */
export const deadlineText = (timeLimit: string, place: Place, now?: number) => {
  const time = readTime(timeLimit);
  if (!time) return '';
  const isToday = dateOf(time) === dateOf(storeNow(place, now));
  const clock = formatTime(time, 'hh:mm a').toLowerCase();
  return `${t('groupOrder.welcomeDesc')} ${clock} ${isToday ? t('orderinfooverlay.today').toLowerCase() : formatTime(time, 'MMM D')}.`;
};
