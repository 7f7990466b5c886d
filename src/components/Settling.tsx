import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than between the two taps of a double one. */
const PAUSE = 350;

/** The splash and the page after it: nothing could be pressed before them. */
let first = 2;

/** A page that has just opened: the second tap of a double one was meant for the page before, and presses nothing here. */
export const Settling = ({ children }: PropsWithChildren) => {
  const [isSettled, setSettled] = useState(() => first-- > 0);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), PAUSE);
    return () => clearTimeout(timer);
  }, []);
  return <View style={[styles.page, { pointerEvents: isSettled ? 'auto' : 'none' }]}>{children}</View>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
