import { useAppSelector } from './store';
import { useLoadIfMember } from './useLoadIfMember';
import { useRewards } from './useRewards';

/** Loads the member's balance. `available` is undefined while it loads and after a failure, which sets `hasFailed`. */
export const usePointsBalance = () => {
  const { progress, reload } = useLoadIfMember(useRewards().getRewardsDetails);
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  return { available: points?.available, points, membership, banked, hasFailed: progress === 'failed', reload };
};
