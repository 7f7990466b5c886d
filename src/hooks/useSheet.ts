import { useEffect, useRef, useState } from 'react';

/** Shows several sheets one after another. `show` and `close` resolve when the sheet has gone. */
export const useSheet = <Shown>() => {
  const [shown, setShown] = useState<Shown>();
  const [isVisible, setVisible] = useState(false);
  const isOpen = useRef(false);
  const closing = useRef(Promise.resolve());
  const reportClosed = useRef(() => {});
  // a page that closes takes its sheet with it
  useEffect(() => () => reportClosed.current(), []);

  const close = () => {
    isOpen.current = false;
    setVisible(false);
    return closing.current;
  };
  return {
    shown,
    /** The current value, even before the next render. */
    isOpen,
    show: (next: Shown) => {
      isOpen.current = true;
      setShown(next);
      setVisible(true);
      closing.current = new Promise((resolve) => {
        reportClosed.current = resolve;
      });
      return closing.current;
    },
    close,
    modal: { isVisible, onClose: () => void close(), onModalHide: () => reportClosed.current() },
  };
};
