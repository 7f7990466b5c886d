/** The codes and texts by which the gateway's answers are read, and the words that requests carry. Codes are whole texts. */
export const serviceConstants = {
  response: {
    successCode: '200',
    badRequestCode: '400',
    /** Together with `cartExpiredMessage` it means that the cart is gone; alone it is an ordinary refusal. */
    genericError: '400.12',
    cartExpireCode: '410',
    cartExpiredMessage: 'Could not load shopping basket',
    cartToastMessage: 'Your cart has expired. Please re-add items to your cart',
    groupToastMessage: 'Your group order has expired. Your cart has been reset.',
    /** Of a call that was not made, because nothing proved that a person makes it. */
    unprovenCode: 'unproven',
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
    /** In a group order: completed. */
    errorCode40019: '400.19',
    errorCode40020: '400.20',
    errorCode40022: '400.22',
    errorCode40025: '400.25',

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
    dealNotApplicableCode: '400.45',
  },

  errorDetails: {
    PERMANENTLY_CLOSED: '400.26',
    STORE_OUT_OF_HOURS: '400.27',
    TEMPORARILY_CLOSED: '400.28',
    /** The message of a "400.26" answer. */
    STORE_CLOSED: 'Store is closed',
    SIGNIN_LOCKED: '401.1',
    RECAPTCHA_ERROR: '409',
  },

  /** Results of the cart's validation. */
  cartErrorCodes: {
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

  /** Kinds of applied rewards and of the messages about them. */
  rewards: {
    BANKED: 'banked',
    PROMO: 'promo',
  },

  /** The badges of a reward, and the two loyalty lists. */
  loyalty: {
    expiringSoon: 'EXPIRING_SOON',
    new: 'NEW',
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
  },

  /** The handoff words of a placed order, each with the text key of its instructions. */
  confirmation: {
    counterpickup_instructions: 'thanks_counterpickup_instructions',
    curbsidepickup_instructions: 'thanks_curbsidepickup_instructions',
    drivethru_instructions: 'thanks_drivethru_instructions',
    dispatch_instructions: 'thanks_dispatch_instructions',
  },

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
  resturantUnReachable: "Sorry, we're unable to contact Pomelin",
} as const;
