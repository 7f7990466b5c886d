import { deviceInfo, localIpAddress } from '@/platform/device';
import { settings } from './settings';

/** What the services need to build a request. Set at the start and by the store, never stored on the device. */
export const sessionValues = {
  deviceId: '',
  deviceIpAddress: '',
  /** The platform version for this version of the app, from the remote configuration. */
  versionRemoteConfigId: '',
  /** An order needs at least this bot-check score. */
  reCaptchaScoreValue: 0,
  /** Whether requests have the bot-defence headers: all, or those whose address contains one of these texts. */
  enableHumanCheck: false,
  humanCheckAllUrls: false,
  humanCheckUrlsList: [] as string[],
  /** The active group order and this phone's member in it; empty without one. */
  activeGroupOrderId: '',
  activeMemberId: '',
  /** Whether the app's own screens lead to group orders. Links always do. */
  groupOrderFlag: false,
};

export const setRemoteConfigVersion = (id: string | undefined) => {
  sessionValues.versionRemoteConfigId = id || 'v1';
};

export const setdeviceId = async () => {
  try {
    sessionValues.deviceId = (await deviceInfo()).uniqueId;
  } catch (error) {
    console.warn('No device identifier', error);
  }
};

const LOOKUP_LIMIT = 10_000;

/** Looks up the device's public address. If there is no answer in time, the local one is used. */
export const setIpAddress = async () => {
  const answer = await fetch(settings.ipAddress, { signal: AbortSignal.timeout(LOOKUP_LIMIT) })
    .then((response) => (response.ok ? response.text() : ''))
    .catch(() => '');
  const [publicAddress] = answer.trim().match(ADDRESS) ?? [];
  sessionValues.deviceIpAddress = publicAddress ?? (await localIpAddress().catch(() => ''));
};

/** "203.0.113.7" or "2001:db8::1". A public network may answer with its sign-in page instead. */
const ADDRESS = /^(\d{1,3}(\.\d{1,3}){3}|[\da-f]*:[\da-f:.]{1,40})$/i;
