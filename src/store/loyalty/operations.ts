import { qelHomePageAPI } from '@/services/content';
import { qelLoyaltyAPI } from '@/services/rewards';
import type { CartReward } from '@/types/cart';
import type { LoyaltyType } from '@/types/order';
import type { Outcome } from '@/types/outcome';
import { createQueue } from '@/utils/queue';
import { dataOf, operation, refusalOf, requestOperation, success } from '../operation';

/** The most rewards or deals that the app shows. */
const LIMIT = 50;

/** Requests for the same list run one after another, so no late answer replaces a newer one. */
const [inRewardsQueue, inDealsQueue, inOffersQueue] = [createQueue(), createQueue(), createQueue()];

/** Loads the rewards that the member can get for points. */
export const getLoyaltyRewardsThunk = requestOperation('loyalty/getLoyaltyRewardsThunk', () =>
  inRewardsQueue(() => qelLoyaltyAPI.getLoyalty('rewards', 0, LIMIT)),
);

export const getLoyaltyDealsThunk = requestOperation('loyalty/getLoyaltyDealsThunk', () =>
  inDealsQueue(() => qelLoyaltyAPI.getLoyalty('deals', 0, LIMIT)),
);

/** Loads the offers that fit the cart. */
export const getAvailableLoyaltyThunk = operation<{ cartId: string; locationId: string; rewards: CartReward[] }>(
  'loyalty/getAvailableLoyaltyThunk',
  () => async (_, getState) => {
    const { cartId, locationId } = getState().cartReducer.Cart;
    if (!cartId) return refusalOf();
    const answer = dataOf(await inOffersQueue(() => qelLoyaltyAPI.getAvailableLoyalty(cartId)));
    return answer.ok ? success({ cartId, locationId, rewards: answer.value.membership.rewards }) : answer;
  },
);

/** Returns a new code with which the till redeems the offer. */
export const getLoyaltyReedemableThunk = async (id: number, type: LoyaltyType): Promise<Outcome<string>> => {
  const answer = dataOf(await qelLoyaltyAPI.getLoyaltyRedeemable(id, type));
  return answer.ok ? success(answer.value.redemptionTrackingCode) : answer;
};

/** Loads the page about the programme, for members and guests. */
export const getHowItWorksData = requestOperation('loyalty/getHowItWorksData', () => qelHomePageAPI.getHowItWorks());
