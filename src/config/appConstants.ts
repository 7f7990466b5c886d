/** The names under which the device keeps the app's values. */
export const keys = {
  enviornment: 'environment',
  brand: 'brand',
  /** "true" once the profile was sent after a sign-in. */
  profileUpdate: 'profileUpdate',
  /** An entry of the secure store, never of the plain one. */
  token: 'token',

  lastPromoModalUpdated: 'lastPromoModalUpdated',
  loginModulManifest: 'loginModulManifest',
  guestModulManifest: 'guestModulManifest',

  /** The push token: `APNToken` on iOS, `FCMToken` elsewhere. */
  APNToken: 'apnsToken',
  FCMToken: 'fcmtoken',

  /** When the cart was created and when the app last went to the background, in milliseconds since 1970. */
  createCartTime: 'createCartTime',
  lastClosedDate: 'lastClosedDate',
} as const;

export const brandNames = { pomelin: 'pomelin', doviks: 'doviks' } as const;

/** The layouts of home modules, compared with a module's `ui`. */
export const home = {
  modal: 'modal',
} as const;

/** Where a shared component stands, so that it takes the right variant. Compare the values, not the keys. */
export const screenNames = {
  account: 'account',
  maintenance: 'maintenance',
  forceUpdate: 'forceUpdate',
  offline: 'offline',
  missingPersonalInfo: 'missingPersonalInfo',
  somethingWrong: 'somethingWrong',
  onboarding: 'onboarding',
} as const;
