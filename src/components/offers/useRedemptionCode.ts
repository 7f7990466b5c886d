import { useEffect, useState } from 'react';
import { useMinute } from '@/hooks/useMinute';
import { getLoyaltyReedemableThunk } from '@/store/loyalty/operations';
import type { LoyaltyType } from '@/types/order';
import type { Outcome } from '@/types/outcome';

/** So long, in milliseconds, the till takes a code. */
const LIFE = 600_000;

/**
 * The code by which the till redeems this offer, nothing while it is on its way. As long as it is shown a new one comes
 * every ten minutes, also after the phone was put away meanwhile; an old one is not shown.
 */
export const useRedemptionCode = (id: number, type: LoyaltyType) => {
  const now = useMinute();
  const [start] = useState(now);
  const round = Math.floor((now - start) / LIFE);
  const [answer, setAnswer] = useState<{ round: number; code: Outcome<string> }>();
  useEffect(() => {
    let isWanted = true;
    void getLoyaltyReedemableThunk(id, type).then((code) => isWanted && setAnswer({ round, code }));
    return () => {
      isWanted = false;
    };
  }, [id, type, round]);
  return answer?.round === round ? answer.code : undefined;
};
