import { useRef } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { t } from '@/i18n/translate';

/** The toasts of a menu screen. One of them tells that a product is in the cart, which was made on its page. */
export const useMenuToasts = () => {
  const toastRef = useRef<ToastHandle>(null);
  const showToast = () => toastRef.current?.toast({ message: t('menuCategories.itemAdded') });
  return { toastRef, showToast };
};
