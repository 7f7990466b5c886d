/** Fixed texts. They pass through the translation, which gives back a text that is no key. */
export const textConstants = {
  recaptchaError: 'Sign in could not be completed.\nPlease try again.',
  enableBiometrics: 'Enable Biometrics',
  scheduledfor: 'Scheduled for',
  at: 'at',
  orderNow: 'order now',
} as const;

/** What a screen reader says; every other label stands in the string tables. */
export const accessiblityLabel = {
  /** A key of the string tables; the page's number is put before its text. */
  ofSelected: 'accessiblityLabel.ofSelected',
  selected: 'selected',
  remove: 'remove',
  cartsubtotal: 'Subtotal',
  subtotal: 'Subtotal',
  groupOrderSubtotal: 'Subtotal',
} as const;

export const addCard = { expiryDate: 'Expiry Date', addCard: 'Add Card' } as const;

/** What the checkout lists as included. */
export const includeCart = { straws: 'straws', straw: 'straw', utensils: 'utensils', bag: 'bag' } as const;

/** The badges whose deals come first. */
export const sortDealConst = { expirySoon: 'EXPIRING_SOON', new: 'NEW' } as const;

export const loyaltyConst = {
  somethingWentWrong: 'something went wrong',
  deals: 'deals',
  rewards: 'rewards',
} as const;
