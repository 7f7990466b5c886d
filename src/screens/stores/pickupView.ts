import type { PositionProblem } from '@/store/location/position';
import type { Position } from '@/types/device';

interface Known {
  /** Around which place restaurants are looked for. */
  near: Position | null;
  positionProblem: PositionProblem | '';
  /** What has come of the guest's wish to be found, once they had it. */
  wish?: 'running' | 'inVain';
  /** They look for a place by its name instead. */
  isTyping?: boolean;
  search: { stores: readonly unknown[]; isLoading: boolean; failure: string };
}

/**
 * What stands below the search field: restaurants, or their placeholder; else what keeps them away, each with a way on.
 * Nobody is asked for their position before they press for it.
 */
export const pickupView = ({ near, positionProblem, wish, isTyping, search }: Known) => {
  if (!near) {
    if (wish === 'running' || !positionProblem) return 'waiting';
    return (wish || positionProblem === 'unknown') && !isTyping ? 'notFound' : 'askPosition';
  }
  if (search.stores.length) return 'stores';
  if (search.isLoading) return 'waiting';
  return search.failure ? 'failed' : 'noStores';
};
