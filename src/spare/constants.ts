/** Not used yet. Not part of the app's bundle. */

import { brandNames } from '@/config/appConstants';
import { settings } from '@/config/settings';

/** The choices of the developer menu. */
export const values = {
  enviornmentValue: {
    trnldev: 'trnldev',
    trnlqa: 'trnlqa',
    qeqa: 'qeqa',
    qeuat: 'qeuat',
    sandbox: 'sandbox',
    stag: 'stag',
  },
  brands: brandNames,
} as const;

export const currency = { dollar: '$' } as const;

/** The choices of the group order's status modal. */
export const goOrderCancelIndex = { ZERO: 0, ONE: 1, TWO: 2, THREE: 3, FOUR: 4 } as const;

export const loyaltyToastType = { ADD: 'ADD', REMOVE: 'REMOVE', ERROR: 'ERROR' } as const;

/** The page from which a list of rewards was opened. */
export const loyaltyRewardFromPage = { HOME: 'HOME', CART: 'CART', REWARD: 'REWARD', ORDER: 'ORDER' } as const;

/** The handoff of a store search, and the delivery mode of a cart or an order. */
export const enums = { PickUp: 'PickUp', Delivery: 'Delivery', pickup: 'pickup', delivery: 'delivery' } as const;

/** The store map: spans in degrees, animation in milliseconds. The default region is the contiguous United States. */
export const MAPS = {
  delta: 0.5,
  defaultDelta: 70,
  animatonDuration: 500,
  defaultRegion: { latitude: 37.0902, longitude: -95.7129, latitudeDelta: 70, longitudeDelta: 70 },
} as const;

/** Where push messages, deep links, promotions and menus lead. */
export const navigationConstants = {
  QELCart: 'QELCart',
  QELAddress: 'QELAddress',
  QELPayment: 'QELPayment',
  QELPaymentInfo: 'QELPaymentInfo',
  QELPersonalInfo: 'QELPersonalInfo',
  QELOrderHistory: 'QELOrderHistory',
  QELAccountLanding: 'QELAccountLanding',
  QELAccountNotificationConstants: 'QELAccountNotification',
  QELSignIn: 'QELSignIn',
  QELSignUp: 'QELSignUp',
  /** The root route of the tab navigator; a route named `QELMenu` exists as well. */
  QELMenu: 'Menu',
  QELMenuCategory: 'QELMenuCategory',
  QELProductDetails: 'QELProductDetails',
  QELAllergens: 'QELAllergens',
  Checkout: 'QELCheckout',
  home: 'Home',
  RewardsCaps: 'QELLoyalty',
  QELHost: 'QELHost',
  QELMember: 'QELMember',
  QELGroupOrderWelcome: 'QELGroupOrderWelcome',
  QELGroupOrderConfirmation: 'QELGroupOrderConfirmation',
  QELOrderCancellation: 'QELOrderCancellation',

  /** The screen words of deep links and push messages. */
  cart: 'cart',
  menu: 'menu',
  category: 'category',
  checkout: 'checkout',
  profile: 'profile',
  signIn: 'signin',
  signUp: 'signup',
  productDetails: 'pdp',
  rewards: 'rewards',
  RewardsSmall: 'rewards',
  deal: 'deal',
  Deal: 'deal',
} as const;

export const monthMap = {
  January: '01',
  February: '02',
  March: '03',
  April: '04',
  May: '05',
  June: '06',
  July: '07',
  August: '08',
  September: '09',
  October: '10',
  November: '11',
  December: '12',
} as const;

/** Texts for screen readers. All others are in `i18n`. */
export const accessiblityLabel = {
  /** A text key. The page's number comes before the text. */
  ofSelected: 'accessiblityLabel.ofSelected',
  selected: 'selected',
  remove: 'remove',
  cartsubtotal: 'Subtotal',
  subtotal: 'Subtotal',
  groupOrderSubtotal: 'Subtotal',
} as const;

export const addCard = { expiryDate: 'Expiry Date', addCard: 'Add Card' } as const;

/** Deals with these badges come first. */
export const sortDealConst = { expirySoon: 'EXPIRING_SOON', new: 'NEW' } as const;

export const loyaltyConst = {
  somethingWentWrong: 'something went wrong',
  deals: 'deals',
  rewards: 'rewards',
} as const;

export const keys = {
  version: 'version',
  loginSession: 'loginSession',
  profileUpdateRefreshToken: 'profileUpdateRefreshToken',
  expires_at: 'expires_at',
  /** When the stored home page was last changed. */
  lastHomeUpdated: 'lastHomeUpdated',
  /** Not stored: the names of the push token in a request, on iOS and elsewhere. */
  APNKEY: 'apn_token',
  GCMKEY: 'gcm_token',
  /** "true" if the last change of an order's time has failed. */
  backendFailureOverlay: 'backendFailureOverlay',
} as const;

export const home = {
  single_card_module: 'single_card_module',
  hero_shotGlasses: 'hero_shotGlasses',
  square_carousel: '2_square_carousel',
  up_carousel: '2_up_carousel',
  wide_carousel: '1_wide_carousel',
  group_order_module: 'articleModule',
  /** Shown in the menu, not on the home page. */
  hero_promo_module: 'heroPromoModule',
} as const;

export const screenNames = {
  personalInfo: 'personalInfo',
  payment: 'payment',
  toast: 'toast',
  address: 'address',
  confirmOrderType: 'confirmOrderType',
  storeSearchHeader: 'storeSearchHeader',
  qelfavorite: 'qelfavorite',
  addToFavorite: 'addToFavorite',
  qellistGeolocation: 'qellistGeolocation',
  qelstoresearch: 'qelstoredetailsmodal',
  qelinformationproductcategory: 'qelinformationproductcategory',
  rewardCard: 'rewardCard',
  loyalty: 'loyalty',
  signup: 'signup',
  softUpdate: 'softUpdate',
  signIn: 'signIn',
  qelhamburger: 'qelhamburger',
  qelsubingredients: 'qelsubingredients',
  qelupdatesubingredients: 'qelupdatesubingredients',
  menuRecentGuest: 'menuRecentGuest',
  qelmenu: 'qelmenu',
} as const;

export const cardName = {
  AMEX: 'Amex',
} as const;

export const goStatus = {
  INPROGRESS: 'INPROGRESS',
  MOVED: 'MOVED',
  SUBMITTED: 'SUBMITTED',
  PLACED: 'PLACED',
} as const;

export const goMemberStatus = {
  INPROGRESS: 'INPROGRESS',
  MEMBER_COMPLETED: 'MEMBER_COMPLETED',
  MEMBER_MOVED: 'MEMBER_MOVED',
  LOCKED: 'LOCKED',
  ACCEPTED: 'ACCEPTED',
} as const;

export const PromotionDeeplink = {
  Pdp: 'pdp',
  Details: 'details',
} as const;

export const appleFacebookConsts = {
  external_source: 'apple',
  external_source_id: settings.appleFacebookConsts_external_source_id,
} as const;

export const requestLimits = {
  defaultRadius: 50,
  defaultLimit: 10,
} as const;

export const serviceConst = {
  driveThruMode: 'drive-thru',
  deliveryMode: 'delivery',
  /** The tabs for pickup and delivery, and whether an order is for now or for later. */
  defaultTabMenuID: 1,
  deliveryTabMenuID: 2,
  deliveryTabMenuId: 2,
  defaultOrderTypeId: 1,
  laterOrderTypeId: 2,
  /** The tabs of the taco builder. */
  tab0: 0,
  tab1: 1,
  tab2: 2,
  cardDetailLimit: 10,
  cardDetailOffset: 0,
  savedList: 'saved',
  recentList: 'recent',
  /** With brackets, space and hyphen. */
  phoneMaxLength: 14,
  passwordMinLength: 8,
  pickUpOrDeliveryLocMaxLength: 16,
  maxGiftCardNumberLength: 24,
  maxPinNumberLength: 6,
  pending: 'Pending',
  delivered: 'Delivered',
  canceled: 'Canceled',
  cancelled: 'Cancelled',
  transmit: 'Transmitting',
  deliveryInprogress: 'DeliveryInProgress',
  PickupInProgress: 'PickupInProgress',
  asap: 'asap',
  usertypeguest: 'guest',
  billingmethodcash: 'cash',
  dropOffLeaveAtDoor: 1,
  dropOffHandItToMe: 2,
  /** In minutes: how long before its opening a restaurant shows it, and when after it the first pickup is offered. */
  zeroSecond: 0,
  sixtySecond: 60,
  increaseTimeSlot: 15,
  /** Templates and categories of products that have their own pages. */
  multipleItems: 'MULTIPLE_ITEMS',
  singleItems: 'SINGLE_ITEM',
  tacos: 'Tacos',
  drinks: 'Drinks',
  customize: 'Customize',
  /** The option that opens the substitutions. */
  selectSubstitutions: 'Select Substitutions',
  /** The taco builder shows modifiers down to this level. */
  LowpathNodeLevel: 4,
  /** Where suggested items are shown. */
  sgslPDPRecommentType: 'pdpPage',
  sgslCartRecommentType: 'cartCarousal',
  permanentlyClosed: 'PERMANENTLY CLOSED',
  temporarilyClosed: 'TEMPORARILY CLOSED',
  onlineOrderUnavailable: 'UNAVAILABLE FOR ONLINE ORDERING',
  closed: 'Closed',
  /** The payment types of a gift card and of a saved card. */
  storedvalue: 'storedvalue',
  billingaccount: 'billingaccount',
  phoneAlreadyTaken: 'Phone has already been taken',
  facebook: 'facebook',
  apple: 'apple',
  /** Messages of the biometric prompt. */
  deniedPermission: 'User has denied the use of biometry for this app',
  bioMetricsLocked: 'Biometry is locked out',
  userCancellationErr: 'User cancellation',
  SingleCardModule: 'single_card_module',
  SmallCampaignPromotional: 'active-campaign-promotion-small',
  /** Links of home modules. Those that begin with `header` open the browser, the others a screen. */
  header: 'https:',
  signInLink: '/signIn',
  signUpLink: '/signup',
  menuLink: '/menu',
  rewardsLink: '/rewards',
  dealsLink: '/deals',
  viewDealsLink: '/viewdeals',
  giftcards: '/giftcards',
  groupOrder: '/group-order',
  groupSignIn: '/signin',
  /** Whether an analytics event belongs to a group order; "na" if group orders are not offered. */
  yes: 'yes',
  no: 'no',
  na: 'na',
} as const;

export const serviceConstants = {
  response: {
    failureCode: '500',
    /** An error of a group order with this word in its message removes the member from the order. */
    member: 'member',
  },
  cart: {
    errorCode40013: '400.13',
    errorCode40014: '400.14',
    errorCode40016: '400.16',
    errorCode40018: '400.18',
    errorCode40020: '400.20',
    errorCode40021: '400.21',
    errorCode40031: '400.31',
    errorCode40033: '400.33',
    errorCode40034: '400.34',
    errorCode40037: '400.37',
    errorCode40038: '400.38',
    errorCode40039: '400.39',
    errorCode40040: '400.40',
    errorCode40041: '400.41',
    /** After this answer, the deals page asks for a promo code. */
    errorCode422: '422',
    dealNotApplicableMessage: 'Your selected reward is not valid for this order.',
  },
  errorDetails: {
    SERVER_ERROR: '500',
  },
  cartErrorCodes: {
    VALIDATE_SUCCESS: '200',
    BAD_REQUEST: '400',
    SERVER_ERROR: '500',
    INVALID_ORDER: '404',
    MENU_ITEM_EIGHTY_SIXED: '211',
    MENU_ITEM_NOT_OFFERED: '224',
    MENU_ITEM_REQUIREMENTS_NOT_MET: '252',
    SUBSTITUTIONS_NOT_AVAILABLE: '400.12',
  },
  reCAPTCHA: {
    LOGIN_ACTION: 'login',
  },
  /** The `type` of a published user event. */
  eventName: {
    orderPlaced: 'OrderPlaced',
    checkout: 'Checkout',
    addToCart: 'AddToCart',
    productView: 'ProductView',
    SGSLProductAdded: 'SgslProductAdded',
  },
  rewards: {
    ORDER: 'order',
    DEALS: 'deals',
    ERROR: 'error',
    COUPON: 'coupon',
  },
  loyalty: {
    deals: 'deals',
    rewards: 'rewards',
  },
  listItem: {
    onlineOrderUnavailable: 'ONLINE ORDERING UNAVAILABLE',
    orderNow: 'ORDER NOW',
    orderAhead: 'ORDER AHEAD',
    checkClosed: 'closed',
    checkTemporarilyClosed: 'temporarily closed',
  },
  confirmation: {
    orderPickup: 'pickup',
    curbSide: 'curbside',
    drivethru: 'drivethru',
    delivery: 'delivery',
    delivery_instructions: 'thanks_delivery_instructions',
    orderDispatch: 'dispatch',
    /** The kind of push message that opens the cart. */
    cart: 'cart',
  },
  /** The allergens that have an icon. */
  allergenNames: {
    almond: 'Almond',
    milk: 'Milk',
    soy: 'Soy',
    coconut: 'Coconut',
    egg: 'Egg',
    peanut: 'Peanut',
    wheat: 'Wheat',
  },
  pickUp: 'PickUp',
} as const;

/** The group order is completed, cancelled or locked. */
export const goErrorCode: readonly string[] = ['400.42', '400.43', '400.44'];

export const pomelinCartErrors = {
  pomelinDeliveryThersold:
    'Only orders above $12.00 can be delivered. Your order was not placed and you will not be billed.',
  orderTime: "Please specify the time you'd like this order to be ready",
} as const;

export const textConstants = {
  recaptchaError: 'Sign in could not be completed.\nPlease try again.',
  scheduledfor: 'Scheduled for',
  at: 'at',
  orderNow: 'order now',
} as const;

export const eventsConstants = {
  eventParams: {
    partial: 'partial',
    failure: 'failure',
    email: 'email',
    facebook: 'facebook',
    apple: 'apple',
    na: 'n/a',
    start: 'start',
    rewards: 'rewards',
    coupon: 'coupon',
    none: 'none',
    points: 'points',
    leaveOrder: 'leave_order',
    moveToCart: 'move_to_my_cart',
  },
  eventNames: {
    currency: 'USD',
    set_order_limit: 'set_order_limit',
  },
  screenName: {
    addGiftCard: 'Add a Gift Card',
    pickupOutOfRange: 'Pickup out of Range',
    alert: 'Alert',
    locationShareFailed: 'Location Share Failed',
    toggle: 'Toggle',
  },
} as const;
export const featuresConstants = {
  success: 200,
  timeOut: 3000,
  /** How often both countdowns are updated. */
  oneMinute: 60_000,
  /** A countdown with this value is stopped. */
  clearInterval: -20_000,
  /** In milliseconds, despite its name. */
  oneDayInSecond: 86_400_000,
  dateFormate: 'YYYY-MM-DD HH:mm',
  /** For reading times: hours are from 0 to 23 despite `hh`. */
  orderDateFormat: 'YYYYMMDD hh:mm',
  /** The number of stores that the map asks for. */
  mapViewStoreLocationLimit: 10_000,
  orderPickup: 'pickup',
  orderDispatch: 'dispatch',
  curbSide: 'curbside',
  pickupRestaurant: 'pickup at location',
  detailsModuleCharLimit: 600,
  showMore: 'Show More',
  showLess: 'Show Less',
  viewMore: 'View More',
  viewLess: 'View Less',
  /** The titles of reward cards have three lines if the longest is shorter than this, otherwise four. */
  rewardsMinCharCount: 33,
  rewardChar3Lines: 3,
  rewardChar4Lines: 4,
  /** Titles up to the first length are wrapped at the second, longer ones at the third. */
  rewardChar33LineLength: 33,
  rewardChar11LineLength: 11,
  rewardChar17LineLength: 17,
} as const;

/** The features of a brand. */
export const brandFeatureConfig = { curbside: true, product: true, codepushVersion: 0 };
