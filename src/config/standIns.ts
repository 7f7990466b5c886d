/**
 * Outside services whose own libraries this repository does not have. Modules in `src/platform` stand in for them, for
 * development only: the real services reject their answers. Remove a line once its library is in.
 */
export const standIns: Partial<Record<'botCheck' | 'wallets' | 'facebook', string>> = {
  botCheck: 'the bot check',
  wallets: 'wallet payments',
  facebook: 'Facebook sign-in',
};
