import { getRewardsDetails } from '@/store/rewards/operations';
import { useAppSelector } from './store';
import { useEachVisit } from './useEachVisit';
import { useOutcomes } from './useOutcomes';

/** Loads the member's balance. `available` is undefined while it loads and after a failure, which sets `hasFailed`. */
export const useBalance = () => {
  const { progress, reload } = useEachVisit(useOutcomes()(getRewardsDetails));
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  return { available: points?.available, points, membership, banked, hasFailed: progress === 'failed', reload };
};
