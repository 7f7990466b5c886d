import { Linking, Platform } from 'react-native';

/*
 * Opens the phone's own apps for maps and settings. Each function returns whether something opened. Use `openExternal`
 * for addresses from outside.
 */

/** Opens a route in the maps app. `link` must be built by the app. */
export const openMaps = (link: string): Promise<boolean> => hasOpened(Linking.openURL(link));

/** Opens the app's page in the phone's settings, with its permissions. */
export const openAppSettings = (): Promise<boolean> => hasOpened(Linking.openSettings());

/** Opens the settings with the switch for location services. An iPhone can open only the app's own page. */
export const openPositionSettings = (): Promise<boolean> =>
  Platform.OS === 'android'
    ? hasOpened(Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'))
    : openAppSettings();

const hasOpened = (opening: Promise<unknown>) =>
  opening.then(
    () => true,
    () => false,
  );
