import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { platformName } from '@/platform/device';

/** iOS sends these events before the keyboard moves, Android only the later ones. */
const [shown, hidden] =
  platformName === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the on-screen keyboard is open; always false in a browser. */
export const useKeyboardShown = () => {
  const [isShown, setShown] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(shown, () => setShown(true)),
      Keyboard.addListener(hidden, () => setShown(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isShown;
};
