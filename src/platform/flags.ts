import type { Unsubscribe } from '@/types/device';
import { onAppState } from './appState';

type ContextPart = { kind: string; key: string; [field: string]: string | boolean | undefined };

/** The user for whom the flags are loaded. */
export interface FlagContext {
  kind: 'multi';
  application: ContextPart;
  device: ContextPart;
  user: ContextPart;
}

interface Service {
  address: string;
  /** The app's key at the service. */
  key: string;
  context: FlagContext;
  /** The time between two requests while there are listeners. */
  intervalMs: number;
}

/** Throws if the first request fails, but the client continues. */
export const configureFlags = async (options: Service) => {
  service = options;
  // flags may have changed while the app was in the background
  unfollow ??= onAppState((state) => {
    if (state === 'active' && listeners.size > 0) ask().catch(ignore);
  });
  await ask();
};

/** Loads the flags for another user. For the same user it waits for the current request or does nothing. */
export const identifyFlags = async (context: FlagContext) => {
  const isKnown = JSON.stringify(context) === JSON.stringify(service?.context);
  if (isKnown && asking) return nextAnswer();
  if (isKnown && state === 'answered') return;
  if (service) service = { ...service, context };
  await ask();
};

export const boolFlag = (key: string, fallback: boolean) =>
  jsonFlag(key, fallback, (value) => typeof value === 'boolean');

/** The flag's value, or the fallback if the flag is unknown or `isValid` rejects it. */
export const jsonFlag = async <T>(key: string, fallback: T, isValid: (value: unknown) => value is T): Promise<T> => {
  if (state !== 'answered') {
    const settled = nextAnswer();
    if (!asking) ask().catch(ignore);
    await settled;
  }
  const value = flags[key];
  return isValid(value) ? value : fallback;
};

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
export const stopFlags = () => {
  service = undefined;
  unfollow?.();
  unfollow = undefined;
  flags = {};
  state = 'waiting';
  asking = false;
  question++;
  listeners.clear();
  cancelPoll();
  release();
};

const ANSWER_LIMIT = 5000;

let service: Service | undefined;
let unfollow: Unsubscribe | undefined;
let flags: Record<string, unknown> = {};
/** "without": a caller got a fallback, so the first answer counts as a change. */
let state: 'waiting' | 'without' | 'answered' = 'waiting';
let asking = false;
let question = 0;
let poll: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<{ key: string; listener: () => void }>();
const waiting = new Set<() => void>();

const ignore = () => {};

const ask = async () => {
  if (!service) throw new Error('The flag client is not configured.');
  const own = ++question;
  asking = true;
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
    if (own === question) adopt(body.flags);
  } catch (error) {
    if (own === question) goWithout();
    throw error;
  } finally {
    // a newer request does this itself
    if (own === question) {
      asking = false;
      release();
      schedulePoll();
    }
  }
};

const adopt = (next: Record<string, unknown>) => {
  const changed = (key: string) => JSON.stringify(flags[key]) !== JSON.stringify(next[key]);
  const told = state === 'waiting' ? [] : [...listeners].filter(({ key }) => changed(key));
  flags = next;
  state = 'answered';
  for (const { listener } of told) listener();
};

const goWithout = () => {
  if (state === 'waiting') state = 'without';
};

/** Resolves with the next answer or failure, or after the time limit. */
const nextAnswer = () =>
  new Promise<void>((resolve) => {
    const settle = () => {
      clearTimeout(limit);
      waiting.delete(settle);
      resolve();
    };
    const limit = setTimeout(() => {
      goWithout();
      settle();
    }, ANSWER_LIMIT);
    waiting.add(settle);
  });

const release = () => {
  for (const settle of waiting) settle();
};

const schedulePoll = () => {
  if (!service || asking || listeners.size === 0) return;
  poll ??= setTimeout(() => ask().catch(ignore), service.intervalMs);
};

const cancelPoll = () => {
  clearTimeout(poll);
  poll = undefined;
};
