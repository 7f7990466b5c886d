import { rewardsInfo } from '@/services/rewards';
import { inTurn } from '@/utils/inTurn';
import { vxltId } from '@/utils/storeSelection';
import { getLoyaltyDealsThunk } from '../loyalty/operations';
import { dataOf, done, operation, request, successOf, type Thunk } from '../operation';

/** One after another, so that no late balance replaces a newer one. */
const turn = inTurn();

/** The member's points, saved dollars and tier. */
export const getRewardsDetails = request('Rewards/getRewardsDetails', () => turn(() => rewardsInfo.getRewardsInfo()));

/** The points for a receipt, by the number on it: scanned, or typed in by hand. */
export const getReceiptPoints =
  (code: string, manual: boolean): Thunk<number> =>
  async (_, getState) => {
    const answer = dataOf(await rewardsInfo.getReceiptPoints(code, vxltId(getState().cartReducer), manual));
    return answer.ok ? done(answer.value.earnedPoints ?? 0) : answer;
  };

/** Unlocks a deal by its code, and loads the deals with it. */
export const applyPromoCodeThunk = operation<void, string>(
  'reward/applyPromoCodeThunk',
  async (code, { dispatch, rejectWithValue }) => {
    const unlocked = successOf(await rewardsInfo.applyPromoCode(code));
    if (!unlocked.ok) return rejectWithValue(unlocked);
    await dispatch(getLoyaltyDealsThunk());
  },
);
