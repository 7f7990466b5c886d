import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { platformName } from '@/platform/device';

/** Says what is new on a page, `known` aside. Only an iPhone needs it: elsewhere `aria-live` does the same. */
export const useSpoken = (text: string, known = '') => {
  const last = useRef(known);
  useEffect(() => {
    if (text === last.current) return;
    last.current = text;
    // one after the other, where there are several
    if (text && platformName === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
};
