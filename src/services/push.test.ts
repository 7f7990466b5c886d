/*
 * Tests how push messages become notifications and when a new push token marks the profile to be
 * sent again. Messages are passed to `displayNotification` directly or through the background
 * task, and the token test runs `requestUserPermission` three times.
 */
import * as Notifications from 'expo-notifications';
import type * as TaskManager from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import { keys } from '@/config/appConstants';
import { getItem, setItem } from '@/platform/keyValueStore';
import * as messages from '@/platform/push';
import { phone } from '@/testing/phone';
import type { PushMessage } from '@/types/device';
import { displayNotification, requestUserPermission } from './push';

// In the first row the title in `data` wins over 'Other', while 'Soon' becomes the subtitle
// because `data` has none. The last row has neither data nor a notification, so nothing is shown.
test.each<[PushMessage, object | undefined]>([
  [
    { data: { title: 'Ready', payload: 'Come in', deepLink: 'menu' }, notification: { title: 'Other', body: 'Soon' } },
    { title: 'Ready', subtitle: 'Soon', body: 'Come in', data: { deepLink: 'menu' } },
  ],
  [
    { data: {}, notification: { title: 'Hello' } },
    { title: 'Hello', data: {} },
  ],
  [{ data: {} }, undefined],
])('shows %j as %j', async (message, shown) => {
  // The rows share this list. Without emptying it, notifications of earlier rows would be compared
  // too.
  phone.notifications.length = 0;
  await displayNotification(message);
  expect(phone.notifications).toMatchObject(shown ? [shown] : []);
});

test('a message that Android shows too has the same identifier, so that one replaces the other', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const define = jest.spyOn(jest.requireMock<typeof TaskManager>('expo-task-manager'), 'defineTask');
  const show = jest.spyOn(Notifications, 'scheduleNotificationAsync').mockResolvedValue('');
  jest.replaceProperty(AppState, 'currentState', 'background');
  messages.handlePushInBackground(displayNotification);
  // Takes the task's function from the spy and calls it by hand, in place of the system.
  const [, receive] = define.mock.calls[0] ?? [];
  const executionInfo = { eventId: '', taskName: '' };
  await receive?.({
    data: { data: { title: 'Ready' }, notification: null, messageId: 'm-1' },
    error: null,
    executionInfo,
  });
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ identifier: 'm-1' }));
});

test('sends the profile again when the push token changes, even if messages are declined', async () => {
  // Only 'undetermined' leads to unregistering, so 'denied' still registers.
  jest.spyOn(messages, 'askPushPermission').mockResolvedValue('denied');
  const register = jest.spyOn(messages, 'registerPush').mockResolvedValue('first');
  await requestUserPermission();
  expect(await getItem(keys.APNToken)).toBe('first');

  // Set by hand to show the difference: 'first' is already stored, so the next call leaves the
  // flag alone, while 'second' resets it.
  await setItem(keys.profileUpdate, 'true');
  await requestUserPermission();
  expect(await getItem(keys.profileUpdate)).toBe('true');
  register.mockResolvedValue('second');
  await requestUserPermission();
  expect(await getItem(keys.profileUpdate)).toBe('false');
});
