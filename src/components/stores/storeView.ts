import { serviceConstants } from '@/config/serviceConstants';
import { type DayStatus, getWeekDays, type OrderableStore } from '@/utils/hours';
import { getNextSlot } from '@/utils/timeSlots';

/** What can be asked of a restaurant; each is the `listItem` text of its button. */
export type StoreAction = 'selectLocation' | 'orderAhead' | 'orderNow';

/** Why it takes no order through the app; again a text of `listItem`. */
export type Obstacle = 'permanentlyClosed' | 'temporarilyClosed' | 'onlineOrderUnavailable';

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
  const day = getWeekDays(store, now);
  const isShut = store.closed || store.temporarilyClosed || !store.isAvailable;
  const isOpen = !isShut && (day.storeStatus === words.open || day.storeStatus === words.closing);
  // one without hours never opens
  const obstacle = obstacleOf(store) ?? (getNextSlot(store, now) ? undefined : 'temporarilyClosed');
  return {
    day,
    isClosed: !isOpen,
    hasDetails: !isShut,
    canBeSaved: store.closed ? store.onlineAvailable !== false : !isShut,
    obstacle,
    actions: obstacle ? [] : mayOrder ? (isOpen ? ['orderAhead', 'orderNow'] : ['orderAhead']) : ['selectLocation'],
  };
};

const words = serviceConstants.listItem;

const obstacleOf = (store: OrderableStore): Obstacle | undefined => {
  if (store.closed) return 'permanentlyClosed';
  if (store.temporarilyClosed || !store.isAvailable) return 'temporarilyClosed';
  return store.onlineAvailable === false ? 'onlineOrderUnavailable' : undefined;
};
