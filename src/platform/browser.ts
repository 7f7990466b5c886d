import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { Linking } from 'react-native';
import { addressKind } from './addressKind';

/** Shows a web page above the app; answers once it has been left (iOS) or opened (Android). False: nothing opened. */
export const openInApp = async (address: string): Promise<boolean> => {
  if (addressKind(address) !== 'page') return false;
  return openBrowserAsync(address).then(
    ({ type }) => type !== WebBrowserResultType.LOCKED,
    () => false,
  );
};

/** Hands a web page, an e-mail address or a telephone number to the app that the phone has for it. */
export const openExternal = async (address: string): Promise<boolean> => {
  if (addressKind(address) === 'refused') return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
};
