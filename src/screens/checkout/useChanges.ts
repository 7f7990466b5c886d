import { useRef } from 'react';
import { isCartGone } from '@/store/cart/lostCart';
import type { Refusal } from '@/store/operation';
import type { Outcome } from '@/types/outcome';

/** Tracks changes to the order that are still running. */
export const useChanges = (refuse: (refusal: Refusal) => void) => {
  const underWay = useRef(new Set<Promise<boolean>>());
  return {
    /**
     * Waits for a change and returns whether it succeeded. Shows a refusal. For changes that the guest did not press,
     * it shows only that the cart is gone.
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
    /** Waits for all running changes and returns whether one was refused. */
    settle: async () => (await Promise.all(underWay.current)).includes(true),
  };
};
