import { rewardsInfo } from '@/services/rewards';
import { inTurn } from '@/utils/inTurn';
import { getLoyaltyDealsThunk } from '../loyalty/operations';
import { isAnswered, operation, outcomeOf, request, successOf } from '../operation';

/** One after another, so that no late balance replaces a newer one. What changes the balance waits its turn, too. */
export const inBalanceTurn = inTurn();

/** The member's points, saved dollars and tier. */
export const getRewardsDetails = request('Rewards/getRewardsDetails', () =>
  inBalanceTurn(() => rewardsInfo.getRewardsInfo()),
);

/** Unlocks a deal by its code, and loads the deals with it: after silence they tell whether it was unlocked. */
export const applyPromoCodeThunk = operation<void, string>(
  'reward/applyPromoCodeThunk',
  async (code, { dispatch, getState, rejectWithValue }) => {
    const before = getState().loyaltyReducer.deals.map(({ id }) => id);
    const answer = successOf(await rewardsInfo.applyPromoCode(code));
    if (!answer.ok && isAnswered(answer)) return rejectWithValue(answer);
    const deals = await outcomeOf(dispatch(getLoyaltyDealsThunk()));
    const isThere = deals.ok && before.length > 0 && deals.value.some(({ id }) => !before.includes(id));
    if (!answer.ok && !isThere) return rejectWithValue(answer);
  },
);
