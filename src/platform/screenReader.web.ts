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
