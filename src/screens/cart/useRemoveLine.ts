/*
 * Removes a cart line once the guest has confirmed it. askToRemove stores the line, and
 * confirmRemoval starts the deletion and closes the question without waiting, so the result
 * arrives later as a message. Meanwhile removingIds holds the lines whose deletion is still
 * running.
 */
import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { removeSmoothie } from '@/store/cart/slice';
import type { CartProduct } from '@/types/cart';
import { readableMessage } from '@/utils/cartLines';
import type { CartMessages } from './useCartMessages';

/** Removes a line after a question, and with the last line the offer. */
export const useRemoveLine = ({ showSuccess, showRefusal }: CartMessages) => {
  const dispatch = useAppDispatch();
  const { deleteProductFromCartThunk: deleteProduct } = useCart();
  const { removeOffer } = useRewards();
  const [lineToRemove, askToRemove] = useState<CartProduct>();
  const [removingIds, setRemovingIds] = useState<readonly number[]>([]);

  const remove = async (line: CartProduct) => {
    const { id, productId } = line;
    // Both updates start from the latest list, so removals that overlap keep each other's ids. The
    // id also goes if the deletion throws.
    setRemovingIds((ids) => [...ids, id]);
    const outcome = await deleteProduct(id).finally(() =>
      setRemovingIds((ids) => ids.filter((removingId) => removingId !== id)),
    );
    // After a refusal the straw and the offer stay, as the line does. The line is passed along so
    // that the message can name its choice.
    if (!outcome.ok) return showRefusal({ ...outcome, message: readableMessage(outcome.message, [line]) });
    dispatch(removeSmoothie({ productId }));
    showSuccess(t('orderinfooverlay.removeProduct'));
    // otherwise the next dish would take the offer, and the member would pay points for it
    const offerRemoval = outcome.value.subTotal === 0 ? await removeOffer() : outcome;
    // The dish is already gone and reported by now, so this is a second message about the offer
    // alone. If the cart still has a value, the successful outcome from above is checked again and
    // nothing is shown.
    if (!offerRemoval.ok) showRefusal(offerRemoval);
  };

  return {
    lineToRemove,
    removingIds,
    askToRemove,
    cancelRemoval: () => askToRemove(undefined),
    confirmRemoval: () => {
      if (lineToRemove) void remove(lineToRemove);
      askToRemove(undefined);
    },
  };
};
