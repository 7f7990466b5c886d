import type { CartReward, ModifierNode } from '../../src/types/cart.ts';
import type { Reference } from '../../src/types/menu.ts';
import type { OrderStatus } from '../../src/types/order.ts';
import type { ProductDetail } from '../../src/types/product.ts';
import { Clock } from '../clock.ts';
import { productId } from '../ids.ts';
import { addMinutes, storeTime } from '../stores/storeTime.ts';
import type { CartDatabase, GroupMember, Owner, StoredCart, StoredOrder } from './cartDatabase.ts';
import { emptyCart } from './cartRecord.ts';
import { createLine } from './lines.ts';
import { createOrder } from './orders.ts';

interface OrderSeed {
  status: OrderStatus;
  /** How many minutes before the start of the gateway it was placed. */
  minutesAgo: number;
  /** For a scheduled order: how many minutes after the start it will be ready. */
  readyInMinutes?: number;
  /** The number of the restaurant, from 1. */
  store: number;
  /** The numbers of the products, see `productId`. */
  products: number[];
  deliveryAddress?: StoredCart['deliveryAddress'];
  /** Makes it a group order, in which a second member ordered these products. */
  guestProducts?: number[];
  hasSoldOutDish?: true;
  /** The member used a reward for these points. */
  pointsSpent?: number;
}

/** The number of a product that cannot be ordered today. */
export const soldOutDish = { pomelin: 4, doviks: 12 };

const DAY = 24 * 60;

const home = {
  building: '4B',
  address1: '12 Alder Street',
  city: 'Larkfield',
  postalCode: '68001',
  specialInstructions: 'Leave at Door',
};

const memberOrders: OrderSeed[] = [
  { status: 'Completed', minutesAgo: 30 * DAY, store: 1, products: [11, 21] },
  { status: 'Canceled', minutesAgo: 16 * DAY, store: 2, products: [22], hasSoldOutDish: true },
  { status: 'Completed', minutesAgo: 9 * DAY, store: 1, products: [11, 21], guestProducts: [1, 22] },
  { status: 'Delivered', minutesAgo: 2 * DAY, store: 1, products: [1, 11], deliveryAddress: home },
  { status: 'Scheduled', minutesAgo: 60, readyInMinutes: DAY, store: 1, products: [21, 22] },
  { status: 'In Progress', minutesAgo: 5, store: 1, products: [21] },
];

/** Twelve orders with forty dishes. The newest one used a reward. */
const regularOrders: OrderSeed[] = Array.from({ length: 12 }, (_, index) => ({
  status: 'Completed' as const,
  minutesAgo: (12 - index) * 9 * DAY,
  store: 1,
  products: [11, 21, 22, 1].slice(0, index % 3 === 0 ? 4 : 3),
  ...(index === 11 && { pointsSpent: 200 }),
}));

/** The past orders of the example members, the oldest first. Their status does not change. */
export const pastOrders = (database: CartDatabase): StoredOrder[] => {
  const orders: StoredOrder[] = [];
  for (const [name, seeds] of Object.entries({ regular: regularOrders, member: memberOrders })) {
    const member = database.accounts.find(({ profile }) => profile.email === `${name}@example.com`);
    if (!member) continue;
    const { user_id, first_name, last_name, email, phone } = member.profile;
    const receivingUser = { firstName: first_name, lastName: last_name, emailAddress: email, contactNumber: phone };
    for (const seed of seeds) {
      const cart = createSeedCart(database, seed, { userId: user_id, deviceId: '' });
      const clock = new Clock(new Date(database.clock.now() - seed.minutesAgo * 60_000).toISOString());
      const placed = cart && createOrder({ ...database, clock, orders }, cart, receivingUser, []);
      if (!placed) continue;
      placed.order.payments = [{ description: 'Visa ending in 1111', amount: placed.order.total }];
      if (seed.status === 'Canceled') placed.order.earnedPoints = 0;
      orders.push({ ...placed, fixedStatus: seed.status });
    }
  }
  return orders;
};

/** The cart from which a past order is created. */
const createSeedCart = (database: CartDatabase, seed: OrderSeed, owner: Owner): StoredCart | undefined => {
  const store = database.stores[seed.store - 1];
  if (!store) return undefined;
  const products = seed.hasSoldOutDish ? [...seed.products, soldOutDish[database.brand]] : seed.products;
  const hostLines = products.flatMap((number, index) => defaultLine(database, number, index + 1));
  const guestLines = (seed.guestProducts ?? []).flatMap((number, index) =>
    defaultLine(database, number, hostLines.length + index + 1),
  );
  const members: GroupMember[] = [
    { ...completedMember, id: 'host', owner, type: 'HOST', name: 'Member', lineIds: hostLines.map(({ id }) => id) },
    {
      ...completedMember,
      id: 'guest',
      owner: { deviceId: '' },
      type: 'GUEST',
      name: 'Robin',
      lineIds: guestLines.map(({ id }) => id),
    },
  ];
  return {
    ...emptyCart(owner, store),
    lines: [...hostLines, ...guestLines],
    ...(seed.readyInMinutes && {
      desiredTime: addMinutes(storeTime(store, database.clock.now()), seed.readyInMinutes),
    }),
    ...(seed.pointsSpent && { offer: { reward: freeSide, points: seed.pointsSpent } }),
    ...(seed.deliveryAddress && { deliveryMode: 'dispatch', deliveryAddress: seed.deliveryAddress }),
    ...(seed.guestProducts && {
      group: { id: '', name: 'Friday lunch', timeLimit: '', orderLimit: 0, status: 'COMPLETED', members },
    }),
  };
};

const freeSide: CartReward = {
  membershipid: 0,
  reference: '7',
  rewardid: 7,
  externalreference: '7',
  label: 'Free side',
  type: 'reward',
  value: 2.5,
  applied: true,
  quantityavailable: 1,
  quantityapplied: 1,
  description: '',
  fineprint: '',
  imageurl: '',
  expirationdate: '',
  items: [],
  categories: [],
};

const completedMember = { basketId: '', status: 'COMPLETED' } as const;

/** A line with the default choices of a product, in a list. The list is empty if there is no such product. */
export const defaultLine = ({ brand, menu }: Pick<CartDatabase, 'brand' | 'menu'>, number: number, id: number) => {
  const detail = menu.details[productId(brand, number)];
  if (!detail) return [];
  return [createLine(detail, { quantity: 1, itemModifiers: defaultChoices(detail, detail.product.itmModGrps) }, id)];
};

/** The default choices of all groups. Mandatory groups without a default get their first choice. */
const defaultChoices = (detail: ProductDetail, groups: Reference[]): ModifierNode[] =>
  groups.flatMap(({ id }) => {
    const group = detail.itemModifierGroups[id];
    const choices = (group?.itmMod ?? [])
      .flatMap((entry) => detail.itemModifiers[entry.id] ?? [])
      .filter(({ isAvailable }) => isAvailable);
    const defaults = choices.filter(({ isDefault }) => isDefault);
    const selected = group?.mandatory && !defaults.length ? choices.slice(0, 1) : defaults;
    return selected.map((choice) => ({
      id: choice.id,
      quantity: 1,
      itemModifiers: defaultChoices(detail, choice.itemModifierGroups),
    }));
  });
