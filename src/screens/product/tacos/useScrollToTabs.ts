import { type RefObject, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';
import { useOnChange } from '@/hooks/useOnChange';
import type { Taco } from './pack';

interface ScrollRefs {
  scroller: RefObject<ScrollViewInstance | null>;
  content: RefObject<HostInstance | null>;
}

/**
 * Scrolls to the tabs when another taco is opened, unless the page scrolls to a missing choice. Attach the returned ref
 * to the tabs.
 */
export const useScrollToTabs = (
  taco: Taco | undefined,
  { scroller, content }: ScrollRefs,
  isScrollingToMissing: boolean,
) => {
  const tabs = useRef<HostInstance>(null);
  const previousKey = useRef<string>(undefined);
  useOnChange([taco?.key], () => {
    const isOtherTaco = previousKey.current && taco && previousKey.current !== taco.key;
    previousKey.current = taco?.key;
    if (!isOtherTaco || !content.current) return;
    AccessibilityInfo.announceForAccessibility(taco.name);
    if (!isScrollingToMissing)
      tabs.current?.measureLayout(content.current, (_left, top) =>
        scroller.current?.scrollTo({ y: top, animated: false }),
      );
  });
  return tabs;
};
