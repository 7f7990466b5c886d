import type { OrderHistoryEntry } from '@/types/order';
import type { Destination } from '@/types/routes';
import { getCalculateMinutes } from '@/utils/dates';
import { isCancelled, isFinished } from '@/utils/orderStatus';

const statusOf = ({ orderStatus: status }: Pick<OrderHistoryEntry, 'orderStatus'>) => ({ status });

/** Minutes for which a picked-up order still counts as current. */
const CURRENT_MINUTES = 30;

/** The text of the card's tag. */
export const tagOf = (order: Pick<OrderHistoryEntry, 'orderStatus' | 'deliveryDate'>, now = Date.now()) => {
  if (isCancelled(statusOf(order))) return 'canceled';
  const isJustDone =
    order.orderStatus === 'Completed' && getCalculateMinutes(order.deliveryDate, {}, now) <= CURRENT_MINUTES;
  return isJustDone || !isFinished(statusOf(order)) ? 'active' : undefined;
};

/** A finished order has a page with details. Any other one opens its confirmation. */
export const orderDestination = (order: OrderHistoryEntry): Destination => {
  const { orderId, externalId, locationId, isGroupOrder } = order;
  const isCompleted = isFinished(statusOf(order)) && !isCancelled(statusOf(order));
  return isCompleted
    ? { route: 'QELOrderInfo', params: { id: orderId, number: externalId, isGroupOrder } }
    : {
        route: 'QELConfirmation',
        params: { isFromOrderHistory: true, orderId, locationId, orderReceiptId: externalId, isGroupOrder },
      };
};
