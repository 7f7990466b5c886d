import { Platform, Share } from 'react-native';
import type { ShareContent } from '@/types/device';

/** Returns false if the user closed the sheet or nothing could be shared. */
export const shareText = async ({ message, url, subject }: ShareContent): Promise<boolean> => {
  // Android shares only the message
  const content = Platform.OS === 'ios' ? { message, url } : { message: url ? `${message} ${url}` : message };
  return Share.share({ ...content, title: subject }, { subject }).then(
    ({ action }) => action !== Share.dismissedAction,
    () => false,
  );
};
