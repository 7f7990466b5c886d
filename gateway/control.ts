import type { OrderStatus } from '../src/types/order.ts';
import { findAccount } from './accounts/profile.ts';
import { nextStatus, orderNow } from './carts/orderStatus.ts';
import { cancelOrder } from './carts/orders.ts';
import type { BrandState, CurrentState, GatewayState, PreparedAnswer, StateOptions } from './state.ts';
import { createState } from './state.ts';
import { findStore, type Store } from './stores/stores.ts';

/** Copies `changes` into `target`. Null removes a key. */
const merge = (target: Record<string, unknown>, changes: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete target[key];
    else target[key] = value;
  }
};

/** Finds an entry by its id in either brand. */
const findInBrands = <T>({ brands }: GatewayState, id: string, find: (brand: BrandState) => T | undefined) => {
  for (const brand of Object.values(brands)) {
    const entry = find(brand);
    if (entry) return { database: brand.database, entry };
  }
  throw new RangeError(`No entry has the id ${id}`);
};

/** Changes how the gateway behaves. For tests and developers; the app never calls this. */
export const createControl = (current: CurrentState, options: StateOptions) => ({
  reset: ({ now }: { now?: string } = {}) => {
    current.state = createState({ ...options, now });
  },
  clock: ({ set, advance }: { set?: string; advance?: number }) => {
    if (set) current.state.clock.set(set);
    if (advance) current.state.clock.advance(advance);
  },
  /** Replaces, delays or loses the answers of the next matching calls. */
  answer: (prepared: PreparedAnswer) => {
    current.state.preparedAnswers.push({ times: 1, ...prepared });
  },
  /** Sets how long the next access tokens of a member are valid, or signs the member out everywhere. */
  session: ({ email, accessSeconds, revoke }: { email: string; accessSeconds?: number; revoke?: boolean }) => {
    const accounts = Object.values(current.state.brands).flatMap((brand) => findAccount(brand, email) ?? []);
    if (accounts.length === 0) throw new RangeError(`No account has the address ${email}`);
    for (const account of accounts) {
      if (accessSeconds !== undefined) account.accessSeconds = accessSeconds;
      if (revoke) account.signIns = [];
    }
  },
  /** Sets an order's status, by default to the next one. From then on it no longer follows the clock. */
  order: ({ orderId, status }: { orderId: string; status?: OrderStatus }) => {
    const { database, entry: placedOrder } = findInBrands(current.state, orderId, ({ database }) =>
      database.orders.find(({ order }) => order.orderId === orderId),
    );
    if (status === 'Canceled' || status === 'Cancelled') cancelOrder(database, placedOrder, status);
    else placedOrder.fixedStatus = status ?? nextStatus(orderNow(database, placedOrder));
  },
  cart: ({ cartId, expire }: { cartId: string; expire: boolean }) => {
    const { entry: cart } = findInBrands(current.state, cartId, ({ database }) => database.carts.get(cartId));
    if (expire) cart.end = 'expired';
  },
  store: ({ locationId, set }: { locationId: string; set: Partial<Store> }) => {
    const { entry: store } = findInBrands(current.state, locationId, ({ stores }) => findStore(stores, locationId));
    // Object.assign would fail on fields with only a getter
    Object.defineProperties(store, Object.getOwnPropertyDescriptors(set));
  },
  flags: (changes: Record<string, unknown>) => merge(current.state.flags, changes),
  config: (changes: Record<string, unknown>) => merge(current.state.configuration, changes),
  requests: () => current.state.requests,
});
