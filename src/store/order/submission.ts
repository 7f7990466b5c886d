import type { LoyaltyType, OrderReportRequest, ReceivingUser } from '@/types/order';
import type { BillingMethod, PlacedOrder } from '@/types/payment';
import type { ConfirmationParams } from '@/types/routes';

/**
 * An order on its way to the ordering platform. It stays on the device until it is known what became of it, and holds
 * nothing that could pay.
 */
export interface Submission {
  cartId: string;
  locationId: string;
  groupOrderId?: string;
  receivingUser: ReceivingUser;
  loyalty: { loyaltyType?: LoyaltyType; pointsSpent?: number };
  paymentMethods: BillingMethod[];
  /** What the platform answered. */
  order?: PlacedOrder;
}

/** With what the confirmation of a placed order opens. Without an answer it can say no more than that there is one. */
export const confirmationOf = (submission: Submission): ConfirmationParams => {
  const { locationId, groupOrderId, paymentMethods, order } = submission;
  return {
    fromPlaceOrder: true,
    locationId,
    isGroupOrder: Boolean(groupOrderId),
    paymentMethods,
    giftCardUsed: paymentMethods.some((method) => method === 'storedvalue' || method === 'billingaccount'),
    ...(order && { orderId: order.id, orderReceiptId: order.oloid, orderPayload: order }),
  };
};

export const reportOf = (
  { receivingUser, groupOrderId, loyalty }: Submission,
  { id, oloid, timemode }: PlacedOrder,
): OrderReportRequest => ({
  orderId: id,
  timeMode: timemode,
  externalId: oloid,
  receivingUser,
  ...(groupOrderId && { isGroupOrder: true, groupOrderId }),
  ...loyalty,
});
