import { keys } from '@/config/appConstants';
import {
  askPushPermission,
  handlePushInBackground,
  onPushMessage,
  onPushToken,
  showNotification,
  unregisterPush,
} from '@/platform/push';
import type { PushData, PushMessage } from '@/types/device';
import { storeAsyncData } from '@/utils/storage';
import { getDevicePushToken, getDeviceToken, pushTokenKey } from './pushToken';

/** Shows incoming messages and keeps the push token up to date. Called once, when the app's code loads. */
export const startPush = () => {
  onPushMessage(displayNotification);
  handlePushInBackground(displayNotification);
  onPushToken(requestUserPermission);
  void requestUserPermission();
};

/** Asks for permission if the system still allows asking. */
export const askForPush = () => askPushPermission().catch((error) => console.warn('Push cannot be asked for', error));

/** A guest who declines stays registered, because silent messages still arrive. */
export const requestUserPermission = async () => {
  const permission = await askForPush();
  if (permission === 'undetermined') await unRegisterRemoteMessages();
  else await registerDeviceForRemoteMessages();
};

export const unRegisterRemoteMessages = () => unregisterPush();

/** Stores the device's push token. If it has changed, the member's profile must be sent again. */
const registerDeviceForRemoteMessages = async () => {
  const [storedToken, currentToken] = [await getDevicePushToken(), await getDeviceToken()];
  if (currentToken) await storeAsyncData(pushTokenKey(), currentToken);
  if (currentToken !== storedToken) await storeAsyncData(keys.profileUpdate, 'false');
};

/** Shows a message as one of the app's own notifications, with its data, so that a press can follow its link. */
export const displayNotification = async ({ data, notification, identifier }: PushMessage) => {
  if (!notification && !Object.keys(data).length) return;
  await showNotification({
    identifier,
    title: data.title || notification?.title,
    subtitle: data.subtitle || notification?.body,
    body: data.payload,
    data,
  }).catch((error) => console.warn('No notification', error));
};

export const notificationLink = ({ notificationType, deepLink = '' }: PushData) =>
  notificationType === 'cart' ? 'cart' : deepLink;
