import { useState } from 'react';
import type { Outcome } from '@/types/outcome';
import { latest } from '@/utils/latest';
import { useInFront } from './useInFront';
import { useOnChange } from './useOnChange';

/**
 * Loads data when the screen or the app comes to the front, and when `what` changes; nothing while `what` is empty. Old
 * data stays visible meanwhile and after a failure.
 */
export const useReading = (read: () => Promise<Outcome<unknown>>, what: string) => {
  const visit = useInFront();
  const [ask] = useState(latest);
  const [{ failure, isRead }, setEnd] = useState({ failure: '', isRead: false });
  const reload = async () => {
    const isLatest = ask();
    setEnd((before) => ({ ...before, failure: '' }));
    const answer = await read();
    if (isLatest()) setEnd(({ isRead }) => ({ failure: answer.ok ? '' : answer.message, isRead: isRead || answer.ok }));
  };
  useOnChange([visit, what], () => {
    if (visit && what) void reload();
  });
  return {
    /** Why the last load failed, as a message for the guest. */
    failure,
    /** Whether a load has succeeded at least once. */
    isRead,
    reload: () => void reload(),
  };
};
