import { Platform, Share } from 'react-native';

/** False: the person closed the sheet, or nothing could be shared. */
export const shareText = async ({ message, url }: { message: string; url?: string }): Promise<boolean> => {
  // Android shares nothing but the message.
  const content = Platform.OS === 'ios' ? { message, url } : { message: url ? `${message} ${url}` : message };
  return Share.share(content).then(
    ({ action }) => action !== Share.dismissedAction,
    () => false,
  );
};
