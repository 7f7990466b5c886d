import type { CartProduct, CartReward, HandoffMode } from '../../src/types/cart.ts';
import type { DeliveryAddressRequest } from '../../src/types/cartRequests.ts';
import type { GroupMemberStatus, GroupOrderStatus } from '../../src/types/groupOrder.ts';
import type { OrderDetail, OrderStatus } from '../../src/types/order.ts';
import type { Account } from '../accounts/accounts.ts';
import { earnPoints } from '../accounts/offers.ts';
import type { Clock } from '../clock.ts';
import type { BrandMenu } from '../menu/brandMenu.ts';
import type { Store } from '../stores/stores.ts';
import type { BrandName } from '../world.ts';
import { createGiftCards, type IssuedGiftCard } from './giftCards.ts';
import { orderNow } from './orderStatus.ts';
import { pastOrders } from './seeds.ts';

/** Whom a cart, order or group membership belongs to: a member, or else the guest of a device. */
export interface Owner {
  userId?: number;
  deviceId: string;
}

/** What is kept of a cart; its record and its totals are made of this at each answer. */
export interface StoredCart {
  id: string;
  owner: Owner;
  store: Store;
  lines: CartProduct[];
  deliveryMode: HandoffMode;
  /** "YYYYMMDD HH:mm" on the store's clock; without it, as soon as possible. */
  desiredTime?: string;
  /** Kept when the guest changes to another handoff and back. */
  deliveryAddress?: Omit<DeliveryAddressRequest, 'locationId' | 'isDefault'>;
  /** In which the guest waits at the curb. */
  vehicle?: { make: string; model: string; color: string };
  /** In dollars. */
  tip: number;
  offer?: AppliedOffer;
  /** Lines whose changed recipe the guest was told of. */
  reportedLines: number[];
  changedAt: number;
  /** Of several carts the one used last has the highest. */
  lastUse: number;
  end?: 'expired' | 'ordered' | 'replaced';
  group?: GroupOrder;
}

export interface AppliedOffer {
  reward: CartReward;
  /** The points that go when the order is placed. */
  points: number;
}

/** What makes a cart that of a group. */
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
  /** Which of the cart's lines are this member's. */
  lineIds: number[];
}

export interface PlacedOrder {
  owner: Owner;
  order: OrderDetail;
  /** No longer follows the clock. */
  fixedStatus?: OrderStatus;
}

export interface CartBook {
  brand: BrandName;
  clock: Clock;
  stores: Store[];
  menu: BrandMenu;
  accounts: Account[];
  carts: Map<string, StoredCart>;
  /** In the order in which they were placed. */
  orders: PlacedOrder[];
  /** Those that the ordering platform knows. */
  giftCards: IssuedGiftCard[];
  /** The last number given to a line or a use. */
  lastNumber: number;
}

/** An empty book but for the orders that the seeded members placed before. */
export const createCartBook = (
  brand: BrandName,
  clock: Clock,
  of: { stores: Store[]; menu: BrandMenu; accounts: Account[] },
): CartBook => {
  const book: CartBook = {
    brand,
    clock,
    ...of,
    carts: new Map(),
    orders: [],
    giftCards: createGiftCards(),
    lastNumber: 100,
  };
  book.orders = pastOrders(book);
  return book;
};

const LIFE = 4 * 60 * 60_000;

/** Why a cart can no longer be used; undefined while it can. */
export const cartError = (
  book: CartBook,
  cartId: string | undefined,
): { code: string; message: string } | undefined => {
  const cart = book.carts.get(cartId ?? '');
  if (cart?.end === 'ordered') return { code: '410', message: 'This cart has already been ordered.' };
  if (cart?.end === 'replaced') return { code: '410.1', message: 'This cart was replaced.' };
  const isOpen = cart && !cart.end && book.clock.now() - cart.changedAt <= LIFE;
  return isOpen ? undefined : { code: '400.12', message: 'Could not load shopping basket' };
};

/** What a guest did on a device stays theirs after they sign in there. */
export const belongsTo = (owner: Owner, caller: Owner) =>
  owner.userId === undefined ? owner.deviceId === caller.deviceId : owner.userId === caller.userId;

/** The open carts of one owner's own, the one used last first. */
export const openCarts = (book: CartBook, { userId, deviceId }: Owner) =>
  [...book.carts.values()]
    .filter(
      ({ owner, group }) => !group && owner.userId === userId && (userId !== undefined || owner.deviceId === deviceId),
    )
    .filter(({ id }) => !cartError(book, id))
    .sort((a, b) => b.lastUse - a.lastUse);

/** A guest's cart becomes a member's, with the lines that the member already had at that store. */
export const giveToMember = (book: CartBook, cart: StoredCart, member: Owner) => {
  for (const former of openCarts(book, member).filter(({ store }) => store === cart.store)) {
    cart.lines.push(...former.lines);
    former.end = 'replaced';
  }
  cart.owner = member;
  markChanged(book, cart);
};

/** A change lengthens the life of a cart. */
export const markChanged = (book: CartBook, cart: StoredCart) => {
  cart.changedAt = book.clock.now();
  markUsed(book, cart);
};

export const markUsed = (book: CartBook, cart: StoredCart) => {
  book.lastNumber += 1;
  cart.lastUse = book.lastNumber;
};

/** At sign-in the carts of the device's guest that hold lines become the member's. */
export const adoptGuestCarts = (book: CartBook, deviceId: string, { profile }: Account) => {
  const filled = openCarts(book, { deviceId }).filter(({ lines }) => lines.length > 0);
  // the one used last stays so
  for (const cart of filled.reverse()) giveToMember(book, cart, { userId: profile.user_id, deviceId });
};

/** What the device ordered as a guest is a new member's, with the points that it earned. */
export const adoptGuestOrders = ({ orders }: CartBook, deviceId: string, account: Account) => {
  const adopted = orders.filter(({ owner }) => owner.userId === undefined && owner.deviceId === deviceId);
  for (const placed of adopted) {
    placed.owner = { userId: account.profile.user_id, deviceId };
    earnPoints(account, placed.order.earnedPoints);
  }
};

/** A member's orders, newest first. */
export const ordersOf = (book: CartBook, userId: number): OrderDetail[] =>
  book.orders
    .filter(({ owner }) => owner.userId === userId)
    .map((placed) => orderNow(book, placed))
    .reverse();
