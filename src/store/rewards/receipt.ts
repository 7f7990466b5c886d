import { t } from '@/i18n/translate';
import { rewardsInfo } from '@/services/rewards';
import { getSelectedStore } from '@/utils/storeSelection';
import { onceOnly } from '../onceOnly';
import { afterSilence, dataOf, done, outcomeOf, refusalOf, type Thunk } from '../operation';
import { getRewardsDetails } from './operations';

const countOnce = onceOnly<number>();

/**
 * The points for a receipt, by the number on it: scanned, or typed in by hand. A receipt counts once: after silence the
 * balance tells whether it has, for the next try would hear that somebody else had it. So none is sent before the balance
 * is known, as it is after the receipt before.
 */
export const getReceiptPoints =
  (code: string, manual: boolean): Thunk<number> =>
  async (dispatch, getState) => {
    let before: number | undefined;
    const find = async () => {
      const balance = await outcomeOf(dispatch(getRewardsDetails()));
      if (!balance.ok) return refusalOf();
      const more = before === undefined ? 0 : balance.value.points.available - before;
      return more > 0 ? done(more) : undefined;
    };
    return countOnce(code, find, async () => {
      const balance = await outcomeOf(dispatch(getRewardsDetails()));
      if (!balance.ok) return refusalOf();
      before = balance.value.points.available;
      const store = getSelectedStore(getState().cartReducer)?.locationId;
      const answer = dataOf(await rewardsInfo.getReceiptPoints(code, store, manual));
      if (answer.ok) return done(answer.value.earnedPoints);
      // or the system has sent it twice, after a broken connection, and this is the second answer
      const isScanned = answer.message === t('receiptErrorModal.alreadyScannedError');
      return isScanned ? ((await find()) ?? answer) : afterSilence(answer, find);
    });
  };
