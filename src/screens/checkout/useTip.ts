import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useOnChange } from '@/hooks/useOnChange';
import { ontipAdd } from '@/store/cart/slice';
import { choiceOn, chosenPercentage, type TipChoice, wantedTip, withTip } from '@/store/cart/tip';
import type { AppDispatch, RootState } from '@/store/state';
import { toCents } from '@/utils/money';
import type { useChanges } from './useChanges';

/**
 * Keeps the cart's tip equal to the chosen one, also when the subtotal changes. `rests`: an order is being placed, so
 * its total must not change.
 */
export const useTip = ({ change, rests }: Pick<ReturnType<typeof useChanges>, 'change'> & { rests: boolean }) => {
  const dispatch = useAppDispatch();
  const { addTip } = useCart();
  const { Cart: cart, tipAmountReducer: choice } = useAppSelector(({ cartReducer }) => cartReducer);
  const wanted = wantedTip(cart.subTotal, choice);
  /** An amount that the service refused; it is not sent again. */
  const [refused, setRefused] = useState<number>();
  const isDue = cart.allowsTip && cart.cartId !== '' && wanted !== refused && toCents(wanted) !== toCents(cart.tip);
  /** The last choice that the cart accepted, to return to after a refusal if the cart still has it. */
  const followed = useRef(choice);

  const send = async () => {
    const isPressed = choice !== followed.current;
    if (await change(addTip(wanted), isPressed)) return;
    setRefused(wanted);
    dispatch(takeBack(choice, followed.current));
  };
  useOnChange([isDue, wanted, rests], () => {
    if (!isDue) followed.current = choice;
    else if (!rests) void send();
  });

  return {
    choice,
    /** The cart does not have the tip yet. */
    isDue,
    /** The cart with the chosen tip. */
    cart: isDue ? withTip(cart, choice) : cart,
    choose: (next: TipChoice) => {
      setRefused(undefined);
      dispatch(ontipAdd(next));
    },
    /** Drops a fixed amount, which was meant for the previous pickup method. */
    dropOwn: () => {
      if (choice.isOtherTipSelected) dispatch(ontipAdd({}));
    },
  };
};

/**
 * Chooses what the cart has, unless the guest has changed `refused` meanwhile. That is the choice `former`, or what
 * another phone has set. If `former` itself was refused, the cart has the tip of an earlier subtotal.
 */
const takeBack = (refused: TipChoice, former: TipChoice) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { Cart: cart, tipAmountReducer } = getState().cartReducer;
  if (tipAmountReducer !== refused) return;
  const kept = choiceOn(cart, former);
  const isBehind = refused === former && cart.tip > 0;
  dispatch(ontipAdd(isBehind ? { ...kept, missed: chosenPercentage(refused) } : kept));
};
