/*
 * Reads a single order, the order history and the recently ordered dishes. One table for dishes
 * serves the order, its participants and the recent orders. Amounts default to 0 and texts to '',
 * so in an order or a history entry just a missing `orderId` costs the whole record.
 */
import type { OrderDetail, OrderHistoryEntry, OrderParticipant, OrderProduct, RecentOrder } from '@/types/order';
import { fee, selection } from './cart';
import { image } from './menu';
import { type Fields, list, number, optional, record, text } from './read';

/**
 * Nothing here is required: a dish without a quantity counts as 1, and one without an id keeps the
 * id 0.
 */
export const orderProduct: Fields<OrderProduct> = {
  id: 0,
  itemName: '',
  chainproductId: '',
  vxltId: '',
  itemQuantity: 1,
  totalCost: 0,
  calories: '',
  isAvailable: true,
  images: [image],
  selections: [selection],
};

const participant: Fields<OrderParticipant> = {
  type: 'GUEST',
  name: '',
  memberStatus: 'COMPLETED',
  subTotal: 0,
  cartItems: [orderProduct],
};

/**
 * A missing `deliveryAddress` stays undefined, whereas a missing `receivingUser` becomes a record
 * of empty texts. A payment without a readable amount is left out.
 */
export const order = record<OrderDetail>({
  orderId: text,
  externalId: '',
  status: 'Pending',
  deliveryMode: 'pickup',
  timeMode: 'asap',
  created: '',
  timePlaced: '',
  ready: '',
  locationId: '',
  locationName: '',
  receivingUser: { firstName: '', lastName: '', emailAddress: '', contactNumber: '' },
  deliveryAddress: optional(
    record({ locationName: '', streetAddress1: '', building: '', city: '', postalCode: '', comments: '' }),
  ),
  products: [orderProduct],
  participants: [participant],
  subTotal: 0,
  salesTax: 0,
  fees: [fee],
  taxesAndFees: 0,
  deliveryFees: 0,
  tip: 0,
  total: 0,
  discount: 0,
  discounts: [{ description: text }],
  pointsSpent: 0,
  redeemedPoints: 0,
  earnedPoints: 0,
  payments: [{ description: text, amount: number }],
});

/**
 * Here the address is a plain table, so it is present even for an order without one.
 */
export const pastOrders = list<OrderHistoryEntry>({
  orderId: text,
  externalId: '',
  locationId: '',
  locationName: '',
  isGroupOrder: false,
  orderStatus: 'Pending',
  handOff: 'pickup',
  orderDate: '',
  deliveryDate: '',
  deliveryAddress: { streetAddress1: '', streetAddress2: '', building: '', city: '', postalCode: '' },
  itemCount: 0,
  totalAmount: 0,
  earnedPoints: 0,
  pointsSpent: 0,
});

export const recentOrders = list<RecentOrder>({ orderDate: '', products: [orderProduct] });
