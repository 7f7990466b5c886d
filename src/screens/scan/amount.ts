import type { TextKey } from '@/i18n/translate';
import { unmaskCurrency } from '@/utils/masks';
import { numberAcceptanceValidator } from '@/utils/validators';

/** Formats typed whole dollars: "$25". */
export const maskDollars = (text: string, previous = '') => {
  const digits = unmaskCurrency(text);
  if (!digits) return '';
  return numberAcceptanceValidator(digits) && Number(digits) > 0 ? `$${Number(digits)}` : previous;
};

/** Why this amount of saved dollars cannot be used, if so. */
export const amountError = (dollars: number, saved = 0): TextKey | undefined => {
  if (!dollars || saved <= 0) return 'bankedRewards.required';
  return dollars > saved ? 'bankedRewards.amountExceed' : undefined;
};
