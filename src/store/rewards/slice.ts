import { createSlice } from '@reduxjs/toolkit';
import type { Balance } from '@/types/rewards';
import type { Profile } from '@/types/session';
import { setters } from '../setters';

/** The member's balance, whose three parts are missing while nobody knows it, and the codes that others need. */
export interface RewardsState extends Partial<Balance> {
  contactData: Partial<Pick<Profile, 'user_code' | 'referral_code'>>;
}

export const initialState: RewardsState = { contactData: {} };

const { setAll } = setters<RewardsState>();

const rewards = createSlice({
  name: 'Rewards',
  initialState,
  reducers: { setUserContactData: setAll('contactData') },
});

export const { setUserContactData } = rewards.actions;
export const rewardReducer = rewards.reducer;
