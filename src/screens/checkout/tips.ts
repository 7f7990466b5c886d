import { limits } from '@/config/limits';
import { toCents, toDollars } from '@/utils/money';

/** An amount as it is typed: digits come in from the right, cents first. */
export const maskTip = (text: string) => {
  const cents = Math.min(Number(text.replace(/\D/g, '')), toCents(limits.maximumTipAmount));
  return `$${toDollars(cents).toFixed(2)}`;
};
