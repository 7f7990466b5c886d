import { randomUUID } from 'node:crypto';
import type {
  ChangeGroupOrderRequest,
  GroupCart,
  MemberStatusRequest,
  StartGroupOrderRequest,
} from '../../src/types/groupOrder.ts';
import { ApiError } from '../apiError.ts';
import type { Store } from '../stores/stores.ts';
import {
  belongsTo,
  type CartDatabase,
  cartError,
  type GroupMember,
  type GroupOrder,
  markChanged,
  type Owner,
  type StoredCart,
} from './cartDatabase.ts';
import { cartRecord } from './cartRecord.ts';
import { createCart, ensureCart } from './carts.ts';
import { sumCents } from './cents.ts';

/** The shared cart of a group order. Each line belongs to one member. */
export interface StoredGroupCart extends StoredCart {
  group: GroupOrder;
}

const isGroupCart = (cart: StoredCart): cart is StoredGroupCart => cart.group !== undefined;

export const startGroupOrder = (
  database: CartDatabase,
  caller: Owner,
  store: Store,
  request: Omit<StartGroupOrderRequest, 'locationId'>,
) => {
  // a host has only one group order at a time
  const current = runningGroupCart(database, caller);
  if (current && belongsTo(current.owner, caller)) current.group.status = 'CANCELLED';

  const group: GroupOrder = {
    id: randomUUID(),
    name: request.orderName,
    timeLimit: request.suggestedTime,
    orderLimit: request.orderLimit,
    status: 'INPROGRESS',
    members: [newMember(caller, 'HOST', request.hostName)],
  };
  return Object.assign(createCart(database, caller, store), { group });
};

/** The cart of the group order in which the caller currently takes part. */
export const runningGroupCart = (database: CartDatabase, caller: Owner) =>
  [...database.carts.values()]
    .filter(isGroupCart)
    .findLast(
      ({ id, group }) =>
        !cartError(database, id) &&
        (group.status === 'INPROGRESS' || group.status === 'LOCKED') &&
        ownMember(group, caller),
    );

/** Finds the cart of a running group order. If it is locked, only the host may change it: `changedBy` is the caller. */
export const findGroupCart = (
  database: CartDatabase,
  groupOrderId: string,
  { changedBy, acceptsCancelled }: { changedBy?: Owner; acceptsCancelled?: boolean } = {},
) => {
  const cart = [...database.carts.values()].filter(isGroupCart).find(({ group }) => group.id === groupOrderId);
  if (cart?.group.status === 'COMPLETED') throw new ApiError('400.42', 'This group order has already been placed.');
  if (!cart || cartError(database, cart.id)) throw new ApiError('404', 'This group order does not exist.');
  if (cart.group.status === 'CANCELLED' && !acceptsCancelled) {
    throw new ApiError('400.43', 'This group order was cancelled by the host.');
  }
  if (cart.group.status === 'LOCKED' && changedBy && !belongsTo(cart.owner, changedBy)) {
    throw new ApiError('400.44', 'This group order is locked by the host.');
  }
  return cart;
};

/** The caller's own membership. */
export const ownMember = (group: GroupOrder, caller: Owner) =>
  group.members.find(({ owner, status }) => status !== 'CANCELLED' && belongsTo(owner, caller));

export const checkHost = (cart: StoredGroupCart, caller: Owner) => {
  if (!belongsTo(cart.owner, caller)) throw new ApiError('400.25', 'Only the host can change the group order.');
};

/** Finds a member whose lines the caller may change. Members can only change their own, the host can change all. */
export const changeableMember = ({ owner, group }: StoredGroupCart, caller: Owner, memberId: string) => {
  const member = group.members.find(({ id, status }) => id === memberId && status !== 'CANCELLED');
  if (!member || (!belongsTo(member.owner, caller) && !belongsTo(owner, caller))) {
    throw new ApiError('400.25', 'This member is not in the group order.');
  }
  return member;
};

export const changeGroup = (database: CartDatabase, cart: StoredGroupCart, request: ChangeGroupOrderRequest) => {
  cart.group.status = request.isLocked ? 'LOCKED' : 'INPROGRESS';
  cart.group.timeLimit = request.suggestedTime ?? cart.group.timeLimit;
  cart.group.orderLimit = request.orderLimit ?? cart.group.orderLimit;
  markChanged(database, cart);
};

/** Adds the caller, unless they have already joined. A name can only be used once, even after its member has left. */
export const joinGroup = (database: CartDatabase, cart: StoredGroupCart, caller: Owner, name: string) => {
  if (ownMember(cart.group, caller)) return;
  const isTaken = cart.group.members.some((member) => member.name.toLowerCase() === name.toLowerCase());
  if (isTaken) throw new ApiError('400', 'This name is already in use.');
  cart.group.members.push(newMember(caller, 'GUEST', name));
  markChanged(database, cart);
};

/**
 * Changes a member's status. When a member leaves, their lines are removed. With `moveItems`, they move to a cart of
 * the member's own, which is returned.
 */
export const setMemberStatus = (
  database: CartDatabase,
  cart: StoredGroupCart,
  member: GroupMember,
  caller: Owner,
  { status, moveItems }: Pick<MemberStatusRequest, 'status' | 'moveItems'>,
): StoredCart | undefined => {
  member.status = status;
  markChanged(database, cart);
  if (status !== 'CANCELLED') return undefined;

  const removed = linesOf(cart, member);
  cart.lines = cart.lines.filter((line) => !removed.includes(line));
  member.lineIds = [];
  if (!moveItems) return undefined;
  const ownCart = ensureCart(database, belongsTo(member.owner, caller) ? caller : member.owner, cart.store);
  ownCart.lines.push(...removed);
  return ownCart;
};

export const linesOf = ({ lines }: StoredCart, { lineIds }: GroupMember) =>
  lines.filter(({ id }) => lineIds.includes(id));

/** The cart of a group order as the cart service sends it to the caller. */
const groupRecord = (database: CartDatabase, cart: StoredGroupCart, caller: Owner): GroupCart => ({
  ...cartRecord(database, cart),
  groupOrderId: cart.group.id,
  groupBasketId: cart.id,
  name: cart.group.name,
  orderStatus: cart.group.status,
  timeLimit: cart.group.timeLimit,
  orderLimit: cart.group.orderLimit,
  minGroupOrderSubTotal: 25,
  maxGroupOrderSubTotal: 999,
  participants: cart.group.members.map((member) => {
    const isMine = belongsTo(member.owner, caller);
    const cartItems = linesOf(cart, member);
    return {
      id: member.id,
      userId: String(member.owner.userId ?? ''),
      basketId: member.basketId,
      // only the caller's own, because a device id is all it takes to act as its guest
      deviceId: isMine ? member.owner.deviceId : '',
      type: member.type,
      name: member.name,
      memberStatus: member.status,
      subTotal: sumCents(cartItems.map(({ totalcost }) => totalcost)) / 100,
      isMine,
      cartItems,
    };
  }),
});

/** Any cart as the cart service sends it to the caller. */
export const cartRecordFor = (database: CartDatabase, cart: StoredCart, caller: Owner) =>
  isGroupCart(cart) ? groupRecord(database, cart, caller) : cartRecord(database, cart);

const newMember = (owner: Owner, type: GroupMember['type'], name: string): GroupMember => ({
  id: randomUUID(),
  basketId: randomUUID(),
  owner,
  type,
  name,
  status: 'INPROGRESS',
  lineIds: [],
});
