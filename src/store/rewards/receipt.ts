import { rewardsInfo } from '@/services/rewards';
import { getSelectedStore } from '@/utils/storeSelection';
import { afterSilence, dataOf, done, isAnswered, outcomeOf, refusalOf, type Thunk } from '../operation';
import { getRewardsDetails } from './operations';

/** The receipt of which nobody knows whether it has counted, and the balance before it. */
let unheard: { code: string; before?: number } | undefined;

/**
 * The points for a receipt, by the number on it: scanned, or typed in by hand. A receipt counts once: after silence the
 * balance tells whether it has, for the next try would hear that somebody else had it.
 */
export const getReceiptPoints =
  (code: string, manual: boolean): Thunk<number> =>
  async (dispatch, getState) => {
    const { cartReducer, rewardReducer } = getState();
    const isAgain = unheard?.code === code;
    const before = isAgain ? unheard?.before : rewardReducer.points?.available;
    const look = async () => {
      const balance = await outcomeOf(dispatch(getRewardsDetails()));
      const more = balance.ok && before !== undefined ? balance.value.points.available - before : 0;
      return { isKnown: balance.ok, found: more > 0 ? done(more) : undefined };
    };
    if (isAgain) {
      const { isKnown, found } = await look();
      if (!isKnown) return refusalOf();
      unheard = undefined;
      if (found) return found;
    }
    const store = getSelectedStore(cartReducer)?.locationId ?? '';
    const answer = dataOf(await rewardsInfo.getReceiptPoints(code, store, manual));
    const sent = answer.ok ? done(answer.value.earnedPoints ?? 0) : answer;
    const end = await afterSilence(sent, async () => (await look()).found);
    unheard = end.ok || isAnswered(end) ? undefined : { code, before };
    return end;
  };
