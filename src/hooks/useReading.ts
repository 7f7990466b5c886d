import { useState } from 'react';
import type { Outcome } from '@/types/outcome';
import { latest } from '@/utils/latest';
import { useInFront } from './useInFront';
import { useOnChange } from './useOnChange';

/**
 * Reads something when the screen or the app comes to the front, and when `what` it is about changes; nothing while that is
 * empty. What is known already stays in sight meanwhile, and after a failure.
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
    /** Why it did not come, in words for the guest. */
    failure,
    /** It has come at least once. */
    isRead,
    reload: () => void reload(),
  };
};
