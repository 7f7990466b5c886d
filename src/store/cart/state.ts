import type { goMemberStatus, goStatus } from '@/config/featuresConstants';
import type { Cart, CartProduct } from '@/types/cart';
import type { Allergen, SavedAddress } from '@/types/customer';
import type { ServiceError } from '@/types/envelope';
import type { GroupCart, GroupOrder } from '@/types/groupOrder';
import type { OrderHistoryEntry, OrderProduct } from '@/types/order';
import type { SuggestedProduct } from '@/types/product';
import type { SignedIn } from '@/types/session';
import type { BillingScheme } from '@/types/store';
import type { StoreSelection } from '@/utils/storeSelection';

/** What is being ordered and how, by whom, and which screen is in front. */
export interface CartState extends ModalFlags, ScreenFlags {
  /** As the service sent it last; without a `cartId` there is none. */
  Cart: Cart | GroupCart;
  cartId: string;
  /** The cart's lines; in a group order only one's own. */
  products: CartProduct[];
  isLoading: boolean;
  /** A cart has come in since this was last lowered. */
  isCartUpdated: boolean;
  /** How the cart can be paid. */
  billingschemes: BillingScheme[];
  suggestedCellList: SuggestedProduct[];
  /** What is ordered again of a past order, and the cart that it gave. */
  selectedItems: OrderProduct[];
  reOrderData: Cart | null;

  /** Written by `selection.ts` alone. */
  store: StoreSelection;
  /** The chosen time as the header shows it. */
  selectedTime: string;
  savedAddress: SavedAddress[];
  /** A store picked now waits for the order set-up's confirmation. */
  isStoreChangeClicked: boolean;
  orderOverlayChangeClicked: boolean;
  isBackClickedInOverlay: boolean;
  isEditClicked: boolean;

  /** What the last validation found: its code, the products concerned, and all it said. */
  validateCartErrorResponseCode: string;
  validateresponsemessage: string[];
  validateQuantity: ServiceError[];

  user: SignedIn;
  isLoggedIn: boolean;
  /** The toast that greets a member has been shown. */
  isYouAreIn: boolean;
  orderHistoryItem: OrderHistoryEntry[];

  groupOrder: Partial<GroupOrder>;
  groupOrderStatus: GroupOrderOutcome | '';
  /** The toast that a member's lines have come into the cart. */
  showMovedToast: boolean;
  reloadHomePage: boolean;

  tipAmountReducer: { tip?: string; tipPercentage?: number; isOtherTipSelected?: boolean };
  tipAddLoading: boolean;
  guestContact: { firstName?: string; lastName?: string; email?: string; phone?: string; isPaymentSelected?: boolean };
  isIncludeBags: boolean;
  isIncludeStraws: boolean;
  isIncludeUtensils: boolean;
  strawsCount: number;
  /** One entry for each line that takes a straw. */
  isSmoothie: { productId: string; smoothieStatus: true }[];
  /** By which the menu is filtered. */
  allergens: Allergen[];
  accountAllergensToast: boolean;

  /** The order type is to be confirmed before anything is added. */
  isStartOrder: boolean;
  /** Under which category a product was opened, for analytics. */
  productClickFetchCategoryName: { productId: string; categoryTitle: string }[];
  /** Whether a reward can be redeemed in a restaurant here and now. */
  redeemRewardDetails: { isGeoLocationEnable: boolean; isWithinRadius: boolean };
}

type GroupOrderOutcome =
  (typeof goStatus)[keyof typeof goStatus] | (typeof goMemberStatus)[keyof typeof goMemberStatus];

/** The screen that opens its order set-up again when the guest comes back from choosing a store or an address. */
export interface ModalFlags {
  homeModal: boolean;
  cartModal: boolean;
  checkoutModal: boolean;
  rewardsModal: boolean;
  scanModal: boolean;
  menuModal: boolean;
  menuCategorieModal: boolean;
}

/** The main screen in front. */
interface ScreenFlags {
  menuScreen: boolean;
  menuCategorieScreen: boolean;
  isCartScreen: boolean;
  checkoutScreen: boolean;
  rewardsScreen: boolean;
  scanScreen: boolean;
}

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

export const noModal: ModalFlags = {
  homeModal: false,
  cartModal: false,
  checkoutModal: false,
  rewardsModal: false,
  scanModal: false,
  menuModal: false,
  menuCategorieModal: false,
};

export const noCart = { Cart: emptyCart, cartId: '', products: [] } satisfies Partial<CartState>;

/** With a cart goes what was chosen for it. */
export const noOrder = {
  ...noCart,
  tipAmountReducer: {},
  guestContact: {},
  checkoutScreen: false,
  menuCategorieScreen: false,
  isIncludeBags: false,
  isIncludeStraws: false,
  isIncludeUtensils: false,
  strawsCount: 1,
  isSmoothie: [],
} satisfies Partial<CartState>;

export const initialState: CartState = {
  ...noOrder,
  ...noModal,
  isLoading: false,
  isCartUpdated: false,
  allergens: [],
  billingschemes: [],
  suggestedCellList: [],
  selectedItems: [],
  reOrderData: null,
  store: {},
  selectedTime: '',
  savedAddress: [],
  isStoreChangeClicked: false,
  orderOverlayChangeClicked: false,
  isBackClickedInOverlay: false,
  isEditClicked: false,
  validateCartErrorResponseCode: '',
  validateresponsemessage: [],
  validateQuantity: [],
  user: {},
  isLoggedIn: false,
  isYouAreIn: false,
  orderHistoryItem: [],
  groupOrder: {},
  groupOrderStatus: '',
  showMovedToast: false,
  reloadHomePage: false,
  tipAddLoading: false,
  accountAllergensToast: false,
  menuScreen: false,
  isCartScreen: false,
  rewardsScreen: false,
  scanScreen: false,
  isStartOrder: false,
  productClickFetchCategoryName: [],
  redeemRewardDetails: { isGeoLocationEnable: false, isWithinRadius: false },
};
