import { featuresConstants } from './featuresConstants';

/** Words, list sizes and limits that screens share. Lengths are in characters. */
export const serviceConst = {
  /** The handoff of a store search, then the delivery mode of an order. */
  pickUp: 'PickUp',
  delivery: 'Delivery',
  pickupMode: 'pickup',
  curbsideMode: 'curbside',
  driveThruMode: 'drive-thru',
  deliveryMode: 'delivery',
  dispatchMode: 'dispatch',

  /** The handoff's tabs, and the order for now or for later. */
  defaultTabMenuID: 1,
  deliveryTabMenuID: 2,
  deliveryTabMenuId: 2,
  defaultOrderTypeId: 1,
  laterOrderTypeId: 2,

  /** The places in the taco builder. */
  tab0: 0,
  tab1: 1,
  tab2: 2,

  defaultLimit: 10,
  cardDetailLimit: 10,
  cardDetailOffset: 0,
  giftCardsLimit: 5,
  maxFavoriteLocation: 1,
  savedList: 'saved',
  recentList: 'recent',

  firstNameMaxLength: 36,
  lastNameMaxLength: 36,
  /** With its mask. */
  phoneMaxLength: 14,
  emailMaxLength: 128,
  passwordMinLength: 8,
  /** The delivery instructions. */
  customTextInputMaxLength: 113,
  aptUnitSuiteMaxLength: 20,
  locationNameMaxLength: 20,
  groupNameMaxLength: 20,
  pickUpOrDeliveryLocMaxLength: 16,
  /** In a window wider than 410 points, from 391, from 360, and narrower. */
  searchbarAndroidMaxLength: 35,
  searchbarAndroidMaxLength1: 32,
  searchbarAndroidMaxLength2: 27,
  searchbarAndroidMaxLength3: 22,
  maxGiftCardNumberLength: 24,
  maxPinNumberLength: 6,
  maximumTipAmount: '999.99',

  scheduled: 'Scheduled',
  inProgress: 'In Progress',
  pending: 'Pending',
  completed: 'Completed',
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
  serviceFee: 'Service Fee',

  /** In minutes: when a store's opening is named, and how long after it the first time is offered. */
  zeroSecond: 0,
  sixtySecond: 60,
  increaseTimeSlot: 15,
  weekDays: featuresConstants.weekDays,

  /** Templates and categories of products that open in a way of their own. */
  multipleItems: 'MULTIPLE_ITEMS',
  singleItems: 'SINGLE_ITEM',
  tacos: 'Tacos',
  drinks: 'Drinks',

  /** Names of modifier groups and modifiers. */
  substitutions: 'Substitutions',
  customize: 'Customize',
  selectSize: 'Size',
  size: 'size',
  straw: 'Straw',
  strawLower: 'straw',
  splitCups: 'split cup',
  yesSplitCup: 'yes split cup',
  noSplitCup: 'no split cup',
  utensils: 'utensils',
  addSecondProtein: 'add second protein',
  /** Modifiers down to this level are the taco builder's own choices. */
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

  /** Links of home modules: this beginning opens the browser, the paths below open screens. */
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

  categoryIdNotAvailable: 'Category Id Not Available.',

  /** Whether an analytics event belongs to a group order; "na" while there are none. */
  yes: 'yes',
  no: 'no',
  na: 'na',
} as const;
