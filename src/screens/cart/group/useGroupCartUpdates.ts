import { useCart } from '@/hooks/useCart';
import { useInFront } from '@/hooks/useInFront';
import { useOnChange } from '@/hooks/useOnChange';
import { isCartGone } from '@/store/cart/lostCart';
import type { Teller } from '../useTeller';

/** While the host's cart is open, keeps it up to date with the members and their dishes. */
export const useGroupCartUpdates = (isHost: boolean, { refuse }: Teller) => {
  const { followCart } = useCart();
  const isLooking = useInFront() > 0 && isHost;
  const look = async () => {
    const read = await followCart();
    // other failures may be gone the next time
    if (!read.ok && isCartGone(read)) refuse(read);
  };
  useOnChange([isLooking], () => {
    if (!isLooking) return;
    const timer = setInterval(() => void look(), 20_000);
    return () => clearInterval(timer);
  });
};
