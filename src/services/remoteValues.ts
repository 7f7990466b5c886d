import { initializeRemoteConfig } from '@/config/remoteConfig';
import { sessionValues, setRemoteConfigVersion } from '@/config/sessionValues';
import { deviceInfo } from '@/platform/device';
import { loadHumanCheck } from './botDefence';

/** Takes over what the remote configuration sets for the services. A value that cannot be read leaves the others alone. */
export const loadRemoteValues = async () => {
  const configuration = await initializeRemoteConfig().catch(() => undefined);
  if (!configuration) return;
  await loadHumanCheck();
  sessionValues.reCaptchaScoreValue = Number.parseFloat(configuration.reCaptchaScore ?? '');
  setRemoteConfigVersion(platformVersion(configuration.apiVersionMapping, (await deviceInfo()).version));
};

/** The platform's version for this version of the app: {"1.4.0":{"versionId":"v2"},"default":{"versionId":"v1"}}. */
const platformVersion = (mapping = '{}', appVersion: string): string | undefined => {
  try {
    const versions = JSON.parse(mapping);
    const { versionId } = versions[appVersion] ?? versions.default;
    return typeof versionId === 'string' ? versionId : undefined;
  } catch {
    return sessionValues.versionRemoteConfigId;
  }
};
