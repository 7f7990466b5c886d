import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef } from 'react';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useCartContents } from '@/hooks/useCartContents';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { dishLine, findNewLines } from './orderSummary';

/**
 * Says which dishes have changed. The guest cannot change them at the checkout: a sign-in has added those of the
 * member's cart, or another phone has changed the order.
 */
export const useDishChangeNotice = (toasts: RefObject<ToastHandle | null>, isPlacing: boolean) => {
  const { dishes, members } = useCartContents();
  const lines = [...dishes, ...members].map(dishLine);
  const shownLines = useRef<string[] | undefined>(lines);
  const isFocused = useIsFocused();
  useOnChange([lines.join(), isFocused, isPlacing], () => {
    if (!isFocused || lines.length === 0) return;
    const before = shownLines.current;
    // "place order" itself says what it found changed
    shownLines.current = isPlacing ? undefined : lines;
    if (isPlacing || !before || before.join() === lines.join()) return;
    const message = [t('groupOrder.memberCartUpdated'), findNewLines(before, lines).join(' · ')].join(' ').trim();
    showToastInArea(toasts, { type: 'error', message, timeout: 6000 });
  });
};
