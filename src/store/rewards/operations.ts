import { rewardsInfo } from '@/services/rewards';
import { inTurn } from '@/utils/inTurn';
import { getLoyaltyDealsThunk } from '../loyalty/operations';
import { operation, request, successOf } from '../operation';

/** One after another, so that no late balance replaces a newer one. */
const turn = inTurn();

/** The member's points, saved dollars and tier. */
export const getRewardsDetails = request('Rewards/getRewardsDetails', () => turn(() => rewardsInfo.getRewardsInfo()));

/** Unlocks a deal by its code, and loads the deals with it. */
export const applyPromoCodeThunk = operation<void, string>(
  'reward/applyPromoCodeThunk',
  async (code, { dispatch, rejectWithValue }) => {
    const unlocked = successOf(await rewardsInfo.applyPromoCode(code));
    if (!unlocked.ok) return rejectWithValue(unlocked);
    await dispatch(getLoyaltyDealsThunk());
  },
);
