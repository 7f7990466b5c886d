import { useEffect, useState } from 'react';
import type { Outcome } from '@/types/outcome';
import { useAppSelector } from './store';
import { useIsSeen } from './useIsSeen';

/** Loads something of the member's each time they come to the screen, and tells how that goes. */
export const useEachVisit = (load: () => Promise<Outcome<unknown>>) => {
  const token = useAppSelector(({ cartReducer }) => cartReducer.user.token);
  const isSeen = useIsSeen();
  const [progress, setProgress] = useState<'loading' | 'done' | 'failed'>('loading');
  const reload = async () => {
    setProgress('loading');
    setProgress((await load()).ok ? 'done' : 'failed');
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit looks once
  useEffect(() => {
    if (isSeen && token) void reload();
  }, [isSeen, token]);
  return { progress, reload };
};
