import { keys } from '@/config/appConstants';
import { platformName } from '@/platform/device';
import { getItem } from '@/platform/keyValueStore';
import { registerPush } from '@/platform/push';

/** Under which key the device keeps its push token. */
export const pushTokenKey = () => (platformName === 'ios' ? keys.APNToken : keys.FCMToken);

/** The token that the push service gives now; null when it gives none. */
export const getDeviceToken = () => registerPush();

/** The token as it was last kept. */
export const getDevicePushToken = () => getItem(pushTokenKey()).catch(() => null);
