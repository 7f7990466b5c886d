import { rewardsInfo } from '@/services/rewards';
import { createQueue } from '@/utils/queue';
import { getLoyaltyDealsThunk } from '../loyalty/operations';
import { isRefused, operation, requestOperation, success, successOrRefusal } from '../operation';

/** Requests that read or change the balance run one after another, so no late answer replaces a newer one. */
export const runInPointsQueue = createQueue();

/** Loads the member's points, saved dollars and tier. */
export const getRewardsDetails = requestOperation('Rewards/getRewardsDetails', () =>
  runInPointsQueue(() => rewardsInfo.getRewardsInfo()),
);

/** Unlocks a deal with a code and reloads the deals. If the answer was lost, the deals show whether it worked. */
export const applyPromoCodeThunk = operation<void, string>(
  'reward/applyPromoCodeThunk',
  (code) => async (dispatch, getState) => {
    const before = getState().loyaltyReducer.deals.map(({ id }) => id);
    const answer = successOrRefusal(await rewardsInfo.applyPromoCode(code));
    if (!answer.ok && isRefused(answer)) return answer;
    const deals = await dispatch(getLoyaltyDealsThunk());
    const isThere = deals.ok && before.length > 0 && deals.value.some(({ id }) => !before.includes(id));
    return isThere ? success(undefined) : answer;
  },
);
