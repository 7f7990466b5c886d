import type { Cart, CartProduct } from '@/types/cart';
import type { Allergen } from '@/types/customer';
import type { ServiceError } from '@/types/envelope';
import type { GroupCart, GroupOrder } from '@/types/groupOrder';
import type { CurrentUser } from '@/types/session';
import type { BillingScheme } from '@/types/store';
import type { StoreSelection } from '@/utils/storeSelection';
import type { Refusal } from '../operation';
import type { OrderSetupValues } from './selection';

export type AnyCart = Cart | GroupCart;

/** The current order and the person who places it. */
export interface CartState {
  /** The cart as last received. Without a `cartId` there is none. */
  Cart: AnyCart;
  cartId: string;
  /** The restaurant to which a request moves the cart. Until that is answered, the cart may be at either. */
  cartMovesTo: string;
  /** The last attempt to read the cart failed, so it may differ from `Cart`. */
  isCartStale: boolean;
  /** The refusal with which the last cart was found to be gone. */
  cartLoss: Refusal | null;
  /** The lines of the cart; in a group order only one's own. */
  products: CartProduct[];
  /** A cart operation that the guest waits for is running. */
  isLoading: boolean;
  /** Lines are being changed, so the cart's prices do not belong to the displayed quantities yet. */
  isTotalDue: boolean;
  /** The ways to pay that the restaurant accepts. */
  billingschemes: BillingScheme[];

  /** Written only by `selection.ts`. */
  store: StoreSelection;
  /** What the guest has confirmed, until the cart has it. If the app ends before, the next start goes on. */
  unsentSetup: UnsentSetup | null;

  /** The result of the last validation. */
  validateCartErrorResponseCode: string;
  validateQuantity: ServiceError[];

  user: CurrentUser;
  isLoggedIn: boolean;

  /** Empty without a group order. */
  groupOrder: Partial<GroupOrder>;
  /** How the group order ended, until the person has seen it. */
  groupOrderStatus: GroupOrderEnd | '';
  /** The names of a member's dishes that the group order lost when its host moved it, until the member has read them. */
  lostInGroupMove: string[];
  /** The selection from before the group order, or from before its setup began. */
  beforeGroup: StoreSelection;
  /** The utensils for one's own cart, which waits during the group order. */
  utensilsBeforeGroup: ChosenUtensils;
  /** The name or id of the group order that the person tries to start or join, until that is certain. */
  groupOrderAttempt: string;
  /** The next cart of one's own gets what is confirmed on this phone, even if it already has dishes. */
  isSelectionForNextCart: boolean;
  /** One's own cart was used to check the address of a planned group order, and may still have it. */
  isOwnCartLent: boolean;
  reloadHomePage: boolean;

  tipAmountReducer: {
    tip?: string;
    tipPercentage?: number;
    isOtherTipSelected?: boolean;
    /** The percentage that failed to follow the subtotal. It is chosen again when the subtotal changes. */
    missed?: number;
  };
  /** A tip that this phone has sent, until a cart arrives: the service may have it. */
  sentTip: number | null;
  guestContact: { firstName?: string; lastName?: string; email?: string; phone?: string };
  isIncludeBags: boolean;
  isIncludeStraws: boolean;
  /** A spoon is wanted. */
  isIncludeUtensils: boolean;
  strawsCount: number;
  /** One entry for each line that comes with a straw. */
  isSmoothie: { productId: string; smoothieStatus: true }[];
  /** The allergens by which the menu is filtered. */
  allergens: Allergen[];

  /** The handoff must be confirmed before anything is added. */
  isStartOrder: boolean;
  /** The category from which each product was opened, for analytics. */
  productClickFetchCategoryName: { productId: string; categoryTitle: string }[];
}

/** A setup that the guest has confirmed, and the order as it was before. */
export interface UnsentSetup {
  wanted: OrderSetupValues;
  before: { cart?: AnyCart; store: StoreSelection };
}

export type GroupOrderEnd = 'LOCKED' | 'CANCELLED' | 'COMPLETED' | 'ABANDONED';

export type ChosenUtensils = Pick<CartState, 'isIncludeBags' | 'isIncludeStraws' | 'isIncludeUtensils' | 'strawsCount'>;

export const noUtensils: ChosenUtensils = {
  isIncludeBags: false,
  isIncludeStraws: false,
  isIncludeUtensils: false,
  strawsCount: 1,
};

/** Takes only these fields out of the state. */
export const utensilsOf = ({
  isIncludeBags,
  isIncludeStraws,
  isIncludeUtensils,
  strawsCount,
}: ChosenUtensils): ChosenUtensils => ({ isIncludeBags, isIncludeStraws, isIncludeUtensils, strawsCount });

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

/** What is reset together with the cart. */
export const cartFieldsResetWithCart = {
  Cart: emptyCart,
  cartId: '',
  cartMovesTo: '',
  isCartStale: false,
  cartLoss: null,
  products: [],
  lostInGroupMove: [],
  tipAmountReducer: {},
  sentTip: null,
  ...noUtensils,
  isSmoothie: [],
} satisfies Partial<CartState>;

/** What is reset after an order was placed: also the person it was for. */
export const cartFieldsResetAfterOrder = { ...cartFieldsResetWithCart, guestContact: {} } satisfies Partial<CartState>;

export const initialCartState: CartState = {
  ...cartFieldsResetAfterOrder,
  isLoading: false,
  isTotalDue: false,
  allergens: [],
  billingschemes: [],
  store: {},
  unsentSetup: null,
  validateCartErrorResponseCode: '',
  validateQuantity: [],
  user: {},
  isLoggedIn: false,
  groupOrder: {},
  groupOrderStatus: '',
  beforeGroup: {},
  utensilsBeforeGroup: noUtensils,
  groupOrderAttempt: '',
  isSelectionForNextCart: false,
  isOwnCartLent: false,
  reloadHomePage: false,
  isStartOrder: false,
  productClickFetchCategoryName: [],
};
