/** The keys under which the app stores values on the device. */
export const keys = {
  /** What a test build was switched to. */
  enviornment: 'environment',
  brand: 'brand',

  /** "true" once the profile was sent after a sign-in. */
  profileUpdate: 'profileUpdate',
  /** Only in the secure store. */
  token: 'token',

  /** When the home page's campaign changed that the guest saw last. */
  lastPromoModalUpdated: 'lastPromoModalUpdated',
  /** The home page, for members and for guests. */
  loginModulManifest: 'loginModulManifest',
  guestModulManifest: 'guestModulManifest',

  /** The push token: `APNToken` on iOS, `FCMToken` elsewhere. */
  APNToken: 'apnsToken',
  FCMToken: 'fcmtoken',

  /** When the app last went to the background, in milliseconds since 1970. */
  lastClosedDate: 'lastClosedDate',
} as const;

export const brandNames = { pomelin: 'pomelin', doviks: 'doviks' } as const;

/** The home module that is shown over the page: the `ui` of a campaign. */
export const home = { modal: 'modal' } as const;

/** An icon can look different on some screens. These name themselves when they draw it. */
export const screenNames = {
  account: 'account',
  maintenance: 'maintenance',
  forceUpdate: 'forceUpdate',
  offline: 'offline',
  missingPersonalInfo: 'missingPersonalInfo',
  somethingWrong: 'somethingWrong',
  onboarding: 'onboarding',
} as const;

/** Texts that are the same in both brands. */
export const textConstants = {
  enableBiometrics: 'Enable Biometrics',
} as const;

/** What the cart lists as included. */
export const includeCart = { straws: 'straws', straw: 'straw', utensils: 'utensils', bag: 'bag' } as const;
