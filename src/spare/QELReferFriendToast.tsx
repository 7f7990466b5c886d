/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useRef } from 'react';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';

/** Says that the referral code was copied, each time `isShow` turns on. */
export const QELReferFriendToast = ({ isShow }: { isShow: boolean }) => {
  const { t } = useTranslation();
  const toast = useRef<ToastHandle>(null);
  useOnChange([isShow], () => {
    if (isShow) toast.current?.toast({ message: t('referFriendToastMessage.codeCopySuccess') });
  });
  return <QELToastMessage ref={toast} />;
};
