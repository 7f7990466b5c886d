import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { Linking } from 'react-native';
import { addressKind } from './addressKind';

/** Opens a web page inside the app. Resolves when it was closed (iOS) or opened (Android); false if nothing opened. */
export const openInApp = async (address: string): Promise<boolean> => {
  if (addressKind(address) !== 'page') return false;
  return openBrowserAsync(address).then(
    ({ type }) => type !== WebBrowserResultType.LOCKED,
    () => false,
  );
};

/** Opens a web page, an e-mail address or a phone number in another app. */
export const openExternal = async (address: string): Promise<boolean> => {
  if (addressKind(address) === 'refused') return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
};
