/*
 * Builds a thunk that sends one purchase to analytics. A loaded order takes precedence; without
 * one the figures come from `orderPayload` in the params, and with neither nothing is sent.
 * Payments and the gift card flag come from the params in both cases. The thunk keeps no record of
 * what it sent, so the caller has to dispatch it only once per purchase.
 */
import { analyticsPurchaseInfo, isGOAnalytics } from '@/services/analytics';
import type { RootState } from '@/store/state';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { isProductFavorite } from '@/utils/cartLines';

/** Reports a purchase to analytics, with the order's details or, without them, with the platform's answer. */
export const reportPurchase =
  (order: OrderDetail | null, params: ConfirmationParams) => (_: unknown, getState: () => RootState) => {
    const { orderPayload: placed, locationId = '', orderReceiptId = '', giftCardUsed = false } = params;
    const payments = (params.paymentMethods ?? []).map((paymentType) => ({ paymentType }));
    if (order) {
      const { favouriteCartList } = getState().cartFavouritesReducer;
      // In a group order the participants' dishes follow the order's own, giving analytics one
      // flat list.
      const lines = [...order.products, ...order.participants.flatMap(({ cartItems }) => cartItems)];
      // The fields after the spread replace those of the same name in the order. Points win over a
      // discount: 100 redeemed points and a discount of 5 report 'points'. A cost or quantity of 0
      // is sent as an empty string.
      analyticsPurchaseInfo({
        ...order,
        payments,
        giftCardUsed,
        selectedPromotion: order.redeemedPoints > 0 ? 'points' : order.discount > 0 ? 'rewards' : 'none',
        items: lines.map(({ itemName, chainproductId, totalCost, itemQuantity }) => ({
          item_name: itemName,
          item_id: chainproductId,
          price: totalCost || '',
          quantity: itemQuantity || '',
          favorite: isProductFavorite(chainproductId, favouriteCartList) ? 'yes' : 'no',
          re_order: 'no',
          affiliation: order.locationId,
          group_order: isGOAnalytics(),
        })),
      });
    } else if (placed)
      analyticsPurchaseInfo({
        locationId,
        timeMode: placed.timemode,
        deliveryMode: placed.deliverymode,
        payments,
        giftCardUsed,
        discount: placed.discount,
        externalId: orderReceiptId,
        subTotal: placed.subtotal,
        tip: placed.tip,
      });
  };
