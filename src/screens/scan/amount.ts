import type { TextKey } from '@/i18n/translate';
import { unmaskCurrency } from '@/utils/masks';
import { numberAcceptanceValidator } from '@/utils/validators';

/** Whole dollars as they are typed: "$25". */
export const maskDollars = (text: string, previous = '') => {
  const digits = unmaskCurrency(text);
  if (!digits) return '';
  return numberAcceptanceValidator(digits) && Number(digits) > 0 ? `$${Number(digits)}` : previous;
};

/** Why so many of the saved dollars cannot be had. */
export const amountError = (dollars: number, saved = 0): TextKey | undefined => {
  if (!dollars || saved <= 0) return 'bankedRewards.required';
  return dollars > saved ? 'bankedRewards.amountExceed' : undefined;
};
