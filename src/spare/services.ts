/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { serviceBase } from '@/config/environment';
import { sessionValues } from '@/config/sessionValues';
import { below } from '@/services/addressTemplate';
import { endpoints } from '@/services/endpoints';
import { get } from '@/services/ownServices';
import * as carts from '@/services/records/cart';
import { page } from '@/services/records/content';
import { read } from '@/services/records/read';
import { loyaltyLists } from '@/services/records/rewards';
import type { HomeModule } from '@/types/content';

/**
 * Hands over a function instead of an address, which leaves the moment of the lookup to `below`.
 * The result is a template tag that puts a path under the service's base.
 */
const user = below(() => serviceBase('user'));
const cart = below(() => serviceBase('cart'));
const menu = below(() => serviceBase('menu'));
const content = below(() => serviceBase('content'));
const rewards = below(() => serviceBase('rewards'));

export const spareEndpoints = {
  getCartById: (cartId: string, locationId?: string) => {
    // Read at each call, so the same arguments can give another address once a group order starts
    // or ends.
    const { activeGroupOrderId, activeMemberId } = sessionValues;
    // With both ids set, `cartId` and `locationId` are ignored. Just the group's id is passed on;
    // `groupOrderById` adds the member's.
    if (activeGroupOrderId && activeMemberId) return endpoints.groupOrderById(activeGroupOrderId);
    // A missing or empty `locationId` leaves out the whole query: "/c1?locationId=7" or just
    // "/c1".
    return locationId ? cart`/${cartId}?locationId=${locationId}` : cart`/${cartId}`;
  },
  validateGiftCard: (cartId: string) => user`/wallet/giftcard/balance?cartId=${cartId}`,
  // The empty template gives the service's base itself, with no slash at the end.
  cartEndpoint: () => cart``,
  reorderUsingOrderId: () => cart`/reorder`,
  productAvailabilityCheck: (locationId: string, productId: string) =>
    menu`/${locationId}/products/${productId}/availability`,
  getModuleById: (moduleId: string) => content`/module/${moduleId}`,
  getReward: (subtotal: number, total: number, orderId: string) =>
    rewards`/earn/estimate?subtotal=${subtotal}&total=${total}&orderId=${orderId}`,
};

export const spareServices = {
  getCartListBasedOnLocationId: (cartId: string, locationId?: string) =>
    read(carts.cart, get(spareEndpoints.getCartById(cartId, locationId))),
  getRewards: (cartId: string) => read(carts.cartRewards, get(endpoints.getAvailableDeals(cartId))),
  getDealsInfo: (offset: number, limit: number) =>
    read(loyaltyLists.rewards, get(endpoints.getLoyalty('rewards', offset, limit))),
  // Makes the same request as `getRewards` and reads it with the same record, so a change to one
  // usually belongs in both.
  getAvailableDealsInfo: (cartId: string) => read(carts.cartRewards, get(endpoints.getAvailableDeals(cartId))),
  getHomePageTemplateByUser: (locationId: string) => read(page, get(endpoints.getHomePageTemplate(locationId))),
  // Does not go through `read`: `HomeModule` is a type for the compiler and checks nothing at run
  // time.
  getModuleById: (moduleId: string) => get<HomeModule>(spareEndpoints.getModuleById(moduleId)),
};
