import { createReducer } from '@reduxjs/toolkit';
import { getRewardsDetails } from './operations';
import { initialState, rewardReducer as rewards } from './slice';

export const rewardReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getRewardsDetails.fulfilled, (state, { payload: { banked, membership, points } }) => {
      Object.assign(state, { banked, membership, points });
    })
    .addCase(getRewardsDetails.rejected, (state) => {
      // an old balance is not shown as today's
      Object.assign(state, { banked: undefined, membership: undefined, points: undefined });
    })
    .addDefaultCase(rewards),
);
