import type { TestContext } from 'node:test';
import type { BrowserContext } from 'playwright-core';

/** The traces of the journeys that failed last. */
export const TRACES = 'e2e/failures';

let count = 0;

/** Records what happens on a phone. Call the result at the end: it keeps the trace of a journey that failed. */
export const trace = async (t: Pick<TestContext, 'name'>, { tracing }: BrowserContext) => {
  // pictures of each moment as well would cost a quarter more time
  await tracing.start({ snapshots: true });
  return (isGood: boolean) => {
    const name = t.name.replace(/\W+/g, '-').slice(0, 80);
    return tracing.stop(isGood ? {} : { path: `${TRACES}/${name}-${++count}.zip` });
  };
};
