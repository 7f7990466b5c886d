import type { OrderDetail, OrderProduct, OrderStatus } from '../../src/types/order.ts';
import { isOffered } from '../menu/brandMenu.ts';
import { findStore } from '../stores/stores.ts';
import { addMinutes, storeTime } from '../stores/storeTime.ts';
import type { CartDatabase, StoredOrder } from './cartDatabase.ts';
import { minutesUntilReady } from './cartRecord.ts';

type Steps = [status: OrderStatus, minutesFromReady: number][];

/** The statuses after "Scheduled" and "In Progress". */
const pickupSteps: Steps = [['Completed', 5]];
const deliverySteps: Steps = [
  ['PickupInProgress', -15],
  ['DeliveryInProgress', -10],
  ['Delivered', 0],
];

const stepsOf = ({ deliveryMode }: OrderDetail) => (deliveryMode === 'dispatch' ? deliverySteps : pickupSteps);

/** An order's status at a time on its restaurant's clock. */
const statusAt = (order: OrderDetail, now: string): OrderStatus => {
  const reached = stepsOf(order).findLast(([, minutes]) => now >= addMinutes(order.ready, minutes));
  if (reached) return reached[0];
  const [start, earliest] = [
    addMinutes(order.ready, -minutesUntilReady(order.deliveryMode)),
    addMinutes(order.timePlaced, 1),
  ];
  return now >= start && now >= earliest ? 'In Progress' : 'Scheduled';
};

/** The order with its current status, and with the dishes that can still be ordered marked as available. */
export const orderNow = ({ stores, clock, menu }: CartDatabase, { order, fixedStatus }: StoredOrder): OrderDetail => {
  const store = findStore(stores, order.locationId);
  const status = fixedStatus ?? (store ? statusAt(order, storeTime(store, clock.now())) : order.status);
  const withAvailability = (line: OrderProduct) => ({
    ...line,
    isAvailable: isOffered(menu, order.locationId, line.chainproductId),
  });
  return {
    ...order,
    status,
    products: order.products.map(withAvailability),
    participants: order.participants.map((member) => ({
      ...member,
      cartItems: member.cartItems.map(withAvailability),
    })),
  };
};

/** The status after the order's current one, or the same if it is the last. */
export const nextStatus = (order: OrderDetail): OrderStatus => {
  const statuses: OrderStatus[] = ['Scheduled', 'In Progress', ...stepsOf(order).map(([status]) => status)];
  const index = statuses.indexOf(order.status);
  return index < 0 ? order.status : (statuses[index + 1] ?? order.status);
};
