/**
 * Outside services whose libraries are not in this repository. Modules in `src/platform` replace them in development;
 * the real services reject their answers. Remove a line when its library has been added.
 */
export const standIns: Partial<Record<'botCheck' | 'wallets' | 'facebook', string>> = {
  botCheck: 'the bot check',
  wallets: 'wallet payments',
  facebook: 'Facebook sign-in',
};
