import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef } from 'react';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useCartContents } from '@/hooks/useCartContents';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { dishLine } from './orderSummary';

/**
 * Says which dishes have changed. The guest cannot change them at the checkout: a sign-in has added those of the
 * member's cart, or another phone has changed the order.
 */
export const useDishChangeNotice = (toasts: RefObject<ToastHandle | null>, isPlacing: boolean) => {
  const { dishes, members } = useCartContents();
  const lines = [...dishes, ...members].map(dishLine);
  const shownLines = useRef(lines);
  const wasPlacing = useRef(false);
  const isFocused = useIsFocused();
  useOnChange([lines.join(), isFocused, isPlacing], () => {
    if (!isFocused || lines.length === 0) return;
    const isChanged = lines.join() !== shownLines.current.join();
    const missingLines = [...shownLines.current];
    const newLines = lines.filter((line) => {
      const index = missingLines.indexOf(line);
      // two lines can read the same
      if (index >= 0) missingLines.splice(index, 1);
      return index < 0;
    });
    // "place order" itself says what it found changed
    const isExplained = isPlacing || wasPlacing.current;
    shownLines.current = lines;
    wasPlacing.current = isPlacing;
    if (!isChanged || isExplained) return;
    const message = [t('groupOrder.memberCartUpdated'), newLines.join(' · ')].join(' ').trim();
    showToastInArea(toasts, { type: 'error', message, timeout: 6000 });
  });
};
