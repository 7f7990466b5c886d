import { serviceConstants } from '@/config/serviceConstants';
import type { DayStatus, OrderableStore } from '@/utils/hours';
import { type Obstacle, obstacleOf, statusOf } from '@/utils/obstacle';

/** What can be asked of a restaurant; each is the `listItem` text of its button. */
export type StoreAction = 'selectLocation' | 'orderAhead' | 'orderNow';

export interface StoreView {
  /** How it stands today, on its own clock. */
  day: DayStatus;
  isClosed: boolean;
  /** Whether its hours and its details are worth a look. */
  hasDetails: boolean;
  /** Whether it can become the favourite; one that is already can always be removed. */
  canBeSaved: boolean;
  obstacle?: Obstacle;
  /** None where there is an obstacle; the last is the main one. */
  actions: readonly StoreAction[];
}

/** What a guest is told and offered of a restaurant. Who may not order yet (`mayOrder`) can only select it. */
export const storeView = (store: OrderableStore, mayOrder: boolean, now?: number): StoreView => {
  const day = statusOf(store, now);
  const isOpen = day.storeStatus !== serviceConstants.listItem.closed;
  const obstacle = obstacleOf(store);
  const isShut = obstacle !== undefined && obstacle !== 'onlineOrderUnavailable';
  return {
    day,
    isClosed: !isOpen,
    hasDetails: !isShut,
    canBeSaved: store.closed ? store.onlineAvailable !== false : !isShut,
    obstacle,
    actions: obstacle ? [] : mayOrder ? (isOpen ? ['orderAhead', 'orderNow'] : ['orderAhead']) : ['selectLocation'],
  };
};
