import type { TestContext } from 'node:test';
import type { BrowserContext } from 'playwright-core';

/** The traces of the journeys that failed in the last run. */
export const TRACES = 'e2e/failures';

let count = 0;

/** Records what happens on a phone. Call the returned function at the end: it saves the trace if the journey failed. */
export const startTrace = async (t: Pick<TestContext, 'name'>, { tracing }: BrowserContext) => {
  // screenshots of each step would make the run a quarter longer
  await tracing.start({ snapshots: true });
  return (isGood: boolean) => {
    const name = t.name.replace(/\W+/g, '-').slice(0, 80);
    return tracing.stop(isGood ? {} : { path: `${TRACES}/${name}-${++count}.zip` });
  };
};
