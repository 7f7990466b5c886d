import type { ApplyRewardRequest } from '@/types/cartRequests';
import type { LoyaltyType } from '@/types/order';
import type { ReceiptRequest, RedemptionRequest, UnlockRequest } from '@/types/rewards';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { cartRewards, rewardedCart } from './records/cart';
import { read } from './records/read';
import { appliedCurrency, balance, loyaltyLists, receiptPoints, redemption } from './records/rewards';

export const rewardsInfo = {
  getRewardsInfo: (token?: string) => read(balance, get(endpoints.getBalance(), token)),
  applyCurrency: (amount: number, locationId: string, token?: string) =>
    read(appliedCurrency, post(endpoints.getApplyCurrency(), { amount: String(amount), locationId }, token)),
  getDealsInfo: (offset: number, limit: number, token?: string) =>
    read(loyaltyLists.rewards, get(endpoints.getLoyalty('rewards', offset, limit), token)),
  getReceiptPoints: (code: string, locationId: string | undefined, manual: boolean, token?: string) => {
    const body: ReceiptRequest = { code, locationId, manual };
    return read(receiptPoints, post(endpoints.getEarnPoints(), body, token));
  },
  getAvailableDealsInfo: (cartId: string, token?: string) =>
    read(cartRewards, get(endpoints.getAvailableDeals(cartId), token)),
  /** Unlocks a deal by its code. */
  applyPromoCode: (code: string, token?: string) => {
    const body: UnlockRequest = { code };
    return post(endpoints.applyPromoCode(), body, token);
  },
};

export const qelLoyaltyAPI = {
  /** `offset` counts pages; the answer's `count` is that of all entries. */
  getLoyalty: <Type extends LoyaltyType>(eventFilter: Type, offset: number, limit: number, token?: string) =>
    read(loyaltyLists[eventFilter], get(endpoints.getLoyalty(eventFilter, offset, limit), token)),
  getAvailableLoyalty: (cartId: string, token?: string) =>
    read(cartRewards, get(endpoints.getAvailableDeals(cartId), token)),
  getLoyaltyRedeemable: (id: number, type: LoyaltyType, token?: string) => {
    const body: RedemptionRequest = { id, type };
    return read(redemption, post(endpoints.getLoyaltyRedeemable(), body, token));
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
    return read(rewardedCart, put(endpoints.applyRewards(cartId), body, token));
  },
  removeLoyalty: (cartId: string, locationId: string, rewardId: string | number, token?: string) =>
    read(rewardedCart, remove(endpoints.removeRewards(cartId, rewardId, locationId), token)),
};
