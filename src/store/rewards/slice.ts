import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Balance } from '@/types/rewards';
import type { Profile } from '@/types/session';
import { setters } from '../setters';

/** The member's balance, whose three parts are missing while nobody knows it, and the codes that others need. */
export interface RewardsState extends Partial<Balance> {
  contactData: Partial<Pick<Profile, 'user_code' | 'referral_code'>>;
  /** The last code made of saved dollars, as long as nobody knows that it was used. It is worth them: no device keeps it. */
  coupon?: { code: string; dollars: number };
}

export const initialState: RewardsState = { contactData: {} };

const { setAll } = setters<RewardsState>();

/** `left` is what the balance has besides. */
type NewCoupon = NonNullable<RewardsState['coupon']> & { left: number };

const rewards = createSlice({
  name: 'Rewards',
  initialState,
  reducers: {
    setUserContactData: setAll('contactData'),
    setCoupon: (state, { payload: { left, ...coupon } }: PayloadAction<NewCoupon>) => {
      state.coupon = coupon;
      if (state.banked) state.banked.available = left;
    },
    forgetCoupon: (state) => {
      state.coupon = undefined;
    },
  },
});

export const { setUserContactData, setCoupon, forgetCoupon } = rewards.actions;
export const rewardReducer = rewards.reducer;
