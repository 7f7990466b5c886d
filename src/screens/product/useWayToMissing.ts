import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';
import { t } from '@/i18n/translate';

/** Scrolls to the section with this key, once for each key. */
export const useWayToMissing = (key: string | undefined) => {
  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<HostInstance>(null);
  const places = useRef(new Map<string, HostInstance>());
  useEffect(() => {
    const place = key && places.current.get(key);
    if (!place || !content.current) return;
    AccessibilityInfo.announceForAccessibility(t('productDetail.pleaseChooseOption'));
    // in a browser the tab key continues from here
    place.focus();
    place.measureLayout(content.current, (_left, top) =>
      scroller.current?.scrollTo({ y: top - MARGIN, animated: true }),
    );
  }, [key]);
  return {
    scroller,
    content,
    keepPlace: (section: string, place: HostInstance | null) => {
      if (place) places.current.set(section, place);
      else places.current.delete(section);
    },
  };
};

/** Points above the section. */
const MARGIN = 8;
