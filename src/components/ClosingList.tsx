import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  /** The ids of the items; none while they are not known. */
  ids: readonly string[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** In milliseconds: a finger that is on its way does not stop sooner. */
const MOMENT = 350;

/**
 * Around a list that closes up when a press has taken an item out of it. For a moment it takes no taps, which would meet
 * the next item in the place of the one that was meant.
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
