import { Animated, Easing } from 'react-native';
import { platformName } from '@/platform/device';
import { prefersReducedMotion } from '@/platform/motion';

/** Animates a value. `onEnd` is called unless another animation replaces this one. */
export const animate = (value: Animated.Value, toValue: number, duration: number, onEnd?: () => void) => {
  if (prefersReducedMotion()) {
    value.setValue(toValue);
    onEnd?.();
    return;
  }
  const useNativeDriver = platformName !== 'web';
  const easing = Easing.out(Easing.cubic);
  Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start(({ finished }) => finished && onEnd?.());
};
