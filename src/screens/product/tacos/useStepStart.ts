import { type RefObject, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';
import { useOnChange } from '@/hooks/useOnChange';
import type { Taco } from './pack';

interface Places {
  scroller: RefObject<ScrollViewInstance | null>;
  content: RefObject<HostInstance | null>;
}

/**
 * Scrolls to the tabs when another taco is opened, unless the page scrolls to a missing choice. Attach the returned ref
 * to the tabs.
 */
export const useStepStart = (taco: Taco | undefined, { scroller, content }: Places, isLooking: boolean) => {
  const tabs = useRef<HostInstance>(null);
  const before = useRef<string>(undefined);
  useOnChange([taco?.key], () => {
    const isNext = before.current && taco && before.current !== taco.key;
    before.current = taco?.key;
    if (!isNext || !content.current) return;
    AccessibilityInfo.announceForAccessibility(taco.name);
    if (!isLooking)
      tabs.current?.measureLayout(content.current, (_left, top) =>
        scroller.current?.scrollTo({ y: top, animated: false }),
      );
  });
  return tabs;
};
