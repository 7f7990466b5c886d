import { initializeRemoteConfig } from '@/config/remoteConfig';
import { sessionValues, setRemoteConfigVersion } from '@/config/sessionValues';
import { deviceInfo } from '@/platform/device';
import { loadBotDefenceRules } from './botDefence';

/**
 * Reads the services' settings from the remote configuration. A value that cannot be read does not affect the others.
 */
export const loadRemoteValues = async () => {
  const configuration = await initializeRemoteConfig().catch(() => undefined);
  if (!configuration) return;
  await loadBotDefenceRules();
  sessionValues.reCaptchaScoreValue = Number.parseFloat(configuration.reCaptchaScore ?? '');
  setRemoteConfigVersion(platformVersion(configuration.apiVersionMapping, (await deviceInfo()).version));
};

/** The platform version for this version of the app, from {"1.4.0":{"versionId":"v2"},"default":{"versionId":"v1"}}. */
const platformVersion = (mapping = '{}', appVersion: string): string | undefined => {
  try {
    const versions = JSON.parse(mapping);
    const { versionId } = versions[appVersion] ?? versions.default;
    return typeof versionId === 'string' ? versionId : undefined;
  } catch {
    return sessionValues.versionRemoteConfigId;
  }
};
