import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { removeSmoothie } from '@/store/cart/slice';
import type { CartProduct } from '@/types/cart';
import type { Teller } from './useTeller';

/** Takes a line out of the cart, once the guest has confirmed it, and with the last one the offer. */
export const useRemoval = ({ succeed, refuse }: Teller) => {
  const dispatch = useAppDispatch();
  const { deleteProduct } = useCart();
  const { removeOffer } = useRewards();
  const [asked, ask] = useState<CartProduct>();
  const [leaving, setLeaving] = useState<readonly number[]>([]);

  const remove = async ({ id, productId }: CartProduct) => {
    setLeaving((lines) => [...lines, id]);
    const removed = await deleteProduct(id).finally(() => setLeaving((lines) => lines.filter((line) => line !== id)));
    if (!removed.ok) return refuse(removed);
    dispatch(removeSmoothie({ productId }));
    succeed(t('orderinfooverlay.removeProduct'));
    // of an empty cart the next dish would take the offer, and the member would pay points for that
    const freed = removed.value.subTotal === 0 ? await removeOffer() : removed;
    if (!freed.ok) refuse(freed);
  };

  return {
    /** About which line the guest is being asked. */
    asked,
    leaving,
    ask,
    dismiss: () => ask(undefined),
    confirm: () => {
      if (asked) void remove(asked);
      ask(undefined);
    },
  };
};
