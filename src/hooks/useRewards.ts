import { offerCards } from '@/store/loyalty/cards';
import * as offer from '@/store/loyalty/offer';
import * as loyalty from '@/store/loyalty/operations';
import * as rewards from '@/store/rewards/operations';
import { getReceiptPoints } from '@/store/rewards/receipt';
import { offerOn } from '@/utils/offers';
import { useAppDispatch, useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/** What a screen does with points, rewards and deals. Each function gives the value, or what the guest is told. */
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

/** The one offer on the cart. */
export const useRewardsOffer = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const known = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  return offerOn(cart, known);
};

/** The cards of the member's rewards and deals, and of those deals that the cart takes. */
export const useRewardsCards = () => {
  const loyalty = useAppSelector(({ loyaltyReducer }) => loyaltyReducer);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  return offerCards(loyalty, cart);
};
