import type { ForceUpdateEntry } from '@/types/flags';

/** Whether this version of the app may no longer be used. A rule holds for both systems, whichever it names. */
export const mustUpdate = (rules: readonly ForceUpdateEntry[], readableVersion: string) =>
  rules.some((rule) => rule.appVersion === readableVersion && rule.updatetype === 'force');
