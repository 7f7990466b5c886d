import { useState } from 'react';
import { hasJustChangedAccount } from '@/services/http';
import type { Outcome } from '@/types/outcome';
import { useIsMember } from './useIsMember';
import { useOnChange } from './useOnChange';
import { useVisitNumber } from './useVisitNumber';

/** Loads some of the member's data each time the screen or the app comes to the front. */
export const useLoadIfMember = (load: () => Promise<Outcome<unknown>>) => {
  const isMember = useIsMember();
  const visit = useVisitNumber();
  const [progress, setProgress] = useState<'loading' | 'done' | 'failed'>('loading');
  const reload = async () => {
    setProgress('loading');
    setProgress((await load()).ok ? 'done' : 'failed');
  };
  useOnChange([visit, isMember], () => {
    if (visit && isMember && !(progress === 'done' && hasJustChangedAccount())) void reload();
  });
  return { progress, reload };
};
