import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { platformName } from '@/platform/device';

/** Reads a new text aloud, except for `known`. Only iPhones need this; elsewhere `aria-live` does it. */
export const useSpoken = (text: string, known = '') => {
  const last = useRef(known);
  useEffect(() => {
    if (text === last.current) return;
    last.current = text;
    // queued, so that several texts follow one another
    if (text && platformName === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
};
