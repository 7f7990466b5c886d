import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

interface Finger {
  x: number;
  y: number;
  /** The last position and its time. */
  lastY: number;
  time: number;
  /** Points per millisecond, downwards. */
  speed: number;
}

/**
 * Follows a finger that drags something down. A list below it can take over the gesture; then `onDrop` receives a
 * distance and speed of 0.
 */
export const useSwipeDown = (onDraw: (way: number) => void, onDrop: (way: number, speed: number) => void) => {
  const finger = useRef<Finger>(undefined);

  const follow = ({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) => {
    const from = finger.current;
    if (!from) return;
    if (timestamp > from.time) from.speed = (pageY - from.lastY) / (timestamp - from.time);
    from.lastY = pageY;
    from.time = timestamp;
    onDraw(Math.max(0, pageY - from.y));
  };

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
      finger.current = { x: pageX, y: pageY, lastY: pageY, time: timestamp, speed: 0 };
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const from = finger.current;
      return !!from && pageY - from.y > Math.max(SLOP, Math.abs(pageX - from.x));
    },
    onResponderMove: follow,
    onResponderRelease: () => {
      const from = finger.current;
      finger.current = undefined;
      if (from) onDrop(Math.max(0, from.lastY - from.y), from.speed);
    },
    onResponderTerminate: () => {
      finger.current = undefined;
      onDrop(0, 0);
    },
  };
};

/** In points. Smaller movements do not count. */
const SLOP = 8;
