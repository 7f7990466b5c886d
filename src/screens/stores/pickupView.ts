import type { PositionProblem } from '@/store/location/position';
import type { Position } from '@/types/device';

interface PickupState {
  /** The place around which to search. */
  near: Position | null;
  positionProblem: PositionProblem | '';
  /** The progress after the guest has asked for their position. */
  locateState?: 'running' | 'failed';
  /** The guest is typing a place instead. */
  isTyping?: boolean;
  search: { stores: readonly unknown[]; isLoading: boolean; failure: string };
}

/**
 * What to show below the search field: restaurants, their placeholder, or the reason why there are none. The position
 * is requested only after a press.
 */
export const pickupView = ({ near, positionProblem, locateState, isTyping, search }: PickupState) => {
  if (!near) {
    if (locateState === 'running' || !positionProblem) return 'waiting';
    return (locateState || positionProblem === 'unknown') && !isTyping ? 'notFound' : 'askPosition';
  }
  if (search.stores.length) return 'stores';
  if (search.isLoading) return 'waiting';
  return search.failure ? 'failed' : 'noStores';
};
