/**
 * Moves the screen reader to the first heading of each new page or sheet. When a sheet closes, the screen reader
 * returns to the button that opened it.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { focusedElement, focusHeading, returnFocus } from '@/platform/screenReader';

/** The id of the current sheet. The sheet is labelled by the heading with this id. */
export const SheetIdContext = createContext<string | undefined>(undefined);

/** The headings on screen, by the key of their page's route or by their sheet's id. */
const headings = new Map<string, HostInstance[]>();

/** The key of the page in front, ignoring sheets. */
let currentPage = '';

/** Pages and sheets whose heading has not been focused yet, with the element that had the focus when they opened. */
const pendingFocus = new Map<string, unknown>();

const focusNewHeadings = () => {
  for (const [viewKey, previousFocus] of pendingFocus) {
    const [heading] = headings.get(viewKey) ?? [];
    if (!heading) continue;
    void focusHeading(heading, previousFocus);
    pendingFocus.delete(viewKey);
  }
};

/** Milliseconds before the focus moves, so that the page can first react to the press. */
const PAUSE = 100;

let timer: ReturnType<typeof setTimeout> | undefined;
const focusSoon = () => {
  clearTimeout(timer);
  timer = setTimeout(focusNewHeadings, PAUSE);
};

/** Call it when the route with this key comes to the front. */
export const focusPageHeading = (key: string) => {
  pendingFocus.delete(currentPage);
  currentPage = key;
  pendingFocus.set(key, focusedElement());
  focusSoon();
};

/** Call it when a press removes what has the focus, and nothing new opens. */
export const refocusPageHeading = () => focusPageHeading(currentPage);

/** Call it when a sheet opens. */
export const focusSheetHeading = (id: string) => {
  pendingFocus.set(id, focusedElement());
  focusNewHeadings();
};

/** Remembers the focused element when a sheet opens. The returned function focuses it again. */
export const rememberFocus = (id: string) => {
  const previousFocus = focusedElement();
  return () => {
    pendingFocus.delete(id);
    if (!returnFocus(previousFocus)) refocusPageHeading();
  };
};

/** Registers a heading through the returned `ref`. */
export const useHeadingRef = () => {
  const ref = useRef<HostInstance>(null);
  const route = use(NavigationRouteContext)?.key ?? '';
  const viewKey = use(SheetIdContext) ?? route;
  useLayoutEffect(() => {
    const heading = ref.current;
    if (!heading) return;
    headings.set(viewKey, [...(headings.get(viewKey) ?? []), heading]);
    if (pendingFocus.has(viewKey)) focusSoon();
    return () => {
      const registered = headings.get(viewKey) ?? [];
      // the page has a new heading: focus it unless the user has already moved on
      if (registered[0] === heading && viewKey === currentPage) pendingFocus.set(viewKey, undefined);
      const others = registered.filter((other) => other !== heading);
      if (others.length) headings.set(viewKey, others);
      else headings.delete(viewKey);
    };
  }, [viewKey]);
  return ref;
};
