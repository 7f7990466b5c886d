import type { ModifierNode } from '../../src/types/cart.ts';
import type { Reference } from '../../src/types/menu.ts';
import type { OrderStatus } from '../../src/types/order.ts';
import type { ProductDetail } from '../../src/types/product.ts';
import { Clock } from '../clock.ts';
import { storeTime } from '../stores/storeTime.ts';
import type { CartBook, GroupMember, KeptCart, Owner, PlacedOrder } from './cartBook.ts';
import { emptyCart } from './cartRecord.ts';
import { createLine } from './lines.ts';
import { createOrder } from './orders.ts';
import { addMinutes } from './wallTime.ts';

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
  deliveryAddress?: KeptCart['deliveryAddress'];
  /** What a guest of a group order had. */
  guestProducts?: number[];
}

const DAY = 24 * 60;

const home = {
  building: '4B',
  address1: '12 Alder Street',
  city: 'Larkfield',
  postalCode: '68001',
  specialInstructions: 'Leave at Door',
};

const seeds: Seed[] = [
  { status: 'Completed', ago: 30 * DAY, store: 1, products: [11, 21], guestProducts: [1, 22] },
  { status: 'Canceled', ago: 16 * DAY, store: 2, products: [22] },
  { status: 'Completed', ago: 9 * DAY, store: 1, products: [11, 21] },
  { status: 'Delivered', ago: 2 * DAY, store: 1, products: [1, 11], deliveryAddress: home },
  { status: 'Scheduled', ago: 60, wantedIn: DAY, store: 1, products: [21, 22] },
  { status: 'In Progress', ago: 5, store: 1, products: [21] },
];

/** What member@example.com ordered before, the oldest first. These orders keep their status. */
export const pastOrders = (book: CartBook): PlacedOrder[] => {
  const member = book.accounts.find(({ profile }) => profile.email === 'member@example.com');
  if (!member) return [];
  const { user_id, first_name, last_name, email, phone } = member.profile;
  const receivingUser = { firstName: first_name, lastName: last_name, emailAddress: email, contactNumber: phone };
  const orders: PlacedOrder[] = [];
  for (const seed of seeds) {
    const cart = cartOf(book, seed, { userId: user_id, deviceId: '' });
    const clock = new Clock(new Date(book.clock.now() - seed.ago * 60_000).toISOString());
    const placed = cart && createOrder({ ...book, clock, orders }, cart, receivingUser, []);
    if (!placed) continue;
    placed.order.payments = [{ description: 'Visa ending in 1111', amount: placed.order.total }];
    orders.push({ ...placed, fixedStatus: seed.status });
  }
  return orders;
};

/** The cart that such an order was made of. */
const cartOf = (book: CartBook, seed: Seed, owner: Owner): KeptCart | undefined => {
  const store = book.stores[seed.store - 1];
  if (!store) return undefined;
  const own = seed.products.flatMap((number, index) => usualLine(book, number, index + 1));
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
  return {
    ...emptyCart(owner, store),
    lines: [...own, ...guests],
    ...(seed.wantedIn && { desiredTime: addMinutes(storeTime(store, book.clock.now()), seed.wantedIn) }),
    ...(seed.deliveryAddress && { deliveryMode: 'dispatch', deliveryAddress: seed.deliveryAddress }),
    ...(seed.guestProducts && {
      group: { id: '', name: 'Friday lunch', timeLimit: '', orderLimit: 0, status: 'COMPLETED', members },
    }),
  };
};

const completed = { basketId: '', status: 'COMPLETED' } as const;

/** One of a product as most guests take it. */
export const usualLine = ({ brand, menu }: Pick<CartBook, 'brand' | 'menu'>, number: number, id: number) => {
  const detail = menu.details[`pro-${(brand === 'pomelin' ? 100 : 200) + number}`];
  if (!detail) return [];
  return [createLine(detail, { quantity: 1, itemModifiers: usualChoices(detail, detail.product.itmModGrps) }, id)];
};

const usualChoices = (detail: ProductDetail, groups: Reference[]): ModifierNode[] =>
  groups.flatMap(({ id }) => {
    const group = detail.itemModifierGroups[id];
    const choices = (group?.itmMod ?? []).flatMap((entry) => detail.itemModifiers[entry.id] ?? []);
    const choice = choices.find(({ isDefault, isAvailable }) => isDefault && isAvailable) ?? choices[0];
    if (!group?.mandatory || !choice) return [];
    return [{ id: choice.id, quantity: 1, itemModifiers: usualChoices(detail, choice.itemModifierGroups) }];
  });
