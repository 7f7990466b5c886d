import { useRef, useState } from 'react';
import { useBusyButton } from '@/hooks/useBusyButton';
import type { Outcome } from '@/types/outcome';
import { showToastInArea, showToastOnCurrentScreen, type ToastHandle } from './QELToastMessage';

/** What happens after a success. It is read only then, so the work can still change it. */
interface AfterSuccess {
  /** Where the user goes if the sheet is still open. */
  next: () => void;
  /** Shown on the current screen if the user has closed the sheet or gone elsewhere. */
  message: string;
}

/**
 * A sheet that stays open while one of its buttons works. The user does not have to wait: after closing it they stay
 * where they are, and the result is shown there.
 */
export const useBusySheet = () => {
  const [isVisible, setVisible] = useState(false);
  const [isBusy, run, busyButton] = useBusyButton();
  const toast = useRef<ToastHandle>(null);
  // the current value, also after the sheet's page has gone
  const isOpen = useRef(false);
  const setOpen = (isNowOpen: boolean) => {
    isOpen.current = isNowOpen;
    setVisible(isNowOpen);
  };
  return {
    isVisible,
    toast,
    isBusy,
    /** The name of the button that works. */
    busyButton,
    open: () => setOpen(true),
    close: () => setOpen(false),
    work: (name: string, send: () => Promise<Outcome<unknown>>, afterSuccess: AfterSuccess) =>
      run(async () => {
        const outcome = await send();
        if (!outcome.ok) return showToastInArea(toast, { type: 'error', message: outcome.message, timeout: 6000 });
        if (!isOpen.current) return showToastOnCurrentScreen({ message: afterSuccess.message });
        setOpen(false);
        afterSuccess.next();
      }, name),
  };
};
