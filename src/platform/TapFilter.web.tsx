import { type PropsWithChildren, useEffect } from 'react';
import type { TapFilterProps } from './viewProps';

/** Keeps taps from the whole page: sheets lie beside the app there. */
export const TapFilter = ({ isIgnored, children }: PropsWithChildren<TapFilterProps>) => {
  useEffect(() => {
    const filter = (event: MouseEvent) => {
      // keys and screen readers click, too, but count none
      if (event.detail === 0 || !isIgnored({ x: event.clientX, y: event.clientY, time: event.timeStamp })) return;
      event.stopPropagation();
      event.preventDefault();
    };
    window.addEventListener('click', filter, { capture: true });
    return () => window.removeEventListener('click', filter, { capture: true });
  }, [isIgnored]);
  return children;
};
