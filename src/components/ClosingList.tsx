import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  /** The ids of the items; empty while they are unknown. */
  ids: readonly string[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Milliseconds in which a finger that is already moving cannot stop. */
const MOMENT = 350;

/**
 * Wraps a list whose items move up when one is removed. It ignores taps for a moment afterwards, because they would hit
 * the next item.
 */
export const ClosingList = ({ ids, style, children, testID }: PropsWithChildren<Props>) => {
  const shown = ids.join();
  const [seen, setSeen] = useState(shown);
  useEffect(() => {
    if (seen === shown) return;
    const timer = setTimeout(() => setSeen(shown), MOMENT);
    return () => clearTimeout(timer);
  }, [seen, shown]);
  const isClosing = seen !== '' && seen !== shown;
  return (
    <View style={[style, { pointerEvents: isClosing ? 'none' : 'auto' }]} testID={testID}>
      {children}
    </View>
  );
};
