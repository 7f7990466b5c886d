import { type PropsWithChildren, useEffect } from 'react';
import type { TapFilterProps } from './viewProps';

/** Ignores taps on the whole page, because sheets are rendered beside the app. */
export const TapFilter = ({ isIgnored, children }: PropsWithChildren<TapFilterProps>) => {
  useEffect(() => {
    const filter = (event: MouseEvent) => {
      // clicks by keyboard or screen reader have a detail of 0 and are never ignored
      if (event.detail === 0 || !isIgnored({ x: event.clientX, y: event.clientY, time: event.timeStamp })) return;
      event.stopPropagation();
      event.preventDefault();
    };
    window.addEventListener('click', filter, { capture: true });
    return () => window.removeEventListener('click', filter, { capture: true });
  }, [isIgnored]);
  return children;
};
