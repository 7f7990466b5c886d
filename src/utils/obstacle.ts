import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { checkStoreClosed, type DayStatus, getWeekDays, isStoreClosingSoon, type OrderableStore } from './hours';
import { momentOf, storeNow, type WallTime } from './storeClock';
import { canOrderAt, getNextSlot, nearestTime, orderTimes } from './timeSlots';

/** Why a restaurant takes no order through the app, at whatever hour; each is a text of `listItem`. */
export type Obstacle = 'permanentlyClosed' | 'temporarilyClosed' | 'onlineOrderUnavailable';

export const obstacleOf = (store: OrderableStore): Obstacle | undefined => {
  if (store.closed) return 'permanentlyClosed';
  if (store.temporarilyClosed || !store.isAvailable) return 'temporarilyClosed';
  if (store.onlineAvailable === false) return 'onlineOrderUnavailable';
  // one without hours never opens
  return getNextSlot(store) ? undefined : 'temporarilyClosed';
};

export const takesOrders = (store: OrderableStore) => !obstacleOf(store);

/** Whether it makes an order for this time; for now, if the time is empty or has passed. */
export const takesOrderAt = (store: OrderableStore, time: WallTime, now?: number) => {
  if (time > storeNow(store, now)) return takesOrders(store) && canOrderAt(store, time, now);
  return !checkStoreClosed(store, now) && !isStoreClosingSoon(store, now).status;
};

/** Of restaurants near a place the first that makes an order for this time, else the one that takes the next orders. */
export const firstFor = <Store extends OrderableStore>(stores: readonly Store[], time: WallTime, now?: number) => {
  const next = (store: Store) => getNextSlot(store, time > storeNow(store, now) ? momentOf(time, store) : now) ?? '';
  return (
    stores.find((store) => takesOrderAt(store, time, now)) ??
    stores
      .filter(takesOrders)
      .sort((a, b) => next(a).localeCompare(next(b)))
      .at(0)
  );
};

/**
 * What becomes of a wanted time when the order goes to this restaurant: it stays if it can be had there, else the nearest
 * takes its place. Empty is as soon as possible, and so is a time that has passed.
 */
export const timeAt = (store: OrderableStore, wanted: WallTime, leadMinutes: number, now?: number): WallTime => {
  const isAhead = wanted > storeNow(store, now);
  if (takesOrderAt(store, wanted, now)) return isAhead ? wanted : '';
  const times = orderTimes(store, leadMinutes, now);
  return (isAhead ? nearestTime(times, wanted) : times[0]) ?? '';
};

/** What a restaurant says of itself: that it is shut for longer, else its day. Whether it is online matters only to orders. */
export const statusOf = (store: OrderableStore, now?: number): DayStatus => {
  const day = getWeekDays(store, now);
  const obstacle = obstacleOf(store);
  if (!obstacle || obstacle === 'onlineOrderUnavailable') return day;
  return { ...day, storeStatus: serviceConstants.listItem.closed, message: t(`listItem.${obstacle}`) };
};

/** What it says in place of "ASAP": why and until when it makes no order for now. Empty while it does. */
export const openingText = (store: OrderableStore, now?: number) => {
  const obstacle = obstacleOf(store);
  if (obstacle) return t(`listItem.${obstacle}`);
  return takesOrderAt(store, '', now) ? '' : getWeekDays(store, now).message.trim();
};
