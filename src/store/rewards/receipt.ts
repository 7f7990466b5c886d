import { rewardsInfo } from '@/services/rewards';
import { getSelectedStore } from '@/utils/storeSelection';
import { afterSilence, dataOf, done, outcomeOf, type Thunk } from '../operation';
import { getRewardsDetails } from './operations';

/**
 * The points for a receipt, by the number on it: scanned, or typed in by hand. A receipt counts once: after silence the
 * balance tells whether it has, for the next try would hear that somebody else had it.
 */
export const getReceiptPoints =
  (code: string, manual: boolean): Thunk<number> =>
  async (dispatch, getState) => {
    const { cartReducer, rewardReducer } = getState();
    const before = rewardReducer.points?.available;
    const store = getSelectedStore(cartReducer)?.locationId ?? '';
    const answer = dataOf(await rewardsInfo.getReceiptPoints(code, store, manual));
    return afterSilence(answer.ok ? done(answer.value.earnedPoints ?? 0) : answer, async () => {
      const balance = await outcomeOf(dispatch(getRewardsDetails()));
      const more = balance.ok && before !== undefined ? balance.value.points.available - before : 0;
      return more > 0 ? done(more) : undefined;
    });
  };
