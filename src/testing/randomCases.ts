/**
 * The parameters with which fast-check runs a test in `npm test`: always the same cases, `runs` of them. `RUNS=5000
 * SEED=7 npm run unit -- randomOrders` tries others.
 */
export const randomCases = (runs: number) => ({
  seed: Number(process.env.SEED ?? 1),
  numRuns: Number(process.env.RUNS ?? runs),
});

/** The test's own time limit: many RUNS can take hours. */
export const NO_TIME_LIMIT = 2 ** 31 - 1;
