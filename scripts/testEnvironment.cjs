const PhoneEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');

/** The most milliseconds that pass at once. */
const STEP = 5;

/**
 * Timers whose time only passes while they wait, in small steps. However long a busy machine takes for the work between
 * two steps, no time limit ends earlier, and delayed answers come in the same order.
 */
const createTimers = () => {
  /** The waiting timers, those added first in front. */
  const timers = new Map();
  let now = 0;
  let lastId = 0;
  /** The step that passes, and when it ends. */
  let step;
  let end = Number.POSITIVE_INFINITY;

  const next = () => {
    let first;
    for (const timer of timers.values()) if (!first || timer.due < first.due) first = timer;
    return first;
  };

  /** Starts the next step, or one that ends earlier than the one that passes. */
  const plan = () => {
    const first = next();
    const target = first ? Math.min(now + STEP, Math.max(now, first.due)) : Number.POSITIVE_INFINITY;
    if (target >= end) return;
    clearTimeout(step);
    end = target;
    step = setTimeout(pass, end - now);
  };

  /** Runs one timer at most, so that what it settles goes on before the next timer. */
  const pass = () => {
    now = end;
    end = Number.POSITIVE_INFINITY;
    const first = next();
    const isDue = first && first.due <= now;
    if (isDue) {
      timers.delete(first.id);
      if (first.interval) timers.set(first.id, { ...first, due: now + first.interval });
    }
    plan();
    if (isDue) first.run();
  };

  const add =
    (repeats) =>
    (callback, delay, ...values) => {
      const wait = Math.max(1, Number(delay) || 0);
      lastId += 1;
      const run = () => callback(...values);
      timers.set(lastId, { id: lastId, due: now + wait, interval: repeats && wait, run });
      plan();
      return lastId;
    };
  const remove = (id) => void timers.delete(id);

  return {
    functions: { setTimeout: add(false), setInterval: add(true), clearTimeout: remove, clearInterval: remove },
    stop: () => {
      timers.clear();
      clearTimeout(step);
    },
  };
};

/** The phones' test environment, with timers that do not depend on the machine's speed. */
module.exports = class extends PhoneEnvironment {
  timers = createTimers();

  async setup() {
    await super.setup();
    const { functions } = this.timers;
    /** Replaces the one of Node.js, which has timers of its own. */
    const timeout = (limit) => {
      const late = new AbortController();
      functions.setTimeout(() => late.abort(new DOMException('No answer in time', 'TimeoutError')), limit);
      return late.signal;
    };
    const signals = new Proxy(AbortSignal, {
      get: (target, name) => (name === 'timeout' ? timeout : Reflect.get(target, name)),
    });
    Object.assign(this.global, functions, { AbortSignal: signals });
  }

  /** No timer goes on during the next test file. */
  async teardown() {
    this.timers.stop();
    await super.teardown();
  }
};
