import { useLayoutEffect } from 'react';
import type { Tap } from '@/types/device';
import { rootNavigation } from './rootNavigation';

/** In points and milliseconds: the two taps of a double one are not further apart. */
const REACH = 40;
const PAUSE = 350;

/** Grows with each change of what is shown, apart from those of the page. */
let changes = 0;

/** Call it when something else is now under the finger, though the page is the same: a sheet, a step, a new price. */
export const viewChanged = () => {
  changes += 1;
};

/** The same for what is shown while `view` is not empty. */
export const useNewView = (view: string | boolean) =>
  useLayoutEffect(() => {
    if (!view) return;
    viewChanged();
    return viewChanged;
  }, [view]);

/** Known before anything is drawn: on a slow phone the second tap may come first. */
const viewNow = () => `${rootNavigation.isReady() && rootNavigation.getCurrentRoute()?.key} ${changes}`;

let last: (Tap & { view: string }) | undefined;

/**
 * Whether this is the second tap of a double one, and the first has changed what is shown: it was not meant for what has
 * come under the finger. A third tap isn't, either.
 */
export const isSecondTap = (tap: Tap) => {
  const isDouble =
    last !== undefined && tap.time - last.time < PAUSE && Math.hypot(tap.x - last.x, tap.y - last.y) < REACH;
  const view = viewNow();
  const isSecond = isDouble && last?.view !== view;
  last = { ...tap, view: isSecond && last ? last.view : view };
  return isSecond;
};
