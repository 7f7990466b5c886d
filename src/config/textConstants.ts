/** Texts that are the same in both brands. */
export const textConstants = {
  enableBiometrics: 'Enable Biometrics',
} as const;

/** What the cart lists as included. */
export const includeCart = { straws: 'straws', straw: 'straw', utensils: 'utensils', bag: 'bag' } as const;
