import { forceupdateFlag } from '@/config/flags';
import { settings } from '@/config/settings';
import { openExternal } from '@/platform/browser';
import { deviceInfo, platformName } from '@/platform/device';
import { jsonFlag } from '@/platform/flags';

/** A rule of the remote configuration about one version of the app. */
interface UpdateRule {
  appVersion: unknown;
  updatetype: unknown;
  platform?: unknown;
  notes?: unknown;
}

/** Whether this version must be updated. Such a rule applies to both systems, whichever it names. */
export const mustUpdate = async () => (await findRules('force')).length > 0;

/** The notes on a newer version for this phone's system; undefined if there is none. */
export const findUpdate = async () => {
  const rule = (await findRules('info')).find(({ platform }) => platform === platformName);
  return rule && { notes: typeof rule.notes === 'string' ? rule.notes : '' };
};

export const openAppStore = () => openExternal(platformName === 'ios' ? settings.appStoreLink : settings.playStoreLink);

const findRules = async (kind: 'force' | 'info') => {
  const rules = await jsonFlag<unknown[]>(forceupdateFlag, [], Array.isArray);
  const { readableVersion } = await deviceInfo();
  return rules.filter(isRule).filter((rule) => rule.appVersion === readableVersion && rule.updatetype === kind);
};

const isRule = (value: unknown): value is UpdateRule =>
  typeof value === 'object' && value !== null && 'appVersion' in value && 'updatetype' in value;
