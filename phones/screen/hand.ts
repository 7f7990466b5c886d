/*
 * Plays a user's finger and keyboard against the app by sending touch, focus and change events. A
 * touch first scrolls the lists around the control, then looks up which view really lies at its
 * middle, and taps only if that is the control or something inside it. Time passes on the device's
 * clock between the steps. The height of the open keyboard is shared state: typing raises it,
 * `done` lowers it, and scrolling keeps controls above it.
 */
import type { Device } from '../native/device.ts';
import type { Screen } from '../native/renderer.ts';
import { allViews, isDrawing, isScrolled, isSheet, isText, shownChildren, type View } from './view.ts';
import { listsAround, nameOf, type Seen, windowsOf } from './windows.ts';

/** How far outside a view its touch area reaches. */
const slopOf = ({ props: { hitSlop = 0 } }: View) => {
  // A number holds for all four sides. An object such as `{ top: 10 }` replaces only the sides it
  // names, and the others stay 0.
  const all = typeof hitSlop === 'number' ? hitSlop : 0;
  return { top: all, left: all, right: all, bottom: all, ...(typeof hitSlop === 'object' && hitSlop) };
};

/** The view of these that a touch at this point reaches: the topmost one that accepts touches. */
const touchedIn = (screen: Screen, views: View[], x: number, y: number): View | undefined => {
  const hit = (view: View): View | undefined => {
    const { props } = view;
    const place = screen.placeOf(view);
    if (!place || props.pointerEvents === 'none') return undefined;
    const { top, left, right, bottom } = slopOf(view);
    const isAcross = x >= place.x - left && x <= place.x + place.width + right;
    const isInside = isAcross && y >= place.y - top && y <= place.y + place.height + bottom;
    // A view that clips or scrolls shows nothing outside itself, so its children can't be touched
    // there. Other views go on to their children, which may reach out of them.
    if (!isInside && (props.overflow === 'hidden' || isScrolled(view))) return undefined;
    if (props.pointerEvents !== 'box-only' && !isDrawing(view) && !isText(view)) {
      const inner = shownChildren(view).filter((child) => !isSheet(child));
      const found = touchedIn(screen, inner, x, y);
      if (found) return found;
    }
    // Children were asked first, so the view itself is only the answer if none of them took the
    // touch.
    return isInside && props.pointerEvents !== 'box-none' ? view : undefined;
  };
  // Sorting is stable, so of views with the same `zIndex` the later one stays on top and is asked
  // first after the reversal.
  const fromBelow = views.toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
  for (const view of fromBelow.reverse()) {
    const found = hit(view);
    if (found) return found;
  }
  return undefined;
};

/** Taps and types like a user, and opens the keyboard for it. `sendEvent` tells the app what the system does. */
export const createHand = (
  screen: Screen,
  { system, width, height, keyboardHeight, clock }: Device,
  sendEvent: (event: string, payload: object) => void,
) => {
  let keyboard = 0;
  let changes = 0;

  const touchedAt = (x: number, y: number) => {
    for (const { root } of windowsOf(screen.roots(), system).reverse()) {
      const found = touchedIn(screen, root ? [root] : screen.roots(), x, y);
      if (found) return found;
    }
    return undefined;
  };

  const scrollIntoView = (control: Seen) => {
    for (const list of listsAround(control).reverse()) {
      // Places are read anew for each list, as scrolling the one before may have moved both.
      const [own, around] = [screen.placeOf(control.view), screen.placeOf(list)];
      if (!own || !around) continue;
      const [x, y] = [own.x + own.width / 2 - around.x, own.y + own.height / 2 - around.y];
      // On a screen 800 high with a keyboard of 300, a list 600 high that starts at 100 is usable
      // down to 400.
      const bottom = Math.min(around.height, height - keyboard - around.y);
      const isThere = x > 0 && x < around.width && y > 0 && y < bottom;
      const offset = screen.offset(list);
      // The middle of the control should land a third down the list. With y at 900, a height of
      // 600 and no offset yet, this asks for an offset of 700, which leaves it at 200.
      if (!isThere) screen.scrollTo(list, offset.x + x - around.width / 2, offset.y + y - around.height / 3);
    }
  };

  const raiseKeyboard = async (to: number) => {
    keyboard = to;
    const endCoordinates = { screenX: 0, screenY: height - to, width, height: to };
    const event = { duration: 250, easing: 'keyboard', endCoordinates, isEventFromThisApp: true };
    const change = to ? 'Show' : 'Hide';
    if (system === 'ios')
      for (const name of [`keyboardWill${change}`, 'keyboardWillChangeFrame']) sendEvent(name, event);
    sendEvent(`keyboardDid${change}`, event);
    // Longer than the 250 of the event, so an animation of that duration has ended.
    await clock.pass(350);
  };

  const tap = async (target: View, pageX: number, pageY: number) => {
    // A function, because start and end of the touch each need the time at which they are sent.
    const point = () => ({ identifier: 0, pageX, pageY, target: target.tag, timestamp: clock.passed() });
    const send = (event: string, touches: object[]) =>
      screen.send(target, event, { ...point(), touches, changedTouches: [point()], targetTouches: touches });
    // At the start the finger is among `touches`. At the end that list is empty, and only
    // `changedTouches` still names it.
    send('topTouchStart', [point()]);
    await clock.pass(140);
    send('topTouchEnd', []);
  };

  return {
    /** The height of the keyboard on the screen. */
    keyboard: () => keyboard,
    /** Scrolls to a control and taps its middle. Returns the view that covers it, if there is one. */
    touch: async (control: Seen, isTwice: boolean) => {
      scrollIntoView(control);
      await clock.pass(50);
      const place = screen.placeOf(control.view);
      if (!place) return 'a newer screen';
      const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
      const target = touchedAt(x, y);
      if (!target || !allViews([control.view]).some(({ tag }) => tag === target.tag))
        return `"${target ? nameOf(target) : 'nothing'}"`;
      await tap(target, x, y);
      if (!isTwice) return undefined;
      await clock.pass(100);
      // The first tap may have changed the screen, so the view for the second one is looked up
      // again, 12 points higher.
      const next = touchedAt(x, y - 12);
      if (next) await tap(next, x, y - 12);
      return undefined;
    },
    /** Types a text into a field. The keyboard stays open until `done`. */
    type: async (field: Seen, text: string) => {
      const target = field.view.tag;
      screen.send(field.view, 'topFocus', { target });
      await raiseKeyboard(keyboardHeight);
      // This has to follow the keyboard, whose height decides which part of the list is still
      // free.
      scrollIntoView(field);
      screen.send(field.view, 'topChange', { text, eventCount: ++changes, target });
    },
    done: async (field: Seen, text: string) => {
      screen.send(field.view, 'topBlur', { target: field.view.tag, text });
      await raiseKeyboard(0);
    },
  };
};
