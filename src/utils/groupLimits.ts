import { t } from '@/i18n/translate';
import type { GroupOrder } from '@/types/groupOrder';
import { convertToGOMemberFormat, formatTime } from './dates';
import { dateOf, type LocalTime, parseTime, timeAtStore, toTimestamp, type WithTimeZone } from './storeClock';

/** The host's deadline and limit: "Order by 01/08 12:30pm · Order limit $12". */
export const groupLimits = (
  { suggestedTime = '', orderLimit = 0 }: Partial<Pick<GroupOrder, 'suggestedTime' | 'orderLimit'>>,
  store: WithTimeZone,
  now: number,
) => {
  const orderBy = parseTime(suggestedTime);
  const texts = [
    orderBy && `${t('groupOrder.orderBy')}${convertToGOMemberFormat(orderBy)}`,
    orderLimit && `${t('groupOrder.orderLimit')}${orderLimit}`,
  ];
  return { limits: texts.filter(Boolean).join(' · '), isLate: !!orderBy && toTimestamp(orderBy, store) < now };
};

/** Whether the deadline is after the order's time. An order for "as soon as possible" is made today. */
export const isDeadlineTooLate = (orderBy: LocalTime, orderTime: LocalTime, store: WithTimeZone, now?: number) =>
  !!orderBy && (orderTime ? orderBy > orderTime : dateOf(orderBy) > dateOf(timeAtStore(store, now)));

/** "Please add your items to the group order by 05:30pm today." or "by 09:00am Jan 9th."; empty without a time. */
export const deadlineText = (timeLimit: string, store: WithTimeZone, now?: number) => {
  const time = parseTime(timeLimit);
  if (!time) return '';
  const isToday = dateOf(time) === dateOf(timeAtStore(store, now));
  const clock = formatTime(time, 'hh:mma');
  const day = isToday ? t('orderinfooverlay.today').toLowerCase() : withOrdinal(formatTime(time, 'MMM D'));
  return `${t('groupOrder.welcomeDesc')} ${clock} ${day}.`;
};

/** "Jan 9th" */
const withOrdinal = (day: string) => {
  const [, last = ''] = /(?<!1)([123])$/.exec(day) ?? [];
  return day + ({ 1: 'st', 2: 'nd', 3: 'rd' }[last] ?? 'th');
};
