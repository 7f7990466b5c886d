/*
 * Turns a cart into a placed order, cancels orders, looks them up and condenses them for the order
 * history. The totals come from `cartRecord`, and the lines are converted one by one, either into
 * one list or, for a group order, into a list per participant. `createOrder` only builds the
 * result: adding it to `database.orders` and booking the points is left to the caller. Cancelling
 * later relies on the points noted in the order to undo that booking.
 */
import { randomUUID } from 'node:crypto';
import type { CartProduct } from '../../src/types/cart.ts';
import type { OrderDetail, OrderHistoryEntry, OrderProduct, ReceivingUser } from '../../src/types/order.ts';
import { earnPoints, spendPoints } from '../accounts/offers.ts';
import { storeTime } from '../stores/storeTime.ts';
import type { CartDatabase, Owner, StoredCart, StoredOrder } from './cartDatabase.ts';
import { cartRecord } from './cartRecord.ts';
import { sumCents, toCents } from './cents.ts';

/**
 * Added to the count of existing orders: the first order gets "10024817", the second "10024818".
 * Numbers stay unique only while orders are appended and not removed.
 */
const FIRST_ORDER_NUMBER = 10_024_817;
const POINTS_PER_DOLLAR = 10;

/** Creates an order from a cart, with its current lines and totals. */
export const createOrder = (
  database: Pick<CartDatabase, 'clock' | 'menu' | 'orders'>,
  cart: StoredCart,
  receivingUser: ReceivingUser,
  payments: OrderDetail['payments'],
): StoredOrder => {
  const record = cartRecord(database, cart);
  // Uses the clock of the passed database, so a caller can date an order in the past by passing
  // another clock.
  const now = storeTime(cart.store, database.clock.now());
  const discount = toCents(record.discount);
  const productsOf = (lines: CartProduct[]) => lines.map((line) => orderProduct(database, cart, line));
  // An offer from a promo code carries 0 points, so only rewards bought with points count here.
  const pointsSpent = cart.offer?.points ?? 0;
  // Cancelled members are left out, and so are their lines. Without a group the list is empty,
  // which `historyEntry` reads as a normal order.
  const members = cart.group?.members.filter(({ status }) => status !== 'CANCELLED') ?? [];
  const order: OrderDetail = {
    orderId: randomUUID(),
    externalId: String(FIRST_ORDER_NUMBER + database.orders.length),
    status: 'Scheduled',
    deliveryMode: record.deliverymode,
    timeMode: record.timemode,
    created: now,
    timePlaced: now,
    ready: record.readyTime,
    locationId: record.locationId,
    locationName: cart.store.locationName,
    receivingUser,
    ...(record.deliveryAddress && {
      deliveryAddress: {
        locationName: '',
        streetAddress1: record.deliveryAddress.address,
        building: record.deliveryAddress.building,
        city: record.deliveryAddress.city,
        postalCode: record.deliveryAddress.postalCode,
        comments: cart.deliveryAddress?.specialInstructions ?? '',
      },
    }),
    products: cart.group ? [] : productsOf(cart.lines),
    participants: members.map(({ type, name, status, lineIds }) => {
      // Filtering the cart's lines, instead of mapping `lineIds`, keeps the cart's order and skips
      // ids whose line is gone.
      const lines = cart.lines.filter(({ id }) => lineIds.includes(id));
      const subTotal = sumCents(lines.map(({ totalcost }) => totalcost)) / 100;
      return { type, name, memberStatus: status, subTotal, cartItems: productsOf(lines) };
    }),
    subTotal: record.subTotal,
    salesTax: sumCents(record.taxes.map(({ tax }) => tax)) / 100,
    fees: record.fees,
    taxesAndFees: record.taxesAndFees,
    deliveryFees: record.deliveryFee,
    tip: record.tip,
    total: record.total,
    discount: discount / 100,
    discounts: record.discounts,
    pointsSpent,
    redeemedPoints: pointsSpent,
    earnedPoints: Math.floor((toCents(record.subTotal) - discount) / 100) * POINTS_PER_DOLLAR,
    payments,
  };
  // `fixedStatus` stays unset here; `cancelOrder` and the seeded past orders set it.
  return { owner: cart.owner, order };
};

/** Cancels an order. The member loses the points that it earned and gets back those that it cost. */
export const cancelOrder = ({ accounts }: CartDatabase, placed: StoredOrder, status: 'Canceled' | 'Cancelled') => {
  const { owner, order, fixedStatus } = placed;
  const member = accounts.find(({ profile }) => profile.user_id === owner.userId);
  // Skips the points if the order is already cancelled, in either spelling, so a second call
  // cannot refund them twice.
  if (member && fixedStatus !== 'Canceled' && fixedStatus !== 'Cancelled') {
    // Negative amounts reverse the booking: an order that earned 100 and cost 200 calls these with
    // -100 and -200. This must happen before `earnedPoints` is cleared below.
    earnPoints(member, -order.earnedPoints);
    spendPoints(member, -order.pointsSpent);
  }
  // `pointsSpent` is kept, so the history still shows what the order cost.
  order.earnedPoints = 0;
  placed.fixedStatus = status;
};

/** Finds an order of the member or of the device. */
export const findOrder = ({ orders }: CartDatabase, { userId, deviceId }: Owner, orderId: string) =>
  orders.find(
    ({ order, owner }) =>
      order.orderId === orderId &&
      (owner.deviceId === deviceId || (owner.userId !== undefined && owner.userId === userId)),
  );

export const historyEntry = ({ menu }: Pick<CartDatabase, 'menu'>, order: OrderDetail): OrderHistoryEntry => {
  const { deliveryAddress: address, participants, products } = order;
  // A group order has no `products` and a normal one no participants, so no dish is counted twice.
  const items = [...products, ...participants.flatMap(({ cartItems }) => cartItems)];
  // Utensils are ordered as products too, but must not raise `itemCount`. Two dishes and three
  // napkins give 2.
  const freeProductIds = menu.menu.utensils.flatMap((group) => group.products.map(({ id }) => id));
  const dishes = items.filter(({ chainproductId }) => !freeProductIds.includes(chainproductId));
  return {
    orderId: order.orderId,
    externalId: order.externalId,
    locationId: order.locationId,
    locationName: order.locationName,
    isGroupOrder: participants.length > 0,
    orderStatus: order.status,
    handOff: order.deliveryMode === 'drivethru' ? 'drive-thru' : order.deliveryMode,
    orderDate: order.timePlaced,
    deliveryDate: order.status === 'Completed' || order.status === 'Delivered' ? order.ready : '',
    deliveryAddress: {
      streetAddress1: address?.streetAddress1 ?? '',
      streetAddress2: '',
      building: address?.building ?? '',
      city: address?.city ?? '',
      postalCode: address?.postalCode ?? '',
    },
    itemCount: dishes.reduce((sum, { itemQuantity }) => sum + itemQuantity, 0),
    totalAmount: order.total,
    earnedPoints: order.earnedPoints,
    pointsSpent: order.pointsSpent,
  };
};

/**
 * Copies a cart line into the order's field names. Calories come from the menu, with "0" for a
 * product that it no longer has.
 */
const orderProduct = (
  { menu }: Pick<CartDatabase, 'menu'>,
  { store }: StoredCart,
  line: CartProduct,
): OrderProduct => ({
  id: line.id,
  itemName: line.name,
  chainproductId: line.productId,
  vxltId: store.vxltId,
  itemQuantity: line.quantity,
  totalCost: line.totalcost,
  calories: menu.details[line.productId]?.product.baseCal ?? '0',
  isAvailable: line.isAvailable,
  images: line.images,
  selections: line.selections,
});
