import { useRef, useState } from 'react';
import { overAll, type Toast, type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { groupOrderEnd } from '@/store/cart/groupOrderStatus';
import { isCartGone } from '@/store/cart/lostCart';
import type { Refusal } from '@/store/operation';

/** How the cart shows the result of a press. */
export interface Teller {
  succeed: (message: string) => void;
  refuse: (refusal: Refusal) => void;
}

/** Shows results as toasts. If the cart has expired, that is shown in place of its content. */
export const useTeller = () => {
  const toasts = useRef<ToastHandle>(null);
  const [loss, setLoss] = useState('');
  // a sign-in brings the member's cart
  useOnChange([useIsMember()], () => setLoss(''));
  const tellerWith = (showError: (toast: Toast) => void): Teller => ({
    succeed: (message) => toasts.current?.toast({ message }),
    refuse: (refusal) => {
      // the end of a group order is shown on every screen
      if (groupOrderEnd(refusal)) return;
      const message = refusal.message || t('serviceErrorMessages.somethingWentWrong');
      if (toasts.current && isCartGone(refusal)) setLoss(message);
      else showError({ type: 'error', message, timeout: 6000 });
    },
  });
  return {
    teller: tellerWith((toast) => toastAt(toasts, toast)),
    /**
     * For changes to the order. The guest may already be opening or closing another page, so refusals are shown above
     * all pages.
     */
    changeTeller: tellerWith((toast) => {
      toasts.current?.hide();
      toastAt(overAll, { ...toast, isKept: true });
    }),
    toasts,
    /** Hides the last message. */
    hush: () => toasts.current?.hide(),
    /** Why the cart is gone. */
    loss,
  };
};
