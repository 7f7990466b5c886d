/*
 * Moves a gradient from one screen width left of its place to one screen width right, again and
 * again while mounted.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Gradient } from '@/platform/Gradient';
import { SCREEN_WIDTH } from '@/theme/scale';

/** A light band that sweeps across a placeholder. */
export const ShimmerBand = ({ color }: { color: string }) => {
  // Created once and kept across renders, so a new `color` does not restart the sweep.
  const [offset] = useState(() => new Animated.Value(-SCREEN_WIDTH));
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(offset, { toValue: SCREEN_WIDTH, duration: 1400, useNativeDriver: true }),
    );
    sweep.start();
    // The loop has no end of its own.
    return () => sweep.stop();
  }, [offset]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX: offset }] }]}>
      <Gradient horizontal colors={['transparent', color, 'transparent']} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
};
