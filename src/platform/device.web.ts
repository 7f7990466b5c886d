/*
 * Gives the browser fixed device data, apart from a random id that `localStorage` keeps across
 * reloads. Where there is no `localStorage`, the id lasts as long as the module.
 */
import type { DeviceInfo } from '@/types/device';
import { reservedPrefix } from './page';

export const platformName: DeviceInfo['platform'] = 'web';

export const bundleId: string = 'com.qv.browser';

export const deviceInfo = async (): Promise<DeviceInfo> => ({
  uniqueId: storedId(),
  version: '1.0.0',
  readableVersion: '1.0.0.1',
  bundleId,
  platform: platformName,
  brand: 'browser',
  manufacturer: 'browser',
  model: 'browser',
  systemVersion: '1',
  isTablet: false,
});

export const localIpAddress = async (): Promise<string> => '127.0.0.1';

const ID_KEY = `${reservedPrefix}device`;
let id: string | null = null;

const storedId = () => {
  const storage = typeof localStorage === 'undefined' ? undefined : localStorage;
  // The id in memory wins over the stored one, so it stays the same until a reload even if the
  // storage is cleared; the next line then stores it again.
  id ??= storage?.getItem(ID_KEY) ?? randomId();
  storage?.setItem(ID_KEY, id);
  return id;
};

/** `crypto.randomUUID` does not exist on plain http pages, such as those of a development machine on a phone. */
const randomId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');
