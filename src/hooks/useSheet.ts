import { useRef, useState } from 'react';

/** One place for several sheets that follow one another: each is awaited until it is gone. */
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
    /** As it is now, not as the screen was drawn last. */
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
