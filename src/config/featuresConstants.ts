/** Timings in milliseconds, distances in miles, lengths in characters. */
export const featuresConstants = {
  feedbackPopupTimeout: 5000,
  feedbackCloseTimeout: 600_000,
  checkOutTimeInterval: 900_000,
  orderConfirmationTimeInterval: 1_800_000,
  weekDays: ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'],
  /** A product's badge that contains this word shows on Mondays only. */
  monday: 'Monday',

  defaultRadius: 50,
  pickRange: 50,
  deliveryRange: 10,
  rewardsRedeemRange: 0.1,
  /** The state whose stores show the price disclaimer. */
  pickupAndDeliveryLocation: 'CA',
} as const;

/** The entries of the account menu. */
export const Menu = { ACCOUNTS: '1', GIVEFEEDBACK: '2', CATERING: '3', FAQ: '4', GROUPORDER: '5' } as const;

export const cardName = {
  VISA: 'Visa',
  MASTER: 'Mastercard',
  AMERICAN: 'American Express',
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
  LOCKED: 'LOCKED',
  COMPLETED: 'COMPLETED',
  ABANDONED: 'ABANDONED',
} as const;

/** The status of one member's part. */
export const goMemberStatus = {
  CANCELLED: 'CANCELLED',
  COMPLETED: 'COMPLETED',
} as const;

export const groupOrderType = { GUEST: 'GUEST', HOST: 'HOST' } as const;
export const groupOrderScheduleType = { ASAP: 'asap', SCHEDULE: 'schedule' } as const;

export const remoteConfigKeys = { orderAheadTime: 'orderAheadTime' } as const;

/** The words with which a promotion's link begins. */
export const PromotionDeeplink = {
  Cart: 'cart',
  Menu: 'menu',
  Category: 'category',
  Checkout: 'checkout',
  Profile: 'profile',
  SignIn: 'signin',
  SignUp: 'signup',
} as const;
