import { rewardsInfo } from '@/services/rewards';
import { toCents, toDollars } from '@/utils/money';
import { vxltId } from '@/utils/storeSelection';
import type { AnyCart } from '../cart/state';
import { setPromoCodeThunk } from '../loyalty/offer';
import { dataOf, isRefused, success, type Thunk } from '../operation';
import { getRewardsDetails, runInPointsQueue } from './operations';
import { type RewardsState, setSavedDollarsCode } from './slice';

/**
 * Members pay with saved dollars through codes that work once. The service deducts a new code's dollars from the
 * balance at once. A newer code replaces it and returns its dollars if it was not used. So the dollars of an unused
 * code still count as saved.
 */
export const savedDollarsBalance = ({ banked, savedDollarsCode }: Pick<RewardsState, 'banked' | 'savedDollarsCode'>) =>
  banked && toDollars(toCents(banked.available) + toCents(savedDollarsCode?.dollars ?? 0));

/** Creates a code for saved dollars, to pay at the till. */
export const createSavedDollarsCode =
  (dollars: number): Thunk<string> =>
  async (dispatch, getState) => {
    const locationId = vxltId(getState().cartReducer);
    const send = async () => dataOf(await runInPointsQueue(() => rewardsInfo.applyCurrency(dollars, locationId)));
    let answer = await send();
    // if the first answer was lost, this replaces its code
    if (!answer.ok && !isRefused(answer)) answer = await send();
    const before = savedDollarsBalance(getState().rewardReducer);
    if (answer.ok) {
      const { code } = answer.value;
      dispatch(setSavedDollarsCode({ code, dollars, left: (before ?? dollars) - dollars }));
      return success(code);
    }
    if (isRefused(answer) && answer.code !== NOT_ENOUGH) return answer;
    // the previous code was used, or another phone has created one
    const balance = await dispatch(getRewardsDetails());
    if (balance.ok) {
      const left = balance.value.banked.available;
      const isLost = !isRefused(answer) && before !== undefined && before > left;
      dispatch(setSavedDollarsCode({ code: '', dollars: isLost ? before - left : 0, left }));
    }
    return answer;
  };

/** Pays part of the order with saved dollars. If the cart refuses the code, it is kept for the next attempt. */
export const payWithSavedDollars =
  (dollars: number): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { savedDollarsCode } = getState().rewardReducer;
    if (savedDollarsCode?.code && savedDollarsCode.dollars === dollars) {
      const paid = await dispatch(setPromoCodeThunk(savedDollarsCode.code));
      if (paid.ok || paid.code !== WRONG_CODE) return paid;
    }
    const code = await dispatch(createSavedDollarsCode(dollars));
    return code.ok ? dispatch(setPromoCodeThunk(code.value)) : code;
  };

const NOT_ENOUGH = '400.31';
const WRONG_CODE = '400.13';
