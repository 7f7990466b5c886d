import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds: longer than between the two taps of a double one. Tests do without. */
export const settling = { pause: 350 };

/** Whether something that opens has been there long enough to be meant by a press. */
export const useSettled = (isOpen: boolean) => {
  const [isSettled, setSettled] = useState(false);
  if (isSettled && !isOpen) setSettled(false);
  useEffect(() => {
    if (!isOpen || settling.pause === 0) return;
    const timer = setTimeout(() => setSettled(true), settling.pause);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isSettled || settling.pause === 0;
};

/** The splash and the page after it: nothing could be pressed before them. */
let first = 2;

/** A page that has just opened: the second tap of a double one was meant for the page before, and presses nothing here. */
export const Settling = ({ children }: PropsWithChildren) => {
  const [isFirst] = useState(() => first-- > 0);
  const isSettled = useSettled(true) || isFirst;
  return <View style={[styles.page, { pointerEvents: isSettled ? 'auto' : 'none' }]}>{children}</View>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
