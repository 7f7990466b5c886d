import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Android asks nobody and always grants. */
export const askTrackingPermission = async (): Promise<boolean> => (await requestTrackingPermissionsAsync()).granted;
