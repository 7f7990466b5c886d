import { useAppSelector } from './store';
import { useEachVisit } from './useEachVisit';
import { useRewards } from './useRewards';

/** Loads the member's balance. `available` is undefined while it loads and after a failure, which sets `hasFailed`. */
export const useBalance = () => {
  const { progress, reload } = useEachVisit(useRewards().getRewardsDetails);
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  return { available: points?.available, points, membership, banked, hasFailed: progress === 'failed', reload };
};
