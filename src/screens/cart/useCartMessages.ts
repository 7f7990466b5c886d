import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { globalToastArea, showToastInArea, type ToastHandle, type ToastOptions } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { isCartGone } from '@/store/cart/cartRefusals';
import { groupEndFromRefusal, storeGroupEnd } from '@/store/cart/groupOrderEnd';
import type { Refusal } from '@/store/operation';
import type { RootState } from '@/store/state';
import { cartContents } from '@/utils/cartContents';
import { tID } from '@/utils/testId';

/** How the cart shows the result of a press. */
export interface CartMessages {
  showSuccess: (message: string) => void;
  showRefusal: (refusal: Refusal) => void;
}

/** Shows results as toasts. If the cart is gone, the empty page says why. */
export const useCartMessages = () => {
  const { getState } = useStore<RootState>();
  const dispatch = useAppDispatch();
  const utensils = useMenuUtensils();
  const toasts = useRef<ToastHandle>(null);
  const [lossMessage, setLossMessage] = useState('');
  // a sign-in brings the member's cart
  useOnChange([useIsMember()], () => setLossMessage(''));
  const createMessages = (showError: (toast: ToastOptions) => void): CartMessages => ({
    showSuccess: (message) => toasts.current?.toast({ message }),
    showRefusal: (refusal) => {
      // the end of a group order is shown on every screen; without one, the code means something else
      if (dispatch(storeGroupEnd(groupEndFromRefusal(refusal)))) return;
      const message = refusal.message || t('serviceErrorMessages.somethingWentWrong');
      // a member may already have a new cart, from another phone
      const { isEmpty } = cartContents(getState().cartReducer, utensils);
      if (toasts.current && isEmpty && isCartGone(refusal)) setLossMessage(message);
      else showError({ type: 'error', message, timeout: 6000, testID: tID('qeltoast/success') });
    },
  });
  return {
    messages: createMessages((toast) => showToastInArea(toasts, toast)),
    /**
     * For changes to the order. The guest may already be opening or closing another page, so refusals are shown above
     * all pages.
     */
    globalMessages: createMessages((toast) => {
      toasts.current?.hide();
      showToastInArea(globalToastArea, { ...toast, mustBeRead: true });
    }),
    toasts,
    hideToast: () => toasts.current?.hide(),
    lossMessage,
  };
};
