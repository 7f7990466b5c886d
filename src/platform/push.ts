import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import type { LocalNotification, Permission, PushData, PushMessage, Unsubscribe } from '@/types/device';
import { pushData, pushNotification } from './pushContent';
import { withinTime } from './timeLimit';

/** Android shows there, too, what it shows by itself: see app.config.ts. */
const CHANNEL = 'default';
const BACKGROUND_TASK = 'push-message';

const openChannel = () =>
  Platform.OS === 'android' &&
  Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Default Channel',
    importance: Notifications.AndroidImportance.HIGH,
  });

const isRemote = ({ request: { trigger } }: Notifications.Notification) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

/** On iOS a remote message carries its fields beside Apple's, not in the notification's content. */
const dataOf = ({ request: { trigger, content } }: Notifications.Notification): PushData => {
  const beside = trigger !== null && 'payload' in trigger ? trigger.payload : undefined;
  return pushData(beside ?? content.data);
};

// A message that arrives while the app is in front is shown by the app itself, through `showNotification`.
Notifications.setNotificationHandler({
  handleNotification: async (notification) => {
    const show = !isRemote(notification);
    return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false };
  },
});

export const askPushPermission = async (): Promise<Permission> => {
  // Android asks nothing as long as the app has no channel.
  await openChannel();
  const { status, ios } = await Notifications.requestPermissionsAsync();
  return ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL ? 'granted' : `${status}`;
};

let token: string | null = null;

/** Where a network keeps Apple's push service out, an iPhone gives no answer at all. A token that comes later is heard of. */
const TOKEN_LIMIT = 5000;

/** The device's push token: that of APNs on iOS, the registration token on Android; null when there is none. */
export const registerPush = async (): Promise<string | null> => {
  try {
    const { data } = await withinTime(Notifications.getDevicePushTokenAsync(), TOKEN_LIMIT);
    token = typeof data === 'string' ? data : null;
    return token;
  } catch (error) {
    console.warn('No push token', error);
    return null;
  }
};

export const unregisterPush = async (): Promise<void> => {
  token = null;
  await Notifications.unregisterForNotificationsAsync().catch((error) => console.warn('Push stays on', error));
};

/**
 * Hears of a new token. Every registration reports its token too: without the comparison a listener that registers
 * again would never come to an end.
 */
export const onPushToken = (listener: (token: string) => void): Unsubscribe => {
  const subscription = Notifications.addPushTokenListener(({ data }) => {
    if (typeof data !== 'string' || data === token) return;
    token = data;
    listener(data);
  });
  return () => subscription.remove();
};

/** Hears the messages that arrive while the app is in front. */
export const onPushMessage = (listener: (message: PushMessage) => void): Unsubscribe => {
  const subscription = Notifications.addNotificationReceivedListener((notification) => {
    // The app's own notifications are reported here as well.
    if (!isRemote(notification)) return;
    const { title, body } = notification.request.content;
    listener({ data: dataOf(notification), notification: pushNotification({ title, body }) });
  });
  return () => subscription.remove();
};

/** Takes the messages that the system does not show. To be called once, when the app's code is loaded. */
export const handlePushInBackground = (handler: (message: PushMessage) => Promise<void> | void): void => {
  defineTask<Notifications.NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: payload }) => {
    if (!payload || 'actionIdentifier' in payload || payload.notification) return;
    // Android also reports here what `onPushMessage` gets
    if (Platform.OS === 'android' && AppState.currentState === 'active') return;
    // and shows a message whose data has a title, before or after the app does
    const identifier = payload.data.tag ?? ('messageId' in payload ? payload.messageId : undefined);
    await handler({
      data: pushData(payload.data),
      identifier: typeof identifier === 'string' ? identifier : undefined,
    });
  });
  Notifications.registerTaskAsync(BACKGROUND_TASK).catch((error) => console.warn('No push in background', error));
};

export const showNotification = async ({ identifier, ...content }: LocalNotification): Promise<void> => {
  await openChannel();
  await Notifications.scheduleNotificationAsync({ identifier, content, trigger: { channelId: CHANNEL } });
};

/** The press that starts the app is both kept as the last one and reported: it counts once. */
const seen = new Set<string>();
const firstPress = ({ notification }: Notifications.NotificationResponse) => {
  const press = `${notification.request.identifier} ${notification.date}`;
  if (seen.has(press)) return false;
  seen.add(press);
  // or it would start the app again when its code starts anew
  Notifications.clearLastNotificationResponse();
  return true;
};

export const onNotificationOpened = (listener: (data: PushData) => void): Unsubscribe => {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    if (firstPress(response)) listener(dataOf(response.notification));
  });
  return () => subscription.remove();
};

/** The data of the notification whose press started the app. */
export const initialNotification = async (): Promise<PushData | null> => {
  const response = Notifications.getLastNotificationResponse();
  return response && firstPress(response) ? dataOf(response.notification) : null;
};

/** Not every home screen shows a number. */
export const setBadge = async (count: number): Promise<void> => {
  await Notifications.setBadgeCountAsync(count).catch(() => false);
};
