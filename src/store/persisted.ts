import { anyCart, lines } from '@/services/records/cart';
import { menu } from '@/services/records/menu';
import { order } from '@/services/records/order';
import { maybe, orNull, type Reader, record, text } from '@/services/records/read';
import { store } from '@/services/records/store';
import type { StoreLocation } from '@/types/store';
import type { OrderInBrief } from './order/submission';
import type { RootState } from './state';

/**
 * The parts that outlive the app, in the order in which they are written. The cart's comes last, for it says who is
 * signed in: when the app is killed between two writes, what the others lack is loaded again for that member, and
 * nothing of a member is left behind for a guest.
 */
export const persistedParts = [
  'menuReducer',
  'orderReducer',
  'rewardReducer',
  'loyaltyReducer',
  'userReducer',
  'cartReducer',
] as const;

export type PersistedPart = (typeof persistedParts)[number];

const chosen = maybe(record<{ store: StoreLocation | null }>({ store: orNull(store) }));

/** Until its details have come, a placed order has few fields, and after a lost answer no id. */
const placedOrder: Reader<object> = (value) =>
  typeof value === 'object' && value !== null && 'products' in value ? order(value) : brief(value);
const brief = record<OrderInBrief>({
  orderId: '',
  status: 'Scheduled',
  deliveryMode: 'pickup',
  timeMode: 'asap',
  ready: '',
  locationId: text,
});

/** What a service sent is read once more: the app may have learned of further fields since it was written. */
export const readers: { readonly [field: string]: Reader<unknown> | undefined } = {
  categories: menu,
  Cart: anyCart,
  products: lines,
  store: record<Partial<Record<'pickup' | 'delivery', { store: StoreLocation | null }>>>({
    pickup: chosen,
    delivery: chosen,
  }),
  recentlyPlacedOrder: placedOrder,
};

/** Under which name the device keeps a part. */
export const entryOf = (part: PersistedPart) => `root/${part}`;

/**
 * What the device keeps of them. Everything else begins anew with each start: progress, errors, the marks by which
 * screens talk to one another, and the saved cards, which are loaded where they are needed.
 */
export const kept: { readonly [Part in PersistedPart]: readonly (keyof RootState[Part])[] } = {
  menuReducer: ['categories'],
  orderReducer: ['submission', 'recentlyPlacedOrder', 'heldOrder', 'isPlaceNewOrderSelected', 'isCurrentOrderView'],
  rewardReducer: ['banked', 'membership', 'points', 'contactData'],
  loyaltyReducer: ['rewards', 'deals', 'howItWorksData', 'hasVisitedDealPage'],
  userReducer: [
    'savedAddress',
    'preferences',
    'orderhistorylist',
    'giftCardsList',
    'isBiometricsEnabled',
    'isAppUpdateNotShown',
    'legacyData',
  ],
  cartReducer: [
    'Cart',
    'cartId',
    'isCartMoving',
    'products',
    'billingschemes',
    'store',
    'user',
    'isLoggedIn',
    'groupOrder',
    'groupOrderStatus',
    'beforeGroup',
    'reloadHomePage',
    'tipAmountReducer',
    'guestContact',
    'isIncludeBags',
    'isIncludeStraws',
    'isIncludeUtensils',
    'strawsCount',
    'isSmoothie',
    'allergens',
    'isStartOrder',
    'productClickFetchCategoryName',
  ],
};
