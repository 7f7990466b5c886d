import type { OrderDetail, OrderProduct, OrderStatus } from '../../src/types/order.ts';
import { isOffered } from '../menu/brandMenu.ts';
import { findStore } from '../stores/stores.ts';
import { addMinutes, storeTime } from '../stores/storeTime.ts';
import type { CartBook, PlacedOrder } from './cartBook.ts';
import { minutesUntilReady } from './cartRecord.ts';

type Course = [status: OrderStatus, minutesFromReady: number][];

/** What follows on "Scheduled" and "In Progress". */
const pickup: Course = [['Completed', 5]];
const delivery: Course = [
  ['PickupInProgress', -15],
  ['DeliveryInProgress', -10],
  ['Delivered', 0],
];

const courseOf = ({ deliveryMode }: OrderDetail) => (deliveryMode === 'dispatch' ? delivery : pickup);

/** How far an order is at a time of its store's clock. */
export const statusAt = (order: OrderDetail, now: string): OrderStatus => {
  const reached = courseOf(order).findLast(([, minutes]) => now >= addMinutes(order.ready, minutes));
  if (reached) return reached[0];
  const [start, earliest] = [
    addMinutes(order.ready, -minutesUntilReady(order.deliveryMode)),
    addMinutes(order.timePlaced, 1),
  ];
  return now >= start && now >= earliest ? 'In Progress' : 'Scheduled';
};

/** The order as it stands now. */
export const orderNow = ({ stores, clock, menu }: CartBook, { order, fixedStatus }: PlacedOrder): OrderDetail => {
  const store = findStore(stores, order.locationId);
  const status = fixedStatus ?? (store ? statusAt(order, storeTime(store, clock.now())) : order.status);
  const today = (line: OrderProduct) => ({
    ...line,
    isAvailable: isOffered(menu, order.locationId, line.chainproductId),
  });
  return {
    ...order,
    status,
    products: order.products.map(today),
    participants: order.participants.map((member) => ({ ...member, cartItems: member.cartItems.map(today) })),
  };
};

/** The status after this one; the last stays. */
export const nextStatus = (order: OrderDetail): OrderStatus => {
  const course: OrderStatus[] = ['Scheduled', 'In Progress', ...courseOf(order).map(([status]) => status)];
  const place = course.indexOf(order.status);
  return place < 0 ? order.status : (course[place + 1] ?? order.status);
};
