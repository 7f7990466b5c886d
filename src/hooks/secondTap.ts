import { useLayoutEffect } from 'react';
import type { Tap } from '@/types/device';
import { rootNavigation } from './rootNavigation';

/** The most that the two taps of a double tap are apart, in points and milliseconds. */
const REACH = 40;
const PAUSE = 350;

/** Counts the changes of the view within a page. */
let changes = 0;

/** Call it when something new has come under the finger without a change of page: a sheet, a step, a new price. */
export const viewChanged = () => {
  changes += 1;
};

/** Does the same whenever `view` changes to something not empty. */
export const useNewView = (view: string | boolean) =>
  useLayoutEffect(() => {
    if (!view) return;
    viewChanged();
    return viewChanged;
  }, [view]);

/** Read when the tap happens, not when the view is drawn: on a slow phone the second tap can come first. */
const viewNow = () => `${rootNavigation.isReady() && rootNavigation.getCurrentRoute()?.key} ${changes}`;

let last: (Tap & { view: string }) | undefined;

/**
 * Whether this tap is the second one of a double tap whose first one changed the view. It was not meant for what is now
 * under the finger. The same goes for a third tap.
 */
export const isSecondTap = (tap: Tap) => {
  const isDouble =
    last !== undefined && tap.time - last.time < PAUSE && Math.hypot(tap.x - last.x, tap.y - last.y) < REACH;
  const view = viewNow();
  const isSecond = isDouble && last?.view !== view;
  last = { ...tap, view: isSecond && last ? last.view : view };
  return isSecond;
};
