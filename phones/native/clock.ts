import { setImmediate } from 'node:timers/promises';

interface Timer {
  at: number;
  run: () => void;
  every?: number;
}

type Work = (...given: unknown[]) => void;

/**
 * A phone's clock that starts at `start`. It stops while the app waits for an answer, and otherwise jumps from one
 * timer to the
 *   next.
 */
export const createClock = (start: string, onError: (error: unknown) => void) => {
  const timers = new Map<number, Timer>();
  const awaited = new Set<Promise<unknown>>();
  let [passed, lastId] = [0, 0];

  const later = (work: Work, ms = 0, ...given: unknown[]) => {
    timers.set(++lastId, { at: passed + Math.max(0, Number(ms) || 0), run: () => work(...given) });
    return lastId;
  };
  const repeat = (work: Work, ms = 0, ...given: unknown[]) => {
    const every = Math.max(1, ms);
    timers.set(++lastId, { at: passed + every, run: () => work(...given), every });
    return lastId;
  };
  const settle = async () => {
    await setImmediate();
    while (awaited.size) {
      await Promise.race(awaited);
      await setImmediate();
    }
  };

  return {
    later,
    repeat,
    clear: (id: number) => void timers.delete(id),
    /** Milliseconds since the phone was switched on. */
    passed: () => passed,
    now: () => Date.parse(start) + passed,
    /** Stops the clock until this promise settles. */
    awaits: (answer: Promise<unknown>) => {
      const ended = answer.catch(() => {}).finally(() => awaited.delete(ended));
      awaited.add(ended);
    },
    /** Moves the clock forward by this many milliseconds. */
    pass: async (ms: number) => {
      const end = passed + ms;
      for (;;) {
        await settle();
        const [next] = [...timers].sort(([, one], [, other]) => one.at - other.at);
        if (!next || next[1].at > end) break;
        const [id, timer] = next;
        passed = Math.max(passed, timer.at);
        if (timer.every) timer.at = passed + timer.every;
        else timers.delete(id);
        try {
          timer.run();
        } catch (error) {
          onError(error);
        }
      }
      passed = end;
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
