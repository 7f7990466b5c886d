import { serviceConstants } from '@/config/serviceConstants';
import type { DayStatus, OrderableStore } from '@/utils/hours';
import { type Obstacle, obstacleOf, storeStatusOf } from '@/utils/storeAvailability';

/** The actions for a restaurant. Each is the key of its button's text in `listItem`. */
export type RestaurantActionName = 'selectLocation' | 'orderAhead' | 'orderNow';

export interface StoreStatusAndActions {
  /** Its status today, in its own time zone. */
  status: DayStatus;
  isClosed: boolean;
  /** Whether to offer its hours and details. */
  hasDetails: boolean;
  /** Whether it can become the favourite. A favourite can always be removed. */
  canBeSaved: boolean;
  obstacle?: Obstacle;
  /** Empty if it takes no orders. The last one is the main button. */
  actions: readonly RestaurantActionName[];
}

/** What to show and offer for a restaurant. Without `canOrder` it can only be selected. */
export const storeStatusAndActions = (
  store: OrderableStore,
  canOrder: boolean,
  now?: number,
): StoreStatusAndActions => {
  const status = storeStatusOf(store, now);
  const isOpen = status.storeStatus !== serviceConstants.listItem.closed;
  const obstacle = obstacleOf(store);
  const isOutOfService = obstacle !== undefined && obstacle !== 'onlineOrderUnavailable';
  return {
    status,
    isClosed: !isOpen,
    hasDetails: !isOutOfService,
    canBeSaved: store.closed ? store.onlineAvailable !== false : !isOutOfService,
    obstacle,
    actions: obstacle ? [] : canOrder ? (isOpen ? ['orderAhead', 'orderNow'] : ['orderAhead']) : ['selectLocation'],
  };
};
