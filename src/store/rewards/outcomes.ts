import { createReducer } from '@reduxjs/toolkit';
import { getRewardsDetails } from './operations';
import { initialState, rewardReducer as rewards } from './slice';

export const rewardReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getRewardsDetails.fulfilled, (state, { payload: { banked, membership, points } }) => {
      Object.assign(state, { banked, membership, points });
    })
    .addCase(getRewardsDetails.rejected, (state) => {
      // do not show an old balance as the current one
      Object.assign(state, { banked: undefined, membership: undefined, points: undefined });
    })
    .addDefaultCase(rewards),
);
