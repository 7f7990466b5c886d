import type { Cart, CartProduct } from '@/types/cart';
import type { Allergen } from '@/types/customer';
import type { ServiceError } from '@/types/envelope';
import type { GroupCart, GroupOrder } from '@/types/groupOrder';
import type { CurrentUser } from '@/types/session';
import type { BillingScheme } from '@/types/store';
import type { StoreSelection } from '@/utils/storeSelection';
import type { Refusal } from '../operation';

export type AnyCart = Cart | GroupCart;

/** The current order and the person who places it. */
export interface CartState {
  /** The cart as last received. */
  Cart: AnyCart;
  /** The id of `Cart`; empty if there is no cart. */
  cartId: string;
  /** It is uncertain whether the cart is still like `Cart`, as after each start. The next step reads it first. */
  unsettled: boolean;
  /**
   * When this phone last sent a change that got no answer: the services may still make it (`lateTimeout`). 0 if every
   * answer came, but the order may have moved unseen. If it is not null, presses read the cart first, and a notice says what
   * was found.
   */
  lostChangeAt: number | null;
  /**
   * The product whose change has no answer yet, and `foundChanges` at that time. A retry is not carried out if anything was
   * found in the cart since.
   */
  lostPress: { productId: string; foundChanges: number } | null;
  /** A tip that was sent without a certain answer. The cart may get it late, so it is not another phone's. */
  lostTip: number | null;
  /**
   * How often a received cart had moved, or had other dishes than expected while the phone was uncertain. A press from before
   * is not carried out.
   */
  foundChanges: number;
  /**
   * The order has changed in a way that the person may not know: the names of what it has lost, perhaps none. Null if there
   * is nothing that they have not read.
   */
  unreadChange: string[] | null;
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

  /** How, where and when the guest orders. Use `selection.ts` to change it. */
  store: StoreSelection;

  /** The result of the last validation. */
  validateCartErrorResponseCode: string;
  validateQuantity: ServiceError[];

  /** The signed-in user; empty for a guest. */
  user: CurrentUser;
  isLoggedIn: boolean;

  /** The group order in which this phone takes part; empty without one. */
  groupOrder: Partial<GroupOrder>;
  /** How the group order ended, until the person has seen it. */
  groupOrderStatus: GroupOrderEnd | '';
  /** One's own order while a group order is planned or under way. */
  ownOrder: OwnOrder | null;
  /** The name or id of the group order that the person tries to start or join, until that is certain. */
  groupOrderAttempt: string;
  /** The home page must be loaded again, even if it has not changed. */
  reloadHomePage: boolean;

  /** The chosen tip (see `tip.ts`). */
  tipAmountReducer: {
    tip?: string;
    tipPercentage?: number;
    isOtherTipSelected?: boolean;
    /** The percentage that failed to follow the subtotal. It is chosen again when the subtotal changes. */
    missed?: number;
  };
  /** The contact details typed at the checkout, also a member's. */
  guestContact: { firstName?: string; lastName?: string; email?: string; phone?: string };
  /**
   * What the guest has changed in the instructions for the driver, the address they are for, and whether a member saves them
   * with that address.
   */
  driverNote: { address: string; dropOff?: string; note?: string; isKept: boolean } | null;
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

export type GroupOrderEnd = 'LOCKED' | 'CANCELLED' | 'COMPLETED' | 'ABANDONED';

/** Everything that belongs to one order. */
export type OwnOrder = Pick<CartState, keyof typeof cartFieldsResetAfterOrder | 'store' | 'billingschemes'>;

export type ChosenUtensils = Pick<CartState, 'isIncludeBags' | 'isIncludeStraws' | 'isIncludeUtensils' | 'strawsCount'>;

const noUtensils: ChosenUtensils = {
  isIncludeBags: false,
  isIncludeStraws: false,
  isIncludeUtensils: false,
  strawsCount: 1,
};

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

export const cartFieldsResetWithCart = {
  Cart: emptyCart,
  cartId: '',
  unsettled: false,
  lostChangeAt: null,
  lostPress: null,
  lostTip: null,
  cartLoss: null,
  products: [],
  tipAmountReducer: {},
  ...noUtensils,
  isSmoothie: [],
} satisfies Partial<CartState>;

/** What is reset after an order was placed: also the person it was for, and the note for the driver. */
export const cartFieldsResetAfterOrder = {
  ...cartFieldsResetWithCart,
  guestContact: {},
  driverNote: null,
} satisfies Partial<CartState>;

/** What is reset when the group order is over for this phone. */
export const groupFields = {
  groupOrder: {},
  groupOrderStatus: '',
  unreadChange: null,
  ownOrder: null,
} satisfies Partial<CartState>;

export const initialCartState: CartState = {
  ...cartFieldsResetAfterOrder,
  isLoading: false,
  isTotalDue: false,
  allergens: [],
  billingschemes: [],
  store: {},
  foundChanges: 0,
  validateCartErrorResponseCode: '',
  validateQuantity: [],
  user: {},
  isLoggedIn: false,
  ...groupFields,
  groupOrderAttempt: '',
  reloadHomePage: false,
  isStartOrder: false,
  productClickFetchCategoryName: [],
};
