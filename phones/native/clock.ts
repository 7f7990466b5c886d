import { setImmediate } from 'node:timers/promises';

interface Timer {
  at: number;
  run: () => void;
  every?: number;
}

type Work = (...args: unknown[]) => void;

/**
 * A phone's clock that starts at `start`. It stops while the app waits for an answer, and otherwise jumps from one
 * timer to the next.
 */
export const createClock = (start: string, onError: (error: unknown) => void) => {
  const timers = new Map<number, Timer>();
  const pendingAnswers = new Set<Promise<unknown>>();
  let [elapsed, lastId] = [0, 0];

  const later = (work: Work, ms = 0, ...args: unknown[]) => {
    timers.set(++lastId, { at: elapsed + Math.max(0, Number(ms) || 0), run: () => work(...args) });
    return lastId;
  };
  const repeat = (work: Work, ms = 0, ...args: unknown[]) => {
    const every = Math.max(1, ms);
    timers.set(++lastId, { at: elapsed + every, run: () => work(...args), every });
    return lastId;
  };
  const settle = async () => {
    await setImmediate();
    while (pendingAnswers.size) {
      await Promise.race(pendingAnswers);
      await setImmediate();
    }
  };

  return {
    later,
    repeat,
    clear: (id: number) => void timers.delete(id),
    /** Milliseconds since the phone was switched on. */
    elapsed: () => elapsed,
    now: () => Date.parse(start) + elapsed,
    /** Stops the clock until this promise settles. */
    waitFor: (answer: Promise<unknown>) => {
      const ended = answer.catch(() => {}).finally(() => pendingAnswers.delete(ended));
      pendingAnswers.add(ended);
    },
    /** Moves the clock forward by this many milliseconds. */
    advance: async (ms: number) => {
      const end = elapsed + ms;
      for (;;) {
        await settle();
        const [next] = [...timers].sort(([, one], [, other]) => one.at - other.at);
        if (!next || next[1].at > end) break;
        const [id, timer] = next;
        elapsed = Math.max(elapsed, timer.at);
        if (timer.every) timer.at = elapsed + timer.every;
        else timers.delete(id);
        try {
          timer.run();
        } catch (error) {
          onError(error);
        }
      }
      elapsed = end;
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
