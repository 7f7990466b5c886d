import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef } from 'react';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { markDishesRead } from '@/store/cart/cartRefusals';
import type { CartState } from '@/store/cart/state';
import { cartContents } from '@/utils/cartContents';
import { findDishChanges } from './orderSummary';

/**
 * Says which dishes have changed. The guest cannot change them at the checkout: a sign-in has added those of the
 * member's cart, or another phone has changed the order.
 */
export const useDishChangeNotice = (toasts: RefObject<ToastHandle | null>, isPlacing: boolean) => {
  const dispatch = useAppDispatch();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const utensils = useMenuUtensils();
  const shownCart = useRef<CartState | undefined>(cart);
  const isFocused = useIsFocused();
  useOnChange([cart, isFocused, isPlacing], () => {
    if (!isFocused || cartContents(cart, utensils).isEmpty) return;
    const before = shownCart.current;
    // "place order" itself says what it found changed
    shownCart.current = isPlacing ? undefined : cart;
    const changes = !isPlacing && before && findDishChanges(before, cart, utensils);
    if (!changes) return;
    showToastInArea(toasts, {
      type: 'error',
      message: [t('groupOrder.memberCartUpdated'), changes.join(' · ')].join(' ').trim(),
      timeout: 6000,
    });
    dispatch(markDishesRead(before));
  });
};
