import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { overAll, type Toast, type ToastHandle } from './QELToastMessage';

/** Tells on a tab what has become of a press. Whoever has gone on meanwhile is told where they are, for a while. */
export const useTabToast = (place: RefObject<ToastHandle | null>) => {
  const navigation = useNavigation();
  return (toast: Toast) => {
    if (navigation.isFocused()) place.current?.toast(toast);
    else overAll.current?.toast({ ...toast, stays: false, timeout: 6000 });
  };
};
