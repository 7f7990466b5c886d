import { createSlice } from '@reduxjs/toolkit';
import type { Balance } from '@/types/rewards';
import type { Profile } from '@/types/session';
import { setters } from '../setters';

/** The member's balance, whose three parts are missing while nobody knows it, and the codes that others need. */
export interface RewardsState extends Partial<Balance> {
  contactData: Partial<Pick<Profile, 'user_code' | 'referral_code'>>;
  /** The cart's lines have changed since the offer on it was looked at. */
  reloadCart: boolean;
}

export const initialState: RewardsState = { contactData: {}, reloadCart: false };

const { setAll } = setters<RewardsState>();

const rewards = createSlice({
  name: 'Rewards',
  initialState,
  reducers: { setUserContactData: setAll('contactData'), setReloadCart: setAll('reloadCart') },
});

export const { setUserContactData, setReloadCart } = rewards.actions;
export const rewardReducer = rewards.reducer;
