import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Balance } from '@/types/rewards';
import type { Profile } from '@/types/session';
import { createFieldSetters } from '../createFieldSetters';

/** The member's balance and codes. The balance's three fields are undefined while it is unknown. */
export interface RewardsState extends Partial<Balance> {
  /** `user_code` identifies the member at the till, `referral_code` invites friends. */
  contactData: Partial<Pick<Profile, 'user_code' | 'referral_code'>>;
  /**
   * The last code made from saved dollars, until it is known to be used. It is worth money and never stored on the
   * device.
   */
  savedDollarsCode?: { code: string; dollars: number };
}

export const initialRewardsState: RewardsState = { contactData: {} };

const { setAll } = createFieldSetters<RewardsState>();

/** `left` is the balance besides this code. */
type NewSavedDollarsCode = NonNullable<RewardsState['savedDollarsCode']> & { left: number };

const rewards = createSlice({
  name: 'Rewards',
  initialState: initialRewardsState,
  reducers: {
    setUserContactData: setAll('contactData'),
    setSavedDollarsCode: (state, { payload: { left, ...savedDollarsCode } }: PayloadAction<NewSavedDollarsCode>) => {
      state.savedDollarsCode = savedDollarsCode;
      if (state.banked) state.banked.available = left;
    },
    forgetSavedDollarsCode: (state) => {
      state.savedDollarsCode = undefined;
    },
  },
});

export const { setUserContactData, setSavedDollarsCode, forgetSavedDollarsCode } = rewards.actions;
export const rewardReducer = rewards.reducer;
