import type { OrderStatus } from '../src/types/order.ts';
import { findAccount } from './accounts/profile.ts';
import { nextStatus, orderNow } from './carts/orderStatus.ts';
import { cancelOrder } from './carts/orders.ts';
import { findStore, type Store } from './stores/stores.ts';
import type { BrandWorld, PreparedAnswer, World, WorldOptions } from './world.ts';
import { createWorld } from './world.ts';

/** Changes the values of `target`; null removes one. */
const merge = (target: Record<string, unknown>, changes: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete target[key];
    else target[key] = value;
  }
};

/** Something that one of the brands has by this id. */
const findIn = <T>({ brands }: World, id: string, find: (brand: BrandWorld) => T | undefined) => {
  for (const brand of Object.values(brands)) {
    const found = find(brand);
    if (found) return { book: brand.book, found };
  }
  throw new RangeError(`Nothing has the id ${id}`);
};

/**
 * What tests and developers may do to the gateway from outside. The app itself never uses it.
 * `current` is the holder of the world, so that a reset can replace it.
 */
export const createControl = (current: { world: World }, options: WorldOptions) => ({
  reset: ({ now }: { now?: string } = {}) => {
    current.world = createWorld({ ...options, now });
  },
  clock: ({ set, advance }: { set?: string; advance?: number }) => {
    if (set) current.world.clock.set(set);
    if (advance) current.world.clock.advance(advance);
  },
  answer: (prepared: PreparedAnswer) => {
    current.world.answers.push({ times: 1, ...prepared });
  },
  session: ({ email, accessSeconds, revoke }: { email: string; accessSeconds?: number; revoke?: boolean }) => {
    const accounts = Object.values(current.world.brands).flatMap((brand) => findAccount(brand, email) ?? []);
    if (accounts.length === 0) throw new RangeError(`No account of ${email}`);
    for (const account of accounts) {
      if (accessSeconds !== undefined) account.accessSeconds = accessSeconds;
      if (revoke) account.signIns = [];
    }
  },
  /** The order goes on to its next status, or to the given one, and stays there. */
  order: ({ orderId, status }: { orderId: string; status?: OrderStatus }) => {
    const { book, found } = findIn(current.world, orderId, ({ book }) =>
      book.orders.find(({ order }) => order.orderId === orderId),
    );
    if (status === 'Canceled' || status === 'Cancelled') cancelOrder(book, found, status);
    else found.fixedStatus = status ?? nextStatus(orderNow(book, found));
  },
  cart: ({ cartId, expire }: { cartId: string; expire: boolean }) => {
    const { found } = findIn(current.world, cartId, ({ book }) => book.carts.get(cartId));
    if (expire) found.end = 'expired';
  },
  store: ({ locationId, set }: { locationId: string; set: Partial<Store> }) => {
    const { found } = findIn(current.world, locationId, ({ stores }) => findStore(stores, locationId));
    // also over what the store works out by itself
    Object.defineProperties(found, Object.getOwnPropertyDescriptors(set));
  },
  flags: (changes: Record<string, unknown>) => merge(current.world.flags, changes),
  config: (changes: Record<string, unknown>) => merge(current.world.configuration, changes),
  requests: () => current.world.requests,
});
