import type { HandoffMode } from '../../src/types/cart.ts';
import { ApiError } from '../apiError.ts';
import { isOffered } from '../menu/brandMenu.ts';
import { isTestProduct } from '../menu/testProducts.ts';
import { findStore, type Store } from '../stores/stores.ts';
import {
  belongsTo,
  type CartDatabase,
  cartError,
  type GroupMember,
  giveToMember,
  markChanged,
  markUsed,
  type Owner,
  openCarts,
  type StoredCart,
} from './cartDatabase.ts';
import { emptyCart } from './cartRecord.ts';
import { checkQuantity, createLine, type LineRequest, withPrice } from './lines.ts';

/** Finds a restaurant by either of its ids. Rejects unknown ids. */
export const storeOf = (database: CartDatabase, id: string | undefined): Store => {
  const store = findStore(database.stores, id);
  if (!store) throw new ApiError('404', 'No locations found.');
  return store;
};

export const createCart = (database: CartDatabase, owner: Owner, store: Store): StoredCart => {
  const cart = emptyCart(owner, store);
  markChanged(database, cart);
  database.carts.set(cart.id, cart);
  return cart;
};

/** The caller's cart at a restaurant, or a new one. Without a restaurant, the last used cart. */
export const ensureCart = (database: CartDatabase, caller: Owner, store?: Store): StoredCart => {
  const cart = openCarts(database, caller).find((open) => !store || open.store === store);
  if (cart) {
    markUsed(database, cart);
    return cart;
  }
  if (!store) throw new ApiError('404', 'There is no cart yet.');
  return createCart(database, caller, store);
};

/** Finds a cart by its id. Rejects it if it has ended or belongs to someone else. */
export const findCart = (database: CartDatabase, caller: Owner, cartId: string): StoredCart => {
  const error = cartError(database, cartId);
  if (error) throw new ApiError(error.code, error.message);
  const cart = database.carts.get(cartId);
  const owners = [cart?.owner, ...(cart?.group?.members ?? []).map(({ owner }) => owner)];
  if (!cart || !owners.some((owner) => owner && belongsTo(owner, caller))) {
    throw new ApiError('400.12', 'Could not load shopping basket');
  }
  // at sign-in, only guest carts with lines were given to the member
  if (!cart.group && caller.userId !== undefined && cart.owner.userId === undefined)
    giveToMember(database, cart, caller);
  return cart;
};

export interface ProductRequest extends LineRequest {
  productId: string;
}

/** Adds a new line to the cart, in a group order for `member`. */
export const addLine = (database: CartDatabase, cart: StoredCart, request: ProductRequest, member?: GroupMember) => {
  const detail = offeredProduct(database, cart.store, request);
  database.lastNumber += 1;
  cart.lines.push(createLine(detail, request, database.lastNumber));
  member?.lineIds.push(database.lastNumber);
  markChanged(database, cart);
};

/** Changes a line's choices and quantity, or only its quantity. */
export const editLine = (
  database: CartDatabase,
  cart: StoredCart,
  lineId: number,
  request: ProductRequest & { quantityOnly: boolean },
) => {
  const index = cart.lines.findIndex(({ id }) => id === lineId);
  const line = cart.lines[index];
  if (!line) throw notInCart();
  checkQuantity(request.quantity);
  const productId = request.productId || line.productId;
  cart.lines[index] = request.quantityOnly
    ? withPrice({ ...line, quantity: request.quantity })
    : createLine(
        offeredProduct(database, cart.store, { ...request, productId }),
        { ...request, specialInstructions: request.specialInstructions ?? line.specialinstructions },
        line.id,
      );
  markChanged(database, cart);
};

export const removeLine = (database: CartDatabase, cart: StoredCart, lineId: number) => {
  if (!cart.lines.some(({ id }) => id === lineId)) throw notInCart();
  cart.lines = cart.lines.filter(({ id }) => id !== lineId);
  markChanged(database, cart);
};

/** Removes the lines that the restaurant can no longer prepare, and returns their names. */
export const removeUnavailable = (database: CartDatabase, cart: StoredCart): string[] => {
  const isUnavailable = (productId: string) =>
    !isOffered(database.menu, cart.store.vxltId, productId) || isTestProduct('goneAtCheck', productId);
  const removed = cart.lines.filter(({ productId }) => isUnavailable(productId));
  if (removed.length > 0) {
    cart.lines = cart.lines.filter((line) => !removed.includes(line));
    markChanged(database, cart);
  }
  return removed.map(({ name }) => name);
};

/** Gives the lines new ids, also where the cart refers to them. */
const renumberLines = (database: CartDatabase, cart: StoredCart) => {
  const newIds = new Map(cart.lines.map(({ id }, index) => [id, database.lastNumber + index + 1]));
  const renumber = (ids: number[]) => ids.flatMap((id) => newIds.get(id) ?? []);
  database.lastNumber += cart.lines.length;
  cart.lines = cart.lines.map((line) => ({ ...line, id: newIds.get(line.id) ?? line.id }));
  cart.reportedLines = renumber(cart.reportedLines);
  for (const member of cart.group?.members ?? []) member.lineIds = renumber(member.lineIds);
};

/**
 * Moves the cart to another restaurant, where it replaces the owner's cart and its lines get new ids. Removes the products
 * that this restaurant does not have, and returns their names.
 */
export const transfer = (database: CartDatabase, cart: StoredCart, store: Store): string[] => {
  const others = cart.group
    ? []
    : openCarts(database, cart.owner).filter((other) => other !== cart && other.store === store);
  for (const other of others) other.end = 'replaced';
  const removed = cart.lines.filter(({ productId }) => !isOffered(database.menu, store.vxltId, productId));
  cart.lines = cart.lines.filter((line) => !removed.includes(line));
  if (store !== cart.store) renumberLines(database, cart);
  cart.store = store;
  cart.desiredTime = undefined;
  cart.offer = undefined;
  if (!offersHandoff(store, cart.deliveryMode)) cart.deliveryMode = 'pickup';
  markChanged(database, cart);
  return removed.map(({ name }) => name);
};

export const offersHandoff = (store: Store, mode: HandoffMode) =>
  ({
    pickup: store.orderTypes.includes('PickUp'),
    curbside: store.pickupOptions.includes('CurbSide'),
    drivethru: store.pickupOptions.includes('Drivethru'),
    dispatch: store.deliveryOptions.length > 0,
  })[mode] ?? false;

export const notInCart = () => new ApiError('400.20', 'This product is not in the cart.');

/** The product, if the restaurant has it today. Some test products are rejected here. */
const offeredProduct = (database: CartDatabase, store: Store, { productId, itemModifiers }: ProductRequest) => {
  const detail = database.menu.details[productId];
  if (!detail || !isOffered(database.menu, store.vxltId, productId) || isTestProduct('missingProduct', productId))
    throw new ApiError('400.20', 'This product is not available.');
  if (isTestProduct('missingChoice', productId)) {
    const choice = itemModifiers[0]?.id ?? Object.keys(detail.itemModifiers)[0];
    throw new ApiError('400.14', `This choice is not available. ItemModifier: ${choice}`);
  }
  if (isTestProduct('brokenKitchen', productId)) throw new ApiError('500', 'Something went wrong. Please try again.');
  return detail;
};
