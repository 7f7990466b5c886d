import type { Unsubscribe } from '@/types/device';

/** Where the browser versions listen for events: the window, or in Node a target that tests can use. */
export const page: EventTarget = 'addEventListener' in globalThis ? globalThis : new EventTarget();

/** The prefix of storage entries that do not belong to the key-value store and survive when it is cleared. */
export const reservedPrefix = 'qv:';

export const onPageEvent = (name: string, listener: (event: Event) => void): Unsubscribe => {
  page.addEventListener(name, listener);
  return () => page.removeEventListener(name, listener);
};

/** Listens for events that journeys and tests send in place of the phone: `new CustomEvent(name, { detail })`. */
export const onSimulatedEvent = <T>(name: string, listener: (detail: T) => void): Unsubscribe =>
  onPageEvent(name, (event) => {
    if (event instanceof CustomEvent) listener(event.detail);
  });

const answers = new Map<string, unknown>();
onSimulatedEvent<{ name: string; value: unknown }>('qv:answer', ({ name, value }) => answers.set(name, value));

/** The phone's answer to a question, as set by a journey, or `defaultAnswer`. */
export const simulatedAnswer = <T>(name: string, defaultAnswer: T) =>
  answers.has(name) ? (answers.get(name) as T) : defaultAnswer;

/** Removes a parameter from the page's address and returns it, so that a reload starts without it. */
export const takeParameter = (name: string): string | null => {
  if (!globalThis.location) return null;
  const address = new URL(location.href);
  const value = address.searchParams.get(name);
  address.searchParams.delete(name);
  if (value !== null) history.replaceState(history.state, '', address);
  return value;
};

/** Whether the browser tab is hidden. */
export const isHidden = () => globalThis.document?.visibilityState === 'hidden';
