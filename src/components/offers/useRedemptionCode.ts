import { useState } from 'react';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useOnChange } from '@/hooks/useOnChange';
import type { Outcome } from '@/types/outcome';

/** Milliseconds for which the till accepts a code. */
const CODE_LIFETIME = 600_000;

/**
 * The code for the till, loaded by `fetchCode`; undefined while it loads. While it is shown, a new one replaces it
 * every ten minutes, also after the phone was in the background. Expired codes are never shown.
 */
export const useRedemptionCode = (fetchCode: () => Promise<Outcome<string>>) => {
  const now = useCurrentTime();
  const [start] = useState(now);
  const round = Math.floor((now - start) / CODE_LIFETIME);
  const [answer, setAnswer] = useState<{ round: number; code: Outcome<string> }>();
  useOnChange([round], () => {
    let isWanted = true;
    void fetchCode().then((code) => isWanted && setAnswer({ round, code }));
    return () => {
      isWanted = false;
    };
  });
  return answer?.round === round ? answer.code : undefined;
};
