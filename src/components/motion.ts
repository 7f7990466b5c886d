import { Animated, Easing } from 'react-native';
import { platformName } from '@/platform/device';
import { wantsLessMotion } from '@/platform/motion';

/** Moves a value to its goal. `onEnd` is called then, unless another movement has taken this one's place. */
export const move = (value: Animated.Value, toValue: number, duration: number, onEnd?: () => void) =>
  Animated.timing(value, {
    toValue,
    duration: wantsLessMotion() ? 0 : duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: platformName !== 'web',
  }).start(({ finished }) => finished && onEnd?.());
