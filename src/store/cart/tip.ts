import type { Cart } from '@/types/cart';
import { getPercentage, sumPrices, toCents, toDollars } from '@/utils/money';
import type { CartState } from './state';

/** What the guest gives: a part of the subtotal, which follows it, or an amount of their own, which stays. */
export type TipChoice = CartState['tipAmountReducer'];

/** The percentages to choose from. */
export const tipOptions = [0, 10, 15, 20] as const;

/** Until the guest has chosen. */
const DEFAULT = 15;

export const chosenPercentage = ({ tipPercentage = DEFAULT, isOtherTipSelected }: TipChoice) =>
  isOtherTipSelected ? undefined : tipPercentage;

/** Whether the guest has said something about it. */
export const isChosen = ({ tipPercentage, isOtherTipSelected }: TipChoice) =>
  isOtherTipSelected || tipPercentage !== undefined;

/** The tip that the cart is to have, in dollars. */
export const wantedTip = (subTotal: number, choice: TipChoice) => {
  const percentage = chosenPercentage(choice);
  return percentage === undefined ? toDollars(toCents(choice.tip)) : getPercentage(subTotal, percentage);
};

/** A cart as it is once it has the tip that was chosen. */
export const withTip = (cart: Cart, choice: TipChoice): Cart => {
  const tip = cart.allowsTip ? wantedTip(cart.subTotal, choice) : cart.tip;
  return { ...cart, tip, total: sumPrices([cart.total, -cart.tip, tip]) };
};

/**
 * The tip that another phone has given this cart since `before` was read, as a choice to go on with. Nothing if the tip is
 * as this phone left it: after a change of the subtotal a different tip is only out of date.
 */
export const choiceElsewhere = (cart: Cart, before: Cart, choice: TipChoice): TipChoice | undefined => {
  const isChanged =
    cart.cartId === before.cartId
      ? cart.subTotal === before.subTotal && cart.tip !== before.tip
      : cart.tip > 0 && !isChosen(choice);
  if (!cart.allowsTip || !isChanged || wantedTip(cart.subTotal, choice) === cart.tip) return undefined;
  const tipPercentage = tipOptions.find((option) => getPercentage(cart.subTotal, option) === cart.tip);
  return tipPercentage === undefined ? { tip: cart.tip.toFixed(2), isOtherTipSelected: true } : { tipPercentage };
};
