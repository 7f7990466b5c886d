import { useCart } from '@/hooks/useCart';
import { useOnChange } from '@/hooks/useOnChange';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { isCartGone } from '@/store/cart/cartRefusals';
import type { CartMessages } from '../useCartMessages';

/** While the host's cart is open, keeps it up to date with the members and their dishes. */
export const useGroupCartUpdates = (isHost: boolean, { showRefusal }: CartMessages) => {
  const { refreshCartQuietly } = useCart();
  const mustRefresh = useVisitNumber() > 0 && isHost;
  const refresh = async () => {
    const outcome = await refreshCartQuietly();
    // other failures may be gone the next time
    if (!outcome.ok && isCartGone(outcome)) showRefusal(outcome);
  };
  useOnChange([mustRefresh], () => {
    if (!mustRefresh) return;
    const timer = setInterval(() => void refresh(), 20_000);
    return () => clearInterval(timer);
  });
};
