/*
 * Adds the outcomes of loading the balance to the slice's reducer, which receives every other
 * action but not these two.
 */
import { createReducer } from '@reduxjs/toolkit';
import { getRewardsDetails } from './operations';
import { initialRewardsState, rewardReducer as rewards } from './slice';

export const rewardReducer = createReducer(initialRewardsState, (builder) =>
  builder
    .addCase(getRewardsDetails.fulfilled, (state, { payload: { banked, membership, points } }) => {
      // Only these three fields change, so a remembered saved-dollars code survives a reload.
      Object.assign(state, { banked, membership, points });
    })
    .addCase(getRewardsDetails.rejected, (state) => {
      // do not show an old balance as the current one
      Object.assign(state, { banked: undefined, membership: undefined, points: undefined });
    })
    .addDefaultCase(rewards),
);
