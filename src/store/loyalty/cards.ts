/*
 * Turns the member's rewards and deals into cards, and derives from the loaded offers which deals
 * fit the present cart.
 */
import type { Cart } from '@/types/cart';
import type { Deal, DealCard, Reward, RewardCard } from '@/types/rewards';
import { loyaltyDealsTabDealCardBadgeCalculation } from '@/utils/loyaltyBadges';
import type { LoyaltyState } from './outcomes';

export const rewardCard = ({ id, url, name, points, description }: Reward): RewardCard => ({
  dealId: id,
  dealIcon: url,
  dealTitle: name,
  points,
  description,
});

/** The cards for the member's rewards and deals, and for the deals that fit the cart. */
export const rewardAndDealCards = (
  { rewards, deals, cartOffers, hasVisitedDealPage }: LoyaltyState,
  cart: Pick<Cart, 'cartId' | 'locationId'>,
) => {
  // Offers loaded for another cart or restaurant are ignored, so after a move no deal counts as
  // fitting until they are loaded again.
  const isOfCart = cartOffers.cartId === cart.cartId && cartOffers.locationId === cart.locationId;
  const applicableOffers = isOfCart ? cartOffers.rewards : [];
  const cards = deals.map((deal) => dealCard(deal, hasVisitedDealPage));
  return {
    rewardsCard: rewards.map(rewardCard),
    dealCard: cards,
    /** These cards carry the number under which the cart knows the deal. */
    filteredDealCard: cards.flatMap((card) => {
      // The offer's externalreference is text, so the deal's id is compared as text.
      const reward = applicableOffers.find(({ externalreference }) => externalreference === String(card.dealId));
      // The card takes over the offer's own reference, such as '5102' turned into 5102, because
      // applying a deal needs that number. Deals without a matching offer drop out.
      return reward ? { ...card, dealId: Number(reward.reference) } : [];
    }),
  };
};

export const dealCard = (deal: Deal, hasVisited: boolean): DealCard => ({
  dealId: deal.id,
  dealIcon: deal.url,
  dealTitle: deal.name,
  description: deal.description,
  badge: loyaltyDealsTabDealCardBadgeCalculation(deal, hasVisited),
  expiryDate: deal.expires,
  expiringBadge: deal.expiringBadge,
  newBadge: deal.newBadge,
});
