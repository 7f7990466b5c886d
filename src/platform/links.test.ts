/*
 * Checks that a restart suppresses the start link once, with the reload and the phone's link
 * mocked.
 */
import { Linking } from 'react-native';
import { initialLink } from './links';
import { restartApp } from './restart';

const mockReload = jest.fn(async () => {});
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

test('after an error restart the app does not follow its start link again, but at the next launch it does', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('qv://menu');
  expect(await initialLink()).toBe('qv://menu');
  restartApp();
  await new Promise(process.nextTick);
  expect(mockReload).toHaveBeenCalled();
  // This read removes the stored mark, so the next one returns the link again.
  expect(await initialLink()).toBeNull();
  expect(await initialLink()).toBe('qv://menu');
});
