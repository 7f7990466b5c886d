import { useEffect, useState } from 'react';
import { useMinute } from '@/hooks/useMinute';
import type { Outcome } from '@/types/outcome';

/** So long, in milliseconds, the till takes a code. */
const LIFE = 600_000;

/**
 * The code for the till that `ask` gives, nothing while it is on its way. As long as it is shown a new one comes every ten
 * minutes, also after the phone was put away meanwhile; an old one is not shown.
 */
export const useRedemptionCode = (ask: () => Promise<Outcome<string>>) => {
  const now = useMinute();
  const [start] = useState(now);
  const round = Math.floor((now - start) / LIFE);
  const [answer, setAnswer] = useState<{ round: number; code: Outcome<string> }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round has one
  useEffect(() => {
    let isWanted = true;
    void ask().then((code) => isWanted && setAnswer({ round, code }));
    return () => {
      isWanted = false;
    };
  }, [round]);
  return answer?.round === round ? answer.code : undefined;
};
