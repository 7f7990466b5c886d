import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Outcome } from '@/types/outcome';
import { useIsMember } from './useIsMember';

/** Loads something of the member's each time they come to the screen, and tells how that goes. */
export const useEachVisit = (load: () => Promise<Outcome<unknown>>) => {
  const isMember = useIsMember();
  const isFocused = useIsFocused();
  const [progress, setProgress] = useState<'loading' | 'done' | 'failed'>('loading');
  const reload = async () => {
    setProgress('loading');
    setProgress((await load()).ok ? 'done' : 'failed');
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit looks once
  useEffect(() => {
    if (isFocused && isMember) void reload();
  }, [isFocused, isMember]);
  return { progress, reload };
};
