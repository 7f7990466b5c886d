import { getRewardsDetails } from '@/store/rewards/operations';
import { useAppSelector } from './store';
import { useEachVisit } from './useEachVisit';
import { useOutcomes } from './useOutcomes';

/**
 * The member's balance, loaded wherever it is drawn. `available` is missing while it is on its way, and after a failure,
 * which `hasFailed` tells apart.
 */
export const useBalance = () => {
  const { progress, reload } = useEachVisit(useOutcomes()(getRewardsDetails));
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  return { available: points?.available, points, membership, banked, hasFailed: progress === 'failed', reload };
};
