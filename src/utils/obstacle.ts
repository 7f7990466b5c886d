import type { OrderableStore } from './hours';
import { getNextSlot } from './timeSlots';

/** Why a restaurant takes no order through the app, at whatever hour; each is a text of `listItem`. */
export type Obstacle = 'permanentlyClosed' | 'temporarilyClosed' | 'onlineOrderUnavailable';

export const obstacleOf = (store: OrderableStore, now?: number): Obstacle | undefined => {
  if (store.closed) return 'permanentlyClosed';
  if (store.temporarilyClosed || !store.isAvailable) return 'temporarilyClosed';
  if (store.onlineAvailable === false) return 'onlineOrderUnavailable';
  // one without hours never opens
  return getNextSlot(store, now) ? undefined : 'temporarilyClosed';
};

export const takesOrders = (store: OrderableStore) => !obstacleOf(store);
