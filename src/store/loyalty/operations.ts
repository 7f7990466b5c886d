import { qelHomePageAPI } from '@/services/content';
import { qelLoyaltyAPI } from '@/services/rewards';
import type { CartReward } from '@/types/cart';
import type { LoyaltyType } from '@/types/order';
import type { Outcome } from '@/types/outcome';
import { inTurn } from '@/utils/inTurn';
import { dataOf, done, operation, refusalOf, request } from '../operation';

/** The app shows no more of either. */
const LIMIT = 50;

/** Each list is asked for one time after another, so that none replaces a newer one. */
const [rewardsTurn, dealsTurn, offersTurn] = [inTurn(), inTurn(), inTurn()];

/** What the member can have for points. */
export const getLoyaltyRewardsThunk = request('loyalty/getLoyaltyRewardsThunk', () =>
  rewardsTurn(() => qelLoyaltyAPI.getLoyalty('rewards', 0, LIMIT)),
);

export const getLoyaltyDealsThunk = request('loyalty/getLoyaltyDealsThunk', () =>
  dealsTurn(() => qelLoyaltyAPI.getLoyalty('deals', 0, LIMIT)),
);

/** The offers that the open cart takes. */
export const getAvailableLoyaltyThunk = operation<{ cartId: string; locationId: string; rewards: CartReward[] }>(
  'loyalty/getAvailableLoyaltyThunk',
  async (_, { getState, rejectWithValue }) => {
    const { cartId, locationId } = getState().cartReducer.Cart;
    if (!cartId) return rejectWithValue(refusalOf());
    const answer = dataOf(await offersTurn(() => qelLoyaltyAPI.getAvailableLoyalty(cartId)));
    return answer.ok ? { cartId, locationId, rewards: answer.value.membership.rewards } : rejectWithValue(answer);
  },
);

/** A code by which the till redeems an offer; a new one each time. */
export const getLoyaltyReedemableThunk = async (id: number, type: LoyaltyType): Promise<Outcome<string>> => {
  const answer = dataOf(await qelLoyaltyAPI.getLoyaltyRedeemable(id, type));
  return answer.ok ? done(answer.value.redemptionTrackingCode) : answer;
};

/** How the programme works, for guests too. */
export const getHowItWorksData = request('loyalty/getHowItWorksData', () => qelHomePageAPI.getHowItWorks());
