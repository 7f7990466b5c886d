const appName = document.title;

/** Reading goes on from here. */
const readFrom = (heading: HTMLElement) => {
  heading.tabIndex = -1;
  // nothing can be done with it, so nobody needs to see the focus there
  heading.style.outline = 'none';
  heading.focus({ preventScroll: true });
};

let heading: MutationObserver | undefined;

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
  heading = new MutationObserver(announce);
  heading.observe(document.body, { childList: true, subtree: true });
  announce();
};

export const announceSheet = (titleId: string) => {
  const title = document.getElementById(titleId);
  if (title) readFrom(title);
};
