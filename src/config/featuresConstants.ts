/** Timings in milliseconds, distances in miles, lengths in characters. */
export const featuresConstants = {
  success: 200,

  timeOut: 3000,
  feedbackPopupTimeout: 5000,
  feedbackCloseTimeout: 600_000,
  checkOutTimeInterval: 900_000,
  orderConfirmationTimeInterval: 1_800_000,
  /** The step of both countdowns. */
  oneMinute: 60_000,
  /** A countdown that stands at this value is stopped. */
  clearInterval: -20_000,
  /** In milliseconds, whatever its name says. */
  oneDayInSecond: 86_400_000,

  dateFormate: 'YYYY-MM-DD HH:mm',
  /** For reading only: the hour is taken as written, 0 to 23. */
  orderDateFormat: 'YYYYMMDD hh:mm',
  weekDays: ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'],
  /** A product's badge that contains this word shows on Mondays only. */
  monday: 'Monday',

  defaultRadius: 50,
  /** The number of stores that the map asks for. */
  mapViewStoreLocationLimit: 10_000,
  pickRange: 50,
  deliveryRange: 10,
  rewardsRedeemRange: 0.1,

  orderPickup: 'pickup',
  orderDispatch: 'dispatch',
  curbSide: 'curbside',
  pickupRestaurant: 'pickup at location',
  /** The state whose stores show the price disclaimer. */
  pickupAndDeliveryLocation: 'CA',

  detailsModuleCharLimit: 600,
  showMore: 'Show More',
  showLess: 'Show Less',
  viewMore: 'View More',
  viewLess: 'View Less',
} as const;

/** The entries of the account menu. */
export const Menu = { ACCOUNTS: '1', GIVEFEEDBACK: '2', CATERING: '3', FAQ: '4', GROUPORDER: '5' } as const;

export const cardName = {
  VISA: 'Visa',
  MASTER: 'Mastercard',
  AMERICAN: 'American Express',
  AMEX: 'Amex',
  DISCOVER: 'Discover',
  APPLEPAY: 'Apple Pay',
  GOOGLEPAY: 'Google Pay',
  GIFTCARD: 'Gift Card',
} as const;

/** The words that tell a card's brand, looked for in the description of a payment method. */
export const cardNameLowerCase = {
  VISA: 'visa',
  MASTER: 'mastercard',
  AMERICAN: 'american',
  DISCOVER: 'discover',
  APPLEPAY: 'apple',
  GOOGLEPAY: 'google',
  GIFTCARD: 'gift',
  AMEX: 'amex',
  DINERS: 'diners',
  JCB: 'jcb',
} as const;

/** The status of a whole group order. */
export const goStatus = {
  CANCELLED: 'CANCELLED',
  INPROGRESS: 'INPROGRESS',
  LOCKED: 'LOCKED',
  COMPLETED: 'COMPLETED',
  ABANDONED: 'ABANDONED',
  MOVED: 'MOVED',
  SUBMITTED: 'SUBMITTED',
  PLACED: 'PLACED',
} as const;

/** The status of one member's part. */
export const goMemberStatus = {
  CANCELLED: 'CANCELLED',
  INPROGRESS: 'INPROGRESS',
  COMPLETED: 'COMPLETED',
  MEMBER_COMPLETED: 'MEMBER_COMPLETED',
  MEMBER_MOVED: 'MEMBER_MOVED',
  LOCKED: 'LOCKED',
  ACCEPTED: 'ACCEPTED',
} as const;

export const groupOrderType = { GUEST: 'GUEST', HOST: 'HOST' } as const;
export const groupOrderScheduleType = { ASAP: 'asap', SCHEDULE: 'schedule' } as const;

/** The choices of the group order's status modal. */
export const goOrderCancelIndex = { ZERO: 0, ONE: 1, TWO: 2, THREE: 3, FOUR: 4 } as const;

export const loyaltyToastType = { ADD: 'ADD', REMOVE: 'REMOVE', ERROR: 'ERROR' } as const;

/** The page from which a list of rewards was opened. */
export const loyaltyRewardFromPage = { HOME: 'HOME', CART: 'CART', REWARD: 'REWARD', ORDER: 'ORDER' } as const;

export const remoteConfigKeys = { orderAheadTime: 'orderAheadTime' } as const;

/** The handoff of a store search, and the delivery mode of a cart or an order. */
export const enums = { PickUp: 'PickUp', Delivery: 'Delivery', pickup: 'pickup', delivery: 'delivery' } as const;

/** The store map: spans in degrees, the animation in milliseconds. The default region is the contiguous United States. */
export const MAPS = {
  delta: 0.5,
  defaultDelta: 70,
  animatonDuration: 500,
  defaultRegion: { latitude: 37.0902, longitude: -95.7129, latitudeDelta: 70, longitudeDelta: 70 },
} as const;

/** The words with which a promotion's link begins. */
export const PromotionDeeplink = {
  Cart: 'cart',
  Menu: 'menu',
  Category: 'category',
  Checkout: 'checkout',
  Profile: 'profile',
  SignIn: 'signin',
  SignUp: 'signup',
  Pdp: 'pdp',
  Details: 'details',
} as const;
