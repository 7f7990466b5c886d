import { useLayoutEffect } from 'react';
import type { Tap } from '@/types/device';
import { rootNavigation } from './rootNavigation';

/** The most that the two taps of a double tap are apart, in points and milliseconds. */
const REACH = 40;
const PAUSE = 350;

/** Two taps with fewer milliseconds between them: the user has not read what appeared after the first. */
const GLANCE = 800;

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

/** The current tap hits something unread. */
let isUnread = false;

/**
 * Whether this tap is the second one of a double tap whose first one changed the view. It was not meant for what is now
 * under the finger. The same goes for a third tap.
 */
export const isSecondTap = (tap: Tap) => {
  const view = viewNow();
  const before = last;
  const isOnNew = before && before.view !== view && Math.hypot(tap.x - before.x, tap.y - before.y) < REACH;
  const pause = isOnNew ? tap.time - before.time : Number.POSITIVE_INFINITY;
  const isSecond = pause < PAUSE;
  isUnread = pause < GLANCE;
  last = { ...tap, view: isSecond && before ? before.view : view };
  return isSecond;
};

/**
 * Whether a button was pressed before the user could read it, by a slow double tap. Ask only before something that
 * cannot be undone: elsewhere such a tap may come from a user who knows the way. The next press always counts.
 */
export const isPressUnread = () => {
  const wasUnread = isUnread;
  isUnread = false;
  return wasUnread;
};
