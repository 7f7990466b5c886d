import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { globalToastArea, type ToastHandle, type ToastOptions } from './QELToastMessage';

/** Shows the result of a press on a tab, or on the current screen if the user has left the tab. */
export const useTabToast = (toastArea: RefObject<ToastHandle | null>) => {
  const navigation = useNavigation();
  return (toast: ToastOptions) => {
    if (navigation.isFocused()) toastArea.current?.toast(toast);
    else globalToastArea.current?.toast({ ...toast, staysOpen: false, timeout: 6000 });
  };
};
