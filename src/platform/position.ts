import * as Location from 'expo-location';
import type { Permission, Position } from '@/types/device';
import { withinTime } from './timeLimit';

const WAIT = 10_000;
const OLDEST = 60 * 60_000;

export const positionPermission = async (): Promise<Permission> =>
  permissionOf(await Location.getForegroundPermissionsAsync());

export const askPositionPermission = async (): Promise<Permission> =>
  permissionOf(await Location.requestForegroundPermissionsAsync());

/** Whoever has refused once on Android can be asked again. */
const permissionOf = ({ status, canAskAgain }: Location.LocationPermissionResponse): Permission =>
  status === 'denied' && canAskAgain ? 'undetermined' : `${status}`;

/** Whether the phone's own switch for positions is on. */
export const positionServiceOn = (): Promise<boolean> => Location.hasServicesEnabledAsync();

/** Indoors a phone may never find itself: then the last position of the past hour serves. */
export const currentPosition = async (): Promise<Position> => {
  const { coords } = await withinTime(search(), WAIT).catch(async (error) => {
    const last = await Location.getLastKnownPositionAsync({ maxAge: OLDEST });
    if (!last) throw error;
    return last;
  });
  return { latitude: coords.latitude, longitude: coords.longitude };
};

/**
 * An Android phone may be told to go by satellites alone. It would then find nothing by the usual way, and ask at each
 * search to be allowed more, which ends in the return to the app, and so in the next search.
 */
const search = async () => {
  const { networkAvailable = true } = await Location.getProviderStatusAsync();
  const accuracy = networkAvailable ? Location.Accuracy.Balanced : Location.Accuracy.High;
  return Location.getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false });
};
