import { useRef, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import type { Outcome } from '@/types/outcome';
import { type ToastHandle, toastAt, toastInFront } from './QELToastMessage';

/** What happens after a success. It is read only then, so the work can still change it. */
interface Ends {
  /** Where the user goes if the sheet is still open. */
  next: () => void;
  /** Shown on the current screen if the user has closed the sheet or gone elsewhere. */
  message: string;
}

/**
 * A sheet that stays open while one of its buttons works. The user does not have to wait: after closing it they stay
 * where they are, and the result is shown there.
 */
export const useWorkSheet = () => {
  const [isVisible, setVisible] = useState(false);
  const [isBusy, run, pressed] = useBusy();
  const toast = useRef<ToastHandle>(null);
  // the current value, also after the sheet's page has gone
  const isOpen = useRef(false);
  const turn = (isNow: boolean) => {
    isOpen.current = isNow;
    setVisible(isNow);
  };
  return {
    isVisible,
    toast,
    isBusy,
    /** The name of the button that works. */
    pressed,
    open: () => turn(true),
    close: () => turn(false),
    work: (name: string, send: () => Promise<Outcome<unknown>>, ends: Ends) =>
      run(async () => {
        const ended = await send();
        if (!ended.ok) return toastAt(toast, { type: 'error', message: ended.message, timeout: 6000 });
        if (!isOpen.current) return toastInFront({ message: ends.message });
        turn(false);
        ends.next();
      }, name),
  };
};
