/*
 * Changes the quantity of one cart line and copies the line. Each press moves the wanted quantity
 * and sends its own request, while a record in a ref counts the open requests and gathers their
 * results. The last answer clears both and gives at most one message for the whole run of presses.
 * Copying is separate: it adds the same dish with the same choices for the same participant.
 */
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { t } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { setIsSmoothie } from '@/store/cart/slice';
import type { Refusal } from '@/store/operation';
import type { CartProduct } from '@/types/cart';
import { findItemModifierName, getSelectedMemberId, getUnavailableItf, MOST } from '@/utils/cartLines';
import { convertModifiers } from '@/utils/modifierTree';
import { toCents, toDollars } from '@/utils/money';
import { reportAdded, reportClick } from './cartEvents';
import type { Teller } from './useTeller';

const { cartPage } = eventsConstants.screenName;
const { cartIncreaseQuantity, cartDuplicate } = eventsConstants.addToCartMethods;

/**
 * The quantity of a line. Quantity and price change at once, and the service gets one press after another. After its
 * last answer, the service's quantity applies again.
 */
export const useLine = (line: CartProduct, { succeed, refuse }: Teller) => {
  const dispatch = useAppDispatch();
  const { changeQuantity, addProduct } = useCart();
  const takesStraw = useAppSelector(({ cartReducer }) =>
    cartReducer.isSmoothie.some(({ productId }) => productId === line.productId),
  );
  const owner = useAppSelector(({ cartReducer }) =>
    getSelectedMemberId(cartReducer.groupOrder.participants ?? [], line.id),
  );
  // Undefined while no press is open; then the quantity of the line applies.
  const [wanted, setWanted] = useState<number>();
  const [isCopying, run] = useBusy();
  // A ref, because answers arrive after later renders and must all work on the same count.
  const presses = useRef<{ open: number; refusal?: Refusal; hasGrown?: boolean }>({ open: 0 });
  const quantity = wanted ?? line.quantity;
  // Calculates in whole cents from the total of the line. If 2 cost 5.58, then 3 cost 558 * 3 / 2
  // = 837 cents, which is 8.37.
  const costOf = (count: number) => toDollars(Math.round((toCents(line.totalcost) * count) / line.quantity));

  const change = async (by: 1 | -1) => {
    reportClick(by > 0 ? 'Increase' : 'decrease');
    // Builds on the previous wanted quantity, so fast presses add up: two increases from 2 give 3,
    // then 4. The result stays between 1 and MOST.
    setWanted((before = line.quantity) => Math.min(Math.max(before + by, 1), MOST));
    // Counted before the request, so that the answer to an earlier press does not end the run too
    // soon.
    presses.current.open += 1;
    const changed = await changeQuantity({ lineId: line.id, by });
    const run = presses.current;
    run.open -= 1;
    // Only the first refusal of a run is kept for the message.
    if (!changed.ok) run.refusal = run.refusal ?? changed;
    else if (by > 0) {
      run.hasGrown = true;
      dispatch(reportAdded(line, costOf(1), cartIncreaseQuantity));
    }
    if (run.open > 0) return;
    // The next press must start without the refusal or growth of this run.
    presses.current = { open: 0 };
    setWanted(undefined);
    // One refusal outweighs any successful increases. A run of successful decreases ends without a
    // message.
    if (run.refusal) refuse(run.refusal);
    else if (run.hasGrown) succeed(t('orderinfooverlay.itemadded'));
  };

  const duplicate = async () => {
    const { productId, selections, cost } = line;
    const added = await addProduct({
      productId,
      itemModifiers: convertModifiers(selections),
      productPrice: Number(cost),
      screenName: cartPage,
      memberId: owner || undefined,
    });
    if (!added.ok) {
      // the service names a sold-out choice by its id
      const soldOut = getUnavailableItf(added.message);
      // With a known id, the message becomes the name of the choice as this line has it; other
      // refusals pass unchanged.
      return refuse(soldOut ? { ...added, message: findItemModifierName(soldOut, [line]) } : added);
    }
    if (takesStraw) dispatch(setIsSmoothie({ productId, smoothieStatus: true }));
    dispatch(reportAdded(line, Number(cost), cartDuplicate));
    succeed(t('orderinfooverlay.itemadded'));
  };

  return {
    quantity,
    cost: costOf(quantity),
    change: (by: 1 | -1) => void change(by),
    duplicate: () => run(duplicate),
    isCopying,
  };
};
