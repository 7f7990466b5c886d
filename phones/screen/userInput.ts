/*
 * Plays the part of a user on a rendered screen. `touch` scrolls to a control, looks up which view
 * lies at its middle and taps only if that is the control or something inside it. `type` focuses a
 * field, raises the keyboard and sends the text; `done` must follow to blur the field and lower
 * the keyboard. The keyboard height is shared, because it limits what counts as visible when
 * scrolling. Between steps the device's clock is advanced, so the order of the awaits matters.
 */
import type { Device } from '../native/device.ts';
import type { Screen } from '../native/renderer.ts';
import { allViews, isDrawing, isScrolled, isSheet, isText, shownChildren, type View } from './view.ts';
import { nameOf, type ShownView, scrolledAncestors, windowsOf } from './windows.ts';

/** How far outside a view its touch area reaches. */
const touchMarginOf = ({ props: { hitSlop = 0 } }: View) => {
  const all = typeof hitSlop === 'number' ? hitSlop : 0;
  // An object replaces only the sides that it names: { top: 10 } leaves the other three at 0.
  return { top: all, left: all, right: all, bottom: all, ...(typeof hitSlop === 'object' && hitSlop) };
};

/** The view of these that a touch at this point reaches: the topmost one that accepts touches. */
const findTouched = (screen: Screen, views: View[], x: number, y: number): View | undefined => {
  const hit = (view: View): View | undefined => {
    const { props } = view;
    const frame = screen.frameOf(view);
    if (!frame || props.pointerEvents === 'none') return undefined;
    const { top, left, right, bottom } = touchMarginOf(view);
    const isAcross = x >= frame.x - left && x <= frame.x + frame.width + right;
    const isInside = isAcross && y >= frame.y - top && y <= frame.y + frame.height + bottom;
    // Children may lie outside their parent and still be touched, unless the parent clips them.
    if (!isInside && (props.overflow === 'hidden' || isScrolled(view))) return undefined;
    // These views take the touch themselves, so the search does not go on to their children.
    if (props.pointerEvents !== 'box-only' && !isDrawing(view) && !isText(view)) {
      const inner = shownChildren(view).filter((child) => !isSheet(child));
      const touched = findTouched(screen, inner, x, y);
      if (touched) return touched;
    }
    // With `box-none`, a view lets touches through that none of its children took.
    return isInside && props.pointerEvents !== 'box-none' ? view : undefined;
  };
  // The sort is stable, so among equal `zIndex` values the later sibling comes first after
  // reversing.
  const fromBelow = views.toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
  for (const view of fromBelow.reverse()) {
    const touched = hit(view);
    if (touched) return touched;
  }
  return undefined;
};

/** Taps and types like a user, and opens the keyboard for it. `sendEvent` tells the app what the system does. */
export const createUserInput = (
  screen: Screen,
  { system, width, height, keyboardHeight, clock }: Device,
  sendEvent: (event: string, payload: object) => void,
) => {
  let keyboard = 0;
  let changes = 0;

  const findTouchedAt = (x: number, y: number) => {
    // The front window is last in the list, so it is asked first. The app's own window has no root
    // and is searched from all roots.
    for (const { root } of windowsOf(screen.roots(), system).reverse()) {
      const touched = findTouched(screen, root ? [root] : screen.roots(), x, y);
      if (touched) return touched;
    }
    return undefined;
  };

  const scrollIntoView = (control: ShownView) => {
    // The innermost list scrolls first. Both frames are read anew for each list, since the
    // scrolling before has moved the control.
    for (const list of scrolledAncestors(control).reverse()) {
      const [own, around] = [screen.frameOf(control.view), screen.frameOf(list)];
      if (!own || !around) continue;
      const [x, y] = [own.x + own.width / 2 - around.x, own.y + own.height / 2 - around.y];
      // The keyboard hides the lower part of a list: on a screen of 800 with a keyboard of 300, a
      // list at 100 with a height of 600 shows only 400.
      const bottom = Math.min(around.height, height - keyboard - around.y);
      const isVisible = x > 0 && x < around.width && y > 0 && y < bottom;
      const offset = screen.offset(list);
      // Aims for half the width and a third of the height: in an unscrolled list of height 600, a
      // control at 700 leads to an offset of 500 and ends up at 200.
      if (!isVisible) screen.scrollTo(list, offset.x + x - around.width / 2, offset.y + y - around.height / 3);
    }
  };

  const raiseKeyboard = async (to: number) => {
    keyboard = to;
    const endCoordinates = { screenX: 0, screenY: height - to, width, height: to };
    const event = { duration: 250, easing: 'keyboard', endCoordinates, isEventFromThisApp: true };
    const change = to ? 'Show' : 'Hide';
    // Only iOS announces the change beforehand.
    if (system === 'ios')
      for (const name of [`keyboardWill${change}`, 'keyboardWillChangeFrame']) sendEvent(name, event);
    sendEvent(`keyboardDid${change}`, event);
    // Longer than the 250 of the event, so the animation is over when the caller goes on.
    await clock.advance(350);
  };

  const tap = async (target: View, pageX: number, pageY: number) => {
    // A function, so that the start and the end of a tap get their own timestamps.
    const point = () => ({ identifier: 0, pageX, pageY, target: target.tag, timestamp: clock.elapsed() });
    const send = (event: string, touches: object[]) =>
      screen.send(target, event, { ...point(), touches, changedTouches: [point()], targetTouches: touches });
    send('topTouchStart', [point()]);
    await clock.advance(140);
    send('topTouchEnd', []);
  };

  return {
    /** The height of the keyboard on the screen. */
    keyboard: () => keyboard,
    /** Scrolls to a control and taps its middle. Returns the view that covers it, if there is one. */
    touch: async (control: ShownView, isTwice: boolean) => {
      scrollIntoView(control);
      await clock.advance(50);
      const frame = screen.frameOf(control.view);
      if (!frame) return 'a newer screen';
      const [x, y] = [frame.x + frame.width / 2, frame.y + frame.height / 2];
      const target = findTouchedAt(x, y);
      // The touch often lands on a view inside the control, such as the label of a button, so its
      // descendants count too.
      if (!target || !allViews([control.view]).some(({ tag }) => tag === target.tag))
        return `"${target ? nameOf(target) : 'nothing'}"`;
      await tap(target, x, y);
      if (!isTwice) return undefined;
      await clock.advance(100);
      // The first tap may have changed the screen, so the second one goes to whatever is there
      // now, 12 higher.
      const next = findTouchedAt(x, y - 12);
      if (next) await tap(next, x, y - 12);
      return undefined;
    },
    /** Types a text into a field. The keyboard stays open until `done`. */
    type: async (field: ShownView, text: string) => {
      const target = field.view.tag;
      screen.send(field.view, 'topFocus', { target });
      await raiseKeyboard(keyboardHeight);
      scrollIntoView(field);
      // The count goes on across fields and never repeats.
      screen.send(field.view, 'topChange', { text, eventCount: ++changes, target });
    },
    done: async (field: ShownView, text: string) => {
      screen.send(field.view, 'topBlur', { target: field.view.tag, text });
      await raiseKeyboard(0);
    },
  };
};
