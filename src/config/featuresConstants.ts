/** Times in milliseconds and distances in miles. */
export const featuresConstants = {
  feedbackPopupTimeout: 5000,
  feedbackCloseTimeout: 600_000,
  checkOutTimeInterval: 900_000,
  orderConfirmationTimeInterval: 1_800_000,
  weekDays: ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'],
  /** A badge with this word is shown on Mondays only. */
  monday: 'Monday',

  defaultRadius: 50,
  pickRange: 50,
  deliveryRange: 10,
  rewardsRedeemRange: 0.1,
  /** The state in which restaurants show the price disclaimer. */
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

/** The description of a payment method contains one of these words. */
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

/** How a group order can end. */
export const goStatus = {
  CANCELLED: 'CANCELLED',
  LOCKED: 'LOCKED',
  COMPLETED: 'COMPLETED',
  ABANDONED: 'ABANDONED',
} as const;

/** How one member's part can end. */
export const goMemberStatus = { CANCELLED: 'CANCELLED', COMPLETED: 'COMPLETED' } as const;

export const groupOrderType = { GUEST: 'GUEST', HOST: 'HOST' } as const;
export const groupOrderScheduleType = { ASAP: 'asap', SCHEDULE: 'schedule' } as const;

export const remoteConfigKeys = { orderAheadTime: 'orderAheadTime' } as const;

/** A promotion's link begins with one of these words. */
export const PromotionDeeplink = {
  Cart: 'cart',
  Menu: 'menu',
  Category: 'category',
  Checkout: 'checkout',
  Profile: 'profile',
  SignIn: 'signin',
  SignUp: 'signup',
} as const;
