/** The codes and texts of the services' answers, and words of requests. */
export const serviceConstants = {
  response: {
    successCode: '200',
    badRequestCode: '400',
    /** With `cartExpiredMessage` it means that the cart no longer exists. */
    genericError: '400.12',
    cartExpireCode: '410',
    cartExpiredMessage: 'Could not load shopping basket',
    cartToastMessage: 'Your cart has expired. Please re-add items to your cart',
    /** After a sign-in whose answer was lost: the service gives a guest's cart to the member. */
    cartMovedMessage: 'Your cart may be in your account. Please sign in to find it.',
    groupToastMessage: 'Your group order has expired. Your cart has been reset.',
    sessionEndedCode: '401',
    /** The app's own code: the request was not sent, because the bot check gave no proof. */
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
    errorCode40022: '400.22',
    errorCode40025: '400.25',

    /** The group order is completed, cancelled or locked. */
    errorCode40042: '400.42',
    errorCode40043: '400.43',
    errorCode40044: '400.44',
    errorCode4044: '404.4',
    /** A group order's error code can contain it. */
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
    MENU_ITEM_MISSING_REQUIRED_SELECTIONS: '251',
    QUANTITY_NOT_AVAILABLE: '1001',
  },

  /** The actions that a bot-check token is asked for. */
  reCAPTCHA: {
    SIGNUP_ACTION: 'signup',
    ADD_CARD_ACTION: 'add_card',
    EDIT_CARD: 'update_card',
    /** For payment cards as well. */
    REMOVE_CARD: 'delete_gift_card',
    ADD_GIFT_CARD: 'add_gift_card',
    VALIDATE_GIFT_CARD_PIN: 'validate_gift_card_pin',
    RESET_PASSWORD: 'password_reset',
    PLACE_ORDER: 'place_order',
    AUTH_TOKEN_ACTION: 'auth_token_action',
  },

  /** Kinds of applied rewards. */
  rewards: {
    BANKED: 'banked',
    PROMO: 'promo',
  },

  /** The badges of a deal. */
  loyalty: {
    expiringSoon: 'EXPIRING_SOON',
    new: 'NEW',
  },

  /** The words of a restaurant's status line. */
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

  /** The keys of a restaurant's instructions, by handoff. */
  confirmation: {
    counterpickup_instructions: 'thanks_counterpickup_instructions',
    curbsidepickup_instructions: 'thanks_curbsidepickup_instructions',
    drivethru_instructions: 'thanks_drivethru_instructions',
    dispatch_instructions: 'thanks_dispatch_instructions',
  },

  /** How many orders are loaded, and shown in the short and in the long list. */
  orderHistory: { initialOrder: 30, numberOfMinOrder: 3, numberOfMaxOrder: 5 },

  saveModal: { saveYourChanges: 'save your changes?', saveAndClose: 'yes', discardChanges: 'no' },
} as const;

/** Messages of the ordering platform that are recognised by their text. */
export const pomelinCartErrors = {
  resturantUnReachable: "Sorry, we're unable to contact Pomelin",
} as const;
