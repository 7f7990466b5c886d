import { rewardsInfo } from '@/services/rewards';
import { toCents, toDollars } from '@/utils/money';
import { vxltId } from '@/utils/storeSelection';
import type { AnyCart } from '../cart/takeOver';
import { setPromoCodeThunk } from '../loyalty/offer';
import { dataOf, done, isAnswered, outcomeOf, type Thunk } from '../operation';
import { getRewardsDetails, inBalanceTurn } from './operations';
import { type RewardsState, setCoupon } from './slice';

/**
 * Saved dollars are paid with by codes, each good once. The service takes a code's dollars off the balance at once; the
 * next code ends the former, whose dollars come back if nobody has used it. So they still count as saved.
 */
export const savedDollars = ({ banked, coupon }: Pick<RewardsState, 'banked' | 'coupon'>) =>
  banked && toDollars(toCents(banked.available) + toCents(coupon?.dollars ?? 0));

/** A new code for so many saved dollars, to pay with at the till. */
export const bankDollars =
  (dollars: number): Thunk<string> =>
  async (dispatch, getState) => {
    const locationId = vxltId(getState().cartReducer);
    const send = async () => dataOf(await inBalanceTurn(() => rewardsInfo.applyCurrency(dollars, locationId)));
    let answer = await send();
    // the second ends a first one of which nobody has heard
    if (!answer.ok && !isAnswered(answer)) answer = await send();
    const before = savedDollars(getState().rewardReducer);
    if (answer.ok) {
      const { code } = answer.value;
      dispatch(setCoupon({ code, dollars, left: (before ?? dollars) - dollars }));
      return done(code);
    }
    if (isAnswered(answer) && answer.code !== NOT_ENOUGH) return answer;
    // the former code was used, or there is one that is not known here
    const balance = await outcomeOf(dispatch(getRewardsDetails()));
    if (balance.ok) {
      const left = balance.value.banked.available;
      const isLost = !isAnswered(answer) && before !== undefined && before > left;
      dispatch(setCoupon({ code: '', dollars: isLost ? before - left : 0, left }));
    }
    return answer;
  };

/** Puts so many saved dollars on the order. A code that it did not take serves the next try, as long as it is good. */
export const payWithBanked =
  (dollars: number): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { coupon } = getState().rewardReducer;
    if (coupon?.code && coupon.dollars === dollars) {
      const paid = await outcomeOf(dispatch(setPromoCodeThunk(coupon.code)));
      if (paid.ok || paid.code !== WRONG_CODE) return paid;
    }
    const code = await dispatch(bankDollars(dollars));
    return code.ok ? outcomeOf(dispatch(setPromoCodeThunk(code.value))) : code;
  };

const NOT_ENOUGH = '400.31';
const WRONG_CODE = '400.13';
