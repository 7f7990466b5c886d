import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { removeSmoothie } from '@/store/cart/slice';
import type { CartProduct } from '@/types/cart';
import type { Teller } from './useTeller';

/** Removes a line after a question, and with the last line the offer. */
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
    // otherwise the next dish would take the offer, and the member would pay points for it
    const freed = removed.value.subTotal === 0 ? await removeOffer() : removed;
    if (!freed.ok) refuse(freed);
  };

  return {
    /** The line that the question is about. */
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
