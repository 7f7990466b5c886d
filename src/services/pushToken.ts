import { keys } from '@/config/appConstants';
import { platformName } from '@/platform/device';
import { getItem } from '@/platform/keyValueStore';
import { registerPush } from '@/platform/push';

/** The key of the stored push token. */
export const pushTokenKey = () => (platformName === 'ios' ? keys.APNToken : keys.FCMToken);

/** Asks the push service for the current token; null if there is none. */
export const getDeviceToken = () => registerPush();

/** The last stored token. */
export const getDevicePushToken = () => getItem(pushTokenKey()).catch(() => null);
