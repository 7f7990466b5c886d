import type { LoyaltyType, OrderDetail, OrderReportRequest, ReceivingUser } from '@/types/order';
import type { BillingMethod, PlacedOrder } from '@/types/payment';
import type { ConfirmationParams } from '@/types/routes';
import type { WithTimeZone } from '@/utils/storeClock';

/**
 * An order that was sent to the ordering platform. It stays on the device until the guest has seen it and the order
 * service has its report. It contains no payment data.
 */
export interface Submission {
  cartId: string;
  locationId: string;
  groupOrderId?: string;
  receivingUser: ReceivingUser;
  loyalty: { loyaltyType?: LoyaltyType; pointsSpent?: number };
  paymentMethods: BillingMethod[];
  /** Handoff and time as the cart had them, with the restaurant's time zone. */
  handover: Pick<OrderDetail, 'deliveryMode' | 'timeMode' | 'ready'> & WithTimeZone;
  sentAt: number;
  /** The platform has accepted the order. */
  isPlaced?: true;
  /** The platform's answer; missing if it was lost. */
  order?: PlacedOrder;
  /** The guest has seen the confirmation. */
  isShown?: true;
  /** The order service has the report. */
  isReported?: true;
}

/** The last order placed, with its restaurant's time zone and the parameters of its confirmation. */
export type LastPlacedOrder = (OrderDetail | OrderWithoutDetails) &
  WithTimeZone & {
    confirmationOrderId: string;
    confirmationLocationId: string;
    isGroupOrder?: boolean;
  };

/** What is known about an order before its details have loaded. */
export type OrderWithoutDetails = Pick<
  OrderDetail,
  'orderId' | 'status' | 'deliveryMode' | 'timeMode' | 'ready' | 'locationId'
>;

/** The record of a placed order until its details have loaded. Without the platform's answer it has no id. */
export const placedOrderFromSubmission = ({
  locationId,
  groupOrderId,
  handover,
  order,
}: Submission): LastPlacedOrder => ({
  ...handover,
  orderId: order?.id ?? '',
  status: 'Scheduled',
  locationId,
  confirmationOrderId: order?.id ?? '',
  confirmationLocationId: locationId,
  isGroupOrder: Boolean(groupOrderId),
});

/** The parameters of the confirmation screen. Without the platform's answer it can only say that there is an order. */
export const confirmationParamsOf = (submission: Submission): ConfirmationParams => {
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

export const orderReportRequest = (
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
