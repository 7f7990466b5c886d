import type { Screen } from '../native/renderer.ts';
import { isDrawing, isScrolled, isSheet, isText, shownChildren, type View } from './view.ts';
import { listsAround, type Seen, type Window } from './windows.ts';

/** How far around a view it still takes touches. */
export const slopOf = ({ props: { hitSlop = 0 } }: View) => {
  const all = typeof hitSlop === 'number' ? hitSlop : 0;
  return { top: all, left: all, right: all, bottom: all, ...(typeof hitSlop === 'object' && hitSlop) };
};

/** The view of these that a finger touches here: the topmost one that takes touches. */
const touchedIn = (screen: Screen, views: View[], x: number, y: number): View | undefined => {
  const hit = (view: View): View | undefined => {
    const { props } = view;
    const place = screen.placeOf(view);
    if (!place || props.pointerEvents === 'none') return undefined;
    const { top, left, right, bottom } = slopOf(view);
    const isAcross = x >= place.x - left && x <= place.x + place.width + right;
    const isInside = isAcross && y >= place.y - top && y <= place.y + place.height + bottom;
    if (!isInside && (props.overflow === 'hidden' || isScrolled(view))) return undefined;
    if (props.pointerEvents !== 'box-only' && !isDrawing(view) && !isText(view)) {
      const inner = shownChildren(view).filter((child) => !isSheet(child));
      const found = touchedIn(screen, inner, x, y);
      if (found) return found;
    }
    return isInside && props.pointerEvents !== 'box-none' ? view : undefined;
  };
  const fromBelow = views.toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
  for (const view of fromBelow.reverse()) {
    const found = hit(view);
    if (found) return found;
  }
  return undefined;
};

/** What a finger touches at this point of the screen. */
export const touchedAt = (screen: Screen, windows: Window[], x: number, y: number) => {
  for (const { root } of windows.toReversed()) {
    const found = touchedIn(screen, root ? [root] : screen.roots(), x, y);
    if (found) return found;
  }
  return undefined;
};

/** Scrolls the lists around a control until it can be touched. `bottom` is where the screen or the keyboard begins. */
export const scrollIntoView = (screen: Screen, control: Seen, bottom: number) => {
  for (const list of listsAround(control).reverse()) {
    const [own, around] = [screen.placeOf(control.view), screen.placeOf(list)];
    if (!own || !around) continue;
    const [x, y] = [own.x + own.width / 2 - around.x, own.y + own.height / 2 - around.y];
    const isThere = x > 0 && x < around.width && y > 0 && y < Math.min(around.height, bottom - around.y);
    const offset = screen.offset(list);
    if (!isThere) screen.scrollTo(list, offset.x + x - around.width / 2, offset.y + y - around.height / 3);
  }
};
