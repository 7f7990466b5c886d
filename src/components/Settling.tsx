import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds: longer than between the two taps of a double one. Tests do without. */
export const settling = { pause: 350 };

/** Whether what is shown has been there long enough to be meant by a press. False or "" stands for nothing. */
export const useSettled = (shown: boolean | string) => {
  const [settled, setSettled] = useState<boolean | string>(false);
  if (settled && settled !== shown) setSettled(false);
  useEffect(() => {
    if (!shown || settling.pause === 0) return;
    const timer = setTimeout(() => setSettled(shown), settling.pause);
    return () => clearTimeout(timer);
  }, [shown]);
  return Boolean(settled) || settling.pause === 0;
};

/** The splash and the page after it: nothing could be pressed before them. */
let first = 2;

/**
 * A page that has just opened, or come back: the second tap of a double one was meant for the page before, and presses
 * nothing here. So it is with each step of a page that has several.
 */
export const Settling = ({ step = 0, children }: PropsWithChildren<{ step?: number }>) => {
  const isFocused = useIsFocused();
  const [isFirst, setFirst] = useState(() => first-- > 0);
  if (isFirst && !isFocused) setFirst(false);
  const isSettled = useSettled(isFocused && `step ${step}`) || isFirst;
  return <View style={[styles.page, { pointerEvents: isSettled ? 'auto' : 'none' }]}>{children}</View>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
