import { useRef } from 'react';
import { addOne, openProduct } from '@/components/menu/productActions';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { t } from '@/i18n/translate';
import type { MenuProduct } from '@/types/menu';

/** The toasts of a menu screen. One of them tells whether a product is in the cart, also when it was added on its page. */
export const useMenuToasts = () => {
  const toastRef = useRef<ToastHandle>(null);
  const showToast = (refusal?: string) =>
    toastRef.current?.toast(
      refusal ? { type: 'error', message: refusal, stays: true } : { message: t('menuCategories.itemAdded') },
    );
  return { toastRef, showToast };
};

/** What the cards of a category do. */
export const useProductCards = (categoryTitle: string, { showToast }: ReturnType<typeof useMenuToasts>) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const onOpen = (product: MenuProduct) => dispatch(openProduct(product, categoryTitle, showToast));
  return {
    onOpen,
    onAdd: async (product: MenuProduct) => {
      const added = await dispatch(addOne(product, categoryTitle));
      if (!added.ok) showToast(added.message);
      else if (added.value) showToast();
      // a late answer leads nobody away from where they have gone meanwhile
      else if (navigation.isFocused()) onOpen(product);
    },
  };
};
