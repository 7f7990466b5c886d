import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';
import { t } from '@/i18n/translate';

/** Scrolls to the section with this key, once for each key. */
export const useScrollToMissing = (key: string | undefined) => {
  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<HostInstance>(null);
  const sectionViews = useRef(new Map<string, HostInstance>());
  useEffect(() => {
    const view = key && sectionViews.current.get(key);
    if (!view || !content.current) return;
    AccessibilityInfo.announceForAccessibility(t('productDetail.pleaseChooseOption'));
    // in a browser the tab key continues from here
    view.focus();
    view.measureLayout(content.current, (_left, top) =>
      scroller.current?.scrollTo({ y: top - MARGIN, animated: true }),
    );
  }, [key]);
  return {
    scroller,
    content,
    setSectionView: (section: string, view: HostInstance | null) => {
      if (view) sectionViews.current.set(section, view);
      else sectionViews.current.delete(section);
    },
  };
};

/** Points above the section. */
const MARGIN = 8;
