const appName = document.title;

/** Reading goes on from here. */
const readFrom = (heading: HTMLElement) => {
  heading.tabIndex = -1;
  // nothing can be done with it, so nobody needs to see the focus there
  heading.style.outline = 'none';
  heading.focus({ preventScroll: true });
};

/** So long, in milliseconds, the page has to answer whoever has pressed something: to look for a heading takes time. */
const PAUSE = 100;

let heading: MutationObserver | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Another page is in front: its heading, as soon as there is one, names the document and takes the focus. Somebody who
 * has gone on in the meantime, or into a sheet, is left where they are.
 */
export const announcePage = () => {
  heading?.disconnect();
  const announce = () => {
    const shown = [...document.querySelectorAll('h1')].find((title) => title.checkVisibility());
    if (!shown) return;
    document.title = `${shown.ariaLabel ?? shown.textContent} | ${appName}`;
    const isBehindSheet = document.querySelector('[aria-modal]');
    if (isBehindSheet) return;
    heading?.disconnect();
    const { activeElement } = document;
    if (!activeElement?.checkVisibility() || activeElement === document.body) readFrom(shown);
  };
  const announceSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(announce, PAUSE);
  };
  heading = new MutationObserver(announceSoon);
  heading.observe(document.body, { childList: true, subtree: true });
  announceSoon();
};

export const announceSheet = (titleId: string) => {
  const title = document.getElementById(titleId);
  if (title) readFrom(title);
};
