/*
 * Chooses the title and message of the question from the kind of the offer on the cart and the
 * kind that would replace it. A banked offer shares the texts of a deal.
 */
import type { TextKey } from '@/i18n/translate';
import type { Offer } from '@/utils/offers';

/** What can replace the offer on the cart. */
export type NewOfferKind = 'rewards' | 'deals' | 'code';

/**
 * The order matters: useCartOffer unpacks the pair by position.
 */
type Texts = readonly [title: TextKey, message: TextKey];

/** The question before an offer is replaced. */
export const replaceTexts = (previousKind: Offer['kind'], newKind: NewOfferKind): Texts =>
  texts[previousKind === 'banked' ? 'deal' : previousKind][newKind];

/**
 * The record types demand a text for every pair, so a new kind does not compile until its texts
 * are added. For example, 'banked' with 'deals' reads texts.deal.deals, whose title is
 * 'loyaltyCarousel.multipleDealsCannotBeAdded'.
 */
const texts: Record<Exclude<Offer['kind'], 'banked'>, Record<NewOfferKind, Texts>> = {
  reward: {
    deals: ['loyaltyCarousel.offersCannotBeAdded', 'loyaltyCarousel.replaceExistingReward'],
    rewards: ['loyaltyCarousel.multipleRewardError', 'loyaltyCarousel.replaceExistingRewardwithReward'],
    code: ['loyaltyCarousel.replaceExistingRewardwithPromo', 'loyaltyCarousel.replaceExistingRewardwithReward'],
  },
  deal: {
    deals: ['loyaltyCarousel.multipleDealsCannotBeAdded', 'loyaltyCarousel.replaceExistingDealWithDeal'],
    rewards: ['loyaltyCarousel.multipleOffersCannotBeAdded', 'loyaltyCarousel.replaceExistingDealWithReward'],
    code: ['loyaltyCarousel.replaceExistingOfferwithPromo', 'loyaltyCarousel.replaceExistingRewardwithReward'],
  },
  promo: {
    deals: ['loyaltyCarousel.replaceExistingPromowithOffer', 'loyaltyCarousel.replaceExistingDealWithReward'],
    rewards: ['loyaltyCarousel.replaceExistingPromowithReward', 'loyaltyCarousel.replaceExistingRewardwithReward'],
    code: ['loyaltyCarousel.multipleOfferCannotBeAdded', 'loyaltyCarousel.replaceExistingRewardwithReward'],
  },
};
