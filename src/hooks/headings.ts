/**
 * Where somebody is who listens: each page and each sheet is told by its first heading, as soon as it has one. A sheet
 * that has gone leads back to the button that opened it.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { leadBack, readFrom, whereReaderIs } from '@/platform/screenReader';

/** The id of the sheet that is drawn, which a heading with this `id` names. */
export const SheetTitle = createContext<string | undefined>(undefined);

/** What is drawn now, by the key of its page's route or by its sheet's id. */
const headings = new Map<string, HostInstance[]>();

/** The page in front, sheets aside. */
let page = '';

/** What is still to be told, and where its listener was when it came. */
const coming = new Map<string, unknown>();

const tell = () => {
  for (const [place, since] of coming) {
    const [heading] = headings.get(place) ?? [];
    if (!heading) continue;
    void readFrom(heading, since);
    coming.delete(place);
  }
};

/** So long, in milliseconds, a page has to answer whoever has pressed something: to move the focus takes time. */
const PAUSE = 100;

let timer: ReturnType<typeof setTimeout> | undefined;
const tellSoon = () => {
  clearTimeout(timer);
  timer = setTimeout(tell, PAUSE);
};

/** The page of the route with this `key` is in front. */
export const announcePage = (key: string) => {
  coming.delete(page);
  page = key;
  coming.set(key, whereReaderIs());
  tellSoon();
};

/** A sheet slides in. */
export const announceSheet = (id: string) => {
  coming.set(id, whereReaderIs());
  tell();
};

/** Remembers where somebody is before the sheet comes. The function that is given back leads there again. */
export const keepPlace = (sheet: string) => {
  const place = whereReaderIs();
  return () => {
    coming.delete(sheet);
    if (!leadBack(place)) announcePage(page);
  };
};

/** For each heading, which can be told once it has the `ref`. */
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
      // the page says something else now, to whoever does nothing on it
      if (drawn[0] === heading && place === page) coming.set(place, undefined);
      const others = drawn.filter((other) => other !== heading);
      if (others.length) headings.set(place, others);
      else headings.delete(place);
    };
  }, [place]);
  return ref;
};
