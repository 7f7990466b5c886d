import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Android grants this without asking. */
export const askTrackingPermission = async (): Promise<boolean> => (await requestTrackingPermissionsAsync()).granted;
