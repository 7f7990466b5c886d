import type { RefObject } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/store/state';
import { showToastAt, type Toast, type ToastHandle } from '../QELToastMessage';

/**
 * Shows why a sign-in or sign-up failed, also if the user has left the page. Says nothing if another one has succeeded
 * meanwhile.
 */
export const useSignInFailureToast = (toastArea: RefObject<ToastHandle | null>) => {
  const { getState } = useStore<RootState>();
  return (toast: Toast) => {
    if (!getState().cartReducer.user.token) showToastAt(toastArea, toast);
  };
};
