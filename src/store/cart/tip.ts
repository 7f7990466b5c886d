import type { Cart } from '@/types/cart';
import { getPercentage, sumPrices, toCents, toDollars } from '@/utils/money';
import type { CartState } from './state';

/** What the guest gives: a part of the subtotal, which follows it, or an amount of their own, which stays. */
export type TipChoice = CartState['tipAmountReducer'];

/** For whoever has not chosen yet. */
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
