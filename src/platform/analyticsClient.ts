/*
 * Passes events, user details and durations to the shared recorder under `analytics`.
 */
import { record } from './recorder';

export type EventParams = Record<string, unknown>;

export const logEvent = (name: string, params?: EventParams) => record('analytics', name, params);

export const setUserProperty = (name: string, value: string) =>
  record('analytics', 'set_user_property', { [name]: value });

export const setUserId = (id: string) => record('analytics', 'set_user_id', { id });

/** Measures a duration, such as a screen's rendering time. */
export const startTrace = (name: string) => {
  // This clock is not affected by changes to the system time. Each call of `stop` records the time
  // since this start.
  const start = performance.now();
  return { stop: () => record('analytics', 'trace', { name, milliseconds: performance.now() - start }) };
};
