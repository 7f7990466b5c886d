import { type TextKey, t } from '@/i18n/translate';
import { formatAmount, formatPoints, formatPrice, toDollars } from '@/utils/money';
import { isFromSavedDollars, type Offer } from '@/utils/offers';

/** A discount on an order. */
export interface OrderDiscountValues extends Pick<Offer, 'kind' | 'points'> {
  /** Its name: "Free side". */
  label: string;
  savedCents: number;
}

/** The row above all others: "Reward Redeemed" and "-$2.50", and below them "Free side, -200 pts". */
export const offerRow = (offer: OrderDiscountValues) => {
  const { label, points, savedCents } = offer;
  return {
    title: t(texts[kindOf(offer)].title),
    label: [label, points > 0 && t('Rewards.rewardPts', { points: formatPoints(points) })].filter(Boolean).join(', '),
    amount: `${savedCents > 0 ? '-' : ''}${formatPrice(toDollars(savedCents))}`,
  };
};

/** The text below all rows with the saved amount. Guests also read that members save more. */
export const savingsText = (offer: OrderDiscountValues, isGuest: boolean) => {
  const kind = kindOf(offer);
  const discount = formatAmount(toDollars(offer.savedCents));
  return t(isGuest && kind === 'promo' ? 'deals.orderDealTextGuest' : texts[kind].saved, { discount });
};

const kindOf = (offer: OrderDiscountValues) => (isFromSavedDollars(offer) ? 'banked' : offer.kind);

const texts: Record<Offer['kind'], { title: TextKey; saved: TextKey }> = {
  banked: { title: 'deals.bankedLevelOffText', saved: 'deals.bankedDealText' },
  reward: { title: 'Rewards.redeemedReward', saved: 'deals.itemRewardText' },
  deal: { title: 'deals.dealSelected', saved: 'deals.itemDealText' },
  promo: { title: 'deals.offerApplied', saved: 'deals.orderDealText' },
};
