import type { CartRewards, RewardedCart } from '@/types/cart';
import type { ApplyRewardRequest } from '@/types/cartRequests';
import type { LoyaltyType } from '@/types/order';
import type {
  AppliedCurrency,
  Balance,
  Deal,
  ReceiptPoints,
  ReceiptRequest,
  Redemption,
  RedemptionRequest,
  Reward,
  UnlockRequest,
} from '@/types/rewards';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';

export const rewardsInfo = {
  getRewardsInfo: (token?: string) => get<Balance>(endpoints.getBalance(), token),
  applyCurrency: (amount: number, locationId: string, token?: string) =>
    post<AppliedCurrency>(endpoints.getApplyCurrency(), { amount: String(amount), locationId }, token),
  getDealsInfo: (offset: number, limit: number, token?: string) =>
    get<Reward[]>(endpoints.getLoyalty('rewards', offset, limit), token),
  getReceiptPoints: (code: string, locationId: string, manual: boolean, token?: string) => {
    const body: ReceiptRequest = { code, locationId, manual };
    return post<ReceiptPoints>(endpoints.getEarnPoints(), body, token);
  },
  getAvailableDealsInfo: (cartId: string, token?: string) =>
    get<CartRewards>(endpoints.getAvailableDeals(cartId), token),
  /** Unlocks a deal by its code. */
  applyPromoCode: (code: string, token?: string) => {
    const body: UnlockRequest = { code };
    return post(endpoints.applyPromoCode(), body, token);
  },
};

interface LoyaltyLists {
  rewards: Reward[];
  deals: Deal[];
}

export const qelLoyaltyAPI = {
  /** `offset` counts pages; the answer's `count` is that of all entries. */
  getLoyalty: <Type extends LoyaltyType>(eventFilter: Type, offset: number, limit: number, token?: string) =>
    get<LoyaltyLists[Type]>(endpoints.getLoyalty(eventFilter, offset, limit), token),
  getAvailableLoyalty: (cartId: string, token?: string) => get<CartRewards>(endpoints.getAvailableDeals(cartId), token),
  getLoyaltyRedeemable: (id: number, type: LoyaltyType, token?: string) => {
    const body: RedemptionRequest = { id, type };
    return post<Redemption>(endpoints.getLoyaltyRedeemable(), body, token);
  },
  /** `reference` is that of a deal in the cart's list, the id of a points reward, or "banked". */
  applyLoyalty: (
    cartId: string,
    locationId: string,
    reference: string | number,
    membershipId: string | number,
    token?: string,
  ) => {
    const body: ApplyRewardRequest = { loyaltyId: String(membershipId), code: String(reference), locationId };
    return put<RewardedCart>(endpoints.applyRewards(cartId), body, token);
  },
  removeLoyalty: (cartId: string, locationId: string, rewardId: string | number, token?: string) =>
    remove<RewardedCart>(endpoints.removeRewards(cartId, rewardId, locationId), token),
};
