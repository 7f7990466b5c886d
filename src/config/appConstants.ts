/** The names under which the device keeps the app's values. */
export const keys = {
  enviornment: 'environment',
  brand: 'brand',
  version: 'version',

  loginSession: 'loginSession',
  /** "true" once the profile was sent after a sign-in. */
  profileUpdate: 'profileUpdate',
  profileUpdateRefreshToken: 'profileUpdateRefreshToken',
  expires_at: 'expires_at',
  /** An entry of the secure store, never of the plain one. */
  token: 'token',

  lastPromoModalUpdated: 'lastPromoModalUpdated',
  loginModulManifest: 'loginModulManifest',
  guestModulManifest: 'guestModulManifest',

  /** The push token: `APNToken` on iOS, `FCMToken` elsewhere. */
  APNToken: 'apnsToken',
  FCMToken: 'fcmtoken',

  /** Not stored: the field of a request that carries the push token, on iOS and elsewhere. */
  APNKEY: 'apn_token',
  GCMKEY: 'gcm_token',

  /** When the cart was created and when the app last went to the background, in milliseconds since 1970. */
  createCartTime: 'createCartTime',
  lastClosedDate: 'lastClosedDate',
  /** "true" while the order set-up's last change of time has failed. */
  backendFailureOverlay: 'backendFailureOverlay',
} as const;

export const brandNames = { pomelin: 'pomelin', doviks: 'doviks' } as const;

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

/** The layouts of home modules, compared with a module's `ui`. */
export const home = {
  single_card_module: 'single_card_module',
  hero_shotGlasses: 'hero_shotGlasses',
  modal: 'modal',
  square_carousel: '2_square_carousel',
  up_carousel: '2_up_carousel',
  wide_carousel: '1_wide_carousel',
  group_order_module: 'articleModule',
  /** Drawn by the menu, not by the home screen. */
  hero_promo_module: 'heroPromoModule',
} as const;

/** Where a shared component stands, so that it takes the right variant. Compare the values, not the keys. */
export const screenNames = {
  account: 'account',
  personalInfo: 'personalInfo',
  loyalty: 'loyalty',
  payment: 'payment',
  toast: 'toast',
  address: 'address',
  confirmOrderType: 'confirmOrderType',
  maintenance: 'maintenance',
  forceUpdate: 'forceUpdate',
  offline: 'offline',
  missingPersonalInfo: 'missingPersonalInfo',
  somethingWrong: 'somethingWrong',
  softUpdate: 'softUpdate',
  storeSearchHeader: 'storeSearchHeader',
  qelfavorite: 'qelfavorite',
  addToFavorite: 'addToFavorite',
  signIn: 'signIn',
  qellistGeolocation: 'qellistGeolocation',
  qelstoresearch: 'qelstoredetailsmodal',
  qelhamburger: 'qelhamburger',
  qelsubingredients: 'qelsubingredients',
  qelupdatesubingredients: 'qelupdatesubingredients',
  signup: 'signup',
  onboarding: 'onboarding',
  qelinformationproductcategory: 'qelinformationproductcategory',
  menuRecentGuest: 'menuRecentGuest',
  qelmenu: 'qelmenu',
  rewardCard: 'rewardCard',
} as const;
