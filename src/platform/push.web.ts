/*
 * Simulates push messages in a browser through page events and a query parameter. Foreground and
 * background handlers listen to the same `qv:push` event and share it out by whether the page is
 * hidden, so a message reaches at most one of the two kinds. Tokens and opened notifications come
 * through events of their own.
 */
import type { LocalNotification, Permission, PushData, PushMessage, Unsubscribe } from '@/types/device';
import { isHidden, onSimulatedEvent, simulatedAnswer, takeParameter } from './page';
import { pushData } from './pushContent';

export const askPushPermission = async () => simulatedAnswer<Permission>('pushPermission', 'granted');

export const registerPush = async (): Promise<string | null> => 'browser';
export const unregisterPush = async (): Promise<void> => {};
export const onPushToken = (listener: (token: string) => void): Unsubscribe =>
  onSimulatedEvent('qv:push-token', listener);

export const onPushMessage = (listener: (message: PushMessage) => void): Unsubscribe =>
  onSimulatedEvent<PushMessage>('qv:push', (message) => {
    if (!isHidden()) listener(message);
  });

export const handlePushInBackground = (handler: (message: PushMessage) => Promise<void> | void): void => {
  onSimulatedEvent<PushMessage>('qv:push', (message) => {
    // A hidden page drops a message that has a `notification`: neither this handler nor
    // `onPushMessage` gets it.
    if (isHidden() && !message.notification) void handler(message);
  });
};

/** Browsers show no notifications here. */
export const showNotification = async (_content: LocalNotification): Promise<void> => {};

export const onNotificationOpened = (listener: (data: PushData) => void): Unsubscribe =>
  onSimulatedEvent('qv:push-open', listener);

/** `?push=` in the page's address acts as the data, in JSON, of the notification that started the app. */
export const initialNotification = async (): Promise<PushData | null> => {
  const data = takeParameter('push');
  // `{"id":42}` becomes `{ id: '42' }`. Malformed JSON rejects the promise.
  return data ? pushData(JSON.parse(data)) : null;
};

export const setBadge = async (_count: number): Promise<void> => {};
