import { offerCards } from '@/store/loyalty/cards';
import * as offer from '@/store/loyalty/offer';
import * as loyalty from '@/store/loyalty/operations';
import * as rewards from '@/store/rewards/operations';
import { getReceiptPoints } from '@/store/rewards/receipt';
import { appliedOffer } from '@/utils/offers';
import { useAppDispatch, useAppSelector } from './store';
import { useBindOperation } from './useBindOperation';

/** The operations for points, rewards and deals. Each returns an `Outcome`. */
export const useRewards = () => {
  const bind = useBindOperation();
  const dispatch = useAppDispatch();
  return {
    getRewardsDetails: bind(rewards.getRewardsDetails),
    getReceiptPoints: (code: string, manual: boolean) => dispatch(getReceiptPoints(code, manual)),
    unlockDeal: bind(rewards.unlockDeal),

    getLoyaltyRewards: bind(loyalty.getLoyaltyRewards),
    getLoyaltyDeals: bind(loyalty.getLoyaltyDeals),
    getCartOffers: bind(loyalty.getCartOffers),
    getHowItWorksData: bind(loyalty.getHowItWorksData),

    applyOffer: bind(offer.applyOffer),
    applyPromoCode: bind(offer.applyPromoCode),
    removeOffer: bind(offer.removeOffer),
  };
};

/** The offer on the cart; there is one at most. */
export const useRewardsOffer = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const memberRewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  return appliedOffer(cart, memberRewards);
};

/** The cards for the member's rewards and deals, and for the deals that fit the cart. */
export const useRewardsCards = () => {
  const loyalty = useAppSelector(({ loyaltyReducer }) => loyaltyReducer);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  return offerCards(loyalty, cart);
};
