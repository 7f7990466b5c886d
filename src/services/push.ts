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

/** Shows the messages that arrive, and keeps the device known to whoever sends them. Called once, at the very start. */
export const startPush = () => {
  onPushMessage(displayNotification);
  handlePushInBackground(displayNotification);
  onPushToken(requestUserPermission);
  void requestUserPermission();
};

/** Asks whoever holds the phone, as often as that allows. */
export const askForPush = () => askPushPermission().catch((error) => console.warn('Push cannot be asked for', error));

/** A guest who refuses stays registered: messages without a sound or a banner still arrive. */
export const requestUserPermission = async () => {
  const permission = await askForPush();
  if (permission === 'undetermined') await unRegisterRemoteMessages();
  else await registerDeviceForRemoteMessages();
};

export const unRegisterRemoteMessages = () => unregisterPush();

/** Keeps the device's push token. With another one than before, the member's profile is to be sent again. */
const registerDeviceForRemoteMessages = async () => {
  const [kept, current] = [await getDevicePushToken(), await getDeviceToken()];
  if (current) await storeAsyncData(pushTokenKey(), current);
  if (current !== kept) await storeAsyncData(keys.profileUpdate, 'false');
};

/** A message as a notification of the app's own. Its data go with it, so that a press can follow them. */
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

/** The link that a pressed notification follows. */
export const linkOf = ({ notificationType, deepLink = '' }: PushData) =>
  notificationType === 'cart' ? 'cart' : deepLink;
