/*
 * Fetches and spends a member's rewards through the app's own services. Each method makes its
 * request with an address from `endpoints` and, except for the promo code, hands the answer to
 * `read` with the record for the data it expects. Applying a reward to a cart and removing it both
 * read the answer with the `cart` record, so callers handle the two results alike.
 */
import type { ApplyRewardRequest } from '@/types/cartRequests';
import type { LoyaltyType } from '@/types/order';
import type { ReceiptRequest, RedemptionRequest, UnlockRequest } from '@/types/rewards';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { cart, cartRewards } from './records/cart';
import { read } from './records/read';
import { appliedCurrency, balance, loyaltyLists, receiptPoints, redemption } from './records/rewards';

export const rewardsInfo = {
  getRewardsInfo: () => read(balance, get(endpoints.getBalance())),
  // The amount travels as text without padding: 5.50 is sent as "5.5".
  applyCurrency: (amount: number, locationId: string) =>
    read(appliedCurrency, post(endpoints.getApplyCurrency(), { amount: String(amount), locationId })),
  getReceiptPoints: (code: string, locationId: string | undefined, manual: boolean) => {
    const body: ReceiptRequest = { code, locationId, manual };
    return read(receiptPoints, post(endpoints.getEarnPoints(), body));
  },
  /** Unlocks a deal with a code. */
  applyPromoCode: (code: string) => {
    const body: UnlockRequest = { code };
    // Not passed through `read`, so the caller gets the answer as `post` returns it.
    return post(endpoints.applyPromoCode(), body);
  },
};

/**
 * In `getLoyalty` the filter picks both the address and the record, so the two cannot drift apart.
 * A new loyalty type needs its own entry in `loyaltyLists`.
 */
export const qelLoyaltyAPI = {
  /** `offset` counts pages; `count` in the answer is the number of all entries. */
  getLoyalty: <Type extends LoyaltyType>(eventFilter: Type, offset: number, limit: number) =>
    read(loyaltyLists[eventFilter], get(endpoints.getLoyalty(eventFilter, offset, limit))),
  getAvailableLoyalty: (cartId: string) => read(cartRewards, get(endpoints.getAvailableDeals(cartId))),
  getLoyaltyRedeemable: (id: number, type: LoyaltyType) => {
    const body: RedemptionRequest = { id, type };
    return read(redemption, post(endpoints.getLoyaltyRedeemable(), body));
  },
  /** `reference` is a deal's number in the cart's list, a reward's id, or "banked". */
  applyLoyalty: (cartId: string, locationId: string, reference: string | number, membershipId: string | number) => {
    // `membershipId` goes out as `loyaltyId` and `reference` as `code`. Both become text, so a
    // deal with the number 12 is sent as "12".
    const body: ApplyRewardRequest = { loyaltyId: String(membershipId), code: String(reference), locationId };
    return read(cart, put(endpoints.applyRewards(cartId), body));
  },
  // The address takes the reward before the location, the reverse of this method's own order.
  removeLoyalty: (cartId: string, locationId: string, rewardId: string | number) =>
    read(cart, remove(endpoints.removeRewards(cartId, rewardId, locationId))),
};
