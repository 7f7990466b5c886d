import type { System } from '../native/device.ts';
import {
  allViews,
  isDrawing,
  isField,
  isScrolled,
  isSheet,
  isText,
  isWindow,
  shownChildren,
  type View,
} from './view.ts';

/** A view on the screen, with its ancestors from the outermost on. */
export interface ShownView {
  view: View;
  ancestors: View[];
}

/** The app's pages, or a sheet or page over them. */
export interface Window {
  /** The sheet or page that opened it. */
  root?: View;
  views: ShownView[];
}

/** The windows on the screen; the last one is in front. */
export const windowsOf = (roots: View[], system: System) => {
  const first: Window = { views: [] };
  const windows = [first];
  const visit = (view: View, ancestors: View[], outer: Window) => {
    const window = isWindow(view) ? { root: view, views: [] } : outer;
    if (window !== outer) windows.push(window);
    window.views.push({ view, ancestors });
    if (isText(view) || isField(view) || isDrawing(view)) return;
    const shown = shownChildren(view);
    for (const child of shown) visit(child, window === outer ? [...ancestors, view] : [view], window);
    if (system === 'android') return;
    // an iPhone leaves a sheet in front when another page covers the one that it belongs to
    const covered = allViews(view.children.filter((child) => !shown.includes(child)));
    for (const sheet of covered) if (isSheet(sheet) && sheet.props.visible !== false) visit(sheet, [], window);
  };
  for (const root of roots) visit(root, [], first);
  return windows;
};

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();
/** The text that a view shows. */
export const textOf = (view: View): string =>
  view.kind === 'RCTRawText' ? String(view.props.text) : tidy(view.children.map(textOf).join(isText(view) ? '' : ' '));

/** The name that a screen reader says for a view. */
export const nameOf = (view: View) =>
  tidy(
    view.props.accessibilityLabel || (isField(view) ? view.props.placeholder : textOf(view)) || view.props.testID || '',
  );

export const isButton = ({ props }: View) => !!props.onClick;
const isDisabled = ({ props: { accessibilityState, editable } }: View) =>
  accessibilityState?.disabled || accessibilityState?.busy || editable === false;
const ignoresTouches = ({ props }: View) => /^(none|box-only)$/.test(props.pointerEvents ?? '') || props.opacity === 0;

/** The enabled buttons and fields of a window. */
export const controlsOf = ({ views }: Window) =>
  views.filter(
    ({ view, ancestors }) => (isButton(view) || isField(view)) && !isDisabled(view) && !ancestors.some(ignoresTouches),
  );

/** The lists that contain a view, the innermost last. */
export const scrolledAncestors = ({ ancestors }: ShownView) => ancestors.filter(isScrolled);
