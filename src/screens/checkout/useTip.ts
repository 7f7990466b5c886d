import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useOnChange } from '@/hooks/useOnChange';
import { ontipAdd } from '@/store/cart/slice';
import {
  type ChosenTip,
  cartWithChosenTip,
  chosenTipPercentage,
  tipChoiceFromCart,
  tipInDollars,
} from '@/store/cart/tip';
import type { AppDispatch, RootState } from '@/store/state';
import { toCents } from '@/utils/money';
import type { useRunningChanges } from './useRunningChanges';

/**
 * Keeps the cart's tip equal to the chosen one, also when the subtotal changes. `isPaused`: an order is being placed,
 * so its total must not change.
 */
export const useTip = ({
  runChange,
  isPaused,
}: Pick<ReturnType<typeof useRunningChanges>, 'runChange'> & { isPaused: boolean }) => {
  const dispatch = useAppDispatch();
  const { addTip } = useCart();
  const { Cart: cart, tipAmountReducer: choice } = useAppSelector(({ cartReducer }) => cartReducer);
  const newTip = tipInDollars(cart.subTotal, choice);
  /** An amount that the service refused; it is not sent again. */
  const [refusedTip, setRefusedTip] = useState<number>();
  const isPending =
    cart.allowsTip && cart.cartId !== '' && newTip !== refusedTip && toCents(newTip) !== toCents(cart.tip);
  /** The last choice that the cart accepted, to return to after a refusal if the cart still has it. */
  const acceptedChoice = useRef(choice);

  const send = async () => {
    const isPressed = choice !== acceptedChoice.current;
    if (await runChange(addTip(newTip), isPressed)) return;
    setRefusedTip(newTip);
    dispatch(undoChoice(choice, acceptedChoice.current));
  };
  useOnChange([isPending, newTip, isPaused], () => {
    if (!isPending) acceptedChoice.current = choice;
    else if (!isPaused) void send();
  });

  return {
    choice,
    /** The cart does not have the tip yet. */
    isPending,
    /** The cart with the chosen tip. */
    cart: isPending ? cartWithChosenTip(cart, choice) : cart,
    choose: (newChoice: ChosenTip) => {
      setRefusedTip(undefined);
      dispatch(ontipAdd(newChoice));
    },
  };
};

/**
 * Chooses what the cart has, unless the guest has changed `refusedChoice` meanwhile. That is the choice
 * `previousChoice`, or what another phone has set. If `previousChoice` itself was refused, the cart has the tip of an
 * earlier subtotal.
 */
const undoChoice =
  (refusedChoice: ChosenTip, previousChoice: ChosenTip) => (dispatch: AppDispatch, getState: () => RootState) => {
    const { Cart: cart, tipAmountReducer } = getState().cartReducer;
    if (tipAmountReducer !== refusedChoice) return;
    const cartChoice = tipChoiceFromCart(cart, previousChoice);
    const isOutdated = refusedChoice === previousChoice && cart.tip > 0;
    dispatch(ontipAdd(isOutdated ? { ...cartChoice, missed: chosenTipPercentage(refusedChoice) } : cartChoice));
  };
