import { getRewardsDetails } from '@/store/rewards/operations';
import { useAppSelector } from './store';
import { useBindOperation } from './useBindOperation';
import { useEachVisit } from './useEachVisit';

/** Loads the member's balance. `available` is undefined while it loads and after a failure, which sets `hasFailed`. */
export const useBalance = () => {
  const { progress, reload } = useEachVisit(useBindOperation()(getRewardsDetails));
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  return { available: points?.available, points, membership, banked, hasFailed: progress === 'failed', reload };
};
