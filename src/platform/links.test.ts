import { Linking } from 'react-native';
import { initialLink } from './links';
import { restartApp } from './restart';

const mockReload = jest.fn(async () => {});
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

test('the link that started the app is not followed again after a restart out of an error, but at the next start', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('qv://menu');
  expect(await initialLink()).toBe('qv://menu');
  restartApp();
  await new Promise(process.nextTick);
  expect(mockReload).toHaveBeenCalled();
  expect(await initialLink()).toBeNull();
  expect(await initialLink()).toBe('qv://menu');
});
