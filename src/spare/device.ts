/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { openExternal } from '@/platform/browser';
import { platformName } from '@/platform/device';
import { openMaps } from '@/platform/phoneApps';
import { getDeviceToken } from '@/services/pushToken';
import type { Position } from '@/types/device';
import { directionsLink } from '@/utils/links';
import { storeAsyncData } from '@/utils/storage';

export const iOS = () => platformName === 'ios';

/** The push service's current token, on iOS and on Android. */
export const getAPNSToken = getDeviceToken;
export const getFCMToken = getDeviceToken;

/** Stores a value as JSON. Failures are ignored. */
export const saveObject = (key: string, value: unknown) => storeAsyncData(key, JSON.stringify(value));

export const openCallDialer = (phone: string) => openExternal(`tel:${phone}`);

/** Open directions in the maps app. */
export const getDirectionsIOS = (from: Position | null, to: Position) => openMaps(directionsLink(to, from));
export const getDirectionsAndroid = (to: Position) => openMaps(directionsLink(to));

export const handleLinkPress = openExternal;

/** An address without its last part: "https://host/menu" for "https://host/menu/7". */
export const getBaseDomain = (link: string) => link.replace(/\/[^/]*$/, '');

/** Whether two versions are written the same. */
export const checkIsVersionEquals = (version: string, other: string) => version === other;

/** Whether the other version is newer. */
export const checkAppVersion = (current: string, other: string) => getGreaterVersion(current, other) !== current;

/** The newer version. Missing parts count as 0. */
export const getGreaterVersion = (first: string, second: string) => {
  const [parts, others] = [numbersOf(first), numbersOf(second)];
  for (let index = 0; index < Math.max(parts.length, others.length); index++) {
    const difference = (parts[index] ?? 0) - (others[index] ?? 0);
    if (difference) return difference > 0 ? first : second;
  }
  return first;
};

const numbersOf = (version: string) => version.split('.').map(Number);
