/**
 * Moves the screen reader to the first heading of each new page or sheet. When a sheet closes, the screen reader
 * returns to the button that opened it.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { leadBack, readFrom, whereReaderIs } from '@/platform/screenReader';

/** The id of the current sheet. The sheet is labelled by the heading with this id. */
export const SheetTitle = createContext<string | undefined>(undefined);

/** The headings on screen, by the key of their page's route or by their sheet's id. */
const headings = new Map<string, HostInstance[]>();

/** The key of the page in front, ignoring sheets. */
let page = '';

/** Pages and sheets whose heading has not been focused yet, with the element that had the focus when they opened. */
const coming = new Map<string, unknown>();

const tell = () => {
  for (const [place, since] of coming) {
    const [heading] = headings.get(place) ?? [];
    if (!heading) continue;
    void readFrom(heading, since);
    coming.delete(place);
  }
};

/** Milliseconds before the focus moves, so that the page can first react to the press. */
const PAUSE = 100;

let timer: ReturnType<typeof setTimeout> | undefined;
const tellSoon = () => {
  clearTimeout(timer);
  timer = setTimeout(tell, PAUSE);
};

/** Call it when the route with this key comes to the front. */
export const announcePage = (key: string) => {
  coming.delete(page);
  page = key;
  coming.set(key, whereReaderIs());
  tellSoon();
};

/** Call it when a press removes what has the focus, and nothing new opens. */
export const returnToHeading = () => announcePage(page);

/** Call it when a sheet opens. */
export const announceSheet = (id: string) => {
  coming.set(id, whereReaderIs());
  tell();
};

/** Remembers the focused element when a sheet opens. The returned function focuses it again. */
export const keepPlace = (sheet: string) => {
  const place = whereReaderIs();
  return () => {
    coming.delete(sheet);
    if (!leadBack(place)) returnToHeading();
  };
};

/** Registers a heading through the returned `ref`. */
export const useHeading = () => {
  const ref = useRef<HostInstance>(null);
  const route = use(NavigationRouteContext)?.key ?? '';
  const place = use(SheetTitle) ?? route;
  useLayoutEffect(() => {
    const heading = ref.current;
    if (!heading) return;
    headings.set(place, [...(headings.get(place) ?? []), heading]);
    if (coming.has(place)) tellSoon();
    return () => {
      const drawn = headings.get(place) ?? [];
      // the page has a new heading: focus it unless the user has already moved on
      if (drawn[0] === heading && place === page) coming.set(place, undefined);
      const others = drawn.filter((other) => other !== heading);
      if (others.length) headings.set(place, others);
      else headings.delete(place);
    };
  }, [place]);
  return ref;
};
