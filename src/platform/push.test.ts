/*
 * Checks that `registerPush` gives up after its time limit.
 */
import * as Notifications from 'expo-notifications';
import { registerPush } from './push';

test('an iPhone that cannot reach its push service blocks nothing', async () => {
  jest.useFakeTimers();
  // This promise never settles, so only the limit can end the call.
  jest.spyOn(Notifications, 'getDevicePushTokenAsync').mockReturnValue(new Promise(() => {}));
  const token = registerPush();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await token).toBeNull();
  jest.useRealTimers();
});
