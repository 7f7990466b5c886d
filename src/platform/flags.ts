import type { Unsubscribe } from '@/types/device';
import { onAppStateChange } from './appState';

type SingleContext = { kind: string; key: string; [field: string]: string | boolean | undefined };

/** The user for whom the flags are loaded. */
export interface FlagContext {
  kind: 'multi';
  application: SingleContext;
  device: SingleContext;
  user: SingleContext;
}

interface FlagService {
  address: string;
  /** The app's key at the service. */
  key: string;
  context: FlagContext;
  /** The time between two requests while there are listeners. */
  intervalMs: number;
}

/** Throws if the first request fails, but the client continues. */
export const configureFlags = async (options: FlagService) => {
  service = options;
  // flags may have changed while the app was in the background
  stopWatchingApp ??= onAppStateChange((state) => {
    if (state === 'active' && listeners.size > 0) void loadFlags().catch(ignore);
  });
  await loadFlags();
};

/** Loads the flags for another user. For the same user it waits for the current request or does nothing. */
export const identifyFlags = async (context: FlagContext) => {
  const isKnown = JSON.stringify(context) === JSON.stringify(service?.context);
  if (isKnown && isFetching) return nextAnswer();
  if (isKnown && state === 'answered') return;
  if (service) service = { ...service, context };
  await loadFlags();
};

export const boolFlag = (key: string, fallback: boolean, withoutAnswer = fallback) =>
  jsonFlag(key, fallback, (value) => typeof value === 'boolean', withoutAnswer);

/**
 * The flag's value, or the fallback if the flag is unknown or `isValid` rejects it. If the service has not answered yet,
 * it is `withoutAnswer`.
 */
export const jsonFlag = async <T>(
  key: string,
  fallback: T,
  isValid: (value: unknown) => value is T,
  withoutAnswer = fallback,
): Promise<T> => {
  if (state !== 'answered') {
    const settled = nextAnswer();
    if (!isFetching) void loadFlags().catch(ignore);
    await settled;
  }
  if (state !== 'answered') return withoutAnswer;
  const value = flags[key];
  return isValid(value) ? value : fallback;
};

/** The flag as the service has answered it, for the first drawing of a page; undefined if there is no answer yet. */
export const knownFlag = (key: string) => flags[key];

/** The listener gets no value and must read the flag again. */
export const onFlagChange = (key: string, listener: () => void): Unsubscribe => {
  const entry = { key, listener };
  listeners.add(entry);
  schedulePoll();
  return () => {
    listeners.delete(entry);
    if (listeners.size === 0) cancelPoll();
  };
};

/** For tests: resets configuration, flags and listeners. */
export const resetFlags = () => {
  service = undefined;
  stopWatchingApp?.();
  stopWatchingApp = undefined;
  flags = {};
  state = 'waiting';
  isFetching = false;
  lastRequest++;
  listeners.clear();
  cancelPoll();
  settleReads();
};

const ANSWER_LIMIT = 5000;

let service: FlagService | undefined;
let stopWatchingApp: Unsubscribe | undefined;
let flags: Record<string, unknown> = {};
/** "without": a caller got a fallback, so the first answer counts as a change. */
let state: 'waiting' | 'without' | 'answered' = 'waiting';
let isFetching = false;
let lastRequest = 0;
let poll: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<{ key: string; listener: () => void }>();
const pendingReads = new Set<() => void>();

const ignore = () => {};

const loadFlags = async () => {
  if (!service) throw new Error('The flag client is not configured.');
  const request = ++lastRequest;
  isFetching = true;
  cancelPoll();
  try {
    const { address, key, context } = service;
    const answer = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ key, context }),
      signal: AbortSignal.timeout(ANSWER_LIMIT),
    });
    if (!answer.ok) throw new Error(`The flag service answered ${answer.status}.`);
    const body: { flags?: Record<string, unknown> } = await answer.json();
    if (!body.flags) throw new Error('The flag service sent no flags.');
    if (request === lastRequest) storeFlags(body.flags);
  } catch (error) {
    if (request === lastRequest) continueWithoutFlags();
    throw error;
  } finally {
    // a newer request does this itself
    if (request === lastRequest) {
      isFetching = false;
      settleReads();
      schedulePoll();
    }
  }
};

const storeFlags = (next: Record<string, unknown>) => {
  const hasChanged = (key: string) => JSON.stringify(flags[key]) !== JSON.stringify(next[key]);
  const changedListeners = state === 'waiting' ? [] : [...listeners].filter(({ key }) => hasChanged(key));
  flags = next;
  state = 'answered';
  for (const { listener } of changedListeners) listener();
};

const continueWithoutFlags = () => {
  if (state === 'waiting') state = 'without';
};

/** Resolves with the next answer or failure, or after the time limit. */
const nextAnswer = () =>
  new Promise<void>((resolve) => {
    const settle = () => {
      clearTimeout(timer);
      pendingReads.delete(settle);
      resolve();
    };
    const timer = setTimeout(() => {
      continueWithoutFlags();
      settle();
    }, ANSWER_LIMIT);
    pendingReads.add(settle);
  });

const settleReads = () => {
  for (const settle of pendingReads) settle();
};

const schedulePoll = () => {
  if (!service || isFetching || listeners.size === 0) return;
  poll ??= setTimeout(() => loadFlags().catch(ignore), service.intervalMs);
};

const cancelPoll = () => {
  clearTimeout(poll);
  poll = undefined;
};
