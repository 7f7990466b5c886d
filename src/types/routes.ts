/**
 * The live navigator's routes and what their screens are told. What follows from one parameter is not given as another.
 * Tokens, passwords and card data never travel here. A function is lost when the page is loaded again, so every one is
 * optional.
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

/** Where somebody who signs in comes back to: a screen, or a tab. */
export type Place = { route: RouteName } | { tab: TabName };

/** The arguments after a route's name: its parameters, which may be left out where the screen can do without. */
export type RouteArguments<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A route with what its screen is told. */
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

  QELMenu: TabsParams | undefined;
  Menu: TabsParams | undefined;
  Home: TabsParams | undefined;
  QELRewards: TabsParams | undefined;

  QELWelcome: { isSessionExpired?: boolean } | undefined;
  InitialScreen: SignInParams | undefined;
  QELSignIn: SignInParams | undefined;
  /** `isFromSheet`: a sheet of the screen below asks for the password, and opens again. `email`: typed there already. */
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
  /** `isFromMenu`: what is chosen holds for the menu alone. */
  QELAllergens: { isFromMenu?: boolean } | undefined;
  QELProductDetails: ProductParams;
  QELSubIngredientView: SwapParams;
  /** An ingredient and what can take its place. */
  QELUpdateIngredientView: {
    substitution: Modifier;
    subSubstitution: Modifier[];
    chosenId?: string;
    onChoose?: (alternateId: string) => void;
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
  /** `pageFrom` is where the form returns to, with the new card. */
  QELAddCardModal: { pageFrom?: 'QELPaymentInfo' | 'QELPayment' } | undefined;
  QELConfirmation: ConfirmationParams | undefined;

  QELHost: undefined;
  /** Where an invitation leads. */
  QELMember: { groupOrderId: string };
  QELGroupOrderWelcome: undefined;
  QELGroupOrderConfirmation: undefined;

  QELHamburgerMenu: undefined;
  QELAccountLanding: undefined;
  /** `isPatchRequired`: the account lacks details, without which its session does not begin. */
  QELPersonalInfo: (EntranceParams & { isPatchRequired?: boolean }) | undefined;
  QELAccountNotification: undefined;
  QELPayment: { isNewCardSuccessfuly?: boolean } | undefined;
  QELUpdateCardModal: { hasDefaultCard?: boolean } | undefined;
  QELAddress: undefined;
  /** `id`: the saved address to change; without it a new one is added. */
  QELAddAddressModal: { id: string } | undefined;
  /** Gives the form the address that was found, with the building that was typed to it. */
  QELSelectAddressModal: { isEdit?: boolean; onUse?: (line: string, building: string) => void } | undefined;
  QELVehicleDetails: undefined;
  /** `onTake`: the car is for an order, which it is given to. */
  QELAddVehicle: { id?: string; onTake?: (car: VehicleRequest) => void } | undefined;
  /** `added`: so many dishes were put into the cart again. */
  QELOrderHistory: { added: number } | undefined;
  /** `number`: the one that the guest was told. */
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

/** The chosen store's hours of the day: "HH:mm", empty when there are none. */
interface DayParams {
  startTime?: string;
  endTime?: string;
}

/** How the guest came here. */
export interface StartParams extends DayParams {
  isAuthenticated?: boolean;
  isFirstTime?: boolean;
  isGuest?: boolean;
  isSelectLocationClick?: boolean;
  changeStore?: boolean;
}

/** A tab, by its title, with what it is told. Every tab is also told the rest. */
export interface TabsParams extends StartParams {
  screen?: string;
  params?: TabParams;
}

/** What the tabs read. */
export interface TabParams extends DayParams {
  /** Home: tells how something has ended that began elsewhere, such as a group order. */
  message?: string;
  /** Home: the menu has sent the guest there, because their restaurant takes no orders. */
  isStoreShut?: boolean;
  /** Home: an order is to begin, if need be after the question that comes first. */
  startsOrder?: boolean;
  /** Rewards: the page to open. */
  todeals?: 'deals' | 'rewards';
  isFromCart?: boolean;
  /** Scan: opens the entry of a receipt. */
  isTrue?: boolean;
  /** Scan: pays with saved dollars, in the member's code's place. */
  pays?: 'order' | 'atTill';
  /** The menu has screens of its own. */
  screen?: 'QELMenu' | 'QELMenuCategory';
  params?: CategoryParams | MenuPageParams;
  /** Goes back to that screen if it lies below another. */
  pop?: boolean;
}

/** What the menu opens with, once, unless it is the categories. */
export interface MenuPageParams {
  page?: 'recents';
}

/** Of the pages by which somebody comes into an account; without a place they begin where a member begins. */
interface EntranceParams {
  returnTo?: Place;
}

interface SignInParams extends EntranceParams {
  /** With `fromResetPassword` a mail for a new password went there; else the address to sign in with. */
  email?: string;
  fromResetPassword?: boolean;
  accountDelete?: boolean;
  isSessionExpired?: boolean;
}

interface StoreSearchParams extends StartParams {
  /** The tab to begin with: 1 for pickup, 2 for delivery. Without it that of the order. */
  handoff?: 1 | 2;
  /** When the order is wanted, if that was just decided; empty for as soon as possible. */
  time?: string;
  /** False: choosing a store leaves the cart where it is. */
  isCartTransferRequired?: boolean;
  isFromWelcome?: boolean;
  message?: string;
}

/** Why a restaurant takes no orders, whatever the hour. */
export type ClosedType = 'TEMPORARILY CLOSED' | 'PERMANENTLY CLOSED' | 'UNAVAILABLE FOR ONLINE ORDERING';

interface ClosedStoreParams {
  closedType: ClosedType;
  /** The open store that is offered instead. */
  store?: StoreLocation;
  /** What the guest was about to do, once they have taken that store; else they go to its menu. */
  onTaken?: () => void;
}

export interface CategoryParams extends DayParams {
  categoryId: string;
  categoryTitle?: string;
}

/** A product to order, of which little may be known until it is loaded, or with `editProduct` a cart line to change. */
type ProductParams = {
  productId: string;
  categoryTitle?: string;
} & ({ editProduct?: false; product?: Partial<MenuProduct> } | { editProduct: true; product: CartProduct });

/** A smoothie in which ingredients are swapped: what takes the place of which, by their ids. */
interface SwapParams {
  product: ProductDetail;
  swaps: Readonly<Record<string, string>>;
  /** Takes the swaps back to its page, which tells the guest of the `news`. */
  onSwap?: (swaps: Readonly<Record<string, string>>, news?: 'saved' | 'removed') => void;
}

/** A dish that was offered beside others, whose few choices are still to be made. */
export interface AddOnParams {
  product: MenuProduct;
}

interface TacoReviewParams {
  item: ProductDetail;
  /** How often each choice is taken, by its key. */
  selectedModifier: Readonly<Record<string, number>>;
  /** Takes the reviewed choices back to the page before, which orders them if that is wanted. */
  reviewModifier?: (chosen: Readonly<Record<string, number>>, isOrdered: boolean) => void;
}

interface CartParams extends DayParams {
  isFromEdit?: boolean;
  /** Somebody else has changed the line that the guest was changing. */
  isOvertaken?: boolean;
  isBanked?: boolean;
  /** The names of what could not come along, and why, where it is not that it cannot be had. */
  missing?: string[];
  why?: string;
  /** The host's group order has begun: others are to be invited. */
  isFromGroupOrder?: boolean;
  /** The dishes of a group order have come along. */
  isMoved?: boolean;
  /** Code and message of the validation that failed at checkout. */
  validateCartFailedInCheckout?: string;
  validateCartFailedInCheckoutMessage?: string;
}

interface PaymentParams {
  /** The card to choose; "1" is the one entered for this order. */
  cardId?: string;
  isNewCardSuccessfuly?: boolean;
  /** One was entered just now. */
  isNewGiftCard?: boolean;
}

export interface ConfirmationParams {
  orderId?: string;
  locationId?: string;
  /** The number that the guest is told. */
  orderReceiptId?: string;
  isGroupOrder?: boolean;
  fromPlaceOrder?: boolean;
  isFromOrderHistory?: boolean;
  isFromViewOrder?: boolean;
  /** Only right after the order was placed. */
  orderPayload?: PlacedOrder;
  paymentMethods?: BillingMethod[];
  giftCardUsed?: boolean;
}
