import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { t } from '@/i18n/translate';
import { removeSmoothie } from '@/store/cart/slice';
import type { CartProduct } from '@/types/cart';
import type { Teller } from './useTeller';

/** Takes a line out of the cart, once the guest has said so. */
export const useRemoval = ({ succeed, refuse }: Teller) => {
  const dispatch = useAppDispatch();
  const { deleteProduct } = useCart();
  const [asked, ask] = useState<CartProduct>();
  const [leaving, setLeaving] = useState<readonly number[]>([]);

  const remove = async ({ id, productId }: CartProduct) => {
    setLeaving((lines) => [...lines, id]);
    const removed = await deleteProduct(id).finally(() => setLeaving((lines) => lines.filter((line) => line !== id)));
    if (!removed.ok) return refuse(removed);
    dispatch(removeSmoothie({ productId }));
    succeed(t('orderinfooverlay.removeProduct'));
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
