import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { platformName } from '@/platform/device';

/** iOS tells before the keyboard moves, Android only afterwards. */
const [shown, hidden] =
  platformName === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the phone's keyboard takes its part of the screen. A browser does not tell. */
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
