/** Fixed texts. They pass through the translation, which gives back a text that is no key. */
export const textConstants = {
  enableBiometrics: 'Enable Biometrics',
} as const;

/** What the checkout lists as included. */
export const includeCart = { straws: 'straws', straw: 'straw', utensils: 'utensils', bag: 'bag' } as const;
