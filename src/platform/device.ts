/*
 * Describes the phone and the installed app in one `DeviceInfo`, read once and then shared by all
 * callers. On iOS the unique id goes through the secure store, so that it stays the same; on
 * Android it comes straight from the system.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { getIpAddressAsync } from 'expo-network';
import { Platform } from 'react-native';
import type { DeviceInfo } from '@/types/device';
import { readSecret, writeSecret } from './secureStore';

export const platformName: DeviceInfo['platform'] = Platform.OS === 'ios' ? 'ios' : 'android';

export const bundleId = Application.applicationId ?? '';

export const deviceInfo = (): Promise<DeviceInfo> => {
  // Keeps the promise, not its result, so callers that overlap share one read and cannot each
  // store a different new id.
  info ??= readInfo();
  return info;
};

export const localIpAddress = (): Promise<string> => getIpAddressAsync();

let info: Promise<DeviceInfo> | undefined;

const readInfo = async (): Promise<DeviceInfo> => {
  const version = Application.nativeApplicationVersion ?? '';
  return {
    uniqueId: Platform.OS === 'ios' ? await vendorId() : Application.getAndroidId(),
    version,
    readableVersion: `${version}.${Application.nativeBuildVersion ?? ''}`,
    bundleId,
    platform: platformName,
    brand: Device.brand ?? '',
    manufacturer: Device.manufacturer ?? '',
    model: Device.modelName ?? '',
    systemVersion: Device.osVersion ?? '',
    isTablet: Device.deviceType === Device.DeviceType.TABLET,
  };
};

const VENDOR_ID = 'vendorId';

/** iOS creates a new id after a reinstallation. The keychain survives that and keeps the first one. */
const vendorId = async () => {
  // A failed read counts as no stored id.
  const storedId = await readSecret(VENDOR_ID).catch(() => null);
  if (storedId) return storedId;
  const newId = (await Application.getIosIdForVendorAsync()) ?? '';
  // An empty id is not stored, so a later launch asks iOS again.
  if (newId) await writeSecret(VENDOR_ID, newId).catch((error) => console.warn('Device id not kept', error));
  return newId;
};
