import { useRef } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/i18n/translate';
import type { MenuProduct } from '@/types/menu';
import { addOne, openProduct } from './productActions';

/** The toasts of a menu screen. One of them tells that a product is in the cart, also when it was added on its page. */
export const useMenuToasts = () => {
  const toastRef = useRef<ToastHandle>(null);
  return { toastRef, showAdded: () => toastRef.current?.toast({ message: t('menuCategories.itemAdded') }) };
};

/** What the cards of a category do. */
export const useProductCards = (categoryTitle: string, { toastRef, showAdded }: ReturnType<typeof useMenuToasts>) => {
  const dispatch = useAppDispatch();
  return {
    onOpen: (product: MenuProduct) => dispatch(openProduct(product, categoryTitle, showAdded)),
    onAdd: async (product: MenuProduct) => {
      const added = await dispatch(addOne(product, categoryTitle, showAdded));
      if (!added.ok) toastRef.current?.toast({ type: 'error', message: added.message, stays: true });
      else if (added.value) showAdded();
    },
  };
};
