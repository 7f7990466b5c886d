import { Platform, Share } from 'react-native';

/** False: the person closed the sheet, or nothing could be shared. A mail has the `subject`. */
export const shareText = async ({
  message,
  url,
  subject,
}: {
  message: string;
  url?: string;
  subject?: string;
}): Promise<boolean> => {
  // Android shares nothing but the message.
  const content = Platform.OS === 'ios' ? { message, url } : { message: url ? `${message} ${url}` : message };
  return Share.share({ ...content, title: subject }, { subject }).then(
    ({ action }) => action !== Share.dismissedAction,
    () => false,
  );
};
