import { useState } from 'react';
import { type AccountPart, hasJustChangedAccount } from '@/services/http';
import type { Outcome } from '@/types/outcome';
import { trackLatest } from '@/utils/trackLatest';
import { useOnChange } from './useOnChange';
import { useVisitNumber } from './useVisitNumber';

/**
 * Loads data when the screen or the app comes to the front, and when `key` changes; nothing while `key` is empty. Old
 * data stays visible meanwhile and after a failure. `part` is what the pages above may change: right after that it is
 * known.
 */
export const useLoadOnVisit = (load: () => Promise<Outcome<unknown>>, key: string, part?: AccountPart) => {
  const visit = useVisitNumber();
  const [startRequest] = useState(trackLatest);
  const [{ failure, hasLoaded }, setResult] = useState({ failure: '', hasLoaded: false });
  const reload = async () => {
    const isLatest = startRequest();
    setResult((before) => ({ ...before, failure: '' }));
    const answer = await load();
    if (isLatest())
      setResult(({ hasLoaded: wasLoaded }) => ({
        failure: answer.ok ? '' : answer.message,
        hasLoaded: wasLoaded || answer.ok,
      }));
  };
  useOnChange([visit, key], () => {
    const isKnown = part && hasLoaded && hasJustChangedAccount(part);
    if (visit && key && !isKnown) void reload();
  });
  return {
    /** Why the last load failed, as a message for the guest. */
    failure,
    /** Whether a load has succeeded at least once. */
    hasLoaded,
    reload: () => void reload(),
  };
};
