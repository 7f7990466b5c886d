import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { platformName } from '@/platform/device';

/** Reads a new text aloud, except for `initialText`. Only iPhones need this; elsewhere `aria-live` does it. */
export const useIosAnnouncement = (text: string, initialText = '') => {
  const last = useRef(initialText);
  useEffect(() => {
    if (text === last.current) return;
    last.current = text;
    // queued, so that several texts follow one another
    if (text && platformName === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
};
