import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { overAll, type Toast, type ToastHandle } from './QELToastMessage';

/** Shows the result of a press on a tab, or on the current screen if the user has left the tab. */
export const useTabToast = (place: RefObject<ToastHandle | null>) => {
  const navigation = useNavigation();
  return (toast: Toast) => {
    if (navigation.isFocused()) place.current?.toast(toast);
    else overAll.current?.toast({ ...toast, stays: false, timeout: 6000 });
  };
};
