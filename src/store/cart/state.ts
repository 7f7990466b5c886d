import type { Cart, CartProduct } from '@/types/cart';
import type { Allergen } from '@/types/customer';
import type { ServiceError } from '@/types/envelope';
import type { GroupCart, GroupOrder } from '@/types/groupOrder';
import type { SignedIn } from '@/types/session';
import type { BillingScheme } from '@/types/store';
import type { StoreSelection } from '@/utils/storeSelection';

/** What is being ordered and how, and by whom. */
export interface CartState {
  /** As the service sent it last; without a `cartId` there is none. */
  Cart: Cart | GroupCart;
  cartId: string;
  /** It was sent to another restaurant, and no answer has come yet: it may be at either. */
  isCartMoving: boolean;
  /** The cart's lines; in a group order only one's own. */
  products: CartProduct[];
  isLoading: boolean;
  /** How the cart can be paid. */
  billingschemes: BillingScheme[];

  /** Written by `selection.ts` alone. */
  store: StoreSelection;

  /** What the last validation found: its code, and all it said. */
  validateCartErrorResponseCode: string;
  validateQuantity: ServiceError[];

  user: SignedIn;
  isLoggedIn: boolean;

  /** Empty while this device takes part in none. */
  groupOrder: Partial<GroupOrder>;
  /** What has become of it, until the person has been told. */
  groupOrderStatus: GroupOrderEnd | '';
  /** How, where and when they ordered before it, or before they began to set it up. */
  beforeGroup: StoreSelection;
  reloadHomePage: boolean;

  tipAmountReducer: { tip?: string; tipPercentage?: number; isOtherTipSelected?: boolean };
  guestContact: { firstName?: string; lastName?: string; email?: string; phone?: string };
  isIncludeBags: boolean;
  isIncludeStraws: boolean;
  isIncludeUtensils: boolean;
  strawsCount: number;
  /** One entry for each line that takes a straw. */
  isSmoothie: { productId: string; smoothieStatus: true }[];
  /** By which the menu is filtered. */
  allergens: Allergen[];

  /** The order type is to be confirmed before anything is added. */
  isStartOrder: boolean;
  /** Under which category a product was opened, for analytics. */
  productClickFetchCategoryName: { productId: string; categoryTitle: string }[];
}

export type GroupOrderEnd = 'LOCKED' | 'CANCELLED' | 'COMPLETED' | 'ABANDONED';

const emptyCart: Cart = {
  cartId: '',
  locationId: '',
  products: [],
  subTotal: 0,
  total: 0,
  tip: 0,
  deliveryFee: 0,
  taxes: [],
  fees: [],
  taxesAndFees: 0,
  discount: '0.00',
  discounts: [],
  promotion: [],
  appliedrewards: [],
  allowsTip: false,
  deliverymode: 'pickup',
  timemode: 'asap',
  readyTime: '',
  customfields: [],
};

/** With a cart goes what was chosen for it. */
export const noCart = {
  Cart: emptyCart,
  cartId: '',
  isCartMoving: false,
  products: [],
  tipAmountReducer: {},
  isIncludeBags: false,
  isIncludeStraws: false,
  isIncludeUtensils: false,
  strawsCount: 1,
  isSmoothie: [],
} satisfies Partial<CartState>;

/** An order that was placed takes along for whom it was, too. */
export const noOrder = { ...noCart, guestContact: {} } satisfies Partial<CartState>;

export const initialState: CartState = {
  ...noOrder,
  isLoading: false,
  allergens: [],
  billingschemes: [],
  store: {},
  validateCartErrorResponseCode: '',
  validateQuantity: [],
  user: {},
  isLoggedIn: false,
  groupOrder: {},
  groupOrderStatus: '',
  beforeGroup: {},
  reloadHomePage: false,
  isStartOrder: false,
  productClickFetchCategoryName: [],
};
