import * as Location from 'expo-location';
import type { Permission, Position } from '@/types/device';
import { withTimeLimit } from './timeLimit';

const TIME_LIMIT = 10_000;
const MAX_AGE = 60 * 60_000;

export const positionPermission = async (): Promise<Permission> =>
  permissionOf(await Location.getForegroundPermissionsAsync());

export const askPositionPermission = async (): Promise<Permission> =>
  permissionOf(await Location.requestForegroundPermissionsAsync());

/** Android can ask a second time. */
const permissionOf = ({ status, canAskAgain }: Location.LocationPermissionResponse): Permission =>
  status === 'denied' && canAskAgain ? 'undetermined' : `${status}`;

/** Whether the phone's location services are on. */
export const isPositionServiceOn = (): Promise<boolean> => Location.hasServicesEnabledAsync();

/** Indoors a phone may not find its position. Then the last one counts, if it is less than an hour old. */
export const currentPosition = async (): Promise<Position> => {
  const { coords } = await withTimeLimit(findPosition(), TIME_LIMIT).catch(async (error) => {
    const last = await Location.getLastKnownPositionAsync({ maxAge: MAX_AGE });
    if (!last) throw error;
    return last;
  });
  return { latitude: coords.latitude, longitude: coords.longitude };
};

/**
 * An Android phone can be set to use satellites only. The usual way would then find nothing and show a system dialog at
 * each search. Closing that dialog returns to the app and starts the next search.
 */
const findPosition = async () => {
  const { networkAvailable = true } = await Location.getProviderStatusAsync();
  const accuracy = networkAvailable ? Location.Accuracy.Balanced : Location.Accuracy.High;
  return Location.getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false });
};
