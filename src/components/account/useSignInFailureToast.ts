import type { RefObject } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/store/state';
import { showToastInArea, type ToastHandle, type ToastOptions } from '../QELToastMessage';

/**
 * Shows why a sign-in or sign-up failed, also if the user has left the page. Says nothing if another one has succeeded
 * meanwhile.
 */
export const useSignInFailureToast = (toastArea: RefObject<ToastHandle | null>) => {
  const { getState } = useStore<RootState>();
  return (toast: ToastOptions) => {
    if (!getState().cartReducer.user.token) showToastInArea(toastArea, toast);
  };
};
