import { cart, lines } from '@/services/records/cart';
import { menu } from '@/services/records/menu';
import { order } from '@/services/records/order';
import { nullable, optional, type Reader, record, text, textOrEmpty } from '@/services/records/read';
import { store } from '@/services/records/store';
import type { StoreLocation } from '@/types/store';
import { type CartState, cartFieldsResetAfterOrder } from './cart/state';
import type { OrderWithoutDetails } from './order/submission';
import type { RootState } from './state';

/**
 * The parts of the state that are stored, in the order in which they are written. The cart's part comes last because it
 * says who is signed in; right after a sign-in it comes first. If the app is killed between two writes, missing data is
 * loaded again for that member, and a guest never finds a member's data.
 */
export const persistedParts = [
  'maintenanceReducer',
  'menuReducer',
  'orderReducer',
  'rewardReducer',
  'loyaltyReducer',
  'userReducer',
  'cartReducer',
] as const;

export type PersistedPartName = (typeof persistedParts)[number];

/** Keeps the fields that `read` does not know. The app itself has stored them. */
const withOthers =
  <T extends object>(read: Reader<T>): Reader<T> =>
  (value) => {
    const found = read(value);
    return typeof found === 'object' ? Object.assign({}, value, found) : found;
  };

const chosen = optional(withOthers(record<{ store: StoreLocation | null }>({ store: nullable(store) })));

const selection = withOthers(
  record<Partial<Record<'pickup' | 'delivery', { store: StoreLocation | null }>>>({ pickup: chosen, delivery: chosen }),
);

/** Accepts null, but no value that cannot be read: `nullable` alone would turn that into null. */
const nullOr =
  <T>(reader: Reader<T>): Reader<T | null> =>
  (value) =>
    value === null ? null : reader(value);

/** Without an id there is no cart. */
const cartOrNone: Reader<object> = (value) =>
  typeof value === 'object' && value !== null && 'cartId' in value && !value.cartId ? value : cart(value);

const driverNote = record<NonNullable<CartState['driverNote']>>({
  address: text,
  dropOff: optional(textOrEmpty),
  note: optional(textOrEmpty),
  isKept: false,
});

const ownOrder = withOthers(
  record<Record<'Cart' | 'products' | 'store', object>>({ Cart: cartOrNone, products: lines, store: selection }),
);

/** A placed order has few fields until its details have loaded, and no id if the platform's answer was lost. */
const placedOrder: Reader<object> = (value) =>
  typeof value === 'object' && value !== null && 'products' in value ? order(value) : brief(value);
const brief = record<OrderWithoutDetails>({
  orderId: '',
  status: 'Scheduled',
  deliveryMode: 'pickup',
  timeMode: 'asap',
  ready: '',
  locationId: text,
});

type PersistedField = { [Part in PersistedPartName]: keyof RootState[Part] }[PersistedPartName];

/** Stored answers are validated again, because the app may have new fields since they were written. */
export const persistedFieldReaders: { readonly [field: string]: Reader<unknown> | undefined } = {
  categories: withOthers(menu),
  Cart: cart,
  products: lines,
  store: selection,
  ownOrder: nullOr(ownOrder),
  driverNote: nullOr(driverNote),
  recentlyPlacedOrder: withOthers(placedOrder),
} satisfies { [Field in PersistedField]?: unknown };

/** The stored fields of the cart's part. One's own order gets a default for each field that it lacks. */
export const withOwnOrder = ({ ownOrder, ...state }: Partial<CartState>): Partial<CartState> => ({
  ...state,
  ownOrder: ownOrder && { ...cartFieldsResetAfterOrder, ...ownOrder },
});

/** The key of a part on the device. */
export const storageKeyOf = (part: PersistedPartName) => `root/${part}`;

/**
 * The stored fields of each part. The rest starts fresh with each launch: progress, errors, flags between screens, and
 * saved cards, which are loaded when needed.
 */
export const persistedFields: { readonly [Part in PersistedPartName]: readonly (keyof RootState[Part])[] } = {
  maintenanceReducer: ['isLoyaltyFlag'],
  menuReducer: ['categories'],
  orderReducer: [
    'submission',
    'recentlyPlacedOrder',
    'heldOrder',
    'groupOrderWithDishes',
    'isPlaceNewOrderSelected',
    'isCurrentOrderView',
  ],
  rewardReducer: ['banked', 'membership', 'points', 'contactData'],
  loyaltyReducer: ['rewards', 'deals', 'howItWorksData', 'hasVisitedDealPage'],
  userReducer: [
    'savedAddress',
    'preferences',
    'orderhistorylist',
    'giftCardsList',
    'isBiometricsEnabled',
    'biometricsOwner',
    'isSignInAnswerLost',
    'isDeletionAnswerLost',
    'emailToRegisterForPush',
    'isAppUpdateNotShown',
    'legacyData',
  ],
  cartReducer: [
    'Cart',
    'cartId',
    'products',
    'billingschemes',
    'store',
    'user',
    'isLoggedIn',
    'groupOrder',
    'groupOrderStatus',
    'lostChangeAt',
    'lostPress',
    'foundChanges',
    'unreadChange',
    'ownOrder',
    'groupOrderAttempt',
    'reloadHomePage',
    'tipAmountReducer',
    'guestContact',
    'driverNote',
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
