import type { OrderStatus } from '../src/types/order.ts';
import { findAccount } from './accounts/profile.ts';
import { nextStatus, orderNow } from './carts/orderStatus.ts';
import { cancelOrder } from './carts/orders.ts';
import { findStore, type Store } from './stores/stores.ts';
import type { BrandWorld, PreparedAnswer, World, WorldOptions } from './world.ts';
import { createWorld } from './world.ts';

/** Copies `changes` into `target`. Null removes a key. */
const merge = (target: Record<string, unknown>, changes: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete target[key];
    else target[key] = value;
  }
};

/** Finds an entry by its id in either brand. */
const findInBrands = <T>({ brands }: World, id: string, find: (brand: BrandWorld) => T | undefined) => {
  for (const brand of Object.values(brands)) {
    const found = find(brand);
    if (found) return { book: brand.book, found };
  }
  throw new RangeError(`No entry has the id ${id}`);
};

/**
 * Changes how the gateway behaves. For tests and developers; the app never calls this. `current` wraps the world, so that
 * `reset` can replace it.
 */
export const createControl = (current: { world: World }, options: WorldOptions) => ({
  reset: ({ now }: { now?: string } = {}) => {
    current.world = createWorld({ ...options, now });
  },
  clock: ({ set, advance }: { set?: string; advance?: number }) => {
    if (set) current.world.clock.set(set);
    if (advance) current.world.clock.advance(advance);
  },
  /** Replaces, delays or loses the answers of the next matching calls. */
  answer: (prepared: PreparedAnswer) => {
    current.world.answers.push({ times: 1, ...prepared });
  },
  /** Sets how long the next access tokens of a member are valid, or signs the member out everywhere. */
  session: ({ email, accessSeconds, revoke }: { email: string; accessSeconds?: number; revoke?: boolean }) => {
    const accounts = Object.values(current.world.brands).flatMap((brand) => findAccount(brand, email) ?? []);
    if (accounts.length === 0) throw new RangeError(`No account has the address ${email}`);
    for (const account of accounts) {
      if (accessSeconds !== undefined) account.accessSeconds = accessSeconds;
      if (revoke) account.signIns = [];
    }
  },
  /** Sets an order's status, by default to the next one. From then on it no longer follows the clock. */
  order: ({ orderId, status }: { orderId: string; status?: OrderStatus }) => {
    const { book, found } = findInBrands(current.world, orderId, ({ book }) =>
      book.orders.find(({ order }) => order.orderId === orderId),
    );
    if (status === 'Canceled' || status === 'Cancelled') cancelOrder(book, found, status);
    else found.fixedStatus = status ?? nextStatus(orderNow(book, found));
  },
  cart: ({ cartId, expire }: { cartId: string; expire: boolean }) => {
    const { found } = findInBrands(current.world, cartId, ({ book }) => book.carts.get(cartId));
    if (expire) found.end = 'expired';
  },
  store: ({ locationId, set }: { locationId: string; set: Partial<Store> }) => {
    const { found } = findInBrands(current.world, locationId, ({ stores }) => findStore(stores, locationId));
    // Object.assign would fail on fields with only a getter
    Object.defineProperties(found, Object.getOwnPropertyDescriptors(set));
  },
  flags: (changes: Record<string, unknown>) => merge(current.world.flags, changes),
  config: (changes: Record<string, unknown>) => merge(current.world.configuration, changes),
  requests: () => current.world.requests,
});
