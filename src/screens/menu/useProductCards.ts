import { useRef } from 'react';
import { openProduct } from '@/components/menu/productActions';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/i18n/translate';
import type { MenuProduct } from '@/types/menu';

/** The toasts of a menu screen. One of them tells that a product is in the cart, which was made on its page. */
export const useMenuToasts = () => {
  const toastRef = useRef<ToastHandle>(null);
  const showToast = () => toastRef.current?.toast({ message: t('menuCategories.itemAdded') });
  return { toastRef, showToast };
};

/** What the cards of a category do. */
export const useProductCards = (categoryTitle: string, { showToast }: ReturnType<typeof useMenuToasts>) => {
  const dispatch = useAppDispatch();
  return { onOpen: (product: MenuProduct) => dispatch(openProduct(product, categoryTitle, showToast)) };
};
