import { useEffect } from 'react';
import { useCart } from '@/hooks/useCart';
import { useInFront } from '@/hooks/useInFront';

/** A host who waits for the others sees who has come, though nothing in the empty cart asks for it. */
export const useNewcomers = (isWaiting: boolean) => {
  const { getCartData } = useCart();
  const isLooking = useInFront() > 0 && isWaiting;
  // biome-ignore lint/correctness/useExhaustiveDependencies: for as long as somebody waits
  useEffect(() => {
    if (!isLooking) return;
    const timer = setInterval(() => void getCartData(), 20_000);
    return () => clearInterval(timer);
  }, [isLooking]);
};
