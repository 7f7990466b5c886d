import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { checkStoreClosed, type DayStatus, getWeekDays, isStoreClosingSoon, type OrderableStore } from './hours';
import { type LocalTime, timeAtStore, toTimestamp } from './storeClock';
import { canOrderAt, getNextSlot, nearestTime, orderTimes } from './timeSlots';

/** Why a restaurant takes no orders through the app at any time. Each is a key of the `listItem` texts. */
export type Obstacle = 'permanentlyClosed' | 'temporarilyClosed' | 'onlineOrderUnavailable';

export const obstacleOf = (store: OrderableStore): Obstacle | undefined => {
  if (store.closed) return 'permanentlyClosed';
  if (store.temporarilyClosed || !store.isAvailable) return 'temporarilyClosed';
  if (store.onlineAvailable === false) return 'onlineOrderUnavailable';
  // a restaurant without hours never opens
  return getNextSlot(store) ? undefined : 'temporarilyClosed';
};

export const takesOrders = (store: OrderableStore) => !obstacleOf(store);

/** Whether the restaurant takes an order for this time. An empty or past time means now. */
export const takesOrderAt = (store: OrderableStore, time: LocalTime, now?: number) => {
  if (time > timeAtStore(store, now)) return takesOrders(store) && canOrderAt(store, time, now);
  return !checkStoreClosed(store, now) && !isStoreClosingSoon(store, now).status;
};

/** The first of these restaurants that takes an order for this time, otherwise the one that takes the next orders. */
export const findStoreForTime = <Store extends OrderableStore>(
  stores: readonly Store[],
  time: LocalTime,
  now?: number,
) => {
  const next = (store: Store) =>
    getNextSlot(store, time > timeAtStore(store, now) ? toTimestamp(time, store) : now) ?? '';
  return (
    stores.find((store) => takesOrderAt(store, time, now)) ??
    stores
      .filter(takesOrders)
      .sort((a, b) => next(a).localeCompare(next(b)))
      .at(0)
  );
};

/**
 * The time that an order keeps when it moves to this restaurant: `wantedTime` if it is available there, otherwise the
 * nearest one. Empty means as soon as possible, and so does a time that has passed.
 */
export const timeAt = (store: OrderableStore, wantedTime: LocalTime, leadMinutes: number, now?: number): LocalTime => {
  const isAhead = wantedTime > timeAtStore(store, now);
  if (takesOrderAt(store, wantedTime, now)) return isAhead ? wantedTime : '';
  const times = orderTimes(store, leadMinutes, now);
  return (isAhead ? nearestTime(times, wantedTime) : times[0]) ?? '';
};

/** The restaurant's status: closed for longer, or today's hours. Whether it takes online orders is not part of it. */
export const storeStatusOf = (store: OrderableStore, now?: number): DayStatus => {
  const day = getWeekDays(store, now);
  const obstacle = obstacleOf(store);
  if (!obstacle || obstacle === 'onlineOrderUnavailable') return day;
  return { ...day, storeStatus: serviceConstants.listItem.closed, message: t(`listItem.${obstacle}`) };
};

/** The text that replaces "ASAP" if the restaurant takes no order now: why, and until when. Otherwise empty. */
export const openingText = (store: OrderableStore, now?: number) => {
  const obstacle = obstacleOf(store);
  if (obstacle) return t(`listItem.${obstacle}`);
  return takesOrderAt(store, '', now) ? '' : getWeekDays(store, now).message.trim();
};
