/*
 * Answers the calls that open, change, check and move a cart or set its offer. Handlers with a
 * cart id in their path get the cart from `requestedCart`, pass the change to the cart functions
 * and, except for validation and the list of rewards, end in `answerCart`. That function also
 * writes to the cart: it flips `isReversed` on each answer, even when the call only reads.
 */
import { Hono } from 'hono';
import type { ModifierNode, ValidationAnswer } from '../../src/types/cart.ts';
import { cartOffers, offerFor } from '../accounts/offers.ts';
import { failure, success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { type Body, readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandEnv, memberOf, membersOnly } from '../caller.ts';
import {
  type AppliedOffer,
  type CartDatabase,
  cartError,
  markChanged,
  type StoredCart,
} from '../carts/cartDatabase.ts';
import { cartRecord } from '../carts/cartRecord.ts';
import {
  addLine,
  editLine,
  ensureCart,
  findCart,
  offersHandoff,
  type ProductRequest,
  removeLine,
  removeUnavailable,
  storeOf,
  transfer,
} from '../carts/carts.ts';
import { cartRecordFor, ownMember, runningGroupCart } from '../carts/groups.ts';
import { promoOffer } from '../carts/promoCodes.ts';
import { readChoices } from '../carts/readChoices.ts';
import { validate } from '../carts/validation.ts';

/** The one ZIP code without delivery. */
const OUTSIDE_AREA = '68999';

/** The cart in the call's path. Rejects carts of others. */
export const requestedCart = (c: BrandContext) =>
  findCart(c.var.brand.database, c.var.owner, c.req.param('cartId') ?? '');

/** Answers with the cart and `extraFields`. No answer lists the dishes in the order of the one before. */
export const answerCart = (c: BrandContext, cart: StoredCart, extraFields: object = {}) => {
  cart.isReversed = !cart.isReversed;
  const lines = cart.isReversed ? cart.lines.toReversed() : cart.lines;
  return success(c, { ...cartRecordFor(c.var.brand.database, { ...cart, lines }, c.var.owner), ...extraFields });
};

/** Sets or removes the cart's offer. A cart has only one. */
const applyOffer = (c: BrandContext, cart: StoredCart, offer: AppliedOffer | undefined, extraFields?: object) => {
  // Rewards and promo codes share this field, so setting one replaces the other.
  cart.offer = offer;
  markChanged(c.var.brand.database, cart);
  return answerCart(c, cart, extraFields);
};

/**
 * `specialInstructions` is left out if the body has none, so the cart functions can tell a missing
 * note from an emptied one. A missing quantity becomes NaN and is passed on like that.
 */
export const readProductRequest = (body: Body): ProductRequest => ({
  productId: textOf(body.productId),
  quantity: Number(body.quantity),
  itemModifiers: readChoices(body.itemModifiers),
  ...(body.specialInstructions !== undefined && { specialInstructions: textOf(body.specialInstructions) }),
});

/**
 * Lists each choice before the choices inside it: "5" that contains "7" and "8" gives "5", "7",
 * "8".
 */
const choiceIdsIn = (nodes: readonly ModifierNode[]): string[] =>
  nodes.flatMap(({ id, itemModifiers = [] }) => [id, ...choiceIdsIn(itemModifiers)]);

/** Changes a cart line. `options` must list the ids of all choices. It is empty if only the quantity changes. */
export const editRequestedLine = (database: CartDatabase, cart: StoredCart, lineId: string, body: Body) => {
  const request = readProductRequest(body);
  const quantityOnly = body.options === '' && request.itemModifiers.length === 0;
  // Both sides are sorted as text, so the order of the ids does not matter: "8,5,7" matches the
  // choices 5, 7 and 8. Repeated ids do count, so "5,5" does not match a single 5. Empty `options`
  // give an empty text, which equals that of no choices. The comparison comes before `editLine`,
  // so a mismatch leaves the cart as it was.
  const listedIds = textOf(body.options).split(',').sort().join();
  if (listedIds !== choiceIdsIn(request.itemModifiers).sort().join())
    throw new ApiError('400.14', 'The options do not name the choices.');
  editLine(database, cart, Number(lineId), { ...request, quantityOnly });
};

/**
 * The caller's cart. During a group order, that is the group's cart, until the member has finished and asks for the
 * cart of a restaurant.
 */
const currentCart = (c: BrandContext, locationId: string) => {
  const { database } = c.var.brand;
  const groupCart = c.var.account && runningGroupCart(database, c.var.owner);
  const hasFinished = groupCart && ownMember(groupCart.group, c.var.owner)?.status === 'COMPLETED';
  // Until the member has finished, a `locationId` is ignored. After that, a call without one still
  // gets the group's cart, which is why `GET /` keeps showing it.
  if (groupCart && !(hasFinished && locationId)) return groupCart;
  return ensureCart(database, c.var.owner, locationId ? storeOf(database, locationId) : undefined);
};

export const cartService = new Hono<BrandEnv>()
  .post('/getorcreate', async (c) => answerCart(c, currentCart(c, textOf((await readBody(c)).locationId))))
  .get('/', membersOnly, (c) => answerCart(c, currentCart(c, '')))
  .post('/:cartId/product', async (c) => {
    const cart = requestedCart(c);
    // On a group's cart, the caller's own member entry goes along with the new line.
    addLine(
      c.var.brand.database,
      cart,
      readProductRequest(await readBody(c)),
      cart.group && ownMember(cart.group, c.var.owner),
    );
    return answerCart(c, cart);
  })
  .put('/:cartId/product/:lineId', async (c) => {
    const cart = requestedCart(c);
    editRequestedLine(c.var.brand.database, cart, c.req.param('lineId'), await readBody(c));
    return answerCart(c, cart);
  })
  .delete('/:cartId/product/:lineId', (c) => {
    const cart = requestedCart(c);
    removeLine(c.var.brand.database, cart, Number(c.req.param('lineId')));
    return answerCart(c, cart);
  })
  .get('/:cartId/checkavailability', (c) => {
    const cart = requestedCart(c);
    const removed = removeUnavailable(c.var.brand.database, cart);
    return answerCart(c, cart, removed.length > 0 ? { isRemoved: true } : {});
  })
  .post('/:cartId/validate', (c) => {
    const { database } = c.var.brand;
    const error = cartError(database, c.req.param('cartId'));
    // Looks at the id before `requestedCart` does, so these errors get this call's own codes:
    // "410" goes out as "410.2", others unchanged.
    if (error) return failure(c, error.code === '410' ? '410.2' : error.code, error.message);
    const answer: ValidationAnswer = validate(database, requestedCart(c));
    // the call itself succeeds, even if the cart is not valid
    return c.json({ message: answer.errors[0]?.message ?? 'OK', ...answer }, 200);
  })
  .put('/:cartId/deliveryaddress', async (c) => {
    const cart = requestedCart(c);
    const body = await readBody(c);
    const address = {
      building: textOf(body.building),
      address1: textOf(body.address1),
      address2: textOf(body.address2),
      city: textOf(body.city),
      postalCode: textOf(body.postalCode),
      specialInstructions: textOf(body.specialInstructions),
    };
    if (!offersHandoff(cart.store, 'dispatch')) throw new ApiError('400.18', 'This restaurant does not deliver.');
    // Near means the same first three digits: 68154 is near a restaurant in 68102, but 68999 is
    // not. `OUTSIDE_AREA` therefore only makes a difference for restaurants whose ZIP code starts
    // with 689.
    const isNear = address.postalCode.slice(0, 3) === cart.store.zipCode.slice(0, 3);
    if (!address.address1 || !isNear || address.postalCode === OUTSIDE_AREA) {
      throw new ApiError('400.21', 'This address is outside the delivery area.');
    }
    // Set only after all checks, so a rejected address leaves the old address and delivery mode in
    // place. An accepted one also switches the cart to delivery.
    cart.deliveryAddress = address;
    cart.deliveryMode = 'dispatch';
    markChanged(c.var.brand.database, cart);
    return answerCart(c, cart);
  })
  .put('/:cartId/transfer', async (c) => {
    const cart = requestedCart(c);
    const { database } = c.var.brand;
    const itemsNottransferred = transfer(database, cart, storeOf(database, textOf((await readBody(c)).locationId)));
    // The key goes to the caller with this spelling, so renaming it changes the answer.
    return answerCart(c, cart, { itemsNottransferred });
  })
  .get('/:cartId/rewards', (c) => {
    const member = memberOf(c);
    const rewards = cartOffers(c.var.brand, member, cartRecord(c.var.brand.database, requestedCart(c)));
    return success(c, { membership: { rewards } });
  })
  .put('/:cartId/reward', async (c) => {
    const member = memberOf(c);
    const cart = requestedCart(c);
    return applyOffer(c, cart, offerFor(c.var.brand, member, textOf((await readBody(c)).code)), { code: '200' });
  })
  .delete('/:cartId/reward/:rewardId', (c) => {
    memberOf(c);
    const cart = requestedCart(c);
    // The id in the path is text, so the stored one is turned into text as well. Without an offer
    // on the cart this is not an error, and the call can be repeated.
    const isOther = cart.offer && String(cart.offer.reward.rewardid) !== c.req.param('rewardId');
    if (isOther) throw new ApiError('400.31', 'This offer is not on the cart.');
    return applyOffer(c, cart, undefined, { code: '200' });
  })
  .put('/:cartId/redeemable', async (c) => {
    const cart = requestedCart(c);
    return applyOffer(c, cart, promoOffer(textOf((await readBody(c)).code), c.var.owner, c.var.account));
  })
  .delete('/:cartId/redeemable', (c) => applyOffer(c, requestedCart(c), undefined));
