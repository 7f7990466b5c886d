/**
 * The routes of the app and their parameters. Don't add a parameter that can be derived from another one, and never
 * pass tokens, passwords or card data. Functions are lost when the page is reloaded, so they are always optional.
 */
import type { CartProduct } from './cart.ts';
import type { CampaignModule, HowItWorksModule } from './content.ts';
import type { VehicleRequest } from './customer.ts';
import type { MenuProduct } from './menu.ts';
import type { OrderDetail } from './order.ts';
import type { BillingMethod, PlacedOrder } from './payment.ts';
import type { Modifier, ProductDetail } from './product.ts';
import type { StoreLocation } from './store.ts';

export type RouteName = keyof RouteParams;

export type TabName = 'home' | 'menu' | 'scan' | 'rewards';

/** The screens that can open without parameters. */
type RouteWithoutParams = { [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never }[RouteName];

/**
 * The screen or tab to return to after the sign-in. With `wasOpen`, a screen that has closed meanwhile stays closed.
 */
export type ReturnTarget = { route: RouteWithoutParams } | { route: RouteName; wasOpen: true } | { tab: TabName };

/** The arguments after a route's name: its parameters, unless the screen needs none. */
export type RouteArguments<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A route with its parameters. */
export type Destination = {
  [Name in RouteName]: undefined extends RouteParams[Name]
    ? { route: Name; params?: RouteParams[Name] }
    : { route: Name; params: RouteParams[Name] };
}[RouteName];

// a type, not an interface: the navigator asks for an index signature
export type RouteParams = {
  QELSplash: undefined;
  QELNetworkOffline: undefined;
  QELUpdateApp: undefined;
  QELMaintenance: undefined;

  QELMenu: TabNavigatorParams | undefined;
  Menu: TabNavigatorParams | undefined;
  Home: TabNavigatorParams | undefined;
  QELRewards: TabNavigatorParams | undefined;

  /** `isOrderUnseen`: the member has not seen the confirmation of their order. */
  QELWelcome: { isSessionExpired?: boolean; isOrderUnseen?: boolean } | undefined;
  InitialScreen: SignInParams | undefined;
  QELSignIn: SignInParams | undefined;
  /** `isFromSheet`: the sheet with the sign-in opens again afterwards. `email` was typed there. */
  QELResetPassword: (EntranceParams & { isFromSheet?: boolean; email?: string }) | undefined;
  QELSignUp: EntranceParams | undefined;
  QELLetsGetStarted: EntranceParams | undefined;
  QELScoreExclusivePerks: EntranceParams | undefined;
  QELOnboarding: EntranceParams | undefined;
  QELEnableNotification: EntranceParams | undefined;
  QELOneLastThing: EntranceParams & { loginType: 'facebook' | 'apple' };
  QELConfirmPersonal: EntranceParams | undefined;
  QELPrefilledSignup: { earnedPoints?: number } | undefined;

  QELStoreSearch: StoreSearchParams | undefined;
  QELOutOfRangeStoreClosedModal: ClosedStoreParams;
  QELOutOfRangeStoreClosedForPickupModal: ClosedStoreParams;

  QELMenuCategory: CategoryParams;
  /** `isFromMenu`: filters only the menu and changes nothing in the account. */
  QELAllergens: { isFromMenu?: boolean } | undefined;
  QELProductDetails: ProductParams;
  QELSubIngredientView: SwapParams;
  /** An ingredient and its alternatives. The page below gets `swaps` back with the new choice. */
  QELUpdateIngredientView: {
    substitution: Modifier;
    subSubstitution: Modifier[];
    swaps: Readonly<Record<string, string>>;
  };
  QELAddOnProductModal: AddOnParams;
  QELMenuDetails: ProductParams;
  QELTacoReview: TacoReviewParams;

  QELCart: CartParams | undefined;
  EditCartItem: undefined;
  QELCheckout: undefined;
  QELOrderDetails: undefined;
  QELPaymentInfo: PaymentParams | undefined;
  QELAddGiftCard: undefined;
  /** `pageFrom`: the page that gets the new card. */
  QELAddCardModal: { pageFrom?: 'QELPaymentInfo' | 'QELPayment' } | undefined;
  QELConfirmation: ConfirmationParams | undefined;

  QELHost: undefined;
  /** For the link of an invitation. */
  QELMember: { groupOrderId: string };
  QELGroupOrderWelcome: undefined;
  QELGroupOrderConfirmation: undefined;

  QELHamburgerMenu: undefined;
  QELAccountLanding: undefined;
  /** `isPatchRequired`: the account needs these details before the session can begin. */
  QELPersonalInfo: (EntranceParams & { isPatchRequired?: boolean }) | undefined;
  QELAccountNotification: undefined;
  QELPayment: { isNewCardSuccessfuly?: boolean } | undefined;
  QELUpdateCardModal: { hasDefaultCard?: boolean } | undefined;
  QELAddress: undefined;
  /** `id`: the address to change. Without it, a new one is added. */
  QELAddAddressModal: { id: string } | undefined;
  /** `onUse` gets the selected address, and the building that was typed. */
  QELSelectAddressModal: { isEdit?: boolean; onUse?: (line: string, building: string) => void } | undefined;
  QELVehicleDetails: undefined;
  /** `onSelect` gets the car, if it is for an order. */
  QELAddVehicle: { id?: string; onSelect?: (car: VehicleRequest) => void } | undefined;
  /** `added`: how many dishes were just added to the cart again. */
  QELOrderHistory: { added: number } | undefined;
  /** `number`: the order number that the guest sees. */
  QELOrderInfo: { id: string; number?: string; isGroupOrder?: boolean };
  QELReOrderScreen: { itemProduct: OrderDetail } | undefined;

  QELCampaignPromotionalBaner: CampaignModule;
  QELScanCamera: undefined;
  QELRewardsProgram: undefined;
  QELHowItWorks: undefined;
  QELTermsAndConditions: Pick<HowItWorksModule, 'termsConditionsText'>;

  QELDevMenu: undefined;
  QELEnvSwitch: undefined;
  QELNetworkLogger: undefined;
};

/** `screen` is a tab, and `params` are its parameters. */
export interface TabNavigatorParams {
  screen?: TabName;
  params?: TabParams;
}

/** The parameters of the tabs. */
export interface TabParams {
  /** Home: a message to show, for example about the end of a group order. */
  message?: string;
  /** Home: the guest comes from the menu, because the restaurant takes no orders. */
  isStoreClosed?: boolean;
  /** Home: begins an order, after a question if there is one. */
  startsOrder?: boolean;
  /** Rewards: the page to open. */
  todeals?: 'deals' | 'rewards';
  isFromCart?: boolean;
  /** Scan: opens the form for a receipt. */
  isTrue?: boolean;
  /** Scan: pays with saved dollars instead of showing the member's code. */
  pays?: 'order' | 'atTill';
  /** Menu: one of its own screens. */
  screen?: 'QELMenu' | 'QELMenuCategory';
  params?: CategoryParams | MenuPageParams;
  /** Goes back to that screen if it is already open. */
  pop?: boolean;
}

/** The page with which the menu opens, if it is not the categories. */
export interface MenuPageParams {
  page?: 'recents';
}

/** For the pages with which a user signs in or up. Without `returnTo`, the app then opens its first page. */
interface EntranceParams {
  returnTo?: ReturnTarget;
}

interface SignInParams extends EntranceParams {
  /** With `fromResetPassword`, the address that got a mail. Otherwise, the address to sign in with. */
  email?: string;
  fromResetPassword?: boolean;
  accountDelete?: boolean;
  isSessionExpired?: boolean;
}

interface StoreSearchParams {
  /** The guest wants another restaurant than the selected one. */
  changeStore?: boolean;
  /** The tab to open: 1 for pickup, 2 for delivery. By default, the order's. */
  handoff?: 1 | 2;
  /** The time of the order, if it was just selected. Empty is as soon as possible. */
  time?: string;
  message?: string;
}

/** Why a restaurant takes no orders at all. */
export type ClosedType = 'TEMPORARILY CLOSED' | 'PERMANENTLY CLOSED' | 'UNAVAILABLE FOR ONLINE ORDERING';

interface ClosedStoreParams {
  closedType: ClosedType;
  /** An open restaurant that the app offers instead. */
  store?: StoreLocation;
  /** What to do after the guest has accepted that restaurant. By default, its menu opens. */
  onAccept?: () => void;
}

export interface CategoryParams {
  categoryId: string;
  categoryTitle?: string;
}

/** A product to order, or with `editProduct` a cart line to change. `product` can be incomplete until it is loaded. */
type ProductParams = {
  productId: string;
  categoryTitle?: string;
} & ({ editProduct?: false; product?: Partial<MenuProduct> } | { editProduct: true; product: CartProduct });

/** `swaps`: the id of each swapped ingredient, and that of its replacement. */
interface SwapParams {
  product: ProductDetail;
  swaps: Readonly<Record<string, string>>;
  /** Returns the swaps to the smoothie's page, which shows a message about `change`. */
  onSwap?: (swaps: Readonly<Record<string, string>>, change?: 'saved' | 'removed') => void;
}

/** A suggested dish whose options are not selected yet. */
export interface AddOnParams {
  product: MenuProduct;
}

interface TacoReviewParams {
  item: ProductDetail;
  /** How often each option is selected, by its key. */
  selectedModifier: Readonly<Record<string, number>>;
  /** Returns the changed options to the previous page. `isOrdered`: it then adds the pack to the cart. */
  reviewModifier?: (chosen: Readonly<Record<string, number>>, isOrdered: boolean) => void;
}

interface CartParams {
  isFromEdit?: boolean;
  /** The line was changed on another phone in the meantime. */
  isCartChanged?: boolean;
  isBanked?: boolean;
  /** The names of the dishes that could not be added, and a reason if it is not availability. */
  missing?: string[];
  why?: string;
  /** The host has just started a group order and can invite others. */
  isFromGroupOrder?: boolean;
  /** The dishes were moved here from a group order. */
  isMoved?: boolean;
  /** Why the cart's validation failed at checkout. */
  validateCartFailedInCheckout?: string;
  validateCartFailedInCheckoutMessage?: string;
}

interface PaymentParams {
  /** The card to select. "1" is the card that was entered for this order. */
  cardId?: string;
  isNewCardSuccessfuly?: boolean;
  /** A gift card was just entered. */
  isNewGiftCard?: boolean;
}

export interface ConfirmationParams {
  orderId?: string;
  locationId?: string;
  /** The order number that the guest sees. */
  orderReceiptId?: string;
  isGroupOrder?: boolean;
  fromPlaceOrder?: boolean;
  isFromOrderHistory?: boolean;
  isFromViewOrder?: boolean;
  /** Only right after placing the order. */
  orderPayload?: PlacedOrder;
  paymentMethods?: BillingMethod[];
  giftCardUsed?: boolean;
}
