/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { serviceConstants } from '@/config/serviceConstants';
import type { Cart, CartReward } from '@/types/cart';
import { formatAmount } from '@/utils/money';
import type { Offer } from '@/utils/offers';
import { modifyTime } from './dates';
import { t } from './translate';

export interface AvailableDeal {
  /** Identifies the deal in requests for the cart. */
  reference: string;
  title: string;
  note: string;
  /** Whether it takes an amount off the whole order. */
  isDollars: boolean;
  isApplied: boolean;
}

const { BANKED, PROMO } = serviceConstants.rewards;

/** The deals for a cart, as they are listed. A promo code that the cart has is listed instead of the saved dollars. */
export const availableDeals = (
  rewards: readonly CartReward[],
  { appliedrewards, discount }: Pick<Cart, 'appliedrewards' | 'discount'>,
  offer: Offer | null,
): AvailableDeal[] => {
  const deals = rewards
    .filter(({ quantityavailable, reference }) => quantityavailable > 0 || reference === offer?.reference)
    .map((reward) => ({ ...dealOf(reward), isApplied: reward.reference === offer?.reference }));
  if (offer?.kind !== PROMO) return deals;
  const label = appliedrewards[0]?.label ?? '';
  const code = { reference: PROMO, title: dollars(discount, label), note: '', isDollars: true, isApplied: true };
  return [code, ...deals.filter(({ reference }) => reference !== BANKED)];
};

const dealOf = ({ reference, label, quantityavailable, expirationdate, description }: CartReward) => {
  if (reference === BANKED) return { reference, title: dollars(quantityavailable, label), note: '', isDollars: true };
  const until = expirationdate && t('availableDeal.validDate', { expirydate: modifyTime(expirationdate) });
  return { reference, title: label, note: `${until}${description}`, isDollars: false };
};

const dollars = (amount: number | string, label: string) =>
  t('availableDeal.bankedDollars', { dollar: formatAmount(amount), label });
