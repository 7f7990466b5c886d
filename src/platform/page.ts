import type { Unsubscribe } from '@/types/device';

/** Where the browser forms hear events: the window, or in Node, which has none, a target that tests can feed. */
export const page: EventTarget = 'addEventListener' in globalThis ? globalThis : new EventTarget();

/** Entries of the browser's storage that are no part of the key-value store: clearing that leaves them alone. */
export const ownPrefix = 'qv:';

export const onPageEvent = (name: string, listener: (event: Event) => void): Unsubscribe => {
  page.addEventListener(name, listener);
  return () => page.removeEventListener(name, listener);
};

/** Hears what browser journeys and tests send in place of the phone: `new CustomEvent(name, { detail })`. */
export const onFed = <T>(name: string, listener: (detail: T) => void): Unsubscribe =>
  onPageEvent(name, (event) => {
    if (event instanceof CustomEvent) listener(event.detail);
  });

const answers = new Map<string, unknown>();
onFed<{ name: string; value: unknown }>('qv:answer', ({ name, value }) => answers.set(name, value));

/** What the phone answers to such a question from now on, as a journey has said; `usual` until then. */
export const fedAnswer = <T>(name: string, usual: T) => (answers.has(name) ? (answers.get(name) as T) : usual);

/** Takes a parameter out of the page's address, so that whoever loads the page again starts without it. */
export const takeParameter = (name: string): string | null => {
  if (!globalThis.location) return null;
  const address = new URL(location.href);
  const value = address.searchParams.get(name);
  address.searchParams.delete(name);
  if (value !== null) history.replaceState(history.state, '', address);
  return value;
};

/** Whether the page's tab is behind another. */
export const isHidden = () => globalThis.document?.visibilityState === 'hidden';
