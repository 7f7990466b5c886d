import type { CartProduct, CartReward, HandoffMode } from '../../src/types/cart.ts';
import type { DeliveryAddressRequest } from '../../src/types/cartRequests.ts';
import type { GroupMemberStatus, GroupOrderStatus } from '../../src/types/groupOrder.ts';
import type { OrderDetail, OrderStatus } from '../../src/types/order.ts';
import type { Account } from '../accounts/accounts.ts';
import { earnPoints } from '../accounts/offers.ts';
import type { Clock } from '../clock.ts';
import type { BrandMenu } from '../menu/brandMenu.ts';
import type { BrandName } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import { createGiftCards, type IssuedGiftCard } from './giftCards.ts';
import { orderNow } from './orderStatus.ts';
import { pastOrders } from './pastOrders.ts';

/** The owner of a cart, order or group membership: a member, or without `userId` the guest on a device. */
export interface Owner {
  userId?: number;
  deviceId: string;
}

/** A cart as the gateway stores it. `cartRecord` turns it into the format of the cart service, with all totals. */
export interface StoredCart {
  id: string;
  owner: Owner;
  store: Store;
  lines: CartProduct[];
  /** Whether the last answer listed the lines in reverse. */
  isReversed: boolean;
  deliveryMode: HandoffMode;
  /** "YYYYMMDD HH:mm" on the restaurant's clock. Undefined means as soon as possible. */
  desiredTime?: string;
  /** Stays stored while the guest chooses another handoff. */
  deliveryAddress?: Omit<DeliveryAddressRequest, 'locationId' | 'isDefault'>;
  /** The car for curbside pickup. */
  vehicle?: { make: string; model: string; color: string };
  /** In dollars. */
  tip: number;
  offer?: AppliedOffer;
  /** Ids of the lines whose changed recipe was already reported. */
  reportedLines: number[];
  changedAt: number;
  /** The cart used last has the highest number. */
  lastUse: number;
  end?: 'expired' | 'ordered' | 'replaced';
  group?: GroupOrder;
}

export interface AppliedOffer {
  reward: CartReward;
  /** The points that the order will cost. */
  points: number;
}

/** The additional data of a group order's cart. */
export interface GroupOrder {
  id: string;
  name: string;
  timeLimit: string;
  orderLimit: number;
  status: GroupOrderStatus;
  members: GroupMember[];
}

export interface GroupMember {
  id: string;
  basketId: string;
  owner: Owner;
  type: 'HOST' | 'GUEST';
  name: string;
  status: GroupMemberStatus;
  /** The ids of this member's lines in the shared cart. */
  lineIds: number[];
}

export interface StoredOrder {
  owner: Owner;
  order: OrderDetail;
  /** Without it, the status follows from the time. */
  fixedStatus?: OrderStatus;
}

/** All carts and orders of a brand, and the data that they refer to. */
export interface CartDatabase {
  brand: BrandName;
  clock: Clock;
  stores: Store[];
  menu: BrandMenu;
  accounts: Account[];
  carts: Map<string, StoredCart>;
  /** The oldest first. */
  orders: StoredOrder[];
  giftCards: IssuedGiftCard[];
  /** The last number used for an id or for `lastUse`. */
  lastNumber: number;
}

/** Creates a database without carts, and with the past orders of the example members. */
export const createCartDatabase = (
  brand: BrandName,
  clock: Clock,
  data: { stores: Store[]; menu: BrandMenu; accounts: Account[] },
): CartDatabase => {
  const database: CartDatabase = {
    brand,
    clock,
    ...data,
    carts: new Map(),
    orders: [],
    giftCards: createGiftCards(),
    lastNumber: 100,
  };
  database.orders = pastOrders(database);
  return database;
};

/** How long an unchanged cart can be used. */
const CART_LIFETIME = 4 * 60 * 60_000;

/** The error for a cart that can no longer be used. */
export const cartError = (
  database: CartDatabase,
  cartId: string | undefined,
): { code: string; message: string } | undefined => {
  const cart = database.carts.get(cartId ?? '');
  if (cart?.end === 'ordered') return { code: '410', message: 'This cart has already been ordered.' };
  if (cart?.end === 'replaced') return { code: '410.1', message: 'This cart was replaced.' };
  const isOpen = cart && !cart.end && database.clock.now() - cart.changedAt <= CART_LIFETIME;
  return isOpen ? undefined : { code: '400.12', message: 'Could not load shopping basket' };
};

/** Whether the caller is the owner. After signing in, a member still owns what they did on the device as a guest. */
export const belongsTo = (owner: Owner, caller: Owner) =>
  owner.userId === undefined ? owner.deviceId === caller.deviceId : owner.userId === caller.userId;

/** The owner's open carts except for group orders, the last used one first. */
export const openCarts = (database: CartDatabase, { userId, deviceId }: Owner) =>
  [...database.carts.values()]
    .filter(
      ({ owner, group }) => !group && owner.userId === userId && (userId !== undefined || owner.deviceId === deviceId),
    )
    .filter(({ id }) => !cartError(database, id))
    .sort((a, b) => b.lastUse - a.lastUse);

/** Gives a guest's cart to a member. Adds the lines of the member's own cart at the same restaurant, which ends. */
export const giveToMember = (database: CartDatabase, cart: StoredCart, member: Owner) => {
  for (const other of openCarts(database, member).filter(({ store }) => store === cart.store)) {
    cart.lines.push(...other.lines);
    other.end = 'replaced';
  }
  cart.owner = member;
  markChanged(database, cart);
};

/** Records a change, which also extends the cart's lifetime. */
export const markChanged = (database: CartDatabase, cart: StoredCart) => {
  cart.changedAt = database.clock.now();
  markUsed(database, cart);
};

export const markUsed = (database: CartDatabase, cart: StoredCart) => {
  database.lastNumber += 1;
  cart.lastUse = database.lastNumber;
};

/** When a member signs in, gives them the device's guest carts that have lines. */
export const adoptGuestCarts = (database: CartDatabase, deviceId: string, { profile }: Account) => {
  const filled = openCarts(database, { deviceId }).filter(({ lines }) => lines.length > 0);
  // in reverse, so that the last used cart is still the last used one
  for (const cart of filled.reverse()) giveToMember(database, cart, { userId: profile.user_id, deviceId });
};

/** Gives a new member the device's guest orders and their points. */
export const adoptGuestOrders = ({ orders }: CartDatabase, deviceId: string, account: Account) => {
  const adopted = orders.filter(({ owner }) => owner.userId === undefined && owner.deviceId === deviceId);
  for (const placed of adopted) {
    placed.owner = { userId: account.profile.user_id, deviceId };
    earnPoints(account, placed.order.earnedPoints);
  }
};

/** A member's orders, the newest first. */
export const ordersOf = (database: CartDatabase, userId: number): OrderDetail[] =>
  database.orders
    .filter(({ owner }) => owner.userId === userId)
    .map((placed) => orderNow(database, placed))
    .reverse();
