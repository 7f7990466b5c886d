import type { Cart } from '@/types/cart';
import { getPercentage, sumPrices, toCents, toDollars } from '@/utils/money';
import type { CartState } from './state';

/** The chosen tip: a percentage, which follows the subtotal, or a fixed amount. */
export type ChosenTip = CartState['tipAmountReducer'];

export const tipOptions = [0, 10, 15, 20] as const;

/** The percentage until the guest has chosen. */
const DEFAULT: (typeof tipOptions)[number] = 15;

export const chosenTipPercentage = ({ tipPercentage = DEFAULT, isOtherTipSelected }: ChosenTip) =>
  isOtherTipSelected ? undefined : tipPercentage;

const isChosen = ({ tipPercentage, isOtherTipSelected }: ChosenTip) =>
  isOtherTipSelected || tipPercentage !== undefined;

/** The tip that the cart should have, in dollars. */
export const tipInDollars = (subTotal: number, choice: ChosenTip) => {
  const percentage = chosenTipPercentage(choice);
  return percentage === undefined ? toDollars(toCents(choice.tip)) : getPercentage(subTotal, percentage);
};

/** The cart as it will be with the chosen tip. */
export const cartWithChosenTip = (cart: Cart, choice: ChosenTip): Cart => {
  const tip = cart.allowsTip ? tipInDollars(cart.subTotal, choice) : cart.tip;
  return { ...cart, tip, total: sumPrices([cart.total, -cart.tip, tip]) };
};

/**
 * If another phone has changed the tip since `before` was read, returns it as a choice. A tip that differs only because
 * the subtotal has changed is this phone's own, and returns undefined.
 */
export const tipFromOtherPhone = (cart: Cart, before: Cart, choice: ChosenTip): ChosenTip | undefined => {
  const isChanged =
    cart.cartId === before.cartId
      ? cart.subTotal === before.subTotal && cart.tip !== before.tip
      : cart.tip > 0 && !isChosen(choice);
  const kept = tipChoiceFromCart(cart, choice);
  return cart.allowsTip && isChanged && kept !== choice ? kept : undefined;
};

/** The tip that the cart has, as a choice; `choice` itself if it fits. */
export const tipChoiceFromCart = (cart: Cart, choice: ChosenTip): ChosenTip => {
  if (tipInDollars(cart.subTotal, choice) === cart.tip) return choice;
  const tipPercentage = tipOptions.find((option) => getPercentage(cart.subTotal, option) === cart.tip);
  return tipPercentage === undefined ? { tip: cart.tip.toFixed(2), isOtherTipSelected: true } : { tipPercentage };
};
