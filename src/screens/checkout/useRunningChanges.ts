import { useRef } from 'react';
import { isCartGone } from '@/store/cart/cartRefusals';
import type { Refusal } from '@/store/operation';
import type { Outcome } from '@/types/outcome';

/** Tracks changes to the order that are still running. */
export const useRunningChanges = (showRefusal: (refusal: Refusal) => void) => {
  const runningChanges = useRef(new Set<Promise<boolean>>());
  return {
    /**
     * Waits for a change and returns whether it succeeded. Shows a refusal. For changes that the guest did not press,
     * it shows only that the cart is gone.
     */
    runChange: async (request: Promise<Outcome<unknown>>, isPressed = true) => {
      const isRefusalShown = request.then((outcome) => {
        const isShown = !outcome.ok && (isPressed || isCartGone(outcome));
        if (isShown) showRefusal(outcome);
        return isShown;
      });
      runningChanges.current.add(isRefusalShown);
      await isRefusalShown;
      runningChanges.current.delete(isRefusalShown);
      return (await request).ok;
    },
    /** Waits for all running changes and returns whether one was refused. */
    waitForChanges: async () => (await Promise.all(runningChanges.current)).includes(true),
  };
};
