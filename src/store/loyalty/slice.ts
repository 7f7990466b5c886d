import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CartReward } from '@/types/cart';
import type { HowItWorks } from '@/types/content';
import type { Deal, DealCard, Reward, RewardCard } from '@/types/rewards';
import { setters } from '../setters';
import { rewardCard } from './rewardCard';

/** The member's rewards and deals as cards, and what is chosen of them for the cart. */
export interface LoyaltyState {
  rewardsCard: RewardCard[];
  deals: Deal[];
  dealCard: DealCard[];
  dealsCount: number;
  howItWorksData: HowItWorks | null;
  /** From then on a deal that ends soon says so, even when it is new. */
  hasVisitedDealPage: boolean;

  /** What the cart takes, and the cards of these deals. */
  availableDeals: CartReward[];
  filteredDealCard: DealCard[];
  /** The member at the ordering platform. */
  membershipId: number;
  appliedrewards: CartReward[];
  /** The `rewardid` of the applied one, by which it is taken off. */
  loyaltyRemoveId: number;

  /** The card chosen in the cart's carousel: a deal or a reward. */
  carouselCardClicked: boolean;
  carouselCardId: number;
  carouselRewardClicked: boolean;
  carouselRewardId: number;
  carouselRewardPts: number;

  isLoading: boolean;
  loyaltyResCode: string;
  errorMessage: string;
  promoModel: boolean;
  replaceOffer: boolean;
  /** The offer was taken off where the price stands; the block of offers has to follow. */
  isRemovedFromPrice: boolean;
  /** A removal began or ended; the cart is to be read again. */
  isRemoveReward: boolean;

  /** The code that redeems an offer at the till. */
  redemptionId: string;
  isQRLoading: boolean;
}

const nothingChosen = {
  appliedrewards: [],
  loyaltyRemoveId: 0,
  carouselCardClicked: false,
  carouselRewardClicked: false,
  carouselRewardPts: 0,
} satisfies Partial<LoyaltyState>;

const noCards = {
  availableDeals: [],
  rewardsCard: [],
  dealCard: [],
  filteredDealCard: [],
} satisfies Partial<LoyaltyState>;

export const initialState: LoyaltyState = {
  ...nothingChosen,
  ...noCards,
  deals: [],
  dealsCount: 0,
  howItWorksData: null,
  hasVisitedDealPage: false,
  membershipId: 0,
  carouselCardId: 0,
  carouselRewardId: 0,
  isLoading: false,
  loyaltyResCode: '',
  errorMessage: '',
  promoModel: false,
  replaceOffer: false,
  isRemovedFromPrice: false,
  isRemoveReward: false,
  redemptionId: '',
  isQRLoading: false,
};

const { set, setAll } = setters<LoyaltyState>();

const loyalty = createSlice({
  name: 'loyalty',
  initialState,
  reducers: {
    resetLoyaltyInitialState: () => initialState,
    resetLoyaltyData: (state) => {
      Object.assign(state, nothingChosen, noCards);
    },
    resetLoyaltySelection: (state) => {
      Object.assign(state, nothingChosen);
    },
    setLoyaltyAvailableDeals: (state, { payload }: PayloadAction<CartReward[]>) => {
      state.availableDeals = payload;
      state.membershipId = payload[0]?.membershipid ?? state.membershipId;
      state.isLoading = false;
    },
    setCarouselCardClicked: (
      state,
      { payload }: PayloadAction<Pick<LoyaltyState, 'carouselCardId' | 'carouselCardClicked'>>,
    ) => {
      Object.assign(state, payload, { carouselRewardPts: 0 });
    },
    setCarouselRewardClicked: setAll('carouselRewardId', 'carouselRewardClicked', 'carouselRewardPts'),
    setRewardsDetailsFromCMS: (state, { payload }: PayloadAction<Reward[] | undefined>) => {
      state.rewardsCard = payload?.map(rewardCard) ?? [];
    },
    setHowItWorksData: set('howItWorksData'),
    markDealPageVisited: (state) => {
      state.hasVisitedDealPage = true;
    },
    setPromoModel: set('promoModel'),
    setReplaceOffer: set('replaceOffer'),
    setRemovedFromPrice: set('isRemovedFromPrice'),
    removeReward: set('isRemoveReward'),
    resetRedemptionId: (state) => {
      Object.assign(state, { redemptionId: '', errorMessage: '' });
    },
    resetErrorMessage: (state) => {
      state.errorMessage = '';
    },
  },
});

export const {
  resetLoyaltyInitialState,
  resetLoyaltyData,
  resetLoyaltySelection,
  setLoyaltyAvailableDeals,
  setCarouselCardClicked,
  setCarouselRewardClicked,
  setRewardsDetailsFromCMS,
  setHowItWorksData,
  markDealPageVisited,
  setPromoModel,
  setReplaceOffer,
  setRemovedFromPrice,
  removeReward,
  resetRedemptionId,
  resetErrorMessage,
} = loyalty.actions;
export const loyaltyReducer = loyalty.reducer;
