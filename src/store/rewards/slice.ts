import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Cart, CartReward } from '@/types/cart';
import type { AppliedCurrency, Balance, ReceiptPoints, Reward } from '@/types/rewards';
import type { Profile } from '@/types/session';
import { setters } from '../setters';

/** The member's balance (empty until known), and the offers on the cart. */
export interface RewardsState extends Partial<Balance> {
  contactData: Partial<Pick<Profile, 'user_code' | 'referral_code'>>;
  isLoading: boolean;

  /** An offer is on the cart: a banked reward, a promo code for the whole order, or a chosen reward or deal. */
  showDeals: boolean;
  isBankedDeals: boolean;
  isOrderDeals: boolean;
  isItemDeals: boolean;
  availableDeals: CartReward[];
  appliedrewards: CartReward[];
  isApplyingDeals: boolean;

  /** The cart as the last promo code left it. */
  promoResponse: Cart | null;
  loading: boolean;
  errorMessage: string;
  errorCode: string;
  responseCode: string;

  /** The cart's lines have changed; some were taken out. */
  reloadCart: boolean;
  reloadRemoved: boolean;

  receiptPointsRes: number;
  receiptPointsError: boolean;
  receiptPointsErrorType: string;

  dealsList: Reward[];
  dealsCount: number;
  appliedCurrency: AppliedCurrency | null;
  applyCurrencyError: boolean;
  /** The page of banked rewards, or the tab of rewards, is to open. */
  bankedRewardsNavigate: boolean;
  rewardNavigate: boolean;
}

/** What belongs to the offers on one cart. */
const noOffers = {
  showDeals: false,
  isBankedDeals: false,
  isOrderDeals: false,
  isItemDeals: false,
  availableDeals: [],
  appliedrewards: [],
  promoResponse: null,
} satisfies Partial<RewardsState>;

export const initialState: RewardsState = {
  ...noOffers,
  contactData: {},
  isLoading: false,
  isApplyingDeals: false,
  loading: false,
  errorMessage: '',
  errorCode: '',
  responseCode: '',
  reloadCart: false,
  reloadRemoved: false,
  receiptPointsRes: 0,
  receiptPointsError: false,
  receiptPointsErrorType: '',
  dealsList: [],
  dealsCount: 0,
  appliedCurrency: null,
  applyCurrencyError: false,
  bankedRewardsNavigate: false,
  rewardNavigate: false,
};

const { set, setAll } = setters<RewardsState>();

const rewards = createSlice({
  name: 'Rewards',
  initialState,
  reducers: {
    resetRewardInitialState: () => initialState,
    setRewardBalance: (state, { payload }: PayloadAction<Partial<Balance>>) => {
      const { banked, membership, points } = payload;
      Object.assign(state, { banked, membership, points, isLoading: false });
    },
    setDealsDetails: (state, { payload }: PayloadAction<{ count?: number; data?: Reward[] }>) => {
      Object.assign(state, { dealsCount: payload.count ?? 0, dealsList: payload.data ?? [], isLoading: false });
    },
    setUserContactData: setAll('contactData'),

    resetRewardData: (state) => {
      Object.assign(state, noOffers);
    },
    applyDeals: set('showDeals'),
    applyBankedDeals: set('isBankedDeals'),
    applyItemDeals: set('isItemDeals'),
    applyOrderDeals: set('isOrderDeals'),
    setAvailableDeals: set('availableDeals'),
    setApplyingRewards: set('isApplyingDeals'),
    setReloadCart: setAll('reloadCart'),
    setReloadRemove: setAll('reloadRemoved'),

    setLoading: setAll('loading'),
    setErrorPromoCode: (state) => {
      Object.assign(state, { errorMessage: '', errorCode: '' });
    },
    resetResponseCode: (state) => {
      Object.assign(state, { errorMessage: '', responseCode: '' });
    },

    setReceiptPointsRes: (state, { payload }: PayloadAction<Partial<ReceiptPoints>>) => {
      state.receiptPointsRes = payload.earnedPoints ?? 0;
    },
    setReceiptPointsError: setAll('receiptPointsError'),
    setReceiptPointsErrorRes: setAll('receiptPointsErrorType'),

    setAppliedCurrencyRes: setAll('appliedCurrency'),
    setAppliedCurrencyError: (
      state,
      { payload }: PayloadAction<{ applyCurrencyError: boolean; applyCurrencyErrorMessage?: string }>,
    ) => {
      state.applyCurrencyError = payload.applyCurrencyError;
      state.errorMessage = payload.applyCurrencyErrorMessage ?? '';
    },
    setBankedRewardsNavigation: setAll('bankedRewardsNavigate'),
    setrewardNavigate: setAll('rewardNavigate'),
  },
});

export const {
  resetRewardInitialState,
  setRewardBalance,
  setDealsDetails,
  setUserContactData,
  resetRewardData,
  applyDeals,
  applyBankedDeals,
  applyItemDeals,
  applyOrderDeals,
  setAvailableDeals,
  setApplyingRewards,
  setReloadCart,
  setReloadRemove,
  setLoading,
  setErrorPromoCode,
  resetResponseCode,
  setReceiptPointsRes,
  setReceiptPointsError,
  setReceiptPointsErrorRes,
  setAppliedCurrencyRes,
  setAppliedCurrencyError,
  setBankedRewardsNavigation,
  setrewardNavigate,
} = rewards.actions;
export const rewardReducer = rewards.reducer;
