import { useRef, useState } from 'react';

/** Shows several sheets one after another. `show` and `close` resolve when the sheet has gone. */
export const useSheet = <Shown>() => {
  const [shown, setShown] = useState<Shown>();
  const [isVisible, setVisible] = useState(false);
  const isOpen = useRef(false);
  const gone = useRef(Promise.resolve());
  const end = useRef(() => {});

  const close = () => {
    isOpen.current = false;
    setVisible(false);
    return gone.current;
  };
  return {
    shown,
    /** The current value, even before the next render. */
    isOpen,
    show: (next: Shown) => {
      isOpen.current = true;
      setShown(next);
      setVisible(true);
      gone.current = new Promise((resolve) => {
        end.current = resolve;
      });
      return gone.current;
    },
    close,
    modal: { isVisible, onClose: () => void close(), onModalHide: () => end.current() },
  };
};
