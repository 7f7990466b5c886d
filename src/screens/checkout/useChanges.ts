import { useRef } from 'react';
import { isCartGone } from '@/store/cart/lostCart';
import type { Refusal } from '@/store/operation';
import type { Outcome } from '@/types/outcome';

/** The changes of an order that are on their way. */
export const useChanges = (refuse: (refusal: Refusal) => void) => {
  const underWay = useRef(new Set<Promise<boolean>>());
  return {
    /**
     * Sees a change to its end, and gives whether it was made. A refusal is told, but of a change that nobody has pressed
     * for only that there is no cart any more.
     */
    change: async (sent: Promise<Outcome<unknown>>, isPressed = true) => {
      const told = sent.then((made) => {
        const isTold = !made.ok && (isPressed || isCartGone(made));
        if (isTold) refuse(made);
        return isTold;
      });
      underWay.current.add(told);
      await told;
      underWay.current.delete(told);
      return (await sent).ok;
    },
    /** Waits for them all, and gives whether the guest was told of a refusal. */
    settle: async () => (await Promise.all(underWay.current)).includes(true),
  };
};
