import { useLayoutEffect } from 'react';
import type { Tap } from '@/types/device';
import { rootNavigation } from './rootNavigation';

/** The most that the two taps of a double tap are apart, in points and milliseconds. */
const MAX_DISTANCE = 40;
const MAX_PAUSE = 350;

/** Two taps with fewer milliseconds between them: the user has not read what appeared after the first. */
const READING_TIME = 800;

/** Counts the changes of the view within a page. */
let changeCount = 0;

/** Call it when something new has come under the finger without a change of page: a sheet, a step, a new price. */
export const guardAgainstSecondTap = () => {
  changeCount += 1;
};

/** Notes a change whenever `view` changes to something not empty, and when that disappears. */
export const useIgnoreSecondTap = (view: string | boolean) =>
  useLayoutEffect(() => {
    if (!view) return;
    guardAgainstSecondTap();
    return guardAgainstSecondTap;
  }, [view]);

/** Read when the tap happens, not when the view is drawn: on a slow phone the second tap can come first. */
const currentView = () => `${rootNavigation.isReady() && rootNavigation.getCurrentRoute()?.key} ${changeCount}`;

let lastTap: (Tap & { view: string }) | undefined;

/** The current tap hits something that the user cannot have read yet. */
let isTooEarly = false;

/**
 * Whether this tap is the second one of a double tap whose first one changed the view. It was not meant for what is now
 * under the finger. The same goes for a third tap.
 */
export const isSecondTap = (tap: Tap) => {
  const view = currentView();
  const previousTap = lastTap;
  const isOnNewView =
    previousTap && previousTap.view !== view && Math.hypot(tap.x - previousTap.x, tap.y - previousTap.y) < MAX_DISTANCE;
  const pause = isOnNewView ? tap.time - previousTap.time : Number.POSITIVE_INFINITY;
  const isSecond = pause < MAX_PAUSE;
  isTooEarly = pause < READING_TIME;
  lastTap = { ...tap, view: isSecond && previousTap ? previousTap.view : view };
  return isSecond;
};

/**
 * Whether a button was pressed before the user could read it, by a slow double tap. Ask only before something that
 * cannot be undone: elsewhere such a tap may come from a user who knows the way. The next press always counts.
 */
export const isSlowSecondTap = () => {
  const wasTooEarly = isTooEarly;
  isTooEarly = false;
  return wasTooEarly;
};
