import type { LoyaltyType, OrderDetail, OrderReportRequest, ReceivingUser } from '@/types/order';
import type { BillingMethod, PlacedOrder } from '@/types/payment';
import type { ConfirmationParams } from '@/types/routes';
import type { Place } from '@/utils/storeClock';

/**
 * An order on its way to the ordering platform. It stays on the device until the guest and the order service have heard
 * what became of it, and holds nothing that could pay.
 */
export interface Submission {
  cartId: string;
  locationId: string;
  groupOrderId?: string;
  receivingUser: ReceivingUser;
  loyalty: { loyaltyType?: LoyaltyType; pointsSpent?: number };
  paymentMethods: BillingMethod[];
  /** How and when the food is to be handed over, as far as the cart knew, and the clock by which it is. */
  handover: Pick<OrderDetail, 'deliveryMode' | 'timeMode' | 'ready'> & Place;
  sentAt: number;
  /** The platform has taken it. */
  isPlaced?: true;
  /** What it answered, unless that was lost. */
  order?: PlacedOrder;
  /** The guest has heard of it. */
  isTold?: true;
  /** The order service has heard of it. */
  isReported?: true;
}

/** The order placed last, with its restaurant's clock and what its confirmation opens with. */
export type PlacedOrderRecord = (OrderDetail | OrderInBrief) &
  Place & {
    confirmationOrderId: string;
    confirmationLocationId: string;
    isGroupOrder?: boolean;
  };

/** What is known of an order before the order service tells it. */
export type OrderInBrief = Pick<
  OrderDetail,
  'orderId' | 'status' | 'deliveryMode' | 'timeMode' | 'ready' | 'locationId'
>;

/** A placed order until its details have come. When the platform's answer was lost, nobody knows its id. */
export const recordOf = ({ locationId, groupOrderId, handover, order }: Submission): PlacedOrderRecord => ({
  ...handover,
  orderId: order?.id ?? '',
  status: 'Scheduled',
  locationId,
  confirmationOrderId: order?.id ?? '',
  confirmationLocationId: locationId,
  isGroupOrder: Boolean(groupOrderId),
});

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
