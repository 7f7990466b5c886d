import { deviceInfo, localAddress } from '@/platform/device';
import { settings } from './settings';

/** What the services read while they build a request. Set at the start and by a few screens, kept nowhere. */
export const sessionValues = {
  deviceId: '',
  deviceIpAddress: '',
  /** The platform version that the remote configuration gives this version of the app. */
  versionRemoteConfigId: '',
  /** The lowest bot-check score that an order may have. */
  reCaptchaScoreValue: 0,
  /** Whether requests carry the bot-defence headers: all of them, or those whose address contains one of the texts. */
  enableHumanCheck: false,
  humanCheckAllUrls: false,
  humanCheckUrlsList: [] as string[],
  /** The active group order and this phone's member in it; empty without one. */
  activeGroupOrderId: '',
  activeMemberId: '',
  /** Whether the app's own screens lead to a group order; links do so in any case. */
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

/** Looks up the address under which the world sees this device; the local one when nobody tells it in time. */
export const setIpAddress = async () => {
  const told = await fetch(settings.ipAddress, { signal: AbortSignal.timeout(LOOKUP_LIMIT) })
    .then((answer) => (answer.ok ? answer.text() : ''))
    .catch(() => '');
  const [publicAddress] = told.trim().match(ADDRESS) ?? [];
  sessionValues.deviceIpAddress = publicAddress ?? (await localAddress().catch(() => ''));
};

/** "203.0.113.7" or "2001:db8::1"; a public network may send a page in its place. */
const ADDRESS = /^(\d{1,3}(\.\d{1,3}){3}|[\da-f]*:[\da-f:.]{1,40})$/i;
