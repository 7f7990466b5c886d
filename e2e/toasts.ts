import type { BrowserContext } from 'playwright-core';

declare global {
  interface Window {
    toasts: string[];
  }
}

/** Makes the pages note each toast in `window.toasts`: some vanish before a journey looks again. */
export const recordToasts = (context: BrowserContext) => context.addInitScript(observeToasts);

/** Runs in the page. */
const observeToasts = () => {
  const toasts: string[] = [];
  window.toasts = toasts;
  new MutationObserver(() => {
    for (const toast of document.querySelectorAll('[role=alert]')) toasts.push(toast.textContent);
  }).observe(document, { childList: true, characterData: true, subtree: true });
};
