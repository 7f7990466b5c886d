import { rewardAndDealCards } from '@/store/loyalty/cards';
import { applyLoyaltyThunk, removeOffer, setPromoCodeThunk } from '@/store/loyalty/offer';
import {
  getAvailableLoyaltyThunk,
  getHowItWorksData,
  getLoyaltyDealsThunk,
  getLoyaltyRewardsThunk,
} from '@/store/loyalty/operations';
import { createSavedDollarsCode, payWithSavedDollars } from '@/store/rewards/banked';
import { applyPromoCodeThunk, getRewardsDetails } from '@/store/rewards/operations';
import { getReceiptPoints } from '@/store/rewards/receipt';
import { appliedOffer } from '@/utils/offers';
import { useAppSelector } from './store';
import { useOperations } from './useOperations';

/** The operations for points, rewards and deals. */
export const useRewards = () =>
  useOperations({
    getRewardsDetails,
    getReceiptPoints,
    applyPromoCodeThunk,
    createSavedDollarsCode,
    payWithSavedDollars,

    getLoyaltyRewardsThunk,
    getLoyaltyDealsThunk,
    getAvailableLoyaltyThunk,
    getHowItWorksData,

    applyLoyaltyThunk,
    setPromoCodeThunk,
    removeOffer,
  });

/** The offer on the cart; there is one at most. */
export const useAppliedOffer = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const memberRewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  return appliedOffer(cart, memberRewards);
};

/** The cards for the member's rewards and deals, and for the deals that fit the cart. */
export const useOfferCards = () => {
  const loyalty = useAppSelector(({ loyaltyReducer }) => loyaltyReducer);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  return rewardAndDealCards(loyalty, cart);
};
