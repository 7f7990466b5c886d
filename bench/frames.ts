import type { CDPSession, Page } from 'playwright-core';

/** The longest time between two frames of the page during the next `milliseconds`. */
export const slowestFrame = (page: Page, milliseconds: number) =>
  page.evaluate(
    (period) =>
      new Promise<number>((done) => {
        const started = performance.now();
        let last = started;
        let longest = 0;
        const next = (now: number) => {
          longest = Math.max(longest, now - last);
          last = now;
          if (now < started + period) requestAnimationFrame(next);
          else done(longest);
        };
        requestAnimationFrame(next);
      }),
    milliseconds,
  );

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Processor time in microseconds. */
  tdur?: number;
  args: { name?: string };
}

/**
 * The longest task of the page's main thread while `act` runs, in milliseconds of processor time. The page cannot draw
 * during a task. Unlike the time between frames, this hardly depends on what else the machine does.
 */
export const longestTask = async (devtools: CDPSession, act: () => Promise<unknown>) => {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => events.push(...(value as TraceEvent[]));
  devtools.on('Tracing.dataCollected', collect);
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['disabled-by-default-devtools.timeline'] },
  });
  await act();
  const complete = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await complete;
  devtools.off('Tracing.dataCollected', collect);
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const mainThreads = events
    .filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
    .map(threadOf);
  const tasks = events.filter((event) => event.name === 'RunTask' && mainThreads.includes(threadOf(event)));
  if (!tasks.length) throw new Error('The trace has no tasks');
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
};
