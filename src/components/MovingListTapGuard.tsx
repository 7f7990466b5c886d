import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  /** The ids of the items; empty while they are unknown. */
  ids: readonly string[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Milliseconds in which a finger that is already moving cannot stop. */
const PAUSE = 350;

/**
 * Wraps a list whose items move up when one is removed. It ignores taps for a moment afterwards, because they would hit
 * the next item.
 */
export const MovingListTapGuard = ({ ids, style, children, testID }: PropsWithChildren<Props>) => {
  const currentIds = ids.join();
  const [settledIds, setSettledIds] = useState(currentIds);
  useEffect(() => {
    if (settledIds === currentIds) return;
    const timer = setTimeout(() => setSettledIds(currentIds), PAUSE);
    return () => clearTimeout(timer);
  }, [settledIds, currentIds]);
  const isMoving = settledIds !== '' && settledIds !== currentIds;
  return (
    <View style={[style, { pointerEvents: isMoving ? 'none' : 'auto' }]} testID={testID}>
      {children}
    </View>
  );
};
