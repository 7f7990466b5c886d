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
 * Follows a finger that drags something down. A list below it can take over the gesture; then `onRelease` receives a
 * distance and speed of 0.
 */
export const useDragDown = (
  onDrag: (distance: number) => void,
  onRelease: (distance: number, speed: number) => void,
) => {
  const finger = useRef<Finger>(undefined);

  const follow = ({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) => {
    const touch = finger.current;
    if (!touch) return;
    if (timestamp > touch.time) touch.speed = (pageY - touch.lastY) / (timestamp - touch.time);
    touch.lastY = pageY;
    touch.time = timestamp;
    onDrag(Math.max(0, pageY - touch.y));
  };

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
      finger.current = { x: pageX, y: pageY, lastY: pageY, time: timestamp, speed: 0 };
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const touch = finger.current;
      return !!touch && pageY - touch.y > Math.max(MIN_DRAG, Math.abs(pageX - touch.x));
    },
    onResponderMove: follow,
    onResponderRelease: () => {
      const touch = finger.current;
      finger.current = undefined;
      if (touch) onRelease(Math.max(0, touch.lastY - touch.y), touch.speed);
    },
    onResponderTerminate: () => {
      finger.current = undefined;
      onRelease(0, 0);
    },
  };
};

/** In points. Smaller movements do not count. */
const MIN_DRAG = 8;
