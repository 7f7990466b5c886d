import type { CDPSession, Page } from 'playwright-core';

/** The longest time between two frames while the page is drawn for so many milliseconds. */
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
  /** The thread's own time, in microseconds. */
  tdur?: number;
  args: { name?: string };
}

/**
 * The longest that the page was at work without a pause, in milliseconds of its own thread: no frame can come meanwhile.
 * Other than the time between frames it hardly depends on what else the machine does.
 */
export const longestTask = async (devtools: CDPSession, act: () => Promise<unknown>) => {
  const events: TraceEvent[] = [];
  const keep = ({ value }: { value: object[] }) => events.push(...(value as TraceEvent[]));
  devtools.on('Tracing.dataCollected', keep);
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['disabled-by-default-devtools.timeline'] },
  });
  await act();
  const complete = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await complete;
  devtools.off('Tracing.dataCollected', keep);
  const thread = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pages = events.filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain').map(thread);
  const tasks = events.filter((event) => event.name === 'RunTask' && pages.includes(thread(event)));
  if (!tasks.length) throw new Error('The trace has no tasks');
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
};
