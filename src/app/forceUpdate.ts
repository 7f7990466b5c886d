import { forceupdateFlag } from '@/config/flags';
import { deviceInfo } from '@/platform/device';
import { jsonFlag } from '@/platform/flags';

/** Whether this version of the app may no longer be used. A rule holds for both systems, whichever it names. */
export const mustUpdate = async () => {
  const rules = await jsonFlag<unknown[]>(forceupdateFlag, [], Array.isArray);
  const { readableVersion } = await deviceInfo();
  return rules.some((rule) => isRule(rule) && rule.appVersion === readableVersion && rule.updatetype === 'force');
};

const isRule = (value: unknown): value is Record<'appVersion' | 'updatetype', unknown> =>
  typeof value === 'object' && value !== null && 'appVersion' in value && 'updatetype' in value;
