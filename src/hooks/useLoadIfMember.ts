import { useState } from 'react';
import { type AccountPart, hasJustChangedAccount } from '@/services/http';
import type { Outcome } from '@/types/outcome';
import { useIsMember } from './useIsMember';
import { useOnChange } from './useOnChange';
import { useVisitNumber } from './useVisitNumber';

/**
 * Loads some of the member's data each time the screen or the app comes to the front. `part` is what the pages above may
 * change: right after that it is known.
 */
export const useLoadIfMember = (load: () => Promise<Outcome<unknown>>, part?: AccountPart) => {
  const isMember = useIsMember();
  const visit = useVisitNumber();
  const [progress, setProgress] = useState<'loading' | 'done' | 'failed'>('loading');
  const reload = async () => {
    setProgress('loading');
    setProgress((await load()).ok ? 'done' : 'failed');
  };
  useOnChange([visit, isMember], () => {
    const isKnown = part && progress === 'done' && hasJustChangedAccount(part);
    if (visit && isMember && !isKnown) void reload();
  });
  return { progress, reload };
};
