import type { HostInstance } from 'react-native';

const appName = document.title;

const isSeen = (element: unknown): element is HTMLElement =>
  element instanceof HTMLElement && element !== document.body && element.checkVisibility();

/** What has the focus. */
export const whereReaderIs = (): unknown => document.activeElement;

/**
 * Reading goes on from this heading; one of a page also names the document. Somebody who has gone on `since` that place,
 * writes, or is in a sheet over the heading is left where they are.
 */
export const readFrom = (drawn: HostInstance, since: unknown) => {
  // in the browser these are one
  const heading = drawn as unknown as HTMLElement;
  if (!heading.closest('[aria-modal]')) document.title = `${heading.ariaLabel ?? heading.textContent} | ${appName}`;
  const sheet = [...document.querySelectorAll('[aria-modal]')].at(-1);
  if (sheet && !sheet.contains(heading)) return;
  const { activeElement } = document;
  if (isSeen(activeElement) && (activeElement !== since || activeElement.matches('input, textarea'))) return;
  heading.tabIndex = -1;
  // nothing can be done with it, so nobody needs to see the focus there
  heading.style.outline = 'none';
  heading.focus({ preventScroll: true });
};

/** Whether they are back there, or have gone on; what is no longer seen cannot be gone back to. */
export const leadBack = (to: unknown) => {
  if (isSeen(document.activeElement)) return true;
  if (!isSeen(to)) return false;
  to.focus({ preventScroll: true });
  return true;
};
