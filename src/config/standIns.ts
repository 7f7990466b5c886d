/**
 * Outside services whose libraries are not in this repository. Modules in `src/platform` replace them in development.
 * Some services refuse an app with these modules; most just get nothing. Remove a line when its library has been added.
 */
export const standIns: Partial<Record<string, string>> = {
  botCheck: 'the bot check',
  botDefence: 'the bot defence',
  wallets: 'wallet payments',
  facebook: 'Facebook sign-in',
  monitoring: 'errors and monitoring',
  analytics: 'analytics',
  replay: 'session replay',
  attribution: 'attribution',
  experiments: 'experiments',
  surveys: 'surveys',
  flags: 'feature flags',
  remoteConfig: 'remote configuration',
  earlierProfile: "the profile of the app's earlier version",
};
