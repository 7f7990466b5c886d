import type { HostInstance } from 'react-native';

const appName = document.title;

const isVisible = (element: unknown): element is HTMLElement =>
  element instanceof HTMLElement && element !== document.body && element.checkVisibility();

export const focusedElement = (): unknown => document.activeElement;

/**
 * Focuses this heading. A page's heading also becomes the document's title. Does nothing if the user has moved on
 * from `previousFocus`, is typing, or is in a sheet above the heading.
 */
export const focusHeading = (instance: HostInstance, previousFocus: unknown) => {
  // in the browser the instance is the element
  const heading = instance as unknown as HTMLElement;
  if (!heading.closest('[aria-modal]')) document.title = `${heading.ariaLabel ?? heading.textContent} | ${appName}`;
  const sheet = [...document.querySelectorAll('[aria-modal]')].at(-1);
  if (sheet && !sheet.contains(heading)) return;
  const { activeElement } = document;
  if (isVisible(activeElement) && (activeElement !== previousFocus || activeElement.matches('input, textarea'))) return;
  setFocus(heading);
};

const setFocus = (heading: HTMLElement) => {
  heading.tabIndex = -1;
  // the heading cannot be pressed, so it needs no visible focus
  heading.style.outline = 'none';
  heading.focus({ preventScroll: true });
};

/**
 * Returns whether the focus is back, or the user has moved on. An element that is no longer visible cannot be focused.
 */
export const returnFocus = (to: unknown) => {
  if (isVisible(document.activeElement)) return true;
  if (!isVisible(to)) return false;
  to.focus({ preventScroll: true });
  return true;
};

const ancestorsOf = (element: Element | null): HTMLElement[] => {
  const parent = element?.parentElement;
  return parent ? [parent, ...ancestorsOf(parent)] : [];
};

/** Milliseconds in which a new page or sheet can take the focus. */
const PAUSE = 300;

/** If a press removes what has the focus, and nothing new opens, the focus moves to the nearest heading. */
const keepFocus = ({ target, relatedTarget }: FocusEvent) => {
  if (relatedTarget || !(target instanceof HTMLElement)) return;
  // the element is still in its place
  const section = ancestorsOf(target).find((ancestor) => ancestor.querySelector('h1'));
  setTimeout(() => {
    if (isVisible(document.activeElement) || isVisible(target) || !isVisible(section)) return;
    const heading = section.querySelector('h1');
    if (heading) setFocus(heading);
  }, PAUSE);
};
document.addEventListener('focusout', keepFocus);

/** Lets the tab key reach a page that scrolls and holds nothing to press. Otherwise no key could scroll it. */
const reachScroller = () => {
  const middle = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2);
  const scroller = ancestorsOf(middle).find(
    (element) =>
      element.scrollHeight > element.clientHeight && /auto|scroll/.test(window.getComputedStyle(element).overflowY),
  );
  if (scroller && !scroller.querySelector('a, button, input, textarea, [tabindex="0"]')) scroller.tabIndex = 0;
};
document.addEventListener('focusin', reachScroller);
