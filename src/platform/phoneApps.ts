import { Linking, Platform } from 'react-native';

/*
 * What the phone itself has for positions and permissions. Each function tells whether something has opened. Addresses
 * that come from outside go through `openExternal`.
 */

/** Shows the way in the phone's maps; `link` is of the app's own making. */
export const openMaps = (link: string): Promise<boolean> => opens(Linking.openURL(link));

/** This app's page of the phone's settings, with its permissions. */
export const openAppSettings = (): Promise<boolean> => opens(Linking.openSettings());

/** Where the phone's own switch for positions is; an iPhone lets an app open no page but its own. */
export const openPositionSettings = (): Promise<boolean> =>
  Platform.OS === 'android'
    ? opens(Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'))
    : openAppSettings();

const opens = (opening: Promise<unknown>) =>
  opening.then(
    () => true,
    () => false,
  );
