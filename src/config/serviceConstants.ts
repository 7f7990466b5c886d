/** The codes and texts by which the gateway's answers are read, and the words that requests carry. Codes are whole texts. */
export const serviceConstants = {
  response: {
    successCode: '200',
    failureCode: '500',
    badRequestCode: '400',
    /** Together with `cartExpiredMessage` it means that the cart is gone; alone it is an ordinary refusal. */
    genericError: '400.12',
    cartExpireCode: '410',
    cartExpiredMessage: 'Could not load shopping basket',
    cartToastMessage: 'Your cart has expired. Please re-add items to your cart',
    groupToastMessage: 'Your group order has expired. Your cart has been reset.',
    /** Of a call that was not made, because nothing proved that a person makes it. */
    unprovenCode: 'unproven',
    /** A group order's error whose message contains this word ends the member's part in it. */
    member: 'member',
  },

  cart: {
    asap: 'asap',
    schedule: 'schedule',
    defaultOrderTypeId: 1,
    laterOrderTypeId: 2,
    picupMode: 1,
    deliveryMode: 2,
    dispatch: 'dispatch',

    errorCode40012: '400.12',
    errorCode40013: '400.13',
    errorCode40014: '400.14',
    errorCode40016: '400.16',
    errorCode40018: '400.18',
    /** In a group order: completed. */
    errorCode40019: '400.19',
    errorCode40020: '400.20',
    errorCode40021: '400.21',
    errorCode40022: '400.22',
    errorCode40025: '400.25',
    errorCode40031: '400.31',
    errorCode40033: '400.33',
    errorCode40034: '400.34',
    errorCode40037: '400.37',
    errorCode40038: '400.38',
    errorCode40039: '400.39',
    errorCode40040: '400.40',
    errorCode40041: '400.41',

    /** The group order is completed, cancelled, locked, completed. */
    errorCode40042: '400.42',
    errorCode40043: '400.43',
    errorCode40044: '400.44',
    errorCode4044: '404.4',
    /** Looked for inside a group order's error code. */
    errorCode404: '404',

    /** The cart has expired. */
    errorCode410: '410',
    errorCode4101: '410.1',
    errorCode4102: '410.2',

    /** The promo code needs to be typed in. */
    errorCode422: '422',
    dealNotApplicableCode: '400.45',
    dealNotApplicableMessage: 'Your selected reward is not valid for this order.',
  },

  errorDetails: {
    PERMANENTLY_CLOSED: '400.26',
    STORE_OUT_OF_HOURS: '400.27',
    TEMPORARILY_CLOSED: '400.28',
    /** The message of a "400.26" answer. */
    STORE_CLOSED: 'Store is closed',
    SIGNIN_LOCKED: '401.1',
    RECAPTCHA_ERROR: '409',
    SERVER_ERROR: '500',
  },

  /** Results of the cart's validation. */
  cartErrorCodes: {
    VALIDATE_SUCCESS: '200',
    BAD_REQUEST: '400',
    SERVER_ERROR: '500',
    INVALID_ORDER: '404',
    RESTAURANT_TEMPORARILY_UNAVAILABLE: '218',
    MENU_ITEM_EIGHTY_SIXED: '211',
    MENU_ITEM_NOT_OFFERED: '224',
    MENU_ITEM_MISSING_REQUIRED_SELECTIONS: '251',
    MENU_ITEM_REQUIREMENTS_NOT_MET: '252',
    QUANTITY_NOT_AVAILABLE: '1001',
    SUBSTITUTIONS_NOT_AVAILABLE: '400.12',
  },

  /** The actions that a bot-check token is asked for. */
  reCAPTCHA: {
    LOGIN_ACTION: 'login',
    SIGNUP_ACTION: 'signup',
    ADD_CARD_ACTION: 'add_card',
    EDIT_CARD: 'update_card',
    /** For payment cards and gift cards alike. */
    REMOVE_CARD: 'delete_gift_card',
    ADD_GIFT_CARD: 'add_gift_card',
    VALIDATE_GIFT_CARD_PIN: 'validate_gift_card_pin',
    RESET_PASSWORD: 'password_reset',
    PLACE_ORDER: 'place_order',
    AUTH_TOKEN_ACTION: 'auth_token_action',
  },

  /** The `type` of a published user event. */
  eventName: {
    orderPlaced: 'OrderPlaced',
    checkout: 'Checkout',
    addToCart: 'AddToCart',
    productView: 'ProductView',
    SGSLProductAdded: 'SgslProductAdded',
  },

  /** Kinds of applied rewards and of the messages about them. */
  rewards: {
    BANKED: 'banked',
    PROMO: 'promo',
    ORDER: 'order',
    DEALS: 'deals',
    ERROR: 'error',
    COUPON: 'coupon',
  },

  /** The badges of a reward, and the two loyalty lists. */
  loyalty: {
    expiringSoon: 'EXPIRING_SOON',
    new: 'NEW',
    deals: 'deals',
    rewards: 'rewards',
  },

  /** The words of a store's status line; the `check…` ones are compared with a status in lower case. */
  listItem: {
    open: 'Open',
    closed: 'Closed',
    close: 'Close',
    closing: 'Closing',
    opening: 'Opening',
    opens: 'Opens',
    openAt: 'Opens at',
    openTomorrowAt: 'Opens Tomorrow at',
    closingIn: 'Closing in',
    min: 'min',
    to: 'to',
    temporarilyClosed: 'TEMPORARILY CLOSED',
    onlineOrderUnavailable: 'ONLINE ORDERING UNAVAILABLE',
    orderNow: 'ORDER NOW',
    orderAhead: 'ORDER AHEAD',
    checkClosed: 'closed',
    checkTemporarilyClosed: 'temporarily closed',
  },

  /** The handoff words of a placed order, each with the text key of its instructions. */
  confirmation: {
    orderPickup: 'pickup',
    counterpickup_instructions: 'thanks_counterpickup_instructions',
    curbSide: 'curbside',
    curbsidepickup_instructions: 'thanks_curbsidepickup_instructions',
    drivethru: 'drivethru',
    drivethru_instructions: 'thanks_drivethru_instructions',
    delivery: 'delivery',
    delivery_instructions: 'thanks_delivery_instructions',
    orderDispatch: 'dispatch',
    dispatch_instructions: 'thanks_dispatch_instructions',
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
  vehicle: { vehiclelimit: 5 },

  /** How many orders are asked for first, and shown while the list is collapsed and expanded. */
  orderHistory: { initialOrder: 30, numberOfMinOrder: 3, numberOfMaxOrder: 5 },

  saveModal: { saveYourChanges: 'save your changes?', saveAndClose: 'yes', discardChanges: 'no' },
} as const;

/** The codes that end a group order. */
export const goErrorCode: readonly string[] = [
  serviceConstants.cart.errorCode40042,
  serviceConstants.cart.errorCode40043,
  serviceConstants.cart.errorCode40044,
];

/** Messages of the ordering platform that the cart knows by their text. */
export const pomelinCartErrors = {
  pomelinDeliveryThersold:
    'Only orders above $12.00 can be delivered. Your order was not placed and you will not be billed.',
  orderTime: "Please specify the time you'd like this order to be ready",
  resturantUnReachable: "Sorry, we're unable to contact Pomelin",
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
