import type { ShareContent } from '@/types/device';
import { copyText } from './clipboard';

/** Few desktop browsers can share, so the text is copied instead. */
export const shareText = async ({ message, url, subject }: ShareContent): Promise<boolean> => {
  const sharing = navigator.share
    ? navigator.share({ title: subject, text: message, url }).then(() => true)
    : copyText(url ? `${message} ${url}` : message);
  return sharing.catch(() => false);
};
