/*
 * Gives one cart line its shown quantity and price, and the actions to change or copy it. A press
 * on plus or minus changes a local quantity first and then asks the service, while a ref counts
 * the answers still due. When the last one arrives, the local quantity is dropped and one message
 * covers the whole series. Copying instead waits for the service and shows nothing in advance.
 */
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { t } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { setIsSmoothie } from '@/store/cart/slice';
import type { Refusal } from '@/store/operation';
import type { CartProduct } from '@/types/cart';
import { getSelectedMemberId, MAX_QUANTITY, readableMessage } from '@/utils/cartLines';
import { convertModifiers } from '@/utils/modifierTree';
import { toCents, toDollars } from '@/utils/money';
import { reportAddedDish, reportClick } from './cartEvents';
import type { CartMessages } from './useCartMessages';

const { cartPage } = eventsConstants.screenName;
const { cartIncreaseQuantity, cartDuplicate } = eventsConstants.addToCartMethods;

/**
 * The quantity of a line. Quantity and price change at once, and the service gets one press after another. After its
 * last answer, the service's quantity applies again.
 */
export const useCartLine = (line: CartProduct, { showSuccess, showRefusal }: CartMessages) => {
  const dispatch = useAppDispatch();
  const { changeQuantityBy, addDuplicateProductToCartThunk: addProduct } = useCart();
  const hasStraws = useAppSelector(({ cartReducer }) =>
    cartReducer.isSmoothie.some(({ productId }) => productId === line.productId),
  );
  const memberId = useAppSelector(({ cartReducer }) =>
    getSelectedMemberId(cartReducer.groupOrder.participants ?? [], line.id),
  );
  // Undefined means that no change is pending and the line's own quantity counts.
  const [newQuantity, setNewQuantity] = useState<number>();
  const [isCopying, run] = useBusyButton();
  // A ref, because answers that arrive later must see the current count, not the one from the
  // render in which they were started.
  const pendingChanges = useRef<{ count: number; refusal?: Refusal; hasGrown?: boolean }>({ count: 0 });
  const quantity = newQuantity ?? line.quantity;
  // Scales the line's total in whole cents, so extras are included. A total of 10.00 for 3 becomes
  // 1000 * 4 / 3 = 1333 cents for 4.
  const priceFor = (count: number) => toDollars(Math.round((toCents(line.totalcost) * count) / line.quantity));

  const explain = (refusal: Refusal) => showRefusal({ ...refusal, message: readableMessage(refusal.message, [line]) });

  const change = async (by: 1 | -1) => {
    reportClick(by > 0 ? 'Increase' : 'decrease');
    // The updater builds on the previous press even before a render: from 2, two quick presses
    // give 3 and then 4. The default applies to the first press, when the state is undefined.
    setNewQuantity((before = line.quantity) => Math.min(Math.max(before + by, 1), MAX_QUANTITY));
    pendingChanges.current.count += 1;
    const outcome = await changeQuantityBy({ lineId: line.id, by });
    const changes = pendingChanges.current;
    changes.count -= 1;
    // The first refusal of a series is kept, and later ones do not overwrite it.
    if (!outcome.ok) changes.refusal = changes.refusal ?? outcome;
    else if (by > 0) {
      changes.hasGrown = true;
      dispatch(reportAddedDish(line, priceFor(1), cartIncreaseQuantity));
    }
    // Earlier answers stop here; resetting now would make the number jump back while presses are
    // still on their way.
    if (changes.count > 0) return;
    pendingChanges.current = { count: 0 };
    setNewQuantity(undefined);
    // A refusal outranks a success in the same series, and a series that only reduced the quantity
    // ends without a message.
    if (changes.refusal) explain(changes.refusal);
    else if (changes.hasGrown) showSuccess(t('orderinfooverlay.itemadded'));
  };

  const duplicate = async () => {
    const { productId, selections, cost } = line;
    const outcome = await addProduct({
      productId,
      itemModifiers: convertModifiers(selections),
      productPrice: Number(cost),
      screenName: cartPage,
      memberId: memberId || undefined,
    });
    if (!outcome.ok) return explain(outcome);
    // The mark is stored per product, so the copy takes it over from the line.
    if (hasStraws) dispatch(setIsSmoothie({ productId, smoothieStatus: true }));
    dispatch(reportAddedDish(line, Number(cost), cartDuplicate));
    showSuccess(t('orderinfooverlay.itemadded'));
  };

  return {
    quantity,
    cost: priceFor(quantity),
    change: (by: 1 | -1) => void change(by),
    duplicate: () => run(duplicate),
    isCopying,
  };
};
