import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getRewardsDetails } from '@/store/rewards/operations';
import { useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/**
 * The member's balance, loaded wherever it is drawn. `available` is missing while it is on its way, and after a failure,
 * which `hasFailed` tells apart.
 */
export const useBalance = () => {
  const load = useOutcomes()(getRewardsDetails);
  const { points, membership, banked } = useAppSelector(({ rewardReducer }) => rewardReducer);
  const token = useAppSelector(({ cartReducer }) => cartReducer.user.token);
  const isFocused = useIsFocused();
  const [hasFailed, setHasFailed] = useState(false);

  const reload = async () => {
    setHasFailed(false);
    setHasFailed(!(await load()).ok);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit looks once
  useEffect(() => {
    if (isFocused && token) void reload();
  }, [isFocused, token]);
  return { available: points?.available, points, membership, banked, hasFailed, reload };
};
