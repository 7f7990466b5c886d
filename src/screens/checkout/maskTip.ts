import { limits } from '@/config/limits';
import { toCents, toDollars } from '@/utils/money';

/** Formats a typed amount. Digits are added from the right, starting with the cents. */
export const maskTip = (text: string) => {
  const cents = Math.min(Number(text.replace(/\D/g, '')), toCents(limits.maximumTipAmount));
  return `$${toDollars(cents).toFixed(2)}`;
};
