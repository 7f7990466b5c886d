import { Animated, Easing } from 'react-native';
import { platformName } from '@/platform/device';
import { wantsLessMotion } from '@/platform/motion';

/** Moves a value to its goal. `onEnd` is called then, unless another movement has taken this one's place. */
export const move = (value: Animated.Value, toValue: number, duration: number, onEnd?: () => void) => {
  if (wantsLessMotion()) {
    value.setValue(toValue);
    onEnd?.();
    return;
  }
  const useNativeDriver = platformName !== 'web';
  const easing = Easing.out(Easing.cubic);
  Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start(({ finished }) => finished && onEnd?.());
};
