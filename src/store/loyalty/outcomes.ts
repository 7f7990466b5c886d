import { createAction, createReducer } from '@reduxjs/toolkit';
import { serviceConstants } from '@/config/serviceConstants';
import type { CartReward } from '@/types/cart';
import type { HowItWorks } from '@/types/content';
import type { Deal, Reward } from '@/types/rewards';
import {
  getAvailableLoyaltyThunk,
  getHowItWorksData,
  getLoyaltyDealsThunk,
  getLoyaltyRewardsThunk,
} from './operations';

export interface LoyaltyState {
  /** The rewards that the member can get for points. */
  rewards: Reward[];
  /** Sorted by their end, the first to expire first. */
  deals: Deal[];
  /** The offers that fit this cart at this restaurant, saved dollars first. */
  cartOffers: { cartId: string; locationId: string; rewards: CartReward[] };
  howItWorksData: HowItWorks | null;
  /** After the first visit a deal that expires soon is marked as such, even if it is new. */
  hasVisitedDealPage: boolean;
}

const initialState: LoyaltyState = {
  rewards: [],
  deals: [],
  cartOffers: { cartId: '', locationId: '', rewards: [] },
  howItWorksData: null,
  hasVisitedDealPage: false,
};

/** The member has left the deals page. */
export const markDealPageVisited = createAction('loyalty/markDealPageVisited');

/** A failed load keeps the previous data. */
export const loyaltyReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(markDealPageVisited, (state) => {
      state.hasVisitedDealPage = true;
    })
    .addCase(getLoyaltyRewardsThunk.fulfilled, (state, { payload }) => {
      state.rewards = payload.filter(({ points }) => points);
    })
    .addCase(getLoyaltyDealsThunk.fulfilled, (state, { payload }) => {
      state.deals = [...payload].sort((a, b) => Number(a.expires > b.expires) - Number(a.expires < b.expires));
    })
    .addCase(getAvailableLoyaltyThunk.fulfilled, (state, { payload }) => {
      const isBanked = ({ reference }: CartReward) => Number(reference === serviceConstants.rewards.BANKED);
      state.cartOffers = { ...payload, rewards: [...payload.rewards].sort((a, b) => isBanked(b) - isBanked(a)) };
    })
    .addCase(getHowItWorksData.fulfilled, (state, { payload }) => {
      state.howItWorksData = payload;
    }),
);
