import { useState } from 'react';
import { hasJustChangedAccount } from '@/services/http';
import type { Outcome } from '@/types/outcome';
import { trackLatest } from '@/utils/trackLatest';
import { useOnChange } from './useOnChange';
import { useVisitNumber } from './useVisitNumber';

/**
 * Loads data when the screen or the app comes to the front, and when `key` changes; nothing while `key` is empty. Old
 * data stays visible meanwhile and after a failure.
 */
export const useLoadOnVisit = (load: () => Promise<Outcome<unknown>>, key: string) => {
  const visit = useVisitNumber();
  const [startRequest] = useState(trackLatest);
  const [{ failure, loadedKey }, setResult] = useState({ failure: '', loadedKey: '' });
  const reload = async () => {
    const isLatest = startRequest();
    setResult((before) => ({ ...before, failure: '' }));
    const answer = await load();
    if (isLatest())
      setResult((before) => (answer.ok ? { failure: '', loadedKey: key } : { ...before, failure: answer.message }));
  };
  useOnChange([visit, key], () => {
    if (visit && key && !(loadedKey === key && hasJustChangedAccount())) void reload();
  });
  return {
    /** Why the last load failed, as a message for the guest. */
    failure,
    /** Whether a load has succeeded at least once. */
    hasLoaded: loadedKey !== '',
    reload: () => void reload(),
  };
};
