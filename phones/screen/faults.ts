/*
 * Finds what makes a screen hard to read or use, such as cut text, narrow fields, controls out of
 * reach and keys shown instead of texts. Each rule gets one view with its frame and the state of
 * the screen, and answers with the end of a sentence or with a falsy value. `faultsOf` runs the
 * rules on the views of a window and puts the view's kind and name before each answer.
 */
import { doviks } from '../../src/i18n/doviks.ts';
import { pomelin } from '../../src/i18n/pomelin.ts';
import type { ScreenState } from '../native/renderer.ts';
import type { Frame } from './layout.ts';
import { isField, isText } from './view.ts';
import { controlsOf, isButton, nameOf, type ShownView, scrolledAncestors, textOf, type Window } from './windows.ts';

type Table = Partial<Record<string, Partial<Record<string, unknown>>>>;

/** Checks a view. Returns what is wrong with it, if anything. Differences of a few points are allowed. */
type Rule = (shownView: ShownView, frame: Frame, state: ScreenState) => string | false | undefined;

const round = (...points: number[]) => points.map((value) => value.toFixed(0)).join(' × ');

const textHasRoom: Rule = ({ view }, { width, height, padding }, { screen }) => {
  if (!isText(view) || !textOf(view)) return false;
  const room = width - padding.left - padding.right;
  // Frames are rounded to thirds of a point, so 0.7 points of slack keep a text that just fits
  // from wrapping anew here.
  const text = screen.texts.linesOf(view, room + 0.7);
  // A single character may have less than 8 points, as it can't be wrapped.
  if (room < 8 && textOf(view).length > 1) return `has only ${round(room)} points for its text`;
  // an address may be broken anywhere
  if (text.splitWord && !/[/=]/.test(text.splitWord)) return `breaks the word "${text.splitWord}"`;
  // In a height of 40 with paddings of 10 and 10, a text 24 points high leaves -4, which is
  // reported as 4 points cut.
  const free = height - padding.top - padding.bottom - text.height;
  if (free < -2) return `cuts ${round(-free)} points of its text`;
  const { above, below } = screen.texts.overhang(text);
  // Letters may reach into the padding. An overhang of 3 points above a top padding of 1 is a cut
  // of 2.0.
  const cut = Math.max(above - padding.top, below - padding.bottom);
  return cut > 1 && `cuts ${cut.toFixed(1)} points off its letters`;
};

const fieldHasRoom: Rule = ({ view }, { width, height, padding }, { screen }) => {
  if (!isField(view)) return false;
  const text = screen.texts.linesOf(view, Number.POSITIVE_INFINITY);
  const room = width - padding.left - padding.right;
  // A text 100 points wide asks for 59.5 points and one of 10 points for 24, since a longer text
  // may scroll inside its field.
  if (room < Math.max(24, Math.min(text.width, 60) - 0.5))
    return `has only ${round(Math.max(0, room))} points for its text`;
  const free = height - padding.top - padding.bottom - text.height;
  return free < -3 && `cuts ${round(-free)} points of its line`;
};

/** Text that is cut off by a view that can't be scrolled to it. */
const textIsInside: Rule = ({ view, ancestors }, { x, y, width, height }, { screen }) => {
  // Ancestors run from the outermost to the parent, so the last match is the nearest view that
  // clips.
  const edge = ancestors.findLast(({ props }) => props.overflow === 'hidden');
  if (!isText(view) || !textOf(view) || !edge) return false;
  // Only lists from the clipping view inwards count, as one further out moves the text and its
  // edge together.
  if (scrolledAncestors({ view, ancestors: ancestors.slice(ancestors.indexOf(edge)) }).length) return false;
  const edgeFrame = screen.frameOf(edge);
  if (!edgeFrame?.width) return false;
  const isOut = x + width > edgeFrame.x + edgeFrame.width + 2 || y + height > edgeFrame.y + edgeFrame.height + 3;
  return isOut && 'reaches out of the view that holds it';
};

const pictureFits: Rule = ({ view }, { width, height }, { device }) =>
  /ExpoImage|SvgView/.test(view.kind) && height > 1.2 * device.height && `is ${round(width, height)} points large`;

/** Phones take percentages of the width inside the padding, browsers of the whole width. */
const percentageMatchesBrowser: Rule = ({ view, ancestors }, frame, { screen }) => {
  const holder = ancestors.at(-1);
  const around = view.props.position === 'absolute' && holder && screen.frameOf(holder);
  if (!around) return false;
  for (const side of ['width', 'height'] as const) {
    const share = view.props[side];
    // In a holder 300 wide with 20 points of padding on each side, 50% is 130 on the phone but 150
    // here, which is reported. Sizes that aren't percentages give 0 and pass.
    const wanted =
      typeof share === 'string' && share.endsWith('%') ? (Number.parseFloat(share) / 100) * around[side] : 0;
    if (wanted - frame[side] > 3) return `has a ${side} of ${round(frame[side])}, in the browser ${round(wanted)}`;
  }
  return false;
};

const controlIsInReach: Rule = (shownView, { x, y, width, height }, { device, keyboard }) => {
  const { view } = shownView;
  // A control inside a list passes, because it can be scrolled into reach.
  if (!(isButton(view) || isField(view)) || !width || scrolledAncestors(shownView).length) return false;
  const [middle, line] = [x + width / 2, y + height / 2];
  const isOnScreen = middle >= 0 && middle <= device.width && line >= 0 && line <= device.height;
  if (!isOnScreen) return `lies outside of the screen, at ${round(middle, line)}`;
  if (line < device.insets.top) return 'lies below the status bar';
  // With the keyboard open only fields are still checked. On a screen 800 high with a keyboard of
  // 300, a field's middle must not be below 500.
  if (keyboard) return isField(view) && line > device.height - keyboard && 'lies below the keyboard';
  // a sheet's backdrop is higher, and may be covered
  const isCovered = height < 100 && y + height > device.height - device.insets.bottom + 4;
  return isCovered && "reaches into the phone's own bar";
};

/** The tab bar has to hide while the guest types: a small phone has no room for both. */
const tabsMakeRoom: Rule = ({ view }, { y, height }, { device, keyboard }) => {
  const edge = device.height - keyboard;
  // With the keyboard's edge at 500, a tab bar from 450 to 500 is reported, since it ends below
  // 460.
  const isAbove = view.props.role === 'tablist' && y < edge && y + height > edge - 40;
  return keyboard > 0 && isAbove && 'lies right above the keyboard';
};

/** `t` returns the key if a brand lacks the text, and a component may forget to call it. */
const textIsTranslated: Rule = ({ view }) => {
  const [section = '', name = ''] = isText(view) ? textOf(view).split('.') : [];
  // A text `a.b` counts only if a table has an entry `b` in a section `a`, so a full stop alone is
  // no fault.
  return [doviks, pomelin].some((table: Table) => table[section]?.[name] !== undefined) && 'shows the key of a text';
};

const rules = [
  textIsTranslated,
  textHasRoom,
  fieldHasRoom,
  textIsInside,
  pictureFits,
  percentageMatchesBrowser,
  controlIsInReach,
  tabsMakeRoom,
];

/** Lists the faults in the front window, one line each. */
export const faultsOf = (window: Window, state: ScreenState) => {
  const faults = window.views.flatMap((shownView) => {
    const frame = state.screen.frameOf(shownView.view);
    const path = [shownView.view, ...shownView.ancestors.toReversed()];
    // One transparent ancestor hides the view too, so nothing in it is checked.
    if (!frame || path.some(({ props }) => props.opacity === 0)) return [];
    // A view without a name of its own takes that of its nearest named ancestor.
    const name = nameOf(path.find(nameOf) ?? shownView.view).slice(0, 50);
    return rules.flatMap((rule) => {
      const fault = rule(shownView, frame, state);
      return fault ? [`${shownView.view.kind} "${name}" ${fault}`] : [];
    });
  });
  return controlsOf(window).length ? faults : [...faults, 'No button or field can be used'];
};
