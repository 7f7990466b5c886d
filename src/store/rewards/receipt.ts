import { t } from '@/i18n/translate';
import { rewardsInfo } from '@/services/rewards';
import { getSelectedStore } from '@/utils/storeSelection';
import { createRetryGuard } from '../createRetryGuard';
import { dataOf, refusalOf, resolveLostAnswer, success, type Thunk } from '../operation';
import { getRewardsDetails } from './operations';

const countOnce = createRetryGuard<number>();

/**
 * Adds the points for a receipt, by its scanned or typed number. A receipt counts once. If the answer was lost, a retry
 * would be told "already scanned", so the balance before and after decides. No receipt is sent while the balance is
 * unknown.
 */
export const getReceiptPoints =
  (code: string, manual: boolean): Thunk<number> =>
  async (dispatch, getState) => {
    let before: number | undefined;
    const find = async () => {
      const balance = await dispatch(getRewardsDetails());
      if (!balance.ok) return refusalOf();
      const more = before === undefined ? 0 : balance.value.points.available - before;
      return more > 0 ? success(more) : undefined;
    };
    return countOnce(code, find, async () => {
      const balance = await dispatch(getRewardsDetails());
      if (!balance.ok) return refusalOf();
      before = balance.value.points.available;
      const locationId = getSelectedStore(getState().cartReducer)?.locationId;
      const answer = dataOf(await rewardsInfo.getReceiptPoints(code, locationId, manual));
      if (answer.ok) return success(answer.value.earnedPoints);
      // the system may have sent the request twice after a broken connection, and this is the second answer
      const isScanned = answer.message === t('receiptErrorModal.alreadyScannedError');
      return isScanned ? ((await find()) ?? answer) : resolveLostAnswer(answer, find);
    });
  };
