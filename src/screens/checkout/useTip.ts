import { useEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { ontipAdd } from '@/store/cart/slice';
import type { Refusal } from '@/store/operation';
import { toCents } from '@/utils/money';
import { type TipChoice, wantedTip } from './tips';

/**
 * Sees to it that the cart has the tip that was chosen, also when its subtotal changes. `rests`: an order is being placed,
 * whose total must stay.
 */
export const useTip = ({ refuse, rests }: { refuse: (refusal: Refusal) => void; rests: boolean }) => {
  const dispatch = useAppDispatch();
  const { addTip } = useCart();
  const { Cart: cart, tipAmountReducer: choice } = useAppSelector(({ cartReducer }) => cartReducer);
  const wanted = wantedTip(cart.subTotal, choice);
  const isDue = cart.allowsTip && cart.cartId !== '' && toCents(wanted) !== toCents(cart.tip);
  /** What to go back to when the service refuses. */
  const former = useRef<TipChoice>(undefined);
  const refused = useRef<number>(undefined);

  const send = async () => {
    const tipped = await addTip(wanted);
    if (!tipped.ok) {
      refused.current = wanted;
      if (former.current) dispatch(ontipAdd(former.current));
      refuse(tipped);
    }
    former.current = undefined;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each amount
  useEffect(() => {
    if (isDue && !rests && refused.current !== wanted) void send();
  }, [isDue, wanted, rests]);

  return {
    choice,
    /** The cart does not have it yet. */
    isDue: isDue && refused.current !== wanted,
    choose: (next: TipChoice) => {
      former.current ??= choice;
      refused.current = undefined;
      dispatch(ontipAdd(next));
    },
    /** An amount of one's own was meant for one way of handing over: after another is chosen it counts no more. */
    dropOwn: () => {
      if (choice.isOtherTipSelected) dispatch(ontipAdd({}));
    },
  };
};
