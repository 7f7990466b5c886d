import { offerCards } from '@/store/loyalty/cards';
import * as offer from '@/store/loyalty/offer';
import * as loyalty from '@/store/loyalty/operations';
import * as rewards from '@/store/rewards/operations';
import { getReceiptPoints } from '@/store/rewards/receipt';
import { offerOn } from '@/utils/offers';
import { useAppDispatch, useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/** The operations for points, rewards and deals. Each returns an `Outcome`. */
export const useRewards = () => {
  const outcome = useOutcomes();
  const dispatch = useAppDispatch();
  return {
    getRewardsDetails: outcome(rewards.getRewardsDetails),
    getReceiptPoints: (code: string, manual: boolean) => dispatch(getReceiptPoints(code, manual)),
    unlockDeal: outcome(rewards.applyPromoCodeThunk),

    getLoyaltyRewards: outcome(loyalty.getLoyaltyRewardsThunk),
    getLoyaltyDeals: outcome(loyalty.getLoyaltyDealsThunk),
    getCartOffers: outcome(loyalty.getAvailableLoyaltyThunk),
    getHowItWorksData: outcome(loyalty.getHowItWorksData),

    applyOffer: outcome(offer.applyLoyaltyThunk),
    applyPromoCode: outcome(offer.setPromoCodeThunk),
    removeOffer: outcome(offer.removeOffer),
  };
};

/** The offer on the cart; there is one at most. */
export const useRewardsOffer = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const known = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  return offerOn(cart, known);
};

/** The cards for the member's rewards and deals, and for the deals that fit the cart. */
export const useRewardsCards = () => {
  const loyalty = useAppSelector(({ loyaltyReducer }) => loyaltyReducer);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  return offerCards(loyalty, cart);
};
