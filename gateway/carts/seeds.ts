/*
 * Builds the orders that two seeded accounts placed in the past, and the usual form of a product
 * as a cart line. `pastOrders` matches each list of seeds to an account, lets `cartOf` turn a seed
 * into a cart, and passes that cart to `createOrder` with a clock set back to the moment of
 * ordering. `usualLine` looks up the product and `usualChoices` walks down its groups of choices.
 * A seed whose store doesn't exist yields no order, and a product that the menu lacks yields no
 * line.
 */
import type { CartReward, ModifierNode } from '../../src/types/cart.ts';
import type { Reference } from '../../src/types/menu.ts';
import type { OrderStatus } from '../../src/types/order.ts';
import type { ProductDetail } from '../../src/types/product.ts';
import { Clock } from '../clock.ts';
import { addMinutes, storeTime } from '../stores/storeTime.ts';
import type { CartBook, GroupMember, Owner, PlacedOrder, StoredCart } from './cartBook.ts';
import { emptyCart } from './cartRecord.ts';
import { createLine } from './lines.ts';
import { createOrder } from './orders.ts';

interface Seed {
  status: OrderStatus;
  /** Minutes before the start of the gateway. */
  ago: number;
  /** Minutes after it, for an order that is wanted later. */
  wantedIn?: number;
  /** The stores are numbered from 1. */
  store: number;
  /** The last two digits of the products, which the brands have in common. */
  products: number[];
  deliveryAddress?: StoredCart['deliveryAddress'];
  /** What a guest of a group order had. */
  guestProducts?: number[];
  /** With a dish that is no longer made. */
  hasGoneDish?: true;
  /** A free side, for these points. */
  pointsSpent?: number;
}

/**
 * In minutes, the unit of `ago` and `wantedIn`: 16 * DAY is 23040.
 */
const DAY = 24 * 60;

const home = {
  building: '4B',
  address1: '12 Alder Street',
  city: 'Larkfield',
  postalCode: '68001',
  specialInstructions: 'Leave at Door',
};

/**
 * Kept from oldest to newest by hand, because `pastOrders` doesn't sort. The scheduled order was
 * placed an hour ago and is wanted a day after the start, not a day after it was placed.
 */
const ofMember: Seed[] = [
  { status: 'Completed', ago: 30 * DAY, store: 1, products: [11, 21] },
  { status: 'Canceled', ago: 16 * DAY, store: 2, products: [22], hasGoneDish: true },
  { status: 'Completed', ago: 9 * DAY, store: 1, products: [11, 21], guestProducts: [1, 22] },
  { status: 'Delivered', ago: 2 * DAY, store: 1, products: [1, 11], deliveryAddress: home },
  { status: 'Scheduled', ago: 60, wantedIn: DAY, store: 1, products: [21, 22] },
  { status: 'In Progress', ago: 5, store: 1, products: [21] },
];

/** Twelve orders with forty dishes, the newest cheaper for points. */
const ofRegular: Seed[] = Array.from({ length: 12 }, (_, place) => ({
  status: 'Completed' as const,
  ago: (12 - place) * 9 * DAY,
  store: 1,
  products: [11, 21, 22, 1].slice(0, place % 3 === 0 ? 4 : 3),
  ...(place === 11 && { pointsSpent: 200 }),
}));

/** What the seeded members ordered before, the oldest first. These orders keep their status. */
export const pastOrders = (book: CartBook): PlacedOrder[] => {
  const orders: PlacedOrder[] = [];
  for (const [name, seeds] of Object.entries({ regular: ofRegular, member: ofMember })) {
    // The key of each list is the part of the account's address before the @, so renaming a key
    // here means renaming the account too.
    const member = book.accounts.find(({ profile }) => profile.email === `${name}@example.com`);
    if (!member) continue;
    const { user_id, first_name, last_name, email, phone } = member.profile;
    const receivingUser = { firstName: first_name, lastName: last_name, emailAddress: email, contactNumber: phone };
    for (const seed of seeds) {
      const cart = cartOf(book, seed, { userId: user_id, deviceId: '' });
      // This clock stands still at the moment of ordering. With `ago: 5` and a start at 12:00 the
      // order is made at 11:55, while `cartOf` still reckons from the start.
      const clock = new Clock(new Date(book.clock.now() - seed.ago * 60_000).toISOString());
      // `orders` replaces the book's own list, so `createOrder` gets the orders seeded so far,
      // those of the other account included.
      const placed = cart && createOrder({ ...book, clock, orders }, cart, receivingUser, []);
      if (!placed) continue;
      // Has to follow `createOrder`, since the single payment covers the total worked out there.
      placed.order.payments = [{ description: 'Visa ending in 1111', amount: placed.order.total }];
      if (seed.status === 'Canceled') placed.order.earnedPoints = 0;
      orders.push({ ...placed, fixedStatus: seed.status });
    }
  }
  return orders;
};

/** The cart that such an order was made of. */
const cartOf = (book: CartBook, seed: Seed, owner: Owner): StoredCart | undefined => {
  const store = book.stores[seed.store - 1];
  if (!store) return undefined;
  // The extra number becomes pro-104 for pomelin and pro-212 for the other brand.
  const products = seed.hasGoneDish ? [...seed.products, book.brand === 'pomelin' ? 4 : 12] : seed.products;
  const own = products.flatMap((number, index) => usualLine(book, number, index + 1));
  // Line ids go on after the member's own. Products [11, 21] with guest products [1, 22] get the
  // ids 1 and 2, then 3 and 4, and `lineIds` below divides the lines by them.
  const guests = (seed.guestProducts ?? []).flatMap((number, index) => usualLine(book, number, own.length + index + 1));
  const members: GroupMember[] = [
    { ...completed, id: 'host', owner, type: 'HOST', name: 'Member', lineIds: own.map(({ id }) => id) },
    {
      ...completed,
      id: 'guest',
      owner: { deviceId: '' },
      type: 'GUEST',
      name: 'Robin',
      lineIds: guests.map(({ id }) => id),
    },
  ];
  // Later spreads override the empty cart. A missing field of the seed spreads nothing, so the
  // value from `emptyCart` stays.
  return {
    ...emptyCart(owner, store),
    lines: [...own, ...guests],
    ...(seed.wantedIn && { desiredTime: addMinutes(storeTime(store, book.clock.now()), seed.wantedIn) }),
    ...(seed.pointsSpent && { offer: { reward: freeSide, points: seed.pointsSpent } }),
    ...(seed.deliveryAddress && { deliveryMode: 'dispatch', deliveryAddress: seed.deliveryAddress }),
    ...(seed.guestProducts && {
      group: { id: '', name: 'Friday lunch', timeLimit: '', orderLimit: 0, status: 'COMPLETED', members },
    }),
  };
};

/**
 * Carts hold this very object and not a copy, so a change made through one of them would show in
 * the others.
 */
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

/**
 * `cartOf` stands above this constant but reads it only when called, after the module has been
 * evaluated.
 */
const completed = { basketId: '', status: 'COMPLETED' } as const;

/** One of a product as most guests take it, with every choice that the app sends for it. */
export const usualLine = ({ brand, menu }: Pick<CartBook, 'brand' | 'menu'>, number: number, id: number) => {
  // Number 11 is looked up as pro-111 or pro-211, depending on the brand.
  const detail = menu.details[`pro-${(brand === 'pomelin' ? 100 : 200) + number}`];
  if (!detail) return [];
  return [createLine(detail, { quantity: 1, itemModifiers: usualChoices(detail, detail.product.itmModGrps) }, id)];
};

/**
 * Calls itself for the groups below each choice taken, and ends where a choice has no groups or
 * none of its groups gives a choice.
 */
const usualChoices = (detail: ProductDetail, groups: Reference[]): ModifierNode[] =>
  groups.flatMap(({ id }) => {
    const group = detail.itemModifierGroups[id];
    const choices = (group?.itmMod ?? [])
      .flatMap((entry) => detail.itemModifiers[entry.id] ?? [])
      .filter(({ isAvailable }) => isAvailable);
    const usual = choices.filter(({ isDefault }) => isDefault);
    // A mandatory group without an available default takes its first available choice: of A
    // (unavailable), B and C it takes B. An optional group without defaults adds nothing.
    const taken = group?.mandatory && !usual.length ? choices.slice(0, 1) : usual;
    return taken.map((choice) => ({
      id: choice.id,
      quantity: 1,
      itemModifiers: usualChoices(detail, choice.itemModifierGroups),
    }));
  });
