import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { ontipAdd } from '@/store/cart/slice';
import { isChosen, type TipChoice, wantedTip, withTip } from '@/store/cart/tip';
import type { AppDispatch, RootState } from '@/store/state';
import { toCents } from '@/utils/money';
import type { useChanges } from './useChanges';

/**
 * Sees to it that the cart has the tip that was chosen, also when its subtotal changes. `rests`: an order is being placed,
 * whose total must stay.
 */
export const useTip = ({ change, rests }: Pick<ReturnType<typeof useChanges>, 'change'> & { rests: boolean }) => {
  const dispatch = useAppDispatch();
  const { addTip } = useCart();
  const { Cart: cart, tipAmountReducer: choice } = useAppSelector(({ cartReducer }) => cartReducer);
  const wanted = wantedTip(cart.subTotal, choice);
  /** An amount that the service did not take; it is not asked again. */
  const [refused, setRefused] = useState<number>();
  const isDue = cart.allowsTip && cart.cartId !== '' && wanted !== refused && toCents(wanted) !== toCents(cart.tip);
  /** The choice that the cart followed last: what to go back to. */
  const followed = useRef<TipChoice>({ tipPercentage: 0 });

  const send = async () => {
    if (await change(addTip(wanted), isChosen(choice))) return;
    setRefused(wanted);
    dispatch(takeBack(choice, followed.current));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each amount
  useEffect(() => {
    if (!isDue) followed.current = choice;
    else if (!rests) void send();
  }, [isDue, wanted, rests]);

  return {
    choice,
    /** The cart does not have it yet. */
    isDue,
    /** The cart as it is when it has it. */
    cart: isDue ? withTip(cart, choice) : cart,
    choose: (next: TipChoice) => {
      setRefused(undefined);
      dispatch(ontipAdd(next));
    },
    /** An amount of one's own was meant for one way of handing over: after another is chosen it counts no more. */
    dropOwn: () => {
      if (choice.isOtherTipSelected) dispatch(ontipAdd({}));
    },
  };
};

/** Chooses `former` again, unless the guest has chosen something else than `refused` meanwhile. */
const takeBack = (refused: TipChoice, former: TipChoice) => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.tipAmountReducer === refused) dispatch(ontipAdd(former));
};
