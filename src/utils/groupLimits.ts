import { t } from '@/i18n/translate';
import type { GroupOrder } from '@/types/groupOrder';
import { convertToGOMemberFormat, formatTime } from './dates';
import { dateOf, momentOf, readTime, storeNow, type TimeZoned, type WallTime } from './storeClock';

/** The host's deadline and limit: "Order by 01/08 12:30pm · Order limit $12". */
export const groupLimits = (
  { suggestedTime = '', orderLimit = 0 }: Partial<Pick<GroupOrder, 'suggestedTime' | 'orderLimit'>>,
  place: TimeZoned,
  now: number,
) => {
  const orderBy = readTime(suggestedTime);
  const texts = [
    orderBy && `${t('groupOrder.orderBy')}${convertToGOMemberFormat(orderBy)}`,
    orderLimit && `${t('groupOrder.orderLimit')}${orderLimit}`,
  ];
  return { limits: texts.filter(Boolean).join(' · '), isLate: !!orderBy && momentOf(orderBy, place) < now };
};

/** Whether the deadline is after the order's time. An order for "as soon as possible" is made today. */
export const isTooLate = (orderBy: WallTime, orderTime: WallTime, place: TimeZoned, now?: number) =>
  !!orderBy && (orderTime ? orderBy > orderTime : dateOf(orderBy) > dateOf(storeNow(place, now)));

/** "Please add your items to the group order by 05:30pm today." or "by 09:00am Jan 9th."; empty without a time. */
export const deadlineText = (timeLimit: string, place: TimeZoned, now?: number) => {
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
