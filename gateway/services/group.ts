/*
 * Serves the calls around a shared group order: starting, joining and reading it, changing or
 * cancelling it as its host, and changing its members and their dishes. A handler finds the
 * group's cart in the database of the caller's brand, hands the change to the cart functions and
 * answers with a cart through `answerCart`. Where rights matter, the check has to come between
 * finding the cart and changing it. A refusal is thrown, so no change below it runs.
 */
import { Hono } from 'hono';
import type { GroupMemberStatus } from '../../src/types/groupOrder.ts';
import { ApiError } from '../apiError.ts';
import { readBody, textOf } from '../body.ts';
import type { BrandContext, BrandEnv } from '../caller.ts';
import { addLine, notInCart, removeLine, removeUnavailable, storeOf } from '../carts/carts.ts';
import {
  changeableMember,
  changeGroup,
  checkHost,
  findGroupCart,
  joinGroup,
  type StoredGroupCart,
  setMemberStatus,
  startGroupOrder,
} from '../carts/groups.ts';
import { answerCart, editRequestedLine, readProductRequest } from './cart.ts';

const statuses: GroupMemberStatus[] = ['INPROGRESS', 'COMPLETED', 'CANCELLED'];

/** The group order in the call's path and the member whose dishes change. Rejects callers who may not change them. */
const changeableLine = (c: BrandContext, memberId: string, lineId?: string) => {
  // `changedBy` names the caller as the one who wants to change the cart. Plain reads in this
  // service leave it out.
  const cart = findGroupCart(c.var.brand.database, c.req.param('groupId') ?? '', { changedBy: c.var.owner });
  const member = changeableMember(cart, c.var.owner, memberId);
  // Without a line id, as when a dish is added, this check is skipped. With one, the line must be
  // among this member's own lines, so the id of another member's dish is refused. A text that is
  // no number becomes NaN and is refused like an unknown line.
  if (lineId && !member.lineIds.includes(Number(lineId))) throw notInCart();
  return { cart, member };
};

/** The group order in the call's path. Rejects everyone but its host. */
const hostedGroupCart = (c: BrandContext): StoredGroupCart => {
  const cart = findGroupCart(c.var.brand.database, c.req.param('groupId') ?? '');
  checkHost(cart, c.var.owner);
  return cart;
};

/**
 * Missing, empty or non-numeric values become 0, and so do negative ones: "25" gives 25, "abc"
 * gives 0 and -5 gives 0.
 */
const limitOf = (value: unknown) => Math.max(0, Number(value) || 0);

export const groupService = new Hono<BrandEnv>()
  .post('/', async (c) => {
    const body = await readBody(c);
    const { database } = c.var.brand;
    const cart = startGroupOrder(database, c.var.owner, storeOf(database, textOf(body.locationId)), {
      suggestedTime: textOf(body.suggestedTime),
      orderName: textOf(body.orderName),
      orderLimit: limitOf(body.orderLimit),
      hostName: textOf(body.hostName),
    });
    return answerCart(c, cart);
  })
  .put('/join', async (c) => {
    const body = await readBody(c);
    const { database } = c.var.brand;
    const cart = findGroupCart(database, textOf(body.groupOrderId), { changedBy: c.var.owner });
    joinGroup(database, cart, c.var.owner, textOf(body.name));
    return answerCart(c, cart);
  })
  .get('/:groupId', (c) => answerCart(c, findGroupCart(c.var.brand.database, c.req.param('groupId'))))
  .delete('/:groupId', (c) => {
    const cart = hostedGroupCart(c);
    // The cart stays in the database and only its status changes, so it can still be found for
    // members who take their dishes along.
    cart.group.status = 'CANCELLED';
    return answerCart(c, cart, { code: '200' });
  })
  .patch('/:groupId', async (c) => {
    const cart = hostedGroupCart(c);
    const { isLocked, suggestedTime, orderLimit } = await readBody(c);
    // `isLocked` is passed with every call and is true only for a literal true. The other two
    // fields are passed only if the body has them, so a missing limit is not mistaken for a limit
    // of 0.
    changeGroup(c.var.brand.database, cart, {
      isLocked: isLocked === true,
      ...(suggestedTime !== undefined && { suggestedTime: textOf(suggestedTime) }),
      ...(orderLimit !== undefined && { orderLimit: limitOf(orderLimit) }),
    });
    return answerCart(c, cart);
  })
  .put('/:groupId/member/:memberId', async (c) => {
    const body = await readBody(c);
    // Searching the list, instead of casting the body's value, gives a typed status and leaves
    // undefined for unknown words.
    const status = statuses.find((word) => word === body.status);
    if (!status) throw new ApiError('400', 'This status is unknown.');
    const { database } = c.var.brand;
    const moveItems = body.moveItems === true;
    const isLeaving = status === 'CANCELLED';
    // members can leave a locked group order, and take their dishes along from a cancelled one
    const cart = findGroupCart(database, c.req.param('groupId'), {
      changedBy: isLeaving ? undefined : c.var.owner,
      acceptsCancelled: isLeaving && moveItems,
    });
    const member = changeableMember(cart, c.var.owner, c.req.param('memberId'));
    const ownCart = setMemberStatus(database, cart, member, c.var.owner, { status, moveItems });
    // If `setMemberStatus` returns a cart, that one is the answer instead of the group's.
    return ownCart ? answerCart(c, ownCart) : answerCart(c, cart, isLeaving ? { code: '200' } : {});
  })
  .post('/:groupId/product/:memberId', async (c) => {
    const { cart, member } = changeableLine(c, c.req.param('memberId'));
    addLine(c.var.brand.database, cart, readProductRequest(await readBody(c)), member);
    return answerCart(c, cart);
  })
  .put('/:groupId/product/:lineId', async (c) => {
    const body = await readBody(c);
    // The path of this call has only the line id, so the member comes from the body.
    const { cart } = changeableLine(c, textOf(body.memberId), c.req.param('lineId'));
    editRequestedLine(c.var.brand.database, cart, c.req.param('lineId'), body);
    return answerCart(c, cart);
  })
  .delete('/:groupId/member/:memberId/product/:lineId', (c) => {
    const { cart } = changeableLine(c, c.req.param('memberId'), c.req.param('lineId'));
    removeLine(c.var.brand.database, cart, Number(c.req.param('lineId')));
    return answerCart(c, cart);
  })
  .post('/:groupId/checkavailability', (c) => {
    const cart = findGroupCart(c.var.brand.database, c.req.param('groupId'));
    const removed = removeUnavailable(c.var.brand.database, cart);
    return answerCart(c, cart, removed.length > 0 ? { isRemoved: true } : {});
  });
