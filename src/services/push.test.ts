import { keys } from '@/config/appConstants';
import { getItem, setItem } from '@/platform/keyValueStore';
import * as messages from '@/platform/push';
import { phone } from '@/testing/phone';
import type { PushMessage } from '@/types/device';
import { displayNotification, requestUserPermission } from './push';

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
])('%j is shown as %j', async (message, shown) => {
  phone.shown.length = 0;
  await displayNotification(message);
  expect(phone.shown).toMatchObject(shown ? [shown] : []);
});

test('the profile is sent again when the device has another token, also one that refuses messages', async () => {
  jest.spyOn(messages, 'askPushPermission').mockResolvedValue('denied');
  const register = jest.spyOn(messages, 'registerPush').mockResolvedValue('first');
  await requestUserPermission();
  expect(await getItem(keys.APNToken)).toBe('first');

  await setItem(keys.profileUpdate, 'true');
  await requestUserPermission();
  expect(await getItem(keys.profileUpdate)).toBe('true');
  register.mockResolvedValue('second');
  await requestUserPermission();
  expect(await getItem(keys.profileUpdate)).toBe('false');
});
