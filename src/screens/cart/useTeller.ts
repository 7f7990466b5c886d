import { useRef, useState } from 'react';
import { type ToastHandle, toastInFront } from '@/components/QELToastMessage';
import { t } from '@/i18n/translate';
import { groupOrderEnd } from '@/store/cart/groupOrderStatus';
import { isCartGone } from '@/store/cart/lostCart';
import type { Refusal } from '@/store/operation';

/** How a guest is told what has become of a press. */
export interface Teller {
  succeed: (message: string) => void;
  refuse: (refusal: Refusal) => void;
}

/** Tells it in toasts; that there is no cart any more stands in the cart's place. */
export const useTeller = () => {
  const toasts = useRef<ToastHandle>(null);
  const [loss, setLoss] = useState('');
  const teller: Teller = {
    succeed: (message) => toasts.current?.toast({ message }),
    refuse: (refusal) => {
      // what has become of a group order is told over all screens
      if (groupOrderEnd(refusal)) return;
      const message = refusal.message || t('serviceErrorMessages.somethingWentWrong');
      // whoever has left the cart is told where they are
      const tell = toasts.current?.toast ?? toastInFront;
      if (toasts.current && isCartGone(refusal)) setLoss(message);
      else tell({ type: 'error', message, timeout: 6000 });
    },
  };
  return {
    teller,
    toasts,
    /** What was told last no longer holds. */
    hush: () => toasts.current?.hide(),
    /** Why the cart is gone. */
    loss,
  };
};
