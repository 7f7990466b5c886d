import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import type { LocalNotification, Permission, PushData, PushMessage, Unsubscribe } from '@/types/device';
import { pushData, pushNotification } from './pushContent';
import { withTimeLimit } from './timeLimit';

/** The Android channel of all messages, also of those that the system shows itself: see app.config.ts. */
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

/** On iOS the data of a remote message is in its trigger, not in its content. */
const dataOf = ({ request: { trigger, content } }: Notifications.Notification): PushData => {
  const triggerData = trigger !== null && 'payload' in trigger ? trigger.payload : undefined;
  return pushData(triggerData ?? content.data);
};

// while the app is in front, it shows messages itself with `showNotification`
Notifications.setNotificationHandler({
  handleNotification: async (notification) => {
    const show = !isRemote(notification);
    return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false };
  },
});

export const askPushPermission = async (): Promise<Permission> => {
  // Android asks for permission only after the app has a channel
  await openChannel();
  const { status, ios } = await Notifications.requestPermissionsAsync();
  return ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL ? 'granted' : `${status}`;
};

let token: string | null = null;

/** If the network blocks Apple's push service, an iPhone never answers. A later token reaches the listener. */
const TOKEN_LIMIT = 5000;

/** The push token: from APNs on iOS, the registration token on Android; null if there is none. */
export const registerPush = async (): Promise<string | null> => {
  try {
    const { data } = await withTimeLimit(Notifications.getDevicePushTokenAsync(), TOKEN_LIMIT);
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
 * Calls the listener for each new token. Registering reports the current token again, so without the comparison a
 * listener that registers would loop.
 */
export const onPushToken = (listener: (token: string) => void): Unsubscribe => {
  const subscription = Notifications.addPushTokenListener(({ data }) => {
    if (typeof data !== 'string' || data === token) return;
    token = data;
    listener(data);
  });
  return () => subscription.remove();
};

/** Calls the listener for messages that arrive while the app is in front. */
export const onPushMessage = (listener: (message: PushMessage) => void): Unsubscribe => {
  const subscription = Notifications.addNotificationReceivedListener((notification) => {
    // the app's own notifications arrive here too
    if (!isRemote(notification)) return;
    const { title, body } = notification.request.content;
    listener({ data: dataOf(notification), notification: pushNotification({ title, body }) });
  });
  return () => subscription.remove();
};

/** Handles messages that the system does not show. Call it once, when the app's code loads. */
export const handlePushInBackground = (handler: (message: PushMessage) => Promise<void> | void): void => {
  defineTask<Notifications.NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: payload }) => {
    if (!payload || 'actionIdentifier' in payload || payload.notification) return;
    // Android also sends messages here that `onPushMessage` gets
    if (Platform.OS === 'android' && AppState.currentState === 'active') return;
    // Android may show this message itself; with the same identifier one notification replaces the other
    const identifier = payload.data.tag ?? ('messageId' in payload ? payload.messageId : undefined);
    await handler({
      data: pushData(payload.data),
      identifier: typeof identifier === 'string' ? identifier : undefined,
    });
  });
  void Notifications.registerTaskAsync(BACKGROUND_TASK).catch((error) => console.warn('No push in background', error));
};

export const showNotification = async ({ identifier, ...content }: LocalNotification): Promise<void> => {
  await openChannel();
  await Notifications.scheduleNotificationAsync({ identifier, content, trigger: { channelId: CHANNEL } });
};

/** A press that starts the app arrives twice, as the last response and as an event. */
const handledPresses = new Set<string>();
const isFirstPress = ({ notification }: Notifications.NotificationResponse) => {
  const pressId = `${notification.request.identifier} ${notification.date}`;
  if (handledPresses.has(pressId)) return false;
  handledPresses.add(pressId);
  // otherwise a restart of the app's code would follow it again
  Notifications.clearLastNotificationResponse();
  return true;
};

export const onNotificationOpened = (listener: (data: PushData) => void): Unsubscribe => {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    if (isFirstPress(response)) listener(dataOf(response.notification));
  });
  return () => subscription.remove();
};

/** The data of the notification that started the app. */
export const initialNotification = async (): Promise<PushData | null> => {
  const response = Notifications.getLastNotificationResponse();
  return response && isFirstPress(response) ? dataOf(response.notification) : null;
};

/** Not every home screen shows badges. */
export const setBadge = async (count: number): Promise<void> => {
  await Notifications.setBadgeCountAsync(count).catch(() => false);
};
